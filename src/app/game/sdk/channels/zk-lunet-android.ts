/*
 * Reports the player's chat messages to the channel's service, on top of what `MirraAndroid` does.
 * For each message `chatMonitor` gets the channel's user id through `getUid`, lets `toMessage`
 * describe the message and the role, signs the result and posts it. The user id is looked up over
 * the network once per login and then kept in `user`. All editions share this class and differ
 * only in user type and settings.
 */
import { DI } from '#app/controller/di';
import { MD5Util } from '#app/game/sdk/md5-util';
import { CmdChatChannel } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { type Adapters, editions } from '../editions';
import type { SentChatMessage } from '../sdk-interface';
import { SDK_TYPE } from '../sdk-type';
import { MirraAndroid } from './mirra-android';

type ChannelUserId = string | number;

interface ChatSettings {
  /** Id of the game at the channel, and the key that signs reports. Without a key, nothing is reported. */
  gameId: number;
  signKey: string;
  /** Origins of the services for user data and for chat reports. */
  userUrl: string;
  chatLogUrl: string;
}

/**
 * Other channels have no name here. Their `chatChannel` is undefined, and `JSON.stringify` leaves
 * it out of the text that is hashed.
 */
const channelNames: Readonly<Partial<Record<CmdChatChannel, string>>> = {
  [CmdChatChannel.World]: '世界',
  [CmdChatChannel.Guild]: '公会',
  [CmdChatChannel.Private]: '私聊',
  [CmdChatChannel.Cross_Server]: '跨服',
};

/** Adapter for editions on Android whose channel monitors chats. */
export class ZKLunetAndroidBase extends MirraAndroid<ChatSettings> {
  protected override readonly defaults = { gameId: 0, signKey: '', userUrl: '', chatLogUrl: '' };

  /** The channel's user, with the token of the login for which he was looked up. */
  private user: { id: ChannelUserId; ctoken: string | undefined } | undefined;

  /** Returns the channel's id of the account, or `undefined` if the channel doesn't provide one. */
  async getUid(): Promise<ChannelUserId | undefined> {
    const token = DI.ModelMgr.ModelAccount.getUserInfo()?.ctoken;
    // A new login brings another token, so an id kept from the previous account isn't used again.
    if (this.user && this.user.ctoken === token) return this.user.id;
    const address = `${this.settings.userUrl}/fuser/sdk/user/open/verification`;
    const headers = ['Content-Type', 'application/json;charset=UTF-8'];
    const answer = await FW.Http.postJson<{ code: number; data?: { userId: ChannelUserId } }>(
      address,
      { token },
      headers,
    );
    // A failed lookup isn't stored, so the next message tries again.
    if (answer?.code !== 0 || !answer.data) return undefined;
    this.user = { id: answer.data.userId, ctoken: token };
    return this.user.id;
  }

  override async chatMonitor(sent: SentChatMessage): Promise<void> {
    const { gameId, signKey, chatLogUrl } = this.settings;
    // The defaults 0 and '' both stop here, before any request.
    if (!gameId || !signKey) return;
    // A missing id doesn't stop the report. The message is then sent without a known user.
    const userId = await this.getUid();
    const player = DI.CacheMgr.getCmdPlayer();
    if (!player) return;
    // The same time goes into the message, the signature and the report. Reading the clock again
    // could make them disagree.
    const requestTime = TimeUtil.now();
    const messages = [toMessage(sent, player, requestTime, userId)];
    // The hash covers the exact JSON text, so even a new order of the properties in `toMessage`
    // changes it. `messages` must not be altered after this line.
    const messageMd5 = MD5Util.md5(JSON.stringify(messages));
    // The parts are joined without separators. For game 30000288 the text starts with 30000288,
    // followed by the hash, the time and the key.
    const sign = MD5Util.md5(`${gameId}${messageMd5}${requestTime}${signKey}`);
    const report = { messageMd5, messages, requestTime, sign };
    const address = `${chatLogUrl}/sky/eye/chat/batchSync/${gameId}`;
    const answer = await FW.Http.postJson<{ code: number; msg: string }>(address, report);
    this.log('上报聊天', answer?.code, answer?.msg);
  }
}

function toMessage(
  { channel, message, toUserId, toUserName }: SentChatMessage,
  player: CmdPlayerVO,
  chatTime: number,
  userId: ChannelUserId | undefined,
): object {
  const { serverId, serverInfo } = DI.ModelMgr.ModelServer;
  // Only a private message names its receiver. Others carry the id '0' and an empty name.
  const isPrivate = channel === CmdChatChannel.Private;
  return {
    ce: Number(player.power),
    chatChannel: channelNames[channel as CmdChatChannel],
    chatTime,
    device: DI.appCustomInfo.deviceModel ?? '',
    ip: DI.ModelMgr.ModelAccount.getUserInfo()?.ip ?? '',
    message,
    originalGameId: 0,
    receiveRoleId: isPrivate ? String(toUserId) : '0',
    receiveRoleName: isPrivate ? toUserName : '',
    roleId: String(player.playerId),
    roleLevel: player.level,
    roleName: player.nickname,
    serverId: String(serverId),
    serverName: serverInfo?.name,
    userId,
    vipLevel: player.vipLevel,
    extend: '',
  };
}

/**
 * Only one entry sets a `gameId` here. An edition whose settings keep the default 0 reports no
 * chats.
 */
export const adapters: Adapters = editions<ChatSettings>(ZKLunetAndroidBase, {
  ZKLunetAndroid: { userType: SDK_TYPE.ZKLunetAndroid },
  // Shares its accounts with the next edition.
  ZKLunetZBAndroid: { userType: SDK_TYPE.ZKLunetIPRAAndroid },
  ZKLunetIPRAAndroid: { userType: SDK_TYPE.ZKLunetIPRAAndroid, gameId: 30000288 },
  ZKLunetZhiBoAndroid: { userType: SDK_TYPE.ZKLunetZhiBoAndroid },
});
