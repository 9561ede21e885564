/** The window of a page in a frame. Pages send messages to the app as they do on phones. */
type FrameWindow = Window & {
  ReactNativeWebView?: { postMessage(text: string): void };
};

const SCRIPT_MESSAGE = 'run-script';

export const runScript = (target: Document, script: string): void => {
  const element = target.createElement('script');
  element.textContent = script;
  target.documentElement.append(element);
  element.remove();
};

/** The frame's window, or null if its page has another origin and can't be accessed. */
export const ownPage = (frame: HTMLIFrameElement | null): FrameWindow | null => {
  try {
    return frame?.contentDocument ? (frame.contentWindow as FrameWindow) : null;
  } catch {
    return null;
  }
};

const prepared = new WeakSet<Window>();

/**
 * Runs once per page: lets it send messages to the app, reports changes of its URL and runs
 * `script`.
 */
export const preparePage = (page: FrameWindow, script: string, onAddress: () => void): void => {
  if (prepared.has(page)) return;
  prepared.add(page);

  page.ReactNativeWebView ??= {
    postMessage: (text) => runScriptMessage(page, text),
  };
  const { history } = page;
  const pushState = history.pushState.bind(history);
  const replaceState = history.replaceState.bind(history);
  history.pushState = (...state) => {
    pushState(...state);
    onAddress();
  };
  history.replaceState = (...state) => {
    replaceState(...state);
    onAddress();
  };
  page.addEventListener('popstate', onAddress);
  if (script) runScript(page.document, script);
};

/**
 * Sends the message from a script inside the page, so that the event has the page's window and
 * origin.
 */
function runScriptMessage(page: FrameWindow, text: string): void {
  const target = JSON.stringify(window.location.origin);
  runScript(page.document, `parent.postMessage(${JSON.stringify(text)}, ${target})`);
}

/**
 * Prepares an HTML page that runs without an origin, so that it can't access the app. Messages from
 * the page and scripts from the app are sent with `postMessage`.
 */
export const isolatedPage = (html: string, script: string): string => {
  const app = JSON.stringify(window.location.origin);
  const prelude = `<script>
    window.ReactNativeWebView = { postMessage: function (text) { parent.postMessage(text, ${app}); } };
    window.addEventListener('message', function (event) {
      if (event.source === parent && event.data && event.data.type === '${SCRIPT_MESSAGE}') {
        (0, eval)(event.data.script);
      }
    });
    ${script.replace(/<\/script/gi, '<\\/script')}
  </script>`;
  const head = /<head[^>]*>/i.exec(html);
  if (!head) return prelude + html;
  const start = head.index + head[0].length;
  return html.slice(0, start) + prelude + html.slice(start);
};

export const postScriptMessage = (frame: HTMLIFrameElement, script: string): void =>
  frame.contentWindow?.postMessage({ type: SCRIPT_MESSAGE, script }, '*');
