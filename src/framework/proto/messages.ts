/**
 * Every message of the protocol by its name. The types that `npm run generate` makes of the wire schema fill it.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Messages {}

export type MessageName = keyof Messages & string;

/** The name of the message that answers a request; none for any other message. */
export type AnswerName<Name> = Name extends `${infer Base}ReqMsg` ? `${Base}RspMsg` & MessageName : never;

/** The names of all requests. */
export type RequestName = MessageName & `${string}ReqMsg`;

/** The message that answers the request of that name. */
export type AnswerOf<Name extends RequestName> = Messages[AnswerName<Name>];

/**
 * What a sender gives for a message: as many of its fields as it likes, and the same for the records in them.
 * An empty field is left out.
 */
export type Body<Message> = { [Name in keyof Message]?: FieldBody<Message[Name]> | null };

type FieldBody<Value> = Value extends Uint8Array
  ? Value
  : Value extends (infer Element)[]
    ? readonly FieldBody<Element>[]
    : Value extends object
      ? Body<Value>
      : Value;

/** What goes with the event that a connection raises for each message it receives. */
type MessageEvents = { [Name in MessageName]: [message?: Messages[Name], connection?: string] };

declare module '../net-socket' {
  interface SocketEvents extends MessageEvents {}
}
