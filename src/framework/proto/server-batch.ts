import { Unzlib } from 'fflate';
import { Log } from '../log';
import type { MessageRecord } from './message-type';
import type { Messages } from './messages';
import type { ProtoMgr } from './proto-mgr';

/** Bytes that a batch may hold, which is far more than any does: a small stream can grow to gigabytes. */
const maxDataLength = 16 << 20;
/** Bytes that are inflated at a time. */
const portion = 4096;

export interface BatchMessage {
  readonly id: number;
  /** Nothing for an id that this client does not know. */
  readonly name: string | undefined;
  /** Nothing when its bytes could not be read. */
  readonly message: MessageRecord | undefined;
}

/** The data of a batch, inflated when it was sent compressed; nothing when that stream is damaged. */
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
  for (let at = 0; at < data.length; at += portion) {
    stream.push(data.subarray(at, at + portion), at + portion >= data.length);
  }
  const whole = new Uint8Array(length);
  for (const part of parts.reverse()) whole.set(part, (length -= part.length));
  return whole;
}

/**
 * The messages of a batch in their order, each cut from the data up to its end in `splits`. A message whose cut
 * makes no sense was not read: it must not pass for one without fields.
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
