import { DI } from '#app/controller/di';
import type { SdkPayParam } from '#app/game/sdk/sdk-pay-param';
import { SDK_TYPE_NAME } from '#app/game/sdk/sdk-type-name';
import { Func } from '#framework/func';
import { int64ToText } from '#framework/proto/int64';
import type { Purchase } from './offer';
import type { PayInfo } from './pay-config';

export interface OrderAnswer {
  /** 1 if the service has accepted the order. */
  status?: number;
  /** JSON of an {@link OrderMessage}, or an error text if the order is refused. */
  message?: string;
  error?: string;
}

/** The order service's answer to an order that is paid with money. */
interface OrderMessage {
  /** 1 if the payment can start. */
  code: number;
  msg: { orderId: string; queryId: string; extend: string };
}

export function readOrder({ message = '' }: OrderAnswer): OrderMessage['msg'] | undefined {
  const order = Func.getJsonDataByStr<OrderMessage>(message);
  return order?.code === 1 ? order.msg : undefined;
}

/**
 * Parameters of an order for the order service.
 *
 * @param orderNumber - created by the client. The service carries out each number once.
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

/** Parameters of a payment for the channel's SDK. */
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
