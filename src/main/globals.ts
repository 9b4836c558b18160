import type { AppMain } from './app-main';

/** What the client, the page and the shell around it say to each other through globals while it starts. */
declare global {
  /** Takes the first loading screen away. There is none any more once this is gone. */
  var removeFirstLoading: (() => void) | undefined;
  /** Says on the first loading screen why it stays; without a text, that it loads. */
  var tellFirstLoading: ((text?: string) => void) | undefined;
  /** Starts the application. Set by the `app` bundle. */
  var initAppCallback: ((manifestUrl: string, startComponent: AppMain) => void) | undefined;
  /** The native shells call this with a JSON text. */
  var beCallByNativeWithInfo: ((text: string) => void) | undefined;
  /** Path of the picture behind the login. */
  var _loginOtherBg: string | undefined;
  /** Other names for the bundles, by the keys of `ENModuleName`. */
  var _m_name_n_: Record<string, string> | undefined;
}
