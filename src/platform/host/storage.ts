/**
 * Texts that stay on the device from one run to the next.
 *
 * Where the host keeps nothing (a private window, a full disk, a test) they last until the client ends.
 */
export class DeviceStorage {
  private readonly kept = new Map<string, string>();

  constructor(private readonly device: Storage | undefined) {}

  read(key: string): string | undefined {
    return this.kept.get(key) ?? this.onDevice(device => device.getItem(key)) ?? undefined;
  }

  write(key: string, value: string): void {
    const stored = this.onDevice(device => {
      device.setItem(key, value);
      return true;
    });
    if (stored) this.kept.delete(key);
    else this.kept.set(key, value);
  }

  remove(key: string): void {
    this.kept.delete(key);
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
    // A browser that forbids storage throws on the mere look at it.
    return undefined;
  }
}

export const storage = new DeviceStorage(findStorage());
