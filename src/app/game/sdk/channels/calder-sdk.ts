import type { CmdPlayerVO } from '#app/generated/messages';
import { ChannelSDK, type PaymentOutcome, type RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { CallAndroid } from '../hosts/call-android';
import type { LoginCallback } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

/** Adapter for an Android shell that uses lines of fields instead of JSON. */
export class CalderSDK extends ChannelSDK {
  private readonly shell = CallAndroid.getInatance();

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.Calder;
  }

  override isNeedClearAccountWhenSwitch(): boolean {
    return false;
  }

  /** Resolves to null. The account arrives later through the callback. */
  override async login(callback?: LoginCallback): Promise<null> {
    if (callback) this.setLoginCallBack(callback);
    this.shell.send('callLogin', '');
    return null;
  }

  override sdkLoginCallback(line: string): void {
    const [openId, key, , , token, , channelId] = line.split('|');
    const account = { openId, uid: Number(openId), key, token, channelId, tip: '', timeStamp: undefined };
    this.loginCallback?.(openId && token ? this.toAccount(account) : null);
  }

  protected override async takePayment(order: SdkPayParam): Promise<PaymentOutcome> {
    const { orderid, name, playerId, goodsid, price } = order;
    this.shell.send('callPay', toLine([orderid, name, playerId, goodsid, price, '', '', '']));
    return undefined;
  }

  protected override report({ kind, player, serverId, serverName }: RoleReport): void {
    this.shell.send('upDateUserInfo', toLine([kind, serverId, serverName, ...describeRole(player)]));
  }
}

/** Describes a role. Fields that this game doesn't have contain placeholders. */
function describeRole({ playerId, nickname, level, power, vipLevel, diamond }: CmdPlayerVO): unknown[] {
  const guild = ['0', '无', '无', '0', '无'];
  const creationTime = 0;
  const money = ['0', '钻石', diamond];
  return [playerId, nickname, ...guild, level, power, vipLevel, creationTime, ...money, '0', '无', '0', '无'];
}

/** Replaces commas within a field, as they separate the fields. */
function toLine(fields: readonly unknown[]): string {
  return fields.map(field => String(field).replaceAll(',', '，')).join(',');
}

export const adapters: Adapters = { CalderSDK };
