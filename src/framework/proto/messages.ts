/** All messages of the protocol by name. `npm run generate` fills it with the types of the wire schema. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Messages {}

export type MessageName = keyof Messages & string;

/** Name of the answer to a request. `never` for other messages. */
export type AnswerName<Name> = Name extends `${infer Base}ReqMsg` ? `${Base}RspMsg` & MessageName : never;

export type RequestName = MessageName & `${string}ReqMsg`;

/** Type of the answer to a request. */
export type AnswerOf<Name extends RequestName> = Messages[AnswerName<Name>];

/**
 * The fields of a message to send. All are optional, also those of nested records; `null` and `undefined` are left out.
 */
export type Body<Message> = { [Name in keyof Message]?: FieldBody<Message[Name]> | null };

type FieldBody<Value> = Value extends Uint8Array
  ? Value
  : Value extends (infer Element)[]
    ? readonly FieldBody<Element>[]
    : Value extends object
      ? Body<Value>
      : Value;

/** A connection raises an event with these arguments for each message it receives. */
type MessageEvents = { [Name in MessageName]: [message?: Messages[Name], connection?: string] };

declare module '../net-socket' {
  interface SocketEvents extends MessageEvents {}
}
