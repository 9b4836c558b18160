import { guarded } from './guarded';

/**
 * Something that happens again and again, and those who want to hear of it.
 *
 * ```ts
 * const resized = new Signal<[width: number, height: number]>();
 * const stopListening = resized.add((width, height) => layOut(width, height));
 * resized.raise(720, 1280);
 * ```
 *
 * Listeners are called in the order in which they were added; one that throws does not stop the others.
 */
export class Signal<Values extends unknown[] = []> {
  private readonly listeners = new Set<(...values: Values) => void>();

  /** Returns what ends the listening. */
  add(listener: (...values: Values) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  raise(...values: Values): void {
    for (const listener of [...this.listeners]) guarded(() => listener(...values));
  }
}
