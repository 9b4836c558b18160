/** Replaces values that JSON doesn't support. */
interface Wrapped {
  $bytes?: string;
  $int64?: string;
}

/** Returns the JSON of a value that may contain bigints. */
export function savedText(value: object): string {
  try {
    return JSON.stringify(value);
  } catch {
    // Only used when needed: large numbers are rare, and a replacer makes this five times slower.
    return JSON.stringify(value, (_key, part) =>
      typeof part === 'bigint' ? ({ $int64: String(part) } satisfies Wrapped) : part,
    );
  }
}

/** Replaces byte arrays with objects that JSON supports. */
export function withoutBytes(value: unknown): unknown {
  if (value instanceof Uint8Array) return { $bytes: Buffer.from(value).toString('base64') } satisfies Wrapped;
  if (Array.isArray(value)) return value.map(withoutBytes);
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, withoutBytes(part)]));
}

export function readSaved(text: string): unknown {
  return JSON.parse(text, (_key, value: Wrapped | null) => {
    if (value?.$bytes !== undefined) return new Uint8Array(Buffer.from(value.$bytes, 'base64'));
    return value?.$int64 === undefined ? value : BigInt(value.$int64);
  });
}
