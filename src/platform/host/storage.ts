/**
 * Texts that are stored on the device. If the host can't store them (a private window, a full disk, a test), they are
 * kept in memory until the client ends.
 */
export class DeviceStorage {
  private readonly inMemory = new Map<string, string>();

  constructor(private readonly device: Storage | undefined) {}

  read(key: string): string | undefined {
    return this.inMemory.get(key) ?? this.onDevice(device => device.getItem(key)) ?? undefined;
  }

  write(key: string, value: string): void {
    const stored = this.onDevice(device => {
      device.setItem(key, value);
      return true;
    });
    if (stored) this.inMemory.delete(key);
    else this.inMemory.set(key, value);
  }

  remove(key: string): void {
    this.inMemory.delete(key);
    this.onDevice(device => device.removeItem(key));
  }

  private onDevice<T>(use: (device: Storage) => T): T | undefined {
    try {
      return this.device && use(this.device);
    } catch {
      return undefined;
    }
  }
}

function findStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    // Browsers that forbid storage throw on mere access.
    return undefined;
  }
}

export const storage = new DeviceStorage(findStorage());
