/*
 * Checks the store's sharing and eviction with blank textures of 100 pixels each, by recording
 * which names had to be made.
 */
import { Texture, TextureSource } from 'pixi.js';
import { expect, it } from 'vitest';
import { TextureStore } from './texture-store';

it('shares textures and removes the least recently used ones', () => {
  const store = new TextureStore<Texture>(250, texture => [texture]);
  const made: string[] = [];
  const ask = (name: string): Texture =>
    store.get(name, () => {
      made.push(name);
      return new Texture({ source: new TextureSource({ width: 10, height: 10 }) });
    });

  const first = ask('first');
  ask('second');
  expect(ask('first')).toBe(first);
  // This makes 300 pixels, above the limit of 250. The second goes, because the first was used
  // after it.
  ask('third');
  expect(ask('first')).toBe(first);
  ask('second');
  expect(made).toEqual(['first', 'second', 'third', 'second']);
  expect(first.destroyed).toBe(false);
});
