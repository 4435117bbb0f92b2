/** A page's link in Android's own form, `intent://pay#Intent;scheme=alipays;…;end`, as the address that it stands for. */
export const appAddress = (url: string) =>
  url.replace(/^\s*intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');
