/*
 * Shows the reward tiers of the payment ranking with the players who hold them, and the player's
 * own place below the same header of time left. Entering the screen starts `load`, which reads the
 * tier table, asks the server for the ranking and then fills everything from that one answer.
 * `rankRowsOf` joins tiers and players into rows, and `showPlace` draws each row. Scores stay in
 * tenths of a yuan until they are written as text. `endTime` comes with the answer and decides at
 * the start of a day whether to reload or to close.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityCrossRechargeRankRspMsg, CmdRankDataInfo } from '#app/generated/messages';
import { RequestActivityCrossRechargeRank } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { rankText } from '#app/widgets/players/show-rank';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Ranking of payments across all servers during the event. */
export class CrossServerRecharge extends GameLayerProxy {
  static override __cname = 'crossServerRecharge';

  override getUIClass = () => LayerCrossServerRecharge;
  override getUrl = () => 'ui://跨服排行/组件_跨服排行';
}

/** Reward of a rank, and the minimum score for it. The rows are in the order of the ranks. */
interface Tier {
  /**
   * In the unit of the scores, so 1500 stands for 150 yuan.
   */
  limit: number;
  reward: Goods[];
}

interface RankRow {
  number: number;
  tier: Tier;
  /** Player on this rank, if any. */
  holder?: CmdRankDataInfo;
  server: string;
}

/** Converts a score to yuan: each yuan counts 10. */
const yuan = (score: unknown): number => Number(score ?? 0) / 10;

class LayerCrossServerRecharge extends GameLayer<CrossServerRecharge> {
  override readonly closesForOthers = true;

  /**
   * In seconds, like `TimeUtil.nowSec()`. It is 0 until the first answer arrives.
   */
  private endTime = 0;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, showPlace);
    this.com
      .tm('btn_help')
      .setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.crossServerRecharge));
  }

  override enter(): void {
    // The ranking on display is not updated after a payment. The screen closes instead, and the
    // next `enter` loads a new ranking.
    this.listen(DI.Net, 'CmdPayBC', this.unload);
    this.whenDayBegins(this.beginDay);
    // Runs before the answer is there, so that the label is written at once; `load` calls it again
    // with the real end.
    this.showTime();
    void this.load();
  }

  private beginDay(): void {
    if (TimeUtil.nowSec() > this.endTime) this.unload();
    else void this.load();
  }

  /**
   * Fetches the tiers and then the ranking, and redraws the screen. It leaves the screen as it is
   * when the event is not known or either of the two is missing.
   */
  private async load(): Promise<void> {
    const { ModelAct } = DI.ModelMgr;
    const event = CmdActivityTypeEnum.crossRecharge;
    const activity = ModelAct.getCmdActivitySimpleVO(event);
    if (!activity) return;
    const { id: activityId, jsonNames } = activity;
    // The first table holds the settings of the event's button.
    const tiers = await ModelAct.tableOf<Tier>(event, jsonNames[1]);
    const answer = await DI.Net.send(new RequestActivityCrossRechargeRank({ activityId, index: 1 }));
    // The player can leave the screen during the two requests, so `isEnter` is checked after them
    // and before any component is touched.
    if (!tiers || !answer || !this.isEnter) return;
    this.endTime = answer.endTime;
    this.showTime();
    this.showOwnRank(answer);
    this.com.tm('list', List).update(rankRowsOf(tiers, answer.rankInfos));
  }

  /**
   * Zero seconds left give the text that the event is over instead of a time.
   */
  private showTime(): void {
    showTimeLeft(this, this.com.tm('lb_time'), this.endTime, {
      write: seconds => (seconds ? TimeUtil.timeSec2HMSStrAct(seconds) : FW.G_W('活动时间已结束!')),
    });
  }

  private showOwnRank({ myRank, myScore }: CmdActivityCrossRechargeRankRspMsg): void {
    const { nickname, avatarId, avatarFrameId, level, gender } = DI.CacheMgr.getCmdPlayer()!;
    const own = this.com.tm('my_rank');
    own.tm('lb_player').text = nickname;
    // A score of 1234 is written as 123.4元, and a missing score as 0元.
    own.tm('lb_recharge').text = StringUtil.format(FW.G_W('{0}元'), yuan(myScore));
    own.tm('lb_rank').text = rankText(myRank);
    void own.tm('com_head', ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level, gender);
  }
}

/** Ranks can be vacant, so each player's `extInfo` names his rank. */
function rankRowsOf(tiers: readonly Tier[], holders: readonly CmdRankDataInfo[]): RankRow[] {
  // Puts the fields parsed from `extInfo` next to each player, so that the lookup below can
  // compare ranks without parsing again for every tier.
  const known = holders.map(holder => ({
    holder,
    ...Func.getJsonDataByStr<{ rank: number | string; serverId: number; serverName: string }>(holder.extInfo),
  }));
  // The tiers decide the rows: a tier without a player still gets one, and a player whose rank has
  // no tier is left out. With players on ranks 1 and 3 of three tiers, row 2 has no `holder` and
  // an empty `server`.
  return tiers.map((tier, index) => {
    const number = index + 1;
    const {
      holder,
      serverId = '',
      serverName = '',
    } = known.find(({ rank }) => Number(rank) === number) ?? {};
    // The rank can arrive as text, so it is converted before the strict comparison; "3" matches
    // tier 3.
    return { number, tier, holder, server: `${serverId}${serverName}` };
  });
}

function showPlace(_index: number, row: Component, { number, tier, holder, server }: RankRow): void {
  // A vacant rank has its own look, and the texts below then fall back to an empty name and 0
  // yuan.
  row.setSelectedPage('condition', !!holder);
  // Ranks 1 to 3 have a look each, at index 0 to 2, and all later ranks share index 3. Rank 7
  // gives min(7, 4) - 1 = 3.
  row.setSelectedIndex('rank', Math.min(number, 4) - 1);
  row.tm('lb_rank').text = String(number);
  const texts = { name: holder?.info?.name ?? '', server, recharge: yuan(holder?.playerScore) };
  for (const [name, value] of Object.entries(texts)) {
    // The label `lb_name` holds a variable `name`, and likewise for the others, so the keys of
    // `texts` must match both the child names and the variables.
    row.tm2(`lb_${name}`, Label).setVar(name, value).flushVars();
  }
  // Rounds down to whole yuan: a limit of 1500 reads 150.
  row.tm('lb_condition').text = StringUtil.format(FW.G_W('至少充值{0}元'), Math.floor(tier.limit / 10));
  showGoods(row.tm('list', List), tier.reward);
}
