/*
 * Opens the chat window and posts ready-made share messages into a channel. Both share methods
 * build one line of translated text followed by a clickable link, then pass it to `share`, which
 * sends it through `ModelChatNew`. Their promise resolves to false if the server refuses the
 * message.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { type CmdChatChannel, CmdChatType } from '#app/generated/enums';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { escapeMarkup } from '#platform/text/markup';
import { ChatMainNew, type ChatParams } from './chat-main-new';

/** Titles of shared battles. */
const battles: Readonly<Record<string, string>> = {
  mine: '宝石矿场激战：',
  csSparring: '跨服切磋：',
};

/** Controller of the chat. Also shares battles and guild invitations there. */
export class CtrlChatNew extends CtrlBehavior {
  declare static readonly instance: CtrlChatNew;

  readonly ChatMainNew = this.createUI(ChatMainNew);

  showChat(params: ChatParams): void {
    this.ChatMainNew.load(params);
  }

  /**
   * Shares a replay.
   *
   * @param key - kind of battle: "mine", "csSparring", or an empty text for a friendly duel
   */
  SendBattleShareByKey(
    channel: CmdChatChannel,
    key: string,
    battleId: string,
    leftName: string,
    rightName: string,
    leftIsWin: boolean,
  ): Promise<boolean> {
    // With "A" left, "B" right and `leftIsWin` false, the text says that B beat A.
    const [winner, loser] = leftIsWin ? [leftName, rightName] : [rightName, leftName];
    const about = FW.G_W(battles[key] ?? '切磋：');
    // Names are escaped before they are inserted, so that brackets in them can't act as markup
    // next to the link.
    const news = StringUtil.format(FW.G_W('{0} 战胜了 {1}'), escapeMarkup(winner), escapeMarkup(loser));
    return this.share(channel, `${about}${news} ${linkTo(`battle+${battleId}`, '观看战报')}`);
  }

  /** Shares an invitation to apply for a guild. */
  SendGuildNoticeGuild(channel: CmdChatChannel, guildId: Int64): Promise<boolean> {
    const name = escapeMarkup(DI.CacheMgr.getCmdPlayer()?.guildName ?? '');
    const news = StringUtil.format(FW.G_W('联盟 {0} 广纳贤才，诚邀各路英雄！'), name);
    return this.share(channel, `${news} ${linkTo(`noticeGuild+${guildId}`, '申请加入')}`);
  }

  /**
   * `ShareMsg` marks the text as finished markup. `parseContent2Str` then skips
   * `parseJsonContent`, which it applies to `NormalMsg` only.
   */
  private share(channel: CmdChatChannel, text: string): Promise<boolean> {
    return DI.ModelMgr.ModelChatNew.CmdChatSendReqMsg(channel, text, undefined, CmdChatType.ShareMsg);
  }
}

/**
 * `target` has the form kind, plus sign, id, such as "battle+12". Only `words` is translated.
 */
function linkTo(target: string, words: string): string {
  return `[color=#f6d585][url=event:${target}][${FW.G_W(words)}][/url][/color]`;
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlChatNew: CtrlChatNew;
  }
}
