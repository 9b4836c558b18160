import { Unzlib } from 'fflate';
import { Log } from '../log';
import type { MessageRecord } from './message-type';
import type { Messages } from './messages';
import type { ProtoMgr } from './proto-mgr';

/** Maximum size of an inflated batch in bytes. Protects against small streams that inflate to gigabytes. */
const maxDataLength = 16 << 20;
/** Number of compressed bytes that are inflated at a time. */
const chunkSize = 4096;

export interface BatchMessage {
  readonly id: number;
  /** `undefined` if this client doesn't know the id. */
  readonly name: string | undefined;
  /** `undefined` if the bytes are malformed. */
  readonly message: MessageRecord | undefined;
}

/** Returns the data of a batch, inflated if necessary. `undefined` if the stream is damaged. */
export function batchData(batch: Messages['ServerCmdData']): Uint8Array | undefined {
  if (!batch.compress || !batch.data.length) return batch.data;
  try {
    return inflate(batch.data);
  } catch (error) {
    Log.instance.error('A batch could not be inflated:', error);
    return undefined;
  }
}

function inflate(data: Uint8Array): Uint8Array {
  const parts: Uint8Array[] = [];
  let length = 0;
  const stream = new Unzlib(part => {
    length += part.length;
    if (length > maxDataLength) throw new RangeError('It is too long.');
    parts.push(part);
  });
  for (let at = 0; at < data.length; at += chunkSize) {
    stream.push(data.subarray(at, at + chunkSize), at + chunkSize >= data.length);
  }
  const whole = new Uint8Array(length);
  for (const part of parts.reverse()) whole.set(part, (length -= part.length));
  return whole;
}

/**
 * Decodes the messages of a batch. `splits` holds the end of each in the data. A message with an invalid end is
 * `undefined`, so that it can't be mistaken for one without fields.
 */
export function batchMessages(
  batch: Messages['ServerCmdData'],
  data: Uint8Array,
  protoMgr: ProtoMgr,
): BatchMessage[] {
  let start = 0;
  return batch.messageIds.map((id, at) => {
    const end = batch.splits[at];
    const isWhole = end >= start && end <= data.length;
    const message = isWhole ? protoMgr.decodeDataById(id, data.subarray(start, end)) : undefined;
    start = end;
    return { id, name: protoMgr.getRspMsg(id), message };
  });
}
