import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdItemVOCacheAppMsg,
  CmdPlayerLoginOutBC,
  CmdTips,
  ServerCmdData,
} from '#app/generated/messages';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { NetSocket } from '#framework/net-socket';
import type { MessageRecord } from '#framework/proto/message-type';
import type { MessageName } from '#framework/proto/messages';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { batchData, batchMessages } from '#framework/proto/server-batch';

declare module '#framework/net-socket' {
  interface SocketEvents {
    /** A server refused a request and gives the reason. */
    errorTips: [tip: CmdTips];
  }
}

export interface ReceivedMessage {
  readonly name: MessageName;
  readonly message: MessageRecord;
  /** Name of the request that the message answers; `undefined` for a broadcast or a push. */
  readonly requestName: string | undefined;
}

interface ReceivedBatch {
  /** Empty if the server refused the request. */
  readonly messages: readonly ReceivedMessage[];
  /** Set if the server has logged the player out. */
  readonly logout: CmdPlayerLoginOutBC | undefined;
  /** Whether the server has lost the player's login. */
  readonly isLoginLost: boolean;
}

const nothing: ReceivedBatch = { messages: [], logout: undefined, isLoginLost: false };

/** Decodes a batch, applies its changes to the cache and raises `errorTips` for a refusal. */
export function receiveBatch(batch: ServerCmdData): ReceivedBatch {
  const data = batchData(batch);
  if (!data) return nothing;
  return batch.result ? receiveMessages(batch, data) : receiveRefusal(batch, data);
}

function receiveMessages(batch: ServerCmdData, data: Uint8Array): ReceivedBatch {
  const protoMgr = ProtoMgr.get();
  const messages: ReceivedMessage[] = [];
  // The answer to a request for the player's data contains all records.
  const isEverything = batch.messageIds.some(id => protoMgr.getRspMsg(id) === 'CmdPlayerDataRspMsg');
  for (const { id, name, message } of batchMessages(batch, data, protoMgr)) {
    if (!name || !message) {
      Log.instance.error('rspData null:', name ?? id);
      continue;
    }
    messages.push({ name: name as MessageName, message, requestName: protoMgr.getReqMsg(id) });
    if (protoMgr.isCacheApp(id)) {
      const push = message as unknown as CmdItemVOCacheAppMsg;
      DI.CacheMgr.handleCmdCacheOperaterList(push.cmdCacheOperaterList, name, isEverything);
    }
  }
  const logout = messages.find(({ name }) => name === 'CmdPlayerLoginOutBC')?.message;
  return { messages, logout: logout as CmdPlayerLoginOutBC | undefined, isLoginLost: false };
}

function receiveRefusal({ messageIds, clientIndex }: ServerCmdData, data: Uint8Array): ReceivedBatch {
  const protoMgr = ProtoMgr.get();
  for (const id of messageIds) {
    const name = protoMgr.getRspMsg(id);
    Log.instance.warn(`receive error msgId:${id} ${name ?? ''} ${clientIndex}`);
    if (name === 'CmdCompomentMakeRspMsg') stopForging();
  }
  const tip = data.length ? protoMgr.decodeDataByName('CmdTips', data) : undefined;
  if (!tip?.content) return nothing;
  Log.instance.log(tip.content);
  const isLoginLost = tip.content === 'error: Not logged in' || clientIndex === 0;
  if (isLoginLost) tip.content = FW.G_W('服务器失去连接');
  NetSocket.msgEventProxy.execute('errorTips', tip);
  return { ...nothing, isLoginLost };
}

/** Automatic forging would otherwise keep waiting for the refused answer. */
function stopForging(): void {
  Object.assign(DI.ModelMgr.ModelLord, { autoForge: false, isInForge: false });
  DI.DIEvent.dispatchEvent(DIEventType.LORD_FORGE_END);
}
