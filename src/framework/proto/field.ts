import type { MessageType } from './message-type';

/** What a field holds: a scalar of the protocol, or a record of its own. */
export type FieldKind = (typeof kinds)[keyof typeof kinds][0] | 'message';

/** For each scalar the letter that stands for it in the schema, its name, its wire type and its default. */
const kinds = {
  i: ['int32', 0, 0],
  l: ['int64', 0, 0],
  z: ['sint32', 0, 0],
  y: ['sint64', 0, 0],
  b: ['bool', 0, false],
  d: ['double', 1, 0],
  f: ['float', 5, 0],
  s: ['string', 2, ''],
  x: ['bytes', 2, new Uint8Array(0)],
} as const;

const labels = { '!': 'required', '?': 'optional', '*': 'repeated' } as const;

const fieldText = /^(?<number>\d*)(?<name>\w+?)(?<label>[!?*])(?<type>\w+)(?:=(?<default>-?\d+))?$/;

/** One field of a message. */
export class Field {
  /** Stands before the value on the wire. */
  readonly key: number;
  /** The type of the field's record; undefined for a scalar, and until the record is first met. */
  message: MessageType | undefined;

  private constructor(
    readonly name: string,
    readonly number: number,
    readonly label: 'required' | 'optional' | 'repeated',
    readonly kind: FieldKind,
    readonly wireType: number,
    /** What a record reads here when nothing was sent. */
    readonly otherwise: unknown,
    /** The name of the record's type; empty for a scalar. */
    readonly messageName: string,
  ) {
    this.key = (number << 3) | wireType;
  }

  /** Reads a field as the schema writes it, such as `count!i` or `7type?i=1`. */
  static parse(text: string, nextNumber: number): Field {
    const parts = fieldText.exec(text)?.groups;
    if (!parts) throw new Error(`The schema has a field that says nothing: ${text}`);
    const label = labels[parts.label as keyof typeof labels];
    const number = parts.number ? Number(parts.number) : nextNumber;
    const scalar = kinds[parts.type as keyof typeof kinds];
    if (!scalar) return new Field(parts.name, number, label, 'message', 2, null, parts.type);
    const [kind, wireType, zero] = scalar;
    const given = parts.default === undefined ? zero : Number(parts.default);
    return new Field(parts.name, number, label, kind, wireType, kind === 'bool' ? Boolean(given) : given, '');
  }
}
