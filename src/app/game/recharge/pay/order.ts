import { DI } from '#app/controller/di';
import type { SdkPayParam } from '#app/game/sdk/sdk-pay-param';
import { SDK_TYPE_NAME } from '#app/game/sdk/sdk-type-name';
import { Func } from '#framework/func';
import { int64ToText } from '#framework/proto/int64';
import type { Purchase } from './offer';
import type { PayInfo } from './pay-config';

export interface OrderAnswer {
  /** 1 when the service has taken the order. */
  status?: number;
  /** JSON of an {@link OrderMessage}; words when the order is refused. */
  message?: string;
  error?: string;
}

/** What the service says to an order for money. */
interface OrderMessage {
  /** 1 when the channel may take the payment. */
  code: number;
  msg: { orderId: string; queryId: string; extend: string };
}

export function readOrder({ message = '' }: OrderAnswer): OrderMessage['msg'] | undefined {
  const order = Func.getJsonDataByStr<OrderMessage>(message);
  return order?.code === 1 ? order.msg : undefined;
}

/**
 * What the order service wants to know.
 *
 * @param orderNumber - the client's own number for the order. The service carries out each number once.
 */
export function toParameters(
  { offer, extend }: Purchase,
  payInfo: PayInfo | undefined,
  byVoucher: boolean,
  orderNumber: string,
): Record<string, unknown> {
  const { ModelAccount, ModelPublicData, ModelServer } = DI.ModelMgr;
  const sdk = DI.SDKMgr.getSDK();
  const userType = sdk.getUserType();
  const sdkName = SDK_TYPE_NAME[`id_${userType}`];
  const { channel } = ModelPublicData.serverBackstageData;
  const player = DI.CacheMgr.getCmdPlayer();
  const more = sdk.getOrderMiniInfo();
  const detail = {
    serverId: ModelServer.serverId,
    playerId: player?.playerId,
    linkId: payInfo?.linkId ?? offer.key,
    goodsId: offer.id,
    player: {
      userType,
      openId: ModelAccount.getOpenID(),
      ...channel,
      playerName: player?.nickname,
      playerLevel: player?.level,
      sdkName,
    },
    extend,
    useRealRecharge: !byVoucher,
    orderNumber,
  };
  return {
    extra: JSON.stringify(detail, int64ToText),
    sdkName,
    smallChannel: channel.smallChannel,
    ...(typeof more === 'object' && more),
  };
}

/** What the channel needs to take the payment. */
export function toSdkPayParam(
  { offer }: Purchase,
  payInfo: PayInfo,
  { orderId, queryId, extend }: OrderMessage['msg'],
): SdkPayParam {
  const { ModelPublicData, ModelServer } = DI.ModelMgr;
  const { serverBackstageData } = ModelPublicData;
  return {
    orderid: orderId,
    queryId,
    name: payInfo.name,
    goodsid: String(offer.id),
    linkId: payInfo.linkId,
    playerId: String(DI.CacheMgr.getCmdPlayer()?.playerId),
    price: payInfo.amount,
    serverid: ModelServer.serverId,
    serverName: ModelServer.serverInfo?.name ?? '',
    payurl: serverBackstageData.getPayUrl(),
    payRefId: offer.key,
    channel: serverBackstageData.getSmallChannel(),
    sign: extend,
    payExtra: extend,
  };
}
