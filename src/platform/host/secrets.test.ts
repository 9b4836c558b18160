/*
 * Checks the encryption against a store in memory, then two ways in which storing fails. The first
 * two tests create their own `Secrets`, while the last uses the shared one to reach the code for
 * IndexedDB.
 */
import { expect, it, vi } from 'vitest';
import { type EncryptedStore, Secrets, secrets } from './secrets';

it("encrypts texts with a key that can't be exported", async () => {
  const kept = new Map<string, Parameters<EncryptedStore['put']>[1]>();
  const secrets = new Secrets({
    get: async name => kept.get(name),
    put: async (name, sealed) => void kept.set(name, sealed),
  });
  expect(await secrets.read('password')).toBeUndefined();
  await secrets.write('password', '关山#1');
  expect(await secrets.read('password')).toBe('关山#1');
  const { key, bytes } = kept.get('password')!;
  expect(Buffer.from(bytes).includes('关山#1')).toBe(false);
  // The key was generated as not extractable, so exporting it rejects even for code that holds it.
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow();
});

it('stores nothing if the host has no storage', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fail = () => Promise.reject(new Error('no store'));
  const secrets = new Secrets({ get: fail, put: fail });
  await secrets.write('password', '1');
  expect(await secrets.read('password')).toBeUndefined();
});

it("doesn't throw in a private window that can't store keys", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Throws at once instead of reporting through the request's `onerror`, so the `catch` around the
  // transaction has to turn it into a rejection.
  const put = () => {
    throw new DOMException('', 'DataCloneError');
  };
  const database = { transaction: () => ({ objectStore: () => ({ put }) }), close: vi.fn() };
  const opening = { result: database, onsuccess: () => {} };
  // `queueMicrotask` returns `undefined`, so `??` hands back `opening`. The callback runs after
  // the caller has set its own `onsuccess`.
  vi.stubGlobal('indexedDB', { open: () => queueMicrotask(() => opening.onsuccess()) ?? opening });
  await secrets.write('password', '1');
  // The database must be closed even though `put` threw.
  expect(database.close).toHaveBeenCalledOnce();
  vi.unstubAllGlobals();
});
