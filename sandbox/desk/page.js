/** Makes an element. Strings become text nodes, so nothing from the sandbox's world is read as markup. */
export function element(tag, properties, ...children) {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children.filter(Boolean));
  return made;
}

const NOTICE_MS = 3500;
let noticeTimer;

export function tell(text, isFailure = false) {
  const notice = document.getElementById('notice');
  notice.textContent = text;
  notice.className = isFailure ? 'shown failure' : 'shown';
  clearTimeout(noticeTimer);
  noticeTimer = setTimeout(() => notice.classList.remove('shown'), NOTICE_MS);
}

/** An event handler that shows what the task returns, or why it failed. */
export const reporting = (task) => async (event) => {
  event.preventDefault();
  try {
    tell(await task(event));
  } catch (error) {
    tell(error.message, true);
  }
};

/** A value that a click copies. */
export function copyable(value, className = '') {
  const onclick = reporting(async () => {
    await navigator.clipboard.writeText(value);
    return `Copied ${value}`;
  });
  return element('button', { type: 'button', className: `copy ${className}`, title: 'Copy', onclick }, value);
}

/** Reads from the control surface, or posts to it when given a body. */
export async function control(path, body) {
  const response = await fetch(`/_control/${path}`, body && { method: 'POST', body: JSON.stringify(body) });
  const answer = await response.json();
  if (!response.ok) throw new Error(answer.error);
  return answer;
}

/** The object that steers the app in the frame. Throws until the app has started. */
export function startedApp() {
  if (!globalThis.velmora) throw new Error('The app has not started yet.');
  return globalThis.velmora;
}
