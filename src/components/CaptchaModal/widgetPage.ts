/**
 * Builds the HTML page that runs the captcha widget and reports its events to the app. The
 * settings become `data-` attributes of the widget's element, except for the domain, which goes
 * into the query of the script's address. The callback settings name global functions of the page,
 * and each of these posts a JSON message with its type and payload. The check is started by the
 * page's load event.
 */
export type CaptchaWidget = {
  siteKey: string;
  domain: string;
  theme?: string;
  color?: string;
  errorPrint?: string;
  lang?: string;
  size?: string;
};

const ESCAPES: Record<string, string> = { '&': '&amp;', '"': '&quot;', '<': '&lt;', '>': '&gt;' };

/**
 * Replaces in a single pass, so the `&` of an inserted entity is not escaped again: `a"&` becomes
 * `a&quot;&amp;`.
 */
const attribute = (value: string) => value.replace(/[&"<>]/g, (sign) => ESCAPES[sign] ?? sign);

/** The HTML page for the captcha widget. It posts each event to the app as `{ type, payload }`. */
export const widgetPage = (
  scriptUrl: string,
  background: string,
  {
    siteKey,
    domain,
    theme = 'light',
    color = 'default',
    errorPrint = 'false',
    lang = 'en',
    size = 'normal',
  }: CaptchaWidget,
): string => {
  // The callback values must match the global functions declared in the page's script. Renaming
  // only one side would lose that event.
  const settings = {
    'site-key': siteKey,
    theme,
    color,
    'error-print': errorPrint,
    lang,
    size,
    callback: 'onVerified',
    'rendered-callback': 'onRendered',
    'opened-callback': 'onOpened',
    'error-callback': 'onError',
  };
  const data = Object.entries(settings).map(
    ([name, value]) => `data-${name}="${attribute(value)}"`,
  );
  // The domain is encoded for the query here, and the whole address is escaped for HTML when it is
  // inserted. `a&b` becomes `a%26b`, and an address that already has a query is extended with `&`.
  const script = `${scriptUrl}${scriptUrl.includes('?') ? '&' : '?'}domain=${encodeURIComponent(domain)}`;
  // The load event also waits for the async script. If `window.arcaptcha` is still absent by then,
  // the page reports an error without a payload.
  return `<!DOCTYPE html>
<html lang="${attribute(lang)}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
:root { color-scheme: only light; }
html, body { margin: 0; width: 100%; height: 100%; background: ${attribute(background)}; }
body { display: flex; align-items: center; justify-content: center; }
</style>
<script>
function send(type) {
  return function (payload) {
    if (window.ReactNativeWebView) {
      window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, payload: payload }));
    }
  };
}
var onVerified = send('success');
var onError = send('error');
var onOpened = send('opened');
var onRendered = send('rendered');
window.addEventListener('load', function () {
  if (window.arcaptcha) window.arcaptcha.execute();
  else onError();
});
</script>
<script async src="${attribute(script)}"></script>
</head>
<body><div class="arcaptcha" ${data.join(' ')}></div></body>
</html>`;
};
