/*
 * Raises the cultivation of the ridden horse by using up other horses and bags of grain. The
 * player's choice lives in `chosen`; the number of bags is never stored but derived from what the
 * chosen horses leave open. Each change of the choice, the horses or the items runs `updateView`,
 * which first drops stale choices and then shows the expected result. `cultivate` checks the
 * choice, asks about valuable horses and sends the request through `feed`.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showLargeHorse } from '../widgets/show-horse';
import { showHorseAttributes } from '../widgets/show-horse-attributes';
import { ViewBattleHorseHeadNameItem } from '../widgets/view-battle-horse-head-name-item';
import { confirmLosingHorses, isCommon } from './confirm-losing-horses';
import { HorseTab, HorseTabProxy } from './horse-tab';

/** Tab to cultivate a horse with grain and other horses. */
export class BattleHorseCultivate extends HorseTabProxy {
  override getUIClass = () => TabBattleHorseCultivate;
  override getUrl = () => 'ui://战马系统/组件_战马_战马培养';
}

class TabBattleHorseCultivate extends HorseTab<BattleHorseCultivate> {
  /**
   * Ids instead of horse objects, so a choice survives when the cache delivers new data for the
   * same horse.
   */
  private readonly chosen = new Set<Int64>();

  override init(): void {
    const { com } = this;
    com.tm('按钮_帮助').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhanmapeiyang));
    com.tm('按钮_一键放入').setClick(this.chooseAll, this);
    com.tm('按钮_培养').setClick(this.cultivate, this);
    com.tm('图标_材料').setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(grainOf().refId));
    com.tm('材料列表', List).init(this, this.showHorse, this.toggle);
  }

  override enter(): void {
    super.enter();
    this.listen(DI.CacheMgr.changed, 'CmdBattleHorseVO', this.updateView);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
    this.updateView();
  }

  override exit(): void {
    // A choice doesn't outlive the visit, so no horse is still marked for loss when the player
    // returns.
    this.chosen.clear();
  }

  private get free(): CmdBattleHorseVO[] {
    // The list on the screen and `chooseAll` both follow this order, so automatic choice starts
    // with the horses at the top.
    return DI.ModelMgr.ModelBattleHorse.getAllFreeBattleHorse(this.ridden?.uniqueId).reverse();
  }

  /** Cultivation that the horse still needs to reach the maximum. */
  private get missingCultivation(): number {
    const { ridden } = this;
    return ridden ? cultivateMaxOf(ridden) - ridden.cultivation : 0;
  }

  /** Number of bags of grain that are used in addition to the chosen horses. */
  private get bags(): number {
    const { refId, number } = grainOf();
    const missing =
      this.missingCultivation - DI.ModelMgr.ModelBattleHorse.calculateCultivateVal([...this.chosen]);
    // Rounds up so that the last bag may overshoot, then limits to the stock. If 250 is missing
    // and a bag gives 100, 3 bags are used, or 2 if the player has only 2. If the horses already
    // cover the need, the negative rest becomes 0.
    return Math.min(DI.ModelMgr.ModelBag.getBagItemNum(refId), Math.max(Math.ceil(missing / number), 0));
  }

  private updateView(): void {
    const { com, ridden, free } = this;
    if (!ridden) return;
    const { ModelBag, ModelBattleHorse } = DI.ModelMgr;
    // Horses that are gone or no longer free must leave the choice before anything is calculated,
    // since `bags` and the preview count all chosen ids. Deleting from a set while iterating over
    // it is allowed.
    for (const id of this.chosen) if (!free.some(({ uniqueId }) => uniqueId === id)) this.chosen.delete(id);
    showLargeHorse(com.tm('组件_战马形象', Component), ridden);
    const grain = grainOf();
    const given = ModelBattleHorse.calculateCultivateVal([...this.chosen]) + this.bags * grain.number;
    // What exceeds the maximum isn't shown as gain: 3 bags of 100 with 250 missing display +250.
    const added = Math.min(given, this.missingCultivation);
    const bar = com.tm('培养进度条', ProgressBar);
    bar.max = cultivateMaxOf(ridden);
    bar.value = ridden.cultivation;
    com.tm('文本_培养增加').text = added > 0 ? `+${added}` : '';
    // The missing amount can be negative if the horse is above its maximum. The preview then stays
    // at the current value instead of falling below it.
    const cultivation = ridden.cultivation + Math.max(added, 0);
    showHorseAttributes(
      com.tm('战马属性列表', List),
      ModelBattleHorse.attributesAfter(ridden, { cultivation }),
    );
    com.tm('图标_材料').icon = ModelBag.getResIconById(grain.refId);
    com.tm('文本_材料').text = `${this.bags}/${ModelBag.getBagItemNum(grain.refId)}`;
    com.tm('材料列表', List).update(free);
    com.setSelectedPage('有无', free.length > 0);
    com.tm('按钮_培养').setSelectedPage('红点', added > 0);
  }

  private showHorse(_index: number, row: Component, horse: CmdBattleHorseVO): void {
    void row.tm('组件_战马图标带名字', ViewBattleHorseHeadNameItem).updateByVo(horse);
    row.setSelectedPage('选中', this.chosen.has(horse.uniqueId));
  }

  private toggle(_index: number, _row: Component, { uniqueId }: CmdBattleHorseVO): void {
    // `delete` returns false if the horse wasn't chosen, and only then is it added.
    if (!this.chosen.delete(uniqueId)) this.chosen.add(uniqueId);
    this.updateView();
  }

  private chooseAll(): void {
    const { ModelBattleHorse } = DI.ModelMgr;
    // Horses of higher quality must be chosen one by one.
    const common = this.free.filter(isCommon);
    if (!common.length) DI.showTipFW('没有可放入的紫色战马');
    for (const { uniqueId } of common) {
      // Horses chosen earlier count too. The check comes before each addition, so the last horse
      // may overshoot: with 250 missing and 100 per horse, three are chosen.
      if (ModelBattleHorse.calculateCultivateVal([...this.chosen]) >= this.missingCultivation) break;
      this.chosen.add(uniqueId);
    }
    this.updateView();
  }

  private cultivate(): void {
    const { ridden, bags, free, chosen } = this;
    if (!ridden) return;
    // Checked first, so that a full horse gets this message even if nothing is chosen.
    if (this.missingCultivation <= 0) {
      DI.showTipFW('培养值已达上限');
    } else if (!bags && !chosen.size) {
      DI.showTipFW('请选择消耗的材料');
    } else {
      // Horses and bags are fixed before the question. Updates while it is open can change
      // `chosen` and `bags`, but the request still uses what the player was asked about.
      const lost = free.filter(({ uniqueId }) => chosen.has(uniqueId));
      confirmLosingHorses(lost, () => this.feed(ridden, lost, bags));
    }
  }

  private feed({ uniqueId }: CmdBattleHorseVO, lost: readonly CmdBattleHorseVO[], bags: number): void {
    const { ModelBattleHorse } = DI.ModelMgr;
    const ids = lost.map(horse => horse.uniqueId);
    // Nothing is redrawn here. The listeners from `enter` do that when the horses or items in the
    // cache change.
    void this.askOnce(() => ModelBattleHorse.requestCmdBattleHorseCultivateReqMsg(uniqueId, ids, bags));
  }
}

/** Item for cultivation. `number` is the cultivation that one bag gives. */
const grainOf = (): Goods => DI.Ref.setting('battleHorseConfigRef', 'cultivateGood');

const qualityOf = (refId: number): number => DI.Ref.RefMgrbattleHorseRef.getRef('refId', refId)?.quality ?? 0;

/**
 * The limit depends on the quality of the horse. Without a matching row it is 0, so no cultivation
 * counts as missing.
 */
const cultivateMaxOf = ({ refId }: CmdBattleHorseVO): number =>
  DI.Ref.RefMgrbattleHorseQualityRef.getRef('quality', qualityOf(refId))?.cultivateMax ?? 0;
