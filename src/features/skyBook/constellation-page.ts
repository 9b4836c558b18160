/*
 * Draws the constellation's level, its attributes, its slots and the price of the next upgrade.
 * `show` takes everything from the given record and the level and step tables, so it has to run
 * again after each change. `nextStep` decides between a level, a step and the maximum, and that
 * choice sets both the page state and the costs.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeeds } from '#app/game/hero/gear/gear-cost';
import type { CmdSkyBookVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { baseEffects } from './base-effects';
import { showAttributes } from './show-attributes';
import { places, ployAt, showPlace } from './stratagems/ploy-place';

/** Page of the constellation. Stratagems in its slots strengthen all heroes. */
export class ConstellationPage {
  constructor(private readonly com: Component) {
    const { CtrlHero, CtrlNormal } = DI.CtrlMgr;
    const { ModelSkyBook } = DI.ModelMgr;
    com.tm('按钮_帮助').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tianshufumo));
    com.tm('组件_附魔属性.按钮_加成').setClick(() => CtrlHero.openLayerSkyBookFuMoAttr());
    com.tm('按钮_升级').setClick(() => ModelSkyBook.CmdSkyBookMagicLevelUpReqMsg());
    com.tm('按钮_进阶').setClick(() => ModelSkyBook.CmdSkyBookMagicStepUpReqMsg());
  }

  show(book: CmdSkyBookVO): void {
    const { com } = this;
    const { magicLevel, magicStep } = book;
    this.showPloys(book);
    com.tm('组件_附魔属性.文本_等级').text = String(magicLevel);
    com.tm('组件_附魔属性.文本_阶数').text = String(magicStep);
    const level = DI.Ref.RefMgrskyBookMagicLevelRef.getRef('level', magicLevel);
    // The level row feeds two lists: its own effects here, and its base attack and health below. A
    // missing row empties both.
    showAttributes(com.tm('组件_附魔属性加成.list_attr', List), level?.effect ?? []);
    showAttributes(com.tm('组件_附魔属性.list_attr', List), level ? baseEffects(level) : []);
    const next = nextStep(book);
    com.setSelectedPage('附魔状态', next?.page ?? '已满级');
    // At the maximum the costs keep their last content; only the page state changes.
    if (next) showNeeds(com.tm('listCost', List), next.cost);
  }

  private showPloys({ magicStep, magicPloyInfo }: CmdSkyBookVO): void {
    const steps = DI.Ref.RefMgrskyBookMagicStepRef.getRefAll();
    // An unknown step opens no slots.
    const open = steps.find(({ step }) => step === magicStep)?.ployNum ?? 0;
    for (const place of places) {
      const slot = this.com.tm(`组件_孔位${place}`, Component);
      const ploy = ployAt(magicPloyInfo, place);
      const isOpen = place <= open;
      // Finds the first step that opens this slot. If steps 1 to 3 open 1, 1 and 2 slots, slot 2
      // opens with step 3. This relies on the rows being in ascending order.
      const opensWith = steps.find(({ ployNum }) => ployNum >= place)?.step ?? 0;
      showPlace(slot, { isOpen, opensWith, ploy });
      // A closed slot gets no click handlers from here on, neither for choosing nor for stars.
      if (!isOpen) continue;
      slot.tm('btn_add').setClick(() => DI.CtrlMgr.CtrlSkyBook!.skyBookPloySelectFuMo.load(place));
      if (!ploy) continue;
      const openStars = { uid: ploy.uniqueId, position: place, isFuMo: true };
      slot.tm('icon').setClick(() => DI.CtrlMgr.CtrlSkyBook!.skyBookStarUp.load(openStars));
    }
  }
}

/** Returns the next upgrade of the constellation and its price; `undefined` at the maximum. */
function nextStep({
  magicLevel,
  magicStep,
}: CmdSkyBookVO): { page: '可升级' | '可进阶'; cost: readonly Goods[] } | undefined {
  const { RefMgrskyBookMagicLevelRef: levels, RefMgrskyBookMagicStepRef: steps } = DI.Ref;
  const maxLevel = steps.getRef('step', magicStep)?.maxLevel ?? 0;
  // A price is stored in the row of the level it leads to, so the next row is read. With a
  // `maxLevel` of 10, level 9 pays the price in row 10, while level 10 moves on to the next step.
  const level = levels.getRef('level', magicLevel + 1);
  if (level && magicLevel < maxLevel) return { page: '可升级', cost: level.levelUpCost };
  const step = steps.getRef('step', magicStep + 1);
  return step && { page: '可进阶', cost: step.stepUpCost };
}
