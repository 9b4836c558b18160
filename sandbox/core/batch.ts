import { deflateSync } from 'node:zlib';
import { type EncodedMessage, encode, encodeMessage } from './wire';

/** Longer batches are sent compressed. */
const longBatch = 4096;

/** Messages on their way together: the answer to a request with what goes with it or, with the number 0, pushes. */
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

/** Tells a client that its request was not carried out. The player reads the text, if there is one. */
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
