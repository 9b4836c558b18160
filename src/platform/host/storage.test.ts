/*
 * Runs the same reads and writes on a device with room, a full one and none, expecting equal
 * results.
 */
import { expect, it } from 'vitest';
import { DeviceStorage } from './storage';

function createDevice(capacity: number): Storage {
  const values = new Map<string, string>();
  return {
    getItem: (key: string) => values.get(key) ?? null,
    setItem: (key: string, value: string) => {
      // The limit applies to each value: with a capacity of 1, `x` is stored but `longer` throws
      // and is kept in memory. Reading must then prefer memory over the outdated `x`.
      if (value.length > capacity) throw new Error('full');
      values.set(key, value);
    },
    removeItem: (key: string) => void values.delete(key),
  } as Storage;
}

it.each([
  ['a device with room', createDevice(100)],
  ['a full device', createDevice(1)],
  ['no device', undefined],
])('returns the latest value on %s', (_, device) => {
  const storage = new DeviceStorage(device);
  expect(storage.read('name')).toBeUndefined();
  storage.write('name', 'x');
  storage.write('name', 'longer');
  expect(storage.read('name')).toBe('longer');
  storage.write('name', '');
  // An empty text is a stored value and must not be read as missing.
  expect(storage.read('name')).toBe('');
  storage.remove('name');
  expect(storage.read('name')).toBeUndefined();
});
