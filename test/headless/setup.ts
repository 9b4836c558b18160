/*
 * Loads the globals before anything else, since a static import is evaluated ahead of the module
 * body, and then awaits canvas, fonts and drawings one after another.
 */
import './globals';

await import('./canvas');
await import('./fonts');
await import('./drawings');
