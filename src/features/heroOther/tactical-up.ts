/*
 * Runs the upgrade screen: a list of arrays, the facts of the selected one, and the main team with
 * its power. The selected id and the step that was last shown are the shared state; the button
 * acts on both. Upgrades only send requests. The screen is redrawn when the cache reports changed
 * records, so what it shows follows the records and not the taps.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { stateOf } from './arrays';
import { type ArrayStep, showArrayFacts } from './show-array';
import { TacticalRestrain } from './tactical-restrain';

/**
 * Places in a team, counted from 1. The hero at place 3 is shown in `item3`.
 */
const places = [1, 2, 3, 4, 5];

/** Screen to upgrade the arrays. */
export class TacticalUp extends GameLayerProxy {
  override getUIClass = () => LayerTacticalUp;
  override getUrl = () => 'ui://武将/组件_武将战阵';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerTacticalUp extends GameLayer<TacticalUp> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'tacticsConfigRef',
    'tacticalRef',
    'tacticalGradeRef',
    'tacticalLevellRef',
    'skillRef',
  ] as const;

  /** Id of the selected array. */
  private _curRefId = 0;
  /**
   * Set by `showChosen` whenever the facts are drawn. Undefined at the maximum level or if the
   * tables lack a row, and then the button does nothing.
   */
  private step: ArrayStep | undefined;

  override init(): void {
    const { com } = this;
    com
      .tm('list', List)
      .initVirtualList(this, this.showArray, (_index, _row, { refId }: RefRow<'tacticalRef'>) =>
        this.choose(refId),
      );
    // The handler reads the step when it is clicked, so it needn't be set again after each
    // upgrade.
    com.tm('btn_sure').setClick(this.improve, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhanzhenshuoming));
    com.tm('btn_gx').setClick(() => this.proxy.addPanel(TacticalRestrain));
  }

  override enter(): void {
    // Changes of items count too, since the costs are shown along with the arrays.
    for (const record of ['CmdTacticalVO', 'CmdItemVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, this.showArrays);
    }
    // An upgrade changes the records of all heroes one by one, but one refresh is enough.
    const refresh = () => DelayUtil.addDelayCallFunc(this.showHeroes, 'showHeroes', this);
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', refresh);
    this.showArrays();
    this.showHeroes();
  }

  // ---- Arrays

  /** Leaves out the default array, which can't be upgraded. */
  private showArrays(): void {
    const plain = DI.Ref.setting('tacticsConfigRef', 'defaultRefId');
    const arrays = DI.Ref.RefMgrtacticalRef.getRefAll().filter(({ refId }) => refId !== plain);
    // Picks the first array on the first call and keeps the player's selection on later ones. It
    // must come before the list is updated, because `showArray` compares each row with this id.
    this._curRefId ||= arrays[0]?.refId ?? 0;
    if (this._curRefId) this.showChosen();
    this.com.tm('list', List).update(arrays);
  }

  private showArray(_index: number, row: Component, { refId, name, icon }: RefRow<'tacticalRef'>): void {
    row.tm('icon').icon = ResourceMgr.handlePath(icon);
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_lv').text = String(stateOf(refId).level);
    row.setSelectedPage('选中', refId === this._curRefId);
  }

  private choose(refId: number): void {
    if (refId === this._curRefId) return;
    this._curRefId = refId;
    // Redraws the whole list and not just the facts, since the mark must also leave the row that
    // was selected before.
    this.showArrays();
  }

  private showChosen(): void {
    this.step = showArrayFacts(this.com, stateOf(this._curRefId));
    // Without a step the text stays as it was, as there is nothing to upgrade to.
    if (this.step) this.com.tm('btn_sure').text = FW.G_W(this.step.isGrade ? '进阶' : '升级');
  }

  private improve(): void {
    const { step, _curRefId } = this;
    const { ModelHero } = DI.ModelMgr;
    // The grade has to be asked for first when the step says so. The level request follows with
    // the next tap, after the changed record has produced a new step.
    if (step?.isGrade) void ModelHero.reqTacticalGradeUp(_curRefId);
    else if (step) void ModelHero.reqTacticalLevelUp(_curRefId);
  }

  // ---- Heroes

  private showHeroes(): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    const standing = ModelHero.getBattleInfosByType(FormationType.main);
    // An empty place stays in the array as undefined. If it were filtered out, the heroes after it
    // would move to the wrong items.
    const heroes = places.map(place => {
      const found = standing.find(({ location }) => location === place);
      return found && ModelHero.getCmdHeroByUid(found.monsterUniqueId);
    });
    for (const [at, hero] of heroes.entries()) com.tm(`item${at + 1}`, ViewHeroItem).updateByVo(hero);
    com.tm('lb_power').text = BigNum.shortNumNew(ModelHero.getTeamFightValue(heroes));
  }
}
