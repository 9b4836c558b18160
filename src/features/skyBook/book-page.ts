/*
 * Draws the state of the sky book that it is given and turns taps into requests or further
 * screens. The constructor wires the buttons that stay the same, while `show` redraws everything
 * that depends on the record and has to be called again when it changes. The step's row in the
 * tables governs the page: it sets the highest level, the price of the next step and the number of
 * open places. The level and step buttons read the cached record afresh when tapped, so they don't
 * depend on what was last drawn.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { showNeeds } from '#app/game/hero/gear/gear-cost';
import type { CmdSkyBookVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { Func } from '#framework/func';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showAttributes } from './show-attributes';
import { places, ployAt, showPlace } from './stratagems/ploy-place';

/** Page of the book: its level and step, which strengthen all heroes, and the stratagems used in battle. */
export class BookPage {
  constructor(
    private readonly com: Component,
    private readonly proxy: AnyProxy,
  ) {
    const { CtrlMgr } = DI;
    com.tm('btn_levelUp').setClick(this.levelUp, this);
    com.tm('btn_rankUp').setClick(this.stepUp, this);
    com.tm('btn_assemble').setClick(() => CtrlMgr.CtrlSkyBook!._skyBookPloyAssemble.load());
    com.tm('btn_tujian').setClick(this.openCodex, this);
    com.tm('btn_help_book').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.tianshu));
    // Each pass has its own `place`, so the stratagem and skill buttons of a place both open the
    // picker for that place.
    for (const place of places) {
      const choose = () => CtrlMgr.CtrlSkyBook!.skyBookPloySelect.load(place);
      for (const name of ['comQiCe', 'comSkill']) com.tm(`${name}${place}.btn_add`).setClick(choose);
    }
  }

  private openCodex(): void {
    if (!this.com.destroyed) DI.CtrlMgr.CtrlSkyBook!._skyBookTuJian.load();
  }

  /**
   * Leaves the page as it is when the book has no step yet or its step has no row.
   */
  show(book: CmdSkyBookVO): void {
    const row = stepRow(book);
    if (!book.step || !row) return;
    const { com } = this;
    // Levels come before steps. With a `maxLevel` of 20, level 19 offers a level, and level 20
    // offers a step if the row has a price for it, otherwise the page shows the maximum.
    const canLevelUp = book.level < row.maxLevel;
    com.setSelectedPage('天书状态', canLevelUp ? '可升级' : row.stepUpCost ? '可进阶' : '已满级');
    const { levelUpCost = [] } = DI.Ref.RefMgrskyBookLevelRef.getRef('level', book.level) ?? {};
    // At the maximum there is no price, and the empty list clears the costs drawn before.
    showNeeds(com.tm('list_skyBookCost', List), canLevelUp ? levelUpCost : (row.stepUpCost ?? []));
    com.tm('lb_rank').text = String(book.step);
    com.tm('lb_level').text = String(book.level);
    showAttributes(com.tm('list_attr', List), attributesOf(book));
    for (const place of places) this.showPloy(book, place, row.ployNum);
  }

  private showPloy({ ployInfo }: CmdSkyBookVO, place: number, open: number): void {
    const ploy = ployAt(ployInfo, place);
    // `open` is a count, so with 2 open places, places 1 and 2 are usable and place 3 is closed.
    const shown = { isOpen: place <= open, opensWith: place, ploy };
    const [stratagem, skill] = ['comQiCe', 'comSkill'].map(name => this.com.tm(`${name}${place}`, Component));
    showPlace(stratagem, shown);
    showPlace(skill, shown);
    if (!ploy) return;
    const openStars = { uid: ploy.uniqueId, position: place };
    stratagem.tm('icon').setClick(() => DI.CtrlMgr.CtrlSkyBook!.skyBookStarUp.load(openStars));
    // `skill` is indexed by star and holds a list for each; the first entry is shown.
    const [skillRefId] = ploy.skyBookPloyRef.skill[ploy.star] ?? [];
    skill.tm('com_skill_icon', ViewSkilltem).updateByRefId2({ skillRefId, level: 0 }, this.proxy);
  }

  private levelUp(): void {
    const book = DI.CacheMgr.getCmdSkyBook();
    // A book at its highest level, or without a row for its step, sends no request.
    if (!book || book.level >= (stepRow(book)?.maxLevel ?? 0)) DI.showTipFW('未知错误');
    else void DI.ModelMgr.ModelSkyBook.cmdSkyBookLevelUpReqMsg();
  }

  private stepUp(): void {
    const book = DI.CacheMgr.getCmdSkyBook();
    // The reverse of the check in `levelUp`: a step is requested only once the level has reached
    // the step's maximum.
    if (!book || book.level < (stepRow(book)?.maxLevel ?? 0)) DI.showTipFW('未知错误');
    else void DI.ModelMgr.ModelSkyBook.cmdSkyBookStepUpReqMsg();
  }
}

function stepRow({ step }: CmdSkyBookVO): RefRow<'skyBookStepRef'> | undefined {
  return DI.Ref.RefMgrskyBookStepRef.getRef('step', step);
}

/** Returns all attributes that the book can raise, with their current values. */
function attributesOf({ skyBookPanelConfigInfo }: CmdSkyBookVO): AttributeEffect[] {
  // The setting belongs to the shared tables. Adding to it without a copy would make the values
  // grow with every redraw.
  const effects = Func.deepClone(DI.Ref.setting('skyBookConfigRef', 'allAttrType'));
  for (const { refId, value } of skyBookPanelConfigInfo) {
    // Attributes of the record that the setting doesn't list are left out, while listed ones
    // without a value stay in the list.
    const effect = effects.find(({ type }) => type === refId);
    if (effect) effect[GameConsts.isPercent(effect, refId) ? 'addValue' : 'incValue'] += value;
  }
  return effects;
}
