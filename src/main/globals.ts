import type { AppMain } from './app-main';

/** Globals through which the client, the page and the native shell communicate during the start. */
declare global {
  /** Removes the first loading screen. `undefined` once the screen is gone. */
  var removeFirstLoading: (() => void) | undefined;
  /** Replaces the text of the first loading screen. Default: the loading text. */
  var tellFirstLoading: ((text?: string) => void) | undefined;
  /** Starts the application. Set by the `app` bundle. */
  var initAppCallback: ((manifestUrl: string, startComponent: AppMain) => void) | undefined;
  /** Called by native shells with a JSON text. */
  var beCallByNativeWithInfo: ((text: string) => void) | undefined;
  /** Path of the login background. */
  var _loginOtherBg: string | undefined;
  /** Other names for the bundles, by the keys of `ENModuleName`. */
  var _m_name_n_: Record<string, string> | undefined;
}
