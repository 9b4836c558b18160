import { unzlibSync } from 'fflate';
import { Log } from '../log';
import type { MessageRecord } from './message-type';
import type { Messages } from './messages';
import type { ProtoMgr } from './proto-mgr';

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
    return unzlibSync(batch.data);
  } catch (error) {
    Log.instance.error('A batch could not be inflated:', error);
    return undefined;
  }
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
