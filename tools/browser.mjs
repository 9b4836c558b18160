import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The path of a Chromium: the setting CHROMIUM, else the first one found on PATH. */
export const findBrowser = () =>
  process.env.CHROMIUM || findProgram('chromium', 'chromium-browser', 'google-chrome', 'chrome');

export const findFirefox = () => findProgram('firefox-esr', 'firefox');

/** The WebDriver server of WebKitGTK, which starts the browser itself. */
export const findWebKitDriver = () => findProgram('WebKitWebDriver');

/** The X server without a display, under which Firefox and WebKit draw with WebGL. */
export const findXvfb = () => findProgram('Xvfb');

function findProgram(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const path = join(folder, name);
      try {
        accessSync(path, constants.X_OK);
        return path;
      } catch {
        // Not here: look on.
      }
    }
  }
  return undefined;
}
