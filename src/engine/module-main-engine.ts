import { EngineMain } from './engine-main';

/** Where the `engine` bundle begins. */
new EngineMain().init();
console.log('module end engine');
