/** An encrypted text with its key, which can be used but not exported. */
interface Encrypted {
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

/** Stores encrypted texts by name. */
export interface EncryptedStore {
  get(name: string): Promise<Encrypted | undefined>;
  put(name: string, sealed: Encrypted): Promise<void>;
}

/**
 * Stores texts such as passwords encrypted on the device. If the host can't encrypt or store them, `write` does nothing
 * and `read` returns `undefined`.
 */
export class Secrets {
  constructor(private readonly store: EncryptedStore) {}

  async read(name: string): Promise<string | undefined> {
    try {
      const sealed = await this.store.get(name);
      if (!sealed) return undefined;
      const { key, iv, bytes } = sealed;
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes));
    } catch {
      return undefined;
    }
  }

  async write(name: string, text: string): Promise<void> {
    try {
      const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
        'encrypt',
        'decrypt',
      ]);
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
      await this.store.put(name, { key, iv, bytes });
    } catch (error) {
      console.warn('a secret is not kept', error);
    }
  }
}

/** IndexedDB is the only storage of browsers that can hold keys which can't be exported. */
const database: EncryptedStore = {
  get: name => inStore('readonly', store => store.get(name)),
  put: async (name, sealed) => {
    await inStore('readwrite', store => store.put(sealed, name));
  },
};

function inStore<Result>(
  mode: IDBTransactionMode,
  use: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open('secrets', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore('secrets');
    opening.onerror = () => reject(opening.error);
    opening.onsuccess = () => {
      const opened = opening.result;
      try {
        const request = use(opened.transaction('secrets', mode).objectStore('secrets'));
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      } catch (error) {
        // Private windows of some browsers can't store keys.
        reject(error);
      } finally {
        opened.close();
      }
    };
  });
}

export const secrets = new Secrets(database);
