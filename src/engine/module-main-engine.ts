import { EngineMain } from './engine-main';

/** Entry point of the `engine` bundle. */
new EngineMain().init();
console.log('module end engine');
