/*
 * Checks which objects `Pool` hands out and which it destroys. Pools register themselves in the
 * static `tmPool`, so it is emptied after each test.
 */
import { afterEach, expect, it } from 'vitest';
import { Pool } from './pool';

afterEach(() => Pool.tmPool.clear());

it('returns idle objects first, each to one owner', () => {
  let made = 0;
  const pool = new Pool({ name: 'number', create: () => ({ id: ++made }) });
  const first = pool.get();
  pool.put(first);
  // Idle objects form a set, so this adds nothing. Otherwise both calls of `get` would return
  // object 1.
  pool.put(first);
  expect([pool.get(), pool.get()]).toEqual([{ id: 1 }, { id: 2 }]);
});

it('destroys the objects that it does not keep', () => {
  const ended: string[] = [];
  const fill = (name: string): Pool<string> => {
    const pool = new Pool({ name, create: () => name, destroy: item => ended.push(item) });
    for (let i = 1; i <= 5; i++) pool.put(`${name}${i}`);
    return pool;
  };
  const [a, b] = [fill('a'), fill('b')];
  // Trims from the oldest: of five, a1 and a2 go.
  a.clear(3);
  expect(ended).toEqual(['a1', 'a2']);
  Pool.clearAllPool();
  expect([a.size, b.size, ended.length]).toEqual([0, 0, 10]);
  a.destroy();
  expect([...Pool.tmPool.keys()]).toEqual(['b']);
});
