/*
 * Shows one enemy stronghold and offers attacks on it. A single request by player and guild id
 * brings all the data, and the number of stars then selects one of two pages: three difficulties
 * while stars are left, or one storm attack together with the guild's bonus. Both pages work out
 * why an attack might be refused and pass that reason to `setUpButton`, which either explains the
 * refusal or sends the attack.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdGuildwarPlayerInfoCSRspMsg, CmdMonsterVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showGoods } from '#app/widgets/goods/show-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';
import { attacksLeft, highestGrade, mayAttack, warSetting } from './settings';

/** Player who holds a stronghold, and the player's guild. */
interface Holder {
  targetPlayerId: Int64;
  guildId: Int64;
}

/** Stronghold of the other guild, with buttons to attack it. */
export class GuildWarCityInfo extends GameLayerProxy<Holder> {
  override getUIClass = () => LayerGuildWarCityInfo;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟争霸_挑战信息01';
  /** A dialog opens this screen, so it has to be on the same layer. */
  override getSortOrder = () => LayerOrder.EjectLevel;
  override GetIsGameLayer = () => true;
}

/**
 * Rows of `guildwarPointRef`. The difficulties take as many stars as their number; `storm` is for fallen strongholds.
 */
const difficulties = [1, 2, 3];
const storm = 4;

const lateComer = '需玩家前一天有登录才可参与今天的联盟争霸赛';

class LayerGuildWarCityInfo extends GameLayer<GuildWarCityInfo> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildwarPointRef', 'guildwarConfigRef', 'guildwarGradeRef'] as const;

  /**
   * Kept for the details button, which does nothing until the answer is here.
   */
  private rsp: CmdGuildwarPlayerInfoCSRspMsg | undefined;

  override init({ targetPlayerId, guildId }: Holder): void {
    const { com } = this;
    com.tm('list_hero_defend', List).init(undefined, showDefender);
    com.tm('list_add', List).init(undefined, showGain);
    com.tm('btn_defend_details').setClick(() => {
      const { rsp } = this;
      if (rsp) DI.CtrlMgr.CtrlGuild!.GuildWarDefendLog.load(rsp);
    });
    // Shows the page with the difficulties until the answer tells whether the stronghold has
    // fallen.
    com.setSelectedPage('状态', '状态1');
    void this.request(targetPlayerId, guildId);
  }

  private async request(targetPlayerId: Int64, guildId: Int64): Promise<void> {
    const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarPlayerInfoCSReqMsg(targetPlayerId, guildId);
    if (!this.isValid) return;
    this.rsp = answer;
    // The update methods read `targetItem` with `!` and rely on this test. An answer without a
    // stronghold closes the screen.
    if (answer?.targetItem) this.updateView(answer);
    else this.unload();
  }

  private updateView(rsp: CmdGuildwarPlayerInfoCSRspMsg): void {
    const { com } = this;
    const { star, power, defSuccessTimes } = rsp.targetItem!;
    com.tm('lb_defned_time').text = StringUtil.format(FW.G_W('已成功防御{0}次'), defSuccessTimes);
    com.tm('lb_power_defend ').text = String(power);
    com.tm('com_star').setSelectedPage('星级', String(star));
    com.tm('list_hero_defend', List).update(rsp.targetMonsters);
    const hardest = DI.Ref.RefMgrguildwarPointRef.getRef('refId', difficulties.at(-1));
    // Shows the reward of the hardest difficulty, even if that difficulty is no longer open.
    showGoods(com.tm('list', List), hardest?.pointWinReward);
    // `star` counts the stars already taken, so reaching the total means that none are left.
    const isFallen = star >= DI.ModelMgr.ModelGuildWar.totalStar;
    if (isFallen) this.updateState2(rsp);
    else this.updateState1(rsp);
    com.setSelectedPage('状态', isFallen ? '状态2' : '状态1');
  }

  /** Shows a stronghold that has stars left to take. */
  private updateState1({ targetItem, myPlayer }: CmdGuildwarPlayerInfoCSRspMsg): void {
    const { com } = this;
    const { left, text } = attacksLeft(myPlayer);
    com.tm('lb_challenge_time').text = text;
    const { star, point } = targetItem!;
    for (const way of difficulties) {
      const diff = DI.Ref.RefMgrguildwarPointRef.getRef('refId', way)?.diff ?? '';
      com.tm2(`lb_diff_${way}`).text = FW.G_W(diff) + FW.G_W('难度');
      com.tm2(`lb_point_${way}`).text = StringUtil.format(FW.G_W('+{0}战绩'), point[way - 1] ?? 0);
      // A difficulty needs as many free stars as its number. With a total of 3 and 1 star taken, 2
      // are left: ways 1 and 2 are open, and way 3 is refused.
      const isOpen = DI.ModelMgr.ModelGuildWar.totalStar - star >= way;
      // Having no attacks left comes first, since it rules out all three difficulties.
      const refusal = left <= 0 ? '挑战次数不足' : isOpen ? undefined : '此据点无法继续挑战该难度';
      this.setUpButton(com.tm2(`btn_challenge_${way}`), way, refusal);
    }
  }

  /** Shows a stronghold that has lost all its stars. */
  private updateState2({ targetGuild, targetPlayer, myPlayer }: CmdGuildwarPlayerInfoCSRspMsg): void {
    const { com } = this;
    const grade = targetGuild?.grade ?? 0;
    const top = highestGrade();
    const bar = com.tm('pb_lv', ProgressBar);
    bar.max = top;
    bar.value = grade;
    com.tm('lb_lv').text = `${grade}/${top}`;

    const most = warSetting('pointCrashChallengeCount');
    // A missing `targetPlayer` counts as no attacks so far.
    const lost = targetPlayer?.failBeAttackTimes ?? 0;
    com.tm('lb_challenged_count').text = `${lost}/${most}`;
    const { left, text } = attacksLeft(myPlayer);
    com.tm('lb_challenge_time_2').text = text;
    // The limit of the stronghold is tested before the player's own attacks: once it is used up,
    // no number of attacks left would help.
    const refusal = lost >= most ? '据点可挑战次数不足' : left <= 0 ? '挑战次数不足' : undefined;
    this.setUpButton(com.tm('btn_challenge'), storm, refusal);

    const effectOf = (refId: number) => DI.Ref.RefMgrguildwarGradeRef.getRef('refId', refId)?.effect ?? [];
    // Capped at the top grade. With a top of 5, grade 4 is paired with 5, while grade 5 is paired
    // with itself, which `showGain` then displays as MAX.
    const next = effectOf(Math.min(grade + 1, top));
    // Effects are paired by position, so the rows of neighbouring grades have to list them in the
    // same order. A grade without a row gives an empty list.
    com.tm('list_add', List).update(effectOf(grade).map((effect, at) => [effect, next[at]]));
  }

  /** @param refusal - the reason why this attack isn't possible */
  private setUpButton(key: UIObject, way: number, refusal: string | undefined): void {
    // Not being allowed to attack at all outweighs the reason passed in. The result is fixed when
    // the button is drawn, not when it is clicked.
    const reason = mayAttack() ? refusal : lateComer;
    key.grayed = !!reason;
    // A grayed button gets a click handler too, because the click is what tells the player the
    // reason.
    key.setClick(() => {
      if (reason) DI.showTipFW(reason);
      else this.onclickChallange(way, this.proxy.initParams.targetPlayerId);
    });
  }

  private onclickChallange(way: number, targetPlayerId: Int64): void {
    void DI.ModelMgr.ModelGuildWar.CmdGuildwarChallengeCSReqMsg(targetPlayerId, way);
  }
}

function showDefender(_index: number, cell: Component, hero: CmdMonsterVO): void {
  cell.tm('com_hero', ViewHeroItem).updateByVo(hero);
}

/** Shows the attackers' bonus now, and after the next victory. */
function showGain(_index: number, row: Component, [now, next]: readonly AttributeEffect[]): void {
  // Both values are compared as they come back from `getAttrValue`, so a bonus that reads the same
  // at the next grade counts as the maximum.
  const [before, after] = [now, next].map(effect => GameConsts.getAttrValue(effect, 2, true));
  row.tm('lb_name_1').text = FW.G_W(GameConsts.getAttrName(now.type));
  row.tm('lb_before_1').text = before;
  row.tm('lb_after_1').text = after === before ? 'MAX' : after;
}
