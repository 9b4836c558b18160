/*
 * Creates the services on loading and installs the global callback that starts the app; a failed
 * start is shown and reported.
 */
import { App } from './app';
import { createServices } from './create-services';

/** Entry point of the `app` bundle. */
createServices();

globalThis.initAppCallback = (manifestUrl, startComponent) => {
  const app = new App(manifestUrl);
  app.mainCom = startComponent;
  app.start().catch(error => {
    startComponent.showFailure();
    reportError(error);
  });
  globalThis.beCallByNativeWithInfo = App.beCallByNativeWithInfo;
};
