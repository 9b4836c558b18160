import { createServices } from './create-services';

/** Where the `app` bundle begins. */
createServices();

globalThis.initAppCallback = () => {
  globalThis.beCallByNativeWithInfo = () => {};
};
