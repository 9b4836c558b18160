/** An expected message that would otherwise count as a fault. */
interface Exception {
  /**
   * Matched against the text with `test`, so a pattern without anchors excuses the message
   * wherever it occurs: `/: 元宝不足$/` applies to any request, while a leading `^Cmd…ReqMsg` ties an
   * entry to certain ones. Keep patterns free of the `g` and `y` flags. With those, `test`
   * remembers its last position, and the same text could match once and fail the next time.
   */
  readonly pattern: RegExp;
  /**
   * Tells the reader why the message is acceptable. `isExpected` ignores it, so its wording has no
   * influence on what is excused.
   */
  readonly reason: string;
}

/** Expected lines of the log. */
export const logged: readonly Exception[] = [
  {
    pattern: /^\[Net\] (ws onclose|网络关闭,重连|发送数据异常,重连)/,
    reason: 'The player loses his connection on purpose.',
  },
  {
    pattern: /^\[Model(battle|ArenaJiuZhou)\] 战报错误/,
    reason: 'The server has deleted the replay, and the player reads why.',
  },
];

/** Requests without a check of the price in the client. */
const priced = [
  'Activity(KyLinLottery|LuckyStarDraw|ShopPurchase|Summon|TreasureStart)',
  'Compoment(Assist)?LevelUp',
  'DecorationStarUp',
  'EquipmentForge',
  'GemstoneSystemUpgrade',
  'GiftCheapBuy',
  'Guild(Create|Donate|Impeach|LevelUpStar|MaxNumberBuy|NameAlter|ResetStarInfo)',
  'KyLinLottery',
  'MagicCubeActive',
  'MaidGradeUp',
  'Monster(EquipmentCastingUnlock|StarUp)',
  'OrnamentLevelUp',
  'PreciousBead(Compound|Inherit|OneKeyCompound|Smelt)',
  'Saint(CasteUp|LevelUp|Open)',
  'Silk(CamelLevelUp|WorshipDonate)',
  'SkyBook(LevelUp|MagicLevelUp|MagicStepUp|StepUp)',
  'Tactical(Grade|Level)Up',
  'VoyageAccepted',
  'XuzhouBattleBetting',
];

/** Requests without a check of the remaining attempts in the client. */
const limited = [
  'ActivityKyLinLottery',
  'ElementPlaneSweep',
  'FastMain',
  'KyLinLottery',
  'Ladder(BattleCS|QuickBattle)',
  'PreciousBeadStartExplore',
  'ShopRefresh',
  'StartBattle',
  'Summon(Once|TenTimes)',
  'ThreeVThreeChallengeCS',
  'TianMingHunDianSweep',
  'TongQue(Draw|PuzzleReset)',
];

/** Requests from screens that stay open when their event ends. */
const timed = [
  'ActivityDragonBoatGuess',
  'CampTower(Begin|Sweep)',
  'CulminationBattleCS',
  'GuildwarChallengeCS',
  'PeakDuelChallengeCS',
  'QiQinQiZong(Buy|StartBattle|Sweep)',
  'ThreeVThreeSignUp',
];

/** Refusals that a player may legitimately get, as `request: text`. */
export const refusals: readonly Exception[] = [
  {
    pattern: refusalOf(priced, /.*不足/),
    reason: 'The price stands on the screen, and the server says what is missing.',
  },
  {
    pattern: refusalOf(limited, /.*次数(不足|已用完|已达上限)/),
    reason: 'The remaining attempts stand on the screen. The server says that none is left.',
  },
  {
    pattern: refusalOf(timed, /未到(开启|讨伐)时间|活动未开启|竞猜已截止|当前.*不.*|巅峰赛未开始/),
    reason: 'The event was open when the player came, or can be seen before it begins.',
  },
  {
    pattern:
      /^Cmd(ActivityMidAutumnQuestionOpen|MainTakeReward|MailDelete|(Give|Receive)FriendshipPoint|FriendOnceApply|GuildResetStarInfo|RechargeSeckillReward)ReqMsg: (暂无|没有|已领取)/,
    reason: 'The button is always visible. The server says that there is nothing to claim, delete or give.',
  },
  {
    pattern: /: (活动已结束|未开放)$/,
    reason: 'Goods name the events that they come from, also while those are closed.',
  },
  {
    pattern: /: 请先加入联盟$/,
    reason:
      'Horses and teams can be shared in the guild chat. Players without a guild read that they need one.',
  },
  {
    pattern: /^CmdFriend(Apply|AddBlackList|SearchPlayer)ReqMsg: /,
    reason: 'The client does not know whom the player has asked or blocked.',
  },
  {
    pattern: /^Cmd(GuildDonateReqMsg: 今日捐献|PlatformLikePlayerReqMsg: 今日点赞)次数已用完$/,
    reason: 'The button stays visible after its daily use. The server refuses the second time.',
  },
  {
    pattern: /^CmdCityFormation(Rebirth|CleanPride)CSReqMsg: 该阵容没有/,
    reason: 'Supplies can be used on any team. The server says that this one does not need them.',
  },
  {
    pattern: /^CmdFastMainReqMsg: 通关第1关后可快速作战$/,
    reason: 'Before the first victory the player reads what quick fights are for.',
  },
  {
    pattern: /^CmdSkyBookUpdatePloyReqMsg: 该孔位尚未解锁$/,
    reason: 'The player can choose a stratagem for a locked place, to see what he has.',
  },
  {
    pattern:
      /^Cmd(StarsBattleCSReqMsg: (请先布阵|只有队长可以开战)|QiQinQiZongSweepReqMsg: 两队均需布阵方可出征)$/,
    reason: 'The button asks the server, which knows whether all teams are ready.',
  },
  {
    pattern: /^CmdGuildActiveLevelUpReqMsg: 联盟活跃不足$/,
    reason: 'The gray button can be tapped. The server says that activity is missing.',
  },
  {
    pattern: /^CmdStartBattleReqMsg: 联盟敌将已死亡$/,
    reason: 'Another member has beaten the boss while the player set his team.',
  },
  {
    pattern: /^CmdStartBattleReqMsg: 主公已坐镇此座$/,
    reason: 'A seat can be challenged by its holder, too. The server says that he has it already.',
  },
  {
    pattern: /^CmdStarsJoinTeamCSReqMsg: 队伍已解散$/,
    reason: 'Another player has disbanded the team since the list was loaded.',
  },
  {
    pattern: /^CmdStartBattleReqMsg: 擂台排名未达要求$/,
    reason: 'Others have overtaken the player in the arena since the seat was opened.',
  },
  {
    pattern:
      /^Cmd(Expedition|EndlessTrial)SelectSupportReqMsg: (雇佣武将已达上限|该武将战力过高，暂不可雇佣)$/,
    reason:
      "The screen shows how many friends' heroes can be hired, and how strong. The server refuses others.",
  },
  {
    pattern: /: 元宝不足$/,
    reason: 'Prices in diamonds stand next to their buttons. The server says that they are too few.',
  },
  {
    pattern: /^CmdCityPointLevelBuyReqMsg: 战令已满级$/,
    reason: 'The shop of pass levels stays open after the last one. The server says that there are no more.',
  },
  {
    pattern: /^CmdGuildwarPoolSelectCSReqMsg: 不可领取$/,
    reason: 'A chest can be tapped in every phase of the war. The server knows who may open one.',
  },
  {
    pattern: /^CmdCityWallCSReqMsg: 攻城战准备中$/,
    reason: 'The walls are visible between two wars. The server says that the next one has not begun.',
  },
  {
    pattern: /^CmdGetBattleReportReqMsg: 战报已过期$/,
    reason: 'Records of battles remain listed after the server has deleted their replays.',
  },
  {
    pattern: /^CmdMonsterRegenerateInfoReqMsg: 该武将无需重生$/,
    reason: 'The player can select any hero. The server says that this one has nothing to return.',
  },
  {
    pattern: /^CmdStartBattleReqMsg: 主公达到\d+级可挑战$/,
    reason: 'A victory starts the next battle at once. The server says which level its stage needs.',
  },
];

/** Tips that explain why no battle starts after the team was set. */
export const noBattles: readonly Exception[] = [
  { pattern: /尚未开放挑战或挑战时间已过|未到开启时间|活动未开启/, reason: 'Teams can be set at any hour.' },
  { pattern: /没有空闲武将/, reason: 'No hero of the player may join, for example because of their camp.' },
  { pattern: /还有队伍未配置/, reason: 'The battle needs three teams, and the player has too few heroes.' },
];

/** Paid requests that one tap may send repeatedly. */
export const repeated: readonly Exception[] = [
  { pattern: /^CmdCompomentMakeReqMsg .*"auto":true/, reason: 'Auto forging continues in the background.' },
];

/** Red dots that may lead to nothing claimable, by the names of their buttons. */
export const redDots: readonly Exception[] = [];

/**
 * The caller chooses the list, and the text must have the form that this list's patterns expect:
 * `refusals` needs a colon and a space after the request, whereas `repeated` needs a space and
 * then the fields as JSON. A text in another form matches no anchored pattern and counts as
 * unexpected.
 */
export function isExpected(text: string, exceptions: readonly Exception[]): boolean {
  // One match suffices, so the order of entries is irrelevant and they may overlap:
  // `CmdGiftCheapBuyReqMsg: 元宝不足` fits both the entry for `priced` and the general one for
  // diamonds. Removing one of them would therefore not bring this refusal back as a fault. For an
  // empty list such as `redDots` the result is false, which means that nothing is excused.
  return exceptions.some(({ pattern }) => pattern.test(text));
}

/**
 * Builds one pattern for many requests that share their refusals. The names are pieces of a
 * regular expression and are not escaped, so `Silk(CamelLevelUp|WorshipDonate)` stands for two
 * requests. They must leave out `Cmd` and `ReqMsg`, which are added here. `refusals` calls this
 * while the module loads. That works because function declarations are hoisted, but the lists of
 * names are constants and have to stay above `refusals`.
 */
function refusalOf(requests: readonly string[], text: RegExp): RegExp {
  // The parentheses keep both anchors valid for each alternative. Without the second pair, `竞猜已截止`
  // from `timed` would excuse that text for every request. Names must match in full:
  // `KyLinLottery` doesn't cover `ActivityKyLinLottery`, so `limited` lists both.
  // `CmdShopRefreshReqMsg: 刷新次数不足` passes, since `.*` takes the first word, but one more character
  // at the end would make it a fault. Only the source of `text` is used, so flags set on it are
  // lost.
  return new RegExp(`^Cmd(${requests.join('|')})ReqMsg: (${text.source})$`);
}
