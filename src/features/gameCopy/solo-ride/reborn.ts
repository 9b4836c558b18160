/*
 * Lists the player's dead heroes, filtered by camp, and lets the player choose some to revive for
 * a price. The list comes with the load data, while the daily limit is requested separately on
 * entering. Choosing changes only local state; the button sends the chosen ids, and the
 * EXPEDITION_REBORN_HERO event then removes the revived heroes, clears the choice and updates the
 * counts.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type {
  CmdCommonTrialReliveRspMsg,
  CmdExpeditionPlayerMonsterRspMsg,
  CmdMonsterVO,
} from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Fallen heroes of the solo ride, who can be revived. */
export class GameCopyExpeditionReborn extends GameLayerProxy<CmdExpeditionPlayerMonsterRspMsg> {
  override getUIClass = () => LayerGameCopyExpeditionReborn;
  override getUrl = () => 'ui://战役/组件_战役_千里单骑_武将复活';
}

const camps = 5;

class LayerGameCopyExpeditionReborn extends GameLayer<GameCopyExpeditionReborn> {
  override readonly closesForOthers = true;
  override readonly tables = ['vipLevelRef', 'expeditionConfigRef'] as const;

  private fallen: readonly CmdMonsterVO[] = [];
  private chosen: readonly CmdMonsterVO[] = [];
  /** Camp whose heroes are shown. 0 shows all. */
  private camp = 0;
  /**
   * Revivals already used, as last told by the server.
   */
  private used = 0;
  /** Maximum number of revivals per day. 0 until the server has answered. */
  private total = 0;

  override init({ info, reliveTimes }: CmdExpeditionPlayerMonsterRspMsg): void {
    const { com } = this;
    this.used = reliveTimes;
    // Heroes that are alive, flagged `assistBattle` or not found by ModelHero give an empty array
    // and so drop out.
    this.fallen = info.flatMap(({ dead, assistBattle, monsterUniqueId }) => {
      const hero = dead && !assistBattle && DI.ModelMgr.ModelHero.getInfoByUid(monsterUniqueId);
      return hero || [];
    });
    com.tm('list_hero', List).initVirtualList(this, this.showHero, this.onClickHero);
    // Button 0 stands for all camps, so there is one button more than `camps`.
    for (let camp = 0; camp <= camps; camp++) com.tm2(`btn_${camp}`).setClick(() => this.showCamp(camp));
    com.tm('btn_reborn').setClick(this.onClickReborn, this);
    this.showCamp(0);
    this.showCounts();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_REBORN_HERO, this.onReborn);
    void this.askForTotal();
  }

  private async askForTotal(): Promise<void> {
    const key = 'expeditionRebornTotalCount';
    const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(key);
    // The screen may have been closed during the wait, and its nodes must not be touched then.
    if (!this.isValid) return;
    this.total = answer?.effect[0]?.number ?? 0;
    this.showCounts();
  }

  // ---- Display

  private showCamp(camp: number): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    this.camp = camp;
    // Camp 0 lets all heroes through. A hero without a camp of its own gets the one looked up by
    // `monsterRefId`.
    const shown = this.fallen.filter(
      hero => !camp || (hero.camp || ModelHero.getCampById(hero.monsterRefId)) === camp,
    );
    com.tm('com_type').setSelectedIndex('分类', camp);
    com.setSelectedPage('提示', shown.length > 0);
    com.tm('list_hero', List).update(shown);
  }

  private showHero(_index: number, cell: Component, hero: CmdMonsterVO): void {
    cell.tm('com_hero', ViewHeroItem).updateByVo(hero);
    cell.setSelectedPage('选中', this.chosen.includes(hero));
  }

  private showCounts(): void {
    const { com, chosen, used, total } = this;
    const [price] = DI.Ref.setting('expeditionConfigRef', 'expeditionRebornCost');
    com.tm('lb_reborn').text = `${used}/${total}`;
    com.tm('btn_reborn').text = price.number * chosen.length + FW.G_W('复活');
  }

  // ---- Revival

  private onClickHero(_index: number, cell: Component, hero: CmdMonsterVO): void {
    const isChosen = this.chosen.includes(hero);
    // With a total of 2 and 1 used, one hero can be chosen. Before the limit has arrived `total`
    // is 0, so none can. Taking back a choice is allowed in any case.
    if (!isChosen && this.chosen.length >= this.total - this.used) {
      DI.showTipFW('已经最大复活次数，提升VIP可增加复活次数');
      return;
    }
    this.chosen = isChosen ? this.chosen.filter(other => other !== hero) : [...this.chosen, hero];
    cell.setSelectedPage('选中', !isChosen);
    this.showCounts();
  }

  private onClickReborn(): void {
    const { ModelGameCopyExpedition } = DI.ModelMgr;
    // Without progress, or with a difficulty of 0, no request is sent.
    const difficulty = ModelGameCopyExpedition.getInfo()?.getRefId();
    if (!this.chosen.length) {
      DI.showTipFW('请先选择要复活的武将！');
    } else if (difficulty) {
      const heroes = this.chosen.map(({ monsterUniqueId }) => monsterUniqueId);
      void ModelGameCopyExpedition.cmdCommonTrialReliveReqMsg(difficulty, heroes);
    }
  }

  private onReborn({ reliveTimes, monsterId }: CmdCommonTrialReliveRspMsg): void {
    this.used = reliveTimes;
    // Must be empty before `showCamp`, since `showHero` marks cells by it and `showCounts`
    // computes the price from it.
    this.chosen = [];
    this.fallen = this.fallen.filter(({ monsterUniqueId }) => !monsterId.includes(monsterUniqueId));
    this.showCamp(this.camp);
    this.showCounts();
  }
}
