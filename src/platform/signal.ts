import { guarded } from './guarded';

/**
 * An event with typed arguments and any number of listeners.
 *
 * ```ts
 * const resized = new Signal<[width: number, height: number]>();
 * const stopListening = resized.add((width, height) => layOut(width, height));
 * resized.raise(720, 1280);
 * ```
 *
 * Listeners are called in the order added; one that throws doesn't stop the others.
 */
export class Signal<Values extends unknown[] = []> {
  private readonly listeners = new Set<(...values: Values) => void>();

  /** Returns a function that removes the listener. */
  add(listener: (...values: Values) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  raise(...values: Values): void {
    for (const listener of [...this.listeners]) guarded(() => listener(...values));
  }
}
