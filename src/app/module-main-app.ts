/** Where the `app` bundle begins. */
globalThis.initAppCallback = () => {
  globalThis.beCallByNativeWithInfo = () => {};
};

export {};
