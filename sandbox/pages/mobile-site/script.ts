/** Shows the section that the "#" route names, and talks to the app as the real site does. */
export const script = `
  const inFrame = window.parent !== window;
  const sectionOf = (hash) => {
    const name = hash.slice(2).split('?')[0];
    return document.getElementById(name) ?? document.querySelector('[data-also="' + CSS.escape(name) + '"]');
  };

  function post(message) {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (inFrame) window.parent.postMessage(text, '*');
  }

  function show() {
    const shown = sectionOf(location.hash) ?? document.querySelector('section');
    for (const section of document.querySelectorAll('section')) section.hidden = section !== shown;
    if (shown.dataset.title) post({ naviTitle: ' ' + shown.dataset.title + ' ' });
    if (inFrame) post({ pageAddress: location.href });
  }

  // The app sees neither navigations nor clicks in a frame, and shares the browser's history with it.
  if (inFrame) document.addEventListener('click', (event) => {
    if (event.target.closest('.promotion_container .back-option')) post({ type: 'promotion_container_click' });
    const link = event.target.closest('a[href^="#/"]');
    if (!link) return;
    event.preventDefault();
    if (sectionOf(link.hash)) location.replace(link.href);
    else post({ pageAddress: link.href });
  });

  // A normal submission would add to the history.
  document.querySelector('#gift_shop form')?.addEventListener('submit', async (event) => {
    event.preventDefault();
    await fetch(event.target.action, { method: 'POST' });
    location.reload();
  });

  document.querySelector('#login form').onsubmit = async (event) => {
    event.preventDefault();
    const answer = await fetch(data.loginAddress, { method: 'POST', body: new FormData(event.target) });
    const { refreshToken, name } = await answer.json();
    post({ refreshToken });
    document.querySelector('output').textContent = '已把 ' + name + ' 的登录信息交给应用';
  };

  window.addEventListener('hashchange', show);
  show();
`;
