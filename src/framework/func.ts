const letters = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';

/** General helpers. */
export class Func {
  /**
   * Copies plain objects and arrays deeply. Other objects, such as bytes and functions, are shared with the original.
   */
  static deepClone<Value>(value: Value): Value {
    if (Array.isArray(value)) return value.map(Func.deepClone) as Value;
    if (Object.prototype.toString.call(value) !== '[object Object]') return value;
    // Server records have their defaults on the prototype.
    const copy = Object.create(Object.getPrototypeOf(value));
    for (const key of Object.keys(value as object)) copy[key] = Func.deepClone(value[key as keyof Value]);
    return copy;
  }

  /** Converts a value to a number. Returns the default if that isn't possible. */
  static toNum(value: unknown): number | undefined;
  static toNum(value: unknown, otherwise: number): number;
  static toNum(value: unknown, otherwise?: number): number | undefined {
    const isNumeric = typeof value === 'number' || typeof value === 'bigint';
    if (!isNumeric && (typeof value !== 'string' || !value.trim())) return otherwise;
    const number = Number(value);
    return Number.isNaN(number) ? otherwise : number;
  }

  /** Parses JSON. Returns `undefined` if the text is malformed. */
  static getJsonDataByStr<Value>(text: string): Value | undefined {
    try {
      return JSON.parse(text);
    } catch {
      return undefined;
    }
  }

  /** Returns the query parameters of a URL. Keeps "+", which is frequent in tokens. */
  static getUrlParams(address: string): Record<string, string> {
    const [, query = ''] = /\?([^#]*)/.exec(address) ?? [];
    return Object.fromEntries(new URLSearchParams(query.replaceAll('+', '%2B')));
  }

  /** Returns a negative number if the first version is older, 0 if both are equal. 1.2.10 is newer than 1.2.9. */
  static compareVersion(first: string, second: string): number {
    const a = first.split('.').map(Number);
    const b = second.split('.').map(Number);
    for (let i = 0; i < Math.max(a.length, b.length); i++) {
      const difference = (a[i] || 0) - (b[i] || 0);
      if (difference) return difference;
    }
    return 0;
  }

  /** Whether a text has the form of a version with this number of parts. */
  static checkFormatVersion(version: string, parts: number): boolean {
    return /^\d+(\.\d+)*$/.test(version) && version.split('.').length === parts;
  }

  /** Calls a function on its caller, if there is a function. */
  static runFunc<Caller, Values extends unknown[], Result>(
    callback: ((this: Caller, ...values: Values) => Result) | null | undefined,
    caller: Caller,
    ...values: Values
  ): Result | undefined {
    return callback?.apply(caller, values);
  }

  /**
   * Returns a random text of digits and letters.
   *
   * @param radix - number of different characters. Default: 62, the maximum.
   */
  static uuid(length: number, radix?: number | null): string {
    return Array.from({ length }, () => letters[Math.floor(random() * (radix ?? letters.length))]).join('');
  }

  /** Returns a random UUID: 8-4-4-4-12 hexadecimal digits. */
  static generateUUID(): string {
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place => {
      const digit = Math.floor(random() * 16);
      return (place === 'x' ? digit : (digit % 4) + 8).toString(16);
    });
  }
}

/**
 * Returns a random number from 0 to below 1. Cryptographically secure if the host supports it, since ids serve as
 * logins.
 */
function random(): number {
  if (!globalThis.crypto) return Math.random();
  return crypto.getRandomValues(new Uint32Array(1))[0] / 2 ** 32;
}
