import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Path of a Chromium: the environment variable CHROMIUM, or else the first one on PATH. */
export const findBrowser = () =>
  process.env.CHROMIUM || findProgram('chromium', 'chromium-browser', 'google-chrome', 'chrome');

export const findFirefox = () => findProgram('firefox-esr', 'firefox');

/** WebKitGTK's WebDriver server, which starts the browser itself. */
export const findWebKitDriver = () => findProgram('WebKitWebDriver');

/** X server with a virtual display. Firefox and WebKit need it to draw with WebGL. */
export const findXvfb = () => findProgram('Xvfb');

function findProgram(...names) {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const path = join(folder, name);
      try {
        accessSync(path, constants.X_OK);
        return path;
      } catch {
        // Not in this folder.
      }
    }
  }
  return undefined;
}
