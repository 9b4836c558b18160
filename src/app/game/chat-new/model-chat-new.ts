import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { CmdChatChannel, CmdChatType } from '#app/generated/enums';
import type {
  CmdChatBC,
  CmdChatContent,
  CmdChatInfoListRspMsg,
  CmdChatMarkReadRspMsg,
  CmdChatPrivateDeleteRspMsg,
  CmdChatPrivateReadRspMsg,
  CmdChatPrivateTabRspMsg,
  CmdPlayerInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestChatInfoList,
  RequestChatMarkRead,
  RequestChatPrivateDelete,
  RequestChatPrivateRead,
  RequestChatPrivateTab,
  RequestChatSend,
  RequestPlayerInfo,
} from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { StringUtil } from '#framework/string-util';
import { followChatLink } from './chat-links';
import * as markup from './chat-markup';

/**
 * Model of the chat: sends and loads messages, and stores the private chat's partner. Pages store their own messages.
 */
export class ModelChatNew extends ModelBehavior {
  declare static readonly instance: ModelChatNew;

  override readonly tables = ['chatFaceRef', 'equipmentRef', 'constantConfigRef'] as const;

  /** Time of the player's last message in milliseconds. 0 before the first. */
  chatLastSentTime = 0;
  /** Partner of the open private chat. `undefined` while the list of chats is open. */
  privateChatPlayerUid: Int64 | undefined;
  privateChatPlayerName: string | undefined;
  /** Running `markRead` requests by channel and partner. True if another one must follow. */
  private readonly marking = new Map<string, boolean>();

  readonly getEmojiNum = markup.getEmojiNum;
  readonly checkIsEmoji = markup.checkIsEmoji;
  readonly parseEmoji = markup.parseEmoji;
  readonly parseEquip = markup.parseEquip;
  readonly parseGood = markup.parseGood;
  readonly parseCmdChatMsgToShow = markup.parseCmdChatMsgToShow;
  readonly parseJsonContent = markup.parseJsonContent;
  readonly onClickChatLink = followChatLink;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdChatBC', this.addScrollNotice);
  }

  /** Sets the partner of the private chat. */
  talkTo(playerId: Int64 | undefined, name?: string): void {
    this.privateChatPlayerUid = playerId;
    this.privateChatPlayerName = name;
  }

  /** Number of messages to load at once. */
  getChatRefreshNum(): number {
    return 30;
  }

  /** Cooldown between two messages in seconds. */
  getChatCD(): number {
    return DI.Ref.setting('constantConfigRef', 'chatCD');
  }

  getChatMaxNum(): number {
    return DI.Ref.setting('constantConfigRef', 'chatWordMax');
  }

  /** Whether the player may send this text now. Shows the reason if not. */
  isCaneSendChat(text: string): boolean {
    const reason = this.reasonAgainst(text);
    if (reason) DI.showTipFW(reason);
    return !reason;
  }

  private reasonAgainst(text: string): string | undefined {
    if (!text) return '内容不能为空';
    if (this.getEmojiNum(text) > markup.maxEmojis) return '主公一口气说的话太多了啦';
    const isEarly = TimeUtil.now() - this.chatLastSentTime <= 1000 * this.getChatCD();
    return isEarly ? '发送太频繁，请稍后再试' : undefined;
  }

  isSendByMe({ sender }: Pick<CmdChatContent, 'sender'>): boolean {
    return !!sender?.info && sender.info.id === DI.CacheMgr.getCmdPlayer()?.playerId;
  }

  /** Decodes the text of a message. */
  parseContent2Str(bytes: Uint8Array, chatType: CmdChatType): string {
    const text = ProtoMgr.get().protoCoder.decodeBaseType('string', bytes) as string;
    const plain = StringUtil.forbidEmoji(text.replaceAll('<br/>', ' '));
    return chatType === CmdChatType.NormalMsg ? this.parseJsonContent(plain) : plain;
  }

  // ---- Requests

  /**
   * Sends a message. Pages receive it like those of other players. Returns false if the server refuses.
   *
   * @param chatType - `ShareMsg` for markup from another screen. Default: typed text.
   */
  async CmdChatSendReqMsg(
    chatChannel: CmdChatChannel,
    msg: string,
    targetPlayerId?: Int64,
    chatType?: CmdChatType,
    extParam?: string,
  ): Promise<boolean> {
    const answer = await DI.Net.send(
      new RequestChatSend({ chatChannel, chatType, msg, targetPlayerId, extParam }),
    );
    if (!answer) return false;
    this.chatLastSentTime = TimeUtil.now();
    DI.SDKMgr.chatMonitor({
      channel: chatChannel,
      message: msg,
      toUserId: targetPlayerId ?? 0,
      toUserName: (targetPlayerId && this.privateChatPlayerName) || '',
    });
    void DI.ModelMgr.ModelWx.sendChatlog(msg, chatChannel);
    return true;
  }

  /** Loads the messages before `chatContentId`. Default: the newest ones. */
  CmdChatInfoListReqMsg(
    channel: CmdChatChannel,
    number: number,
    chatContentId: Int64 = 0,
    targetPlayerId?: Int64,
  ): Promise<CmdChatInfoListRspMsg | undefined> {
    return DI.Net.send(new RequestChatInfoList({ channel, number, chatContentId, targetPlayerId }));
  }

  CmdChatPrivateTabReqMsg(): Promise<CmdChatPrivateTabRspMsg | undefined> {
    return DI.Net.send(new RequestChatPrivateTab());
  }

  CmdChatPrivateReadReqMsg(targetPlayerIds: Int64[]): Promise<CmdChatPrivateReadRspMsg | undefined> {
    return DI.Net.send(new RequestChatPrivateRead({ targetPlayerIds }));
  }

  CmdChatPrivateDeleteReqMsg(targetPlayerIds: Int64[]): Promise<CmdChatPrivateDeleteRspMsg | undefined> {
    return DI.Net.send(new RequestChatPrivateDelete({ targetPlayerIds }));
  }

  CmdChatMarkReadReqMsg(
    chatChannel: CmdChatChannel,
    targetPlayerId?: Int64,
  ): Promise<CmdChatMarkReadRspMsg | undefined> {
    return DI.Net.send(new RequestChatMarkRead({ chatChannel, targetPlayerId }));
  }

  /**
   * Marks received messages as read. Calls during a running request are combined into one more request, because on busy
   * channels they would delay all others.
   */
  async markRead(channel: CmdChatChannel, partner?: Int64): Promise<void> {
    const key = `${channel} ${partner}`;
    const { marking } = this;
    if (marking.has(key)) {
      marking.set(key, true);
      return;
    }
    do {
      marking.set(key, false);
      await this.CmdChatMarkReadReqMsg(channel, partner);
    } while (marking.get(key));
    marking.delete(key);
  }

  CmdPlayerInfoReqMsg(playerId: Int64): Promise<CmdPlayerInfoRspMsg | undefined> {
    return DI.Net.send(new RequestPlayerInfo({ playerId }));
  }

  /** Marks a channel or the open private chat as read, which clears its badge. */
  async CancelOtherRedDot(channel: CmdChatChannel): Promise<void> {
    if (channel === CmdChatChannel.Private) {
      if (this.privateChatPlayerUid) await this.CmdChatPrivateReadReqMsg([this.privateChatPlayerUid]);
      return;
    }
    const badge = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDChatAll)?.getRDSubByKey(channel);
    // Loading the newest message marks the channel as read.
    if (badge?.getIsActive()) await this.CmdChatInfoListReqMsg(channel, 1);
  }

  addScrollNotice(news?: CmdChatBC): void {
    for (const message of news?.chat ?? []) {
      if (message.chatChannel.includes(CmdChatChannel.Rolling)) DI.CtrlMgr.CtrlTip.showScrollNotice(message);
    }
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelChatNew: ModelChatNew;
  }
}
