const letters = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';

/** Small services that every layer above needs. */
export class Func {
  /**
   * Copies records and lists with all that is in them. Anything else, such as bytes or a function, is shared
   * with the original.
   */
  static deepClone<Value>(value: Value): Value {
    if (Array.isArray(value)) return value.map(Func.deepClone) as Value;
    if (Object.prototype.toString.call(value) !== '[object Object]') return value;
    // A server record reads the fields that it was not sent from its prototype.
    const copy = Object.create(Object.getPrototypeOf(value));
    for (const key of Object.keys(value as object)) copy[key] = Func.deepClone(value[key as keyof Value]);
    return copy;
  }

  /** The number that a value is or spells, else the default. */
  static toNum(value: unknown): number | undefined;
  static toNum(value: unknown, otherwise: number): number;
  static toNum(value: unknown, otherwise?: number): number | undefined {
    const isNumeric = typeof value === 'number' || typeof value === 'bigint';
    if (!isNumeric && (typeof value !== 'string' || !value.trim())) return otherwise;
    const number = Number(value);
    return Number.isNaN(number) ? otherwise : number;
  }

  /** The JSON value in a text, or nothing when it is none. */
  static getJsonDataByStr<Value>(text: string): Value | undefined {
    try {
      return JSON.parse(text);
    } catch {
      return undefined;
    }
  }

  /** The query parameters of an address. A "+" stays one, since tokens are full of them. */
  static getUrlParams(address: string): Record<string, string> {
    const [, query = ''] = /\?([^#]*)/.exec(address) ?? [];
    return Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')));
  }

  /** Below 0 when the first version is the older one, 0 when they are the same: 1.2.10 is newer than 1.2.9. */
  static compareVersion(first: string, second: string): number {
    const a = first.split('.').map(Number);
    const b = second.split('.').map(Number);
    for (let i = 0; i < Math.max(a.length, b.length); i++) {
      const difference = (a[i] || 0) - (b[i] || 0);
      if (difference) return difference;
    }
    return 0;
  }

  /** Whether a text is so many numbers joined by dots. */
  static checkFormatVersion(version: string, parts: number): boolean {
    return /^\d+(\.\d+)*$/.test(version) && version.split('.').length === parts;
  }

  /** Calls a function on its caller, if there is one. */
  static runFunc<Caller, Values extends unknown[], Result>(
    callback: ((this: Caller, ...values: Values) => Result) | null | undefined,
    caller: Caller,
    ...values: Values
  ): Result | undefined {
    return callback?.apply(caller, values);
  }

  /** A random text of so many digits and letters; `radix` says how many different ones, 62 at most. */
  static uuid(length: number, radix?: number | null): string {
    return Array.from({ length }, () => letters[Math.floor(random() * (radix ?? letters.length))]).join('');
  }

  /** A random id in the usual form of 8-4-4-4-12 hexadecimal digits. */
  static generateUUID(): string {
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place => {
      const digit = Math.floor(random() * 16);
      return (place === 'x' ? digit : (digit % 4) + 8).toString(16);
    });
  }
}

/** A number from 0 to below 1 that can't be guessed, wherever the host can make one: ids serve as logins. */
function random(): number {
  if (!globalThis.crypto) return Math.random();
  return crypto.getRandomValues(new Uint32Array(1))[0] / 2 ** 32;
}
