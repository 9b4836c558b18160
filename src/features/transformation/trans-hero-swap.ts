/*
 * Runs the swap from the choice of a hero to the animation. The player picks the source in the
 * list of this page and the heroes to be consumed in a separate selection; showChoice then draws
 * both from the picker and targetIds. A new source or camp discards the targets, while a mere
 * change of records redraws and keeps them. After the confirmation, send makes the request, and a
 * successful answer clears the choice and plays the animation.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { HeroFigure } from '#app/game/hero/hero-figure';
import { freeHero } from '#app/game/hero/materials/free-hero';
import { heroMaterials, showMaterial } from '#app/game/hero/materials/hero-materials';
import type { CmdMonsterVO } from '#app/generated/messages';
import { RequestMonsterDisplace } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { SoldierAni } from '#app/unit-ani/soldier-ani';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { MaterialPicker } from '#app/widgets/choices/material-picker';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { returnText } from './return-text';
import { checkStones, showStones, showWaysToStones } from './stones';
import { swapRow } from './swap-targets';

/** Page that swaps a trained hero for another type and keeps his level and stars. */
export class TransHeroSwap extends GameTabProxy {
  override getUIClass = () => LayerTransHeroSwap;
  override getUrl = () => 'ui://转生神坛/组件_转生神坛_置换神坛';
}

/** Buttons of the camps by number; the first one shows all heroes. */
const campKeys = ['btn_all', 'btn_wei', 'btn_shu', 'btn_wu', 'btn_shen', 'btn_mo', 'btn_hun'];

class LayerTransHeroSwap extends GameTab<TransHeroSwap> {
  override readonly tables = [
    'monsterDisplaceFallRef',
    'monsterRef',
    'monsterStarRef',
    'ornamentRef',
  ] as const;

  /**
   * Index into campKeys and at the same time the camp number of the heroes; 0 stands for no
   * filter.
   */
  private camp = 0;
  private heroes: readonly CmdMonsterVO[] = [];
  /** Picker for the hero to be swapped. */
  private source!: MaterialPicker<CmdMonsterVO>;
  /**
   * Ids instead of heroes, so that swapHero looks up their present state each time.
   */
  private targetIds: readonly Int64[] = [];
  private left!: HeroFigure;
  private right!: HeroFigure;
  /** Figures of the last swap, which are removed after the animation. */
  private leaving: SoldierAni[] = [];

  override init(): void {
    const { com } = this;
    this.left = new HeroFigure(com.tm('left_pos', Component));
    this.right = new HeroFigure(com.tm('right_pos', Component));
    this.source = new MaterialPicker(heroMaterials, {
      candidates: () => this.heroes,
      max: 1,
      onObstacle: hero => freeHero(hero, '置换'),
    });
    // The possible targets depend on the source, so each change of the source drops those chosen
    // before.
    this.source.showIn(com.tm('list', List), showMaterial, () => this.choose([]));
    for (const [camp, name] of campKeys.entries()) com.tm2(name).setClick(() => this.showCamp(camp));
    com.tm('btn_retutn').setClick(this.swap, this);
    com.tm('btn_addhero').setClick(this.openTargets, this);
    com.tm('btn_add').setClick(showWaysToStones);
    com.tm('btn_close').setClick(this.unload, this);
    this.showCamp(this.camp);
  }

  override enter(): void {
    const refresh = () => DelayUtil.addDelayCallFunc(this.refresh, 'refresh', this);
    // Heroes and formations affect the list and who is free, items the number of stones that
    // showChoice writes.
    for (const record of ['CmdMonsterVO', 'CmdFormationVO', 'CmdItemVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, refresh);
    }
  }

  /**
   * Figures still waiting for the end of the animation are in neither place, so they are removed
   * separately.
   */
  override release(): void {
    this.removeLeaving();
    for (const place of [this.left, this.right]) place.show(undefined);
  }

  // ---- List

  private showCamp(camp: number): void {
    this.camp = camp;
    for (const [at, name] of campKeys.entries()) {
      this.com.tm2(name).setSelectedPage('button', at === camp ? 'down' : 'up');
    }
    // Source and targets are emptied before the refresh, which draws the choice.
    this.source.clear();
    this.targetIds = [];
    this.refresh();
  }

  /**
   * Rebuilds the list for the current camp. The field has to be set before the picker refreshes,
   * because the picker reads its candidates from there. Heroes without a price for their stars are
   * left out.
   */
  private refresh(): void {
    const { ModelHero } = DI.ModelMgr;
    this.heroes = ModelHero.getAllCmdHero(true)
      .filter(hero => swapRow(hero) && (!this.camp || ModelHero.getCampById(hero.monsterRefId) === this.camp))
      .sort(
        (left, right) =>
          ModelHero.sortByLockOrBattle(left, right) ||
          ModelHero.sortByStar(left, right) ||
          ModelHero.sortByCamp(left, right),
      );
    this.com.setSelectedPage('空', !this.heroes.length);
    this.source.refresh();
    this.showChoice();
  }

  // ---- Selection

  private get selectHero(): CmdMonsterVO | undefined {
    return this.source.picked[0];
  }

  /** Selected heroes that the swap consumes and that are still available. */
  private get swapHero(): CmdMonsterVO[] {
    // Ids whose hero no longer exists vanish here, and heroes who have been locked or deployed
    // since are left out. If one of two is locked, the page shows 1/2 although targetIds still has
    // both.
    return this.targetIds
      .flatMap(id => DI.ModelMgr.ModelHero.getCmdHeroByUid(id) ?? [])
      .filter(hero => !heroMaterials.obstacle?.(hero));
  }

  private choose(targets: readonly CmdMonsterVO[]): void {
    this.targetIds = targets.map(({ monsterUniqueId }) => monsterUniqueId);
    this.showChoice();
  }

  private showChoice(): void {
    const { com, selectHero, swapHero } = this;
    const [target] = swapHero;
    // Without a source the needed number falls back to 0 and the cost to an empty list, so the
    // page shows 0/0 and a price of 0.
    const { displaceMainNum = 0, displaceConsume = [] } = (selectHero && swapRow(selectHero)) ?? {};
    this.left.show(selectHero?.monsterRefId);
    this.right.show(target?.monsterRefId);
    com.tm('itemhero.com_icon', ViewHeroItem).updateByVo(target);
    com.setSelectedPage('状态', target ? '已选' : '未选');
    com.tm('text_origin').text = `${swapHero.length}/${displaceMainNum}`;
    showStones(com, displaceConsume[0]?.number ?? 0);
  }

  private openTargets(): void {
    const { selectHero, targetIds } = this;
    if (!selectHero) {
      DI.showTipFW('没有选中武将!');
      return;
    }
    DI.CtrlMgr.CtrlTransHero!.transHeroSelect.load({
      clsName: 'LayerTransHeroSwap',
      cmdHero: selectHero,
      tips: '置换将消耗本体和一定数量的目标武将',
      chosen: targetIds,
      callBack: heroes => this.getHeroSelectView(heroes),
    });
  }

  private getHeroSelectView(heroes: readonly CmdMonsterVO[]): void {
    // The selection is a layer of its own, so this page can be gone when the answer arrives.
    if (!this.isValid) return;
    this.choose(heroes);
    if (!heroes.length) this.com.tm('text_origin').text = '0/0';
  }

  // ---- Swap

  private swap(): void {
    // Both are fixed before the question, so the request names the heroes that the question has
    // listed, even if the lists are sorted anew while it is open.
    const { selectHero, swapHero } = this;
    const [target] = swapHero;
    if (!selectHero) {
      DI.showTipFW('没有选中武将!');
    } else if (!target) {
      // One target is enough to get past this point. The full number isn't compared here; with 1/2
      // the question still comes up.
      DI.showTipFW('没有置换目标!');
    } else if (checkStones(swapRow(selectHero)?.displaceConsume[0]?.number ?? 0)) {
      const nameOf = ({ monsterRefId }: CmdMonsterVO) =>
        FW.G_W(DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name ?? '');
      const question = StringUtil.format(
        FW.G_W('{0}将化为{1}星{2}，{3}，是否继续？'),
        heroMaterials.nameOf(selectHero),
        selectHero.star,
        nameOf(target),
        returnText(selectHero),
      );
      askBeforeLoss(heroMaterials, swapHero, () => void this.send(selectHero, swapHero), question);
    }
  }

  /**
   * Needs at least one target: the type of the first one is what the source turns into. They all
   * share it, because the selection refuses mixed types.
   */
  private async send(source: CmdMonsterVO, targets: readonly CmdMonsterVO[]): Promise<void> {
    const answer = await sendOnce(
      new RequestMonsterDisplace({
        monsterUniqueId: source.monsterUniqueId,
        targetMonsterUniqueId: targets.map(({ monsterUniqueId }) => monsterUniqueId),
        monsterId: targets[0].monsterRefId,
      }),
    );
    if (!answer) return;
    DI.showTipFW('置换成功');
    // The page may have been closed during the request. The tip appears anyway, the animation
    // needs the page.
    if (this.isValid) this.playSwap();
  }

  /** Plays the animation and removes the old figures, but not those that are selected meanwhile. */
  private playSwap(): void {
    const light = this.com.tm('置换特效');
    // Takes the figures out of their places before showCamp, which empties both. Adding them to
    // the list keeps figures of an earlier swap whose animation hasn't ended, so they are
    // destroyed too.
    this.leaving.push(...[this.left.release(), this.right.release()].filter(figure => figure !== undefined));
    this.showCamp(this.camp);
    light.visible = true;
    light.tmt('t0').play({
      onEnd: () => {
        light.visible = false;
        this.removeLeaving();
      },
    });
  }

  /**
   * Emptying the list lets both the end of the animation and the release of the page call this
   * without destroying a figure twice.
   */
  private removeLeaving(): void {
    for (const figure of this.leaving) figure.destroy();
    this.leaving = [];
  }
}
