/*
 * Checks how `Resources` shares a running load, caches its result, moves on to the next source and
 * recovers from a failure. Each test creates its own instance, so no cache carries over.
 */
import { expect, it, vi } from 'vitest';
import { Resources } from './resources';

it('loads a path once for all callers, from the first source that has it', async () => {
  const resources = new Resources();
  const source = vi.fn(async (path: string) => (path === 'version' ? { index: 'a' } : undefined));
  resources.addSource('json', source);
  resources.addSource('json', path => `made from ${path}`);
  // Both calls start before the source has answered, so the second one joins the pending load of
  // the first.
  const [first, second] = await Promise.all([
    resources.load('json', 'version'),
    resources.load('json', 'version'),
  ]);
  expect(first).toEqual({ index: 'a' });
  expect(second).toBe(first);
  expect(resources.get('json', 'version')).toBe(first);
  // Must come before the next load, which asks this source again for `other` and gets `undefined`.
  expect(source).toHaveBeenCalledOnce();
  expect(await resources.load('json', 'other')).toBe('made from other');
});

it('returns null if loading fails, and tries again at the next call', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const resources = new Resources();
  let online = false;
  resources.addSource('json', async () => {
    if (!online) throw new Error('offline');
    return 1;
  });
  expect(await resources.load('json', 'version')).toBeNull();
  online = true;
  expect(await resources.load('json', 'version')).toBe(1);
  // No source was added for sounds, which also gives null.
  expect(await resources.load('sound', 'version')).toBeNull();
});
