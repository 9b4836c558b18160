/** A text as it lies on the device: the key can be used there but not read. */
interface Sealed {
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

/** Keeps sealed texts by name. */
export interface SealedStore {
  get(name: string): Promise<Sealed | undefined>;
  put(name: string, sealed: Sealed): Promise<void>;
}

/**
 * Texts that stay on the device encrypted, such as a password. Where the host can't encrypt or keep them, nothing is
 * kept.
 */
export class Secrets {
  constructor(private readonly store: SealedStore) {}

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

/** Only this store of the browser takes keys that can't be read. */
const database: SealedStore = {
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
        // The private windows of some browsers take no keys.
        reject(error);
      } finally {
        opened.close();
      }
    };
  });
}

export const secrets = new Secrets(database);
