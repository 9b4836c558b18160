/*
 * Shows the gold camel's health, rewards and three best attackers, and lets the player attack it.
 * Opening requests the data, and the answers come back as events that redraw their own part of the
 * screen. A slow timer repeats one request to keep the health current, and each redraw of the
 * camel also requests the ranking. A second timer drives the attack button from the cooldown in
 * `touchTime`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { silkRankType } from '#app/enum/silk-rank';
import { CmdRankType } from '#app/generated/enums';
import type { CmdSilkBossPlayerInfo } from '#app/generated/messages';
import type { SoldierAni } from '#app/unit-ani/soldier-ani';
import { showGoods } from '#app/widgets/goods/show-goods';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { createCamel, gradeNames } from './caravans/silk-road-camel';

/** The gold camel, a boss that players of all servers attack. */
export class SCgoldCamel extends GameLayerProxy {
  override getUIClass = () => LayerSCgoldCamel;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_黄金骆驼';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** The shown durability is this many times the row's `hp`. */
const durability = 5;
/**
 * Places counted from 0. Its length is also the number of ranks requested.
 */
const podium = [0, 1, 2];
/** Cooldown between two attacks, in seconds. */
const attackCooldown = 5;
/** Milliseconds between updates of its HP, since other players attack it, too. */
const reloadInterval = 10_000;

class LayerSCgoldCamel extends GameLayer<SCgoldCamel> {
  override readonly tables = ['silkBossRef', 'gamePriceRef'] as const;

  /**
   * Seconds left until the next attack. `attack` sets it and `coolDown` counts it down.
   */
  private touchTime = 0;
  /**
   * Used both to request the ranking and to recognise its update.
   */
  private readonly rankType = CmdRankType.SilkBoss;
  private camel: SoldierAni | undefined;

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    // Only `showAttempts` makes the screen visible again.
    com.visible = false;
    // Grades start at 1, so the number of names is the grade of the last one, the gold camel.
    this.camel = createCamel(gradeNames.length, true);
    this.camel.playBigIdle();
    com.tm('pos', Component).addChild(this.camel.container);
    com.tm('btn_go').setClick(this.attack, this);
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.SILK_GOLD_CAMEL));
    com.tm('btn_myFormation').setClick(() => editTeam(FormationType.silk));
    com
      .tm('btn_rank')
      .setClick(() => DI.CtrlMgr.CtrlsilkRoad!.openRank({ type: silkRankType.goldCamel, index: 0 }));
    com.tm('btn_scRank').setClick(() => DI.CtrlMgr.CtrlsilkRoad!.openDamageReward());
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.SILK_GOLD_CAMEL_SERVER_INFO_RETURN, this.showCamel);
    this.listen(DIEvent, DIEventType.SILK_GOLD_CAMEL_INFO_RETURN, this.showAttempts);
    this.listen(DIEvent, DIEventType.RANK_UPDATE, this.showLeaders);
    // One call per second, because `coolDown` subtracts 1 each time.
    this.toolSet.addTimer(1000, this.coolDown, this);
    this.toolSet.addTimer(reloadInterval, () => void DI.ModelMgr.ModelSilk.cmdSilkBossInfoCSReqMsg(), this);
    void this.load();
  }

  override release(): void {
    // The animation was created by this layer in `init`, so the layer has to destroy it.
    this.camel?.destroy();
  }

  private async load(): Promise<void> {
    const { ModelSilk } = DI.ModelMgr;
    // Its result isn't awaited. Only the second request decides whether the screen stays open.
    void ModelSilk.cmdSilkBossInfoCSReqMsg();
    const isKnown = await ModelSilk.cmdSilkBossInfoReqMsg();
    // The screen is still invisible, but would block all taps.
    if (!isKnown && this.isValid) this.unload();
  }

  private showCamel(): void {
    const { com } = this;
    const { bossInfo: camel, killNumber = 0 } = DI.ModelMgr.ModelSilk.bossInfo ?? {};
    const row = camel && DI.Ref.RefMgrsilkBossRef.getRef('refId', camel.bossRefId);
    // Without boss data or a matching row, everything keeps its last state and no ranking is
    // requested.
    if (!row) return;
    showGoods(com.tm('list0', List), row.challengeReward);
    showGoods(com.tm('list1', List), row.killReward);
    // A row with an `hp` of 2000 shows a durability of 10000, shortened. The bar and its text
    // below use the server's own values instead.
    const life = BigNum.shortNumNew(durability * Number(row.hp));
    com.tm('lb_bossName').text = `${FW.G_W(row.name)}${FW.G_W('(耐久:')}${life})`;
    com.tm('lb_KO', Label).setVar('ko', killNumber).flushVars();
    const { curHp, totalHp } = camel;
    // The bar's width is the share of health left: 300 of 400 gives 0.75. The cap keeps it inside
    // its frame if the current value exceeds the total.
    com.tm('bar').setScale(Math.min(curHp / totalHp, 1), 1);
    com.tm('lb_hp').text = `${curHp}/${totalHp}`;
    // The answer doesn't come back here but through `RANK_UPDATE` to `showLeaders`.
    void DI.ModelMgr.ModelSilk.CmdGetTargetRankInfoReqMsg(this.rankType, podium.length);
  }

  private showLeaders(type: CmdRankType): void {
    // The event names the ranking that has changed, and others don't belong on this screen.
    if (type !== this.rankType) return;
    const { rankInfos = [] } = DI.ModelMgr.ModelSilk.getCmdRankInfoCSRspMsg(type) ?? {};
    for (const place of podium) {
      const leader = rankInfos[place];
      // The page names count from 1 but the labels from 0: the winner uses `第1名显示` with `lb_s0`
      // and `lb_name0`.
      this.com.setSelectedPage(`第${place + 1}名显示`, !!leader);
      if (!leader) continue;
      this.com.tm(`lb_s${place}`).text = BigNum.shortNumNew(leader.playerScore);
      this.com.tm(`lb_name${place}`).text = leader.info?.name ?? '';
    }
  }

  private showAttempts({ leftTimes }: CmdSilkBossPlayerInfo): void {
    this.com.visible = true;
    this.com.tm('lb_fightNum').text = String(leftTimes);
    // Index 1 means that no attempts are left. `attack` relies on this.
    this.com.setSelectedIndex('次数', leftTimes > 0 ? 0 : 1);
  }

  private attack(): void {
    if (this.com.tmc('次数').selectedIndex) {
      DI.showTipFW('拦截次数不足');
      return;
    }
    // Disabled right away, as the timer's next tick can be up to a second off.
    this.com.tm('btn_go').enabled = false;
    this.touchTime = attackCooldown;
    const isUnseen = this.com.tm('tg', Toggle).selected;
    void DI.ModelMgr.ModelSilk.cmdSilkBossChallengeCSReqMsg(isUnseen);
    // With the toggle selected the screen stays open, and the cooldown becomes visible on the
    // button.
    if (!isUnseen) this.unload();
  }

  /**
   * After an attack the ticks show 5, 4, 3, 2 and 1, and the sixth enables the button again. The
   * subtraction sits in the text of the disabled button, so the value stops at 0.
   */
  private coolDown(): void {
    const key = this.com.tm('btn_go');
    key.enabled = this.touchTime <= 0;
    key.text = key.enabled ? FW.G_W('拦截') : `${FW.G_W('冷却中(')}${this.touchTime--}${FW.G_W('秒)')}`;
  }
}
