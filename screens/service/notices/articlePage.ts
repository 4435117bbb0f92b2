import { Common333333, CommonBlueColor } from '#/core/constants/colors';
import { siteContentClass } from '#/core/constants/settings';
import { wrapPage } from '#/core/text/wrapPage';

/** Elements with these classes leave room for the header of the mobile site. */
const CONTENT_CLASSES = ['service_cont', 'notice_cont', 'm-t108', siteContentClass, 'content'];

/** Removes the head, title and time of a mobile-site page. The screen itself shows the title and the time. */
const TIDY_UP = `
  (function () {
    function change(selector, property, value) {
      var element = document.querySelector(selector);
      if (element) element.style[property] = value;
    }
    var head = document.getElementById('head-wrap');
    if (head) head.remove();
    change('.title', 'display', 'none');
    change('.time_box', 'display', 'none');
    change('div.bodyContain', 'top', '0');
    ${JSON.stringify(CONTENT_CLASSES)}.forEach(function (name) { change('div.' + name, 'marginTop', '0'); });
  })();
`;

/** For pages opened by links, which build their content only after loading. */
export const TIDY_UP_LATER = `setTimeout(function () { ${TIDY_UP} }, 100); true;`;

/** A browser would open a link with a target in a window of its own. */
const STAY_IN_VIEW = `
  document.querySelectorAll('a[target]').forEach(function (link) { link.removeAttribute('target'); });
`;

/** Pixels narrower than the screen: the view 32, the widest picture 40. */
const STYLE = `
  body { margin: 8px 0; overflow-wrap: anywhere; }
  img { max-width: calc(100vw - 8px); height: auto; }
  a { color: ${CommonBlueColor}; text-decoration: none; }
`;

export const articlePage = (content = '') =>
  wrapPage(
    `<style>${STYLE}</style><div style="color:${Common333333}">${content}</div>` +
      `<script>${TIDY_UP}${STAY_IN_VIEW}</script>`,
  );
