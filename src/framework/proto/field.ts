import type { MessageType } from './message-type';

/** For each scalar the letter that stands for it in the schema, its name, its wire type and its default. */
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

/** One field of a message. */
export interface Field {
  readonly name: string;
  readonly number: number;
  readonly label: (typeof labels)[keyof typeof labels];
  /** A scalar of the protocol, or `message` for a record of its own. */
  readonly kind: (typeof scalars)[keyof typeof scalars][0] | 'message';
  readonly wireType: number;
  /** Stands before the value on the wire. */
  readonly key: number;
  /** What a record reads here when nothing was sent. */
  readonly otherwise: unknown;
  /** The name of the record's type; a letter for a scalar. */
  readonly typeName: string;
  /** The record's type, from when it is first met. */
  type: MessageType | undefined;
}

const fieldPattern = /^(\d*)(\w+)([!?*])(\w+)(?:=(-?\d+))?$/;

/** Reads a field as the schema writes it, such as `count!i` or `7type?i=1`. */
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
    otherwise:
      givenDefault === undefined ? zero : kind === 'bool' ? givenDefault === '1' : Number(givenDefault),
    typeName,
    type: undefined,
  };
}
