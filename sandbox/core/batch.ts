import { deflateSync } from 'node:zlib';
import { type EncodedMessage, encode, encodeMessage } from './wire';

/** Batches above this size in bytes are compressed. */
const longBatch = 4096;

/** Encodes messages as one batch. With the number of a request it is the answer, with 0 a push. */
export function batch(clientIndex: number, messages: readonly EncodedMessage[]): Uint8Array {
  let end = 0;
  const data = Buffer.concat(messages.map(({ bytes }) => bytes));
  const compress = data.length > longBatch;
  return encode('ServerCmdData', {
    clientIndex,
    messageIds: messages.map(({ id }) => id),
    splits: messages.map(({ bytes }) => {
      end += bytes.length;
      return end;
    }),
    data: compress ? deflateSync(data) : data,
    compress,
    result: true,
  });
}

/** Encodes the refusal of a request. The client shows the text, unless it is empty. */
export function refusalBatch(clientIndex: number, messageId: number, text: string): Uint8Array {
  const data = text ? encodeMessage('CmdTips', { content: text }).bytes : new Uint8Array(0);
  return encode('ServerCmdData', {
    clientIndex,
    messageIds: [messageId],
    data,
    compress: false,
    result: false,
  });
}
