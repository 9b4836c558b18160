import { Signal } from '../signal';

/**
 * The player's keyboard, if there is one. Keys are named by their position, not their character: `KeyP`, `AltLeft`,
 * `F2`.
 *
 * ```ts
 * const stopListening = keys.down.add(key => key === 'F2' && backToLogin());
 * ```
 */
export const keys = {
  down: new Signal<[key: string]>(),
  up: new Signal<[key: string]>(),
};

/** Raises the signals of {@link keys} for the key events of a page. */
export function listenToKeys(page: Window): void {
  page.addEventListener('keydown', event => {
    if (!event.repeat) keys.down.raise(event.code);
  });
  page.addEventListener('keyup', event => keys.up.raise(event.code));
}
