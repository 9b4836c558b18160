/** Something that looks like a fault and is none. */
interface Exception {
  readonly pattern: RegExp;
  readonly reason: string;
}

/** Lines of the log. */
export const logged: readonly Exception[] = [
  {
    pattern: /^\[Net\] (ws onclose|网络关闭,重连|发送数据异常,重连)/,
    reason: 'The player loses his connection on purpose.',
  },
];

/** Refusals that a player may meet, as `request: text`. */
export const refusals: readonly Exception[] = [
  {
    pattern:
      /^Cmd(MainTakeReward|MailDelete|GiveFriendshipPoint|RechargeSeckillReward)ReqMsg: (暂无|没有|已领取)/,
    reason: 'The key is always there. The server says that there is nothing to take, to delete or to give.',
  },
  {
    pattern: /^CmdFriend(Apply|AddBlackList|SearchPlayer)ReqMsg: /,
    reason: 'The client does not know whom the player has asked or blocked.',
  },
  {
    pattern: /^CmdGuildDonateReqMsg: 今日捐献次数已用完$/,
    reason: 'Every kind of donation can be tapped. The server refuses the second one of a day.',
  },
  {
    pattern:
      /^Cmd(VoyageAccepted|EquipmentForge|PreciousBeadOneKeyCompound|CompomentLevelUp|OrnamentLevelUp)ReqMsg: .*不足$/,
    reason: 'The price stands on the screen, and the server says what is missing.',
  },
];

/** Red dots that lead to nothing to take or to do, by the names of the keys that they are on. */
export const redDots: readonly Exception[] = [];

export function isExpected(text: string, exceptions: readonly Exception[]): boolean {
  return exceptions.some(({ pattern }) => pattern.test(text));
}
