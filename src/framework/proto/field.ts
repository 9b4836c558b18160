import type { MessageType } from './message-type';

/** Scalar types by their letter in the compact schema: name, wire type and default value. */
const scalars = {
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
const record = ['message', 2, null] as const;

const labels = { '!': 'required', '?': 'optional', '*': 'repeated' } as const;

export interface Field {
  readonly name: string;
  readonly number: number;
  readonly label: (typeof labels)[keyof typeof labels];
  /** A scalar type of the protocol, or `message` for a nested record. */
  readonly kind: (typeof scalars)[keyof typeof scalars][0] | 'message';
  readonly wireType: number;
  /** The tag before the value on the wire: field number and wire type. */
  readonly key: number;
  /** Value that a record returns for this field if it wasn't sent. */
  readonly defaultValue: unknown;
  /** Name of the record's type, or the letter of a scalar type. */
  readonly typeName: string;
  /** The record's type. Resolved on first use. */
  type: MessageType | undefined;
}

const fieldPattern = /^(\d*)(\w+)([!?*])(\w+)(?:=(-?\d+))?$/;

/** Parses a field of the compact schema, such as `count!i` or `7type?i=1`. */
export function parseField(text: string, nextNumber: number): Field {
  const [, givenNumber, name, label, typeName, givenDefault] = fieldPattern.exec(text)!;
  const [kind, wireType, zero] = scalars[typeName as keyof typeof scalars] ?? record;
  const number = Number(givenNumber || nextNumber);
  return {
    name,
    number,
    label: labels[label as keyof typeof labels],
    kind,
    wireType,
    key: (number << 3) | wireType,
    defaultValue:
      givenDefault === undefined ? zero : kind === 'bool' ? givenDefault === '1' : Number(givenDefault),
    typeName,
    type: undefined,
  };
}
