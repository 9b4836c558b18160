/*
 * Fills the three growth pages of the beasts' screen and works out whether the next step can be
 * paid. `show` picks one page, which reads the reached rows from the tables, sums their attributes
 * into a list and passes the price to `showBeastCost`. The outcome stays in `needId`, so it is
 * valid only for the page shown last. The functions at the end format titles, skill texts and
 * icons without any state of the class.
 */
import { DI } from '#app/controller/di';
import type { CmdMagicCubePlayerInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { growthWithin } from './growth-within';
import { attributeName, showAttribute } from './show-attributes';
import { enough, showBeastCost } from './show-beast-cost';

/** Indexes of the pages 培养标签. */
enum GrowthPage {
  /**
   * The numbers follow from the order, 0 to 2, so a member inserted in front shifts the pages
   * behind it.
   */
  level,
  skill,
  refining,
}

/** Attributes that show a percentage even when it is 0: HP and attack. */
const alwaysShared = [2, 3];
/**
 * `type` of the rows in the extra effects' table that hold a beast's own skill text.
 */
const ownSkill = 1;

type Beast = RefRow<'magicCubeRef'>;
type Growth = CmdMagicCubePlayerInfoVO;

/** Shows the beasts' level, skill or refining, and the price of the next step. */
export class GrowthPages {
  /** Id of the first goods that the shown step lacks, or `enough`. */
  needId = enough;
  /** Attribute that the next refining raises. */
  private _curAddType = 0;

  /**
   * Sets the row renderers once, before `show` gives the lists their data.
   */
  constructor(private readonly com: Component) {
    com.tm('lvList', List).init(undefined, showAttribute);
    com
      .tm('addList', List)
      .init(undefined, (_index, row: Component, refined: Refined) => this.showRefined(row, refined));
  }

  show(page: GrowthPage, beast: Beast, growth: Growth): void {
    // Cleared first, so that a lack found on the page shown before does not linger.
    this.needId = enough;
    if (page === GrowthPage.level) this.showLevel(growth);
    if (page === GrowthPage.skill) this.showSkill(beast, growth);
    if (page === GrowthPage.refining) this.showRefining(growth);
  }

  private showLevel({ level, currExp }: Growth): void {
    const { com } = this;
    const levels = DI.Ref.RefMgrmagicCubeLevelRef.getRefAll().filter(row => row.level <= level);
    // The last row is the current level only as long as the table is sorted by ascending level.
    // Its cost is the price of the step to the next one.
    const { expCost = 0, cost = [] } = levels.at(-1) ?? {};
    const bar = com.tm('bar2', ProgressBar);
    bar.max = expCost;
    bar.value = currExp;
    bar.tm('text').text = `${currExp}/${expCost}`;
    const effects = levels.flatMap(({ basicEffect }) => basicEffect);
    // Adds the gain from experience within the level to the full levels. With `incValue` 5000 in
    // `oneExpGrowth` and 30 experience, `growthWithin` adds 5000 / 10000 * 30 = 15.
    com.tm('lvList', List).update(sumsOf([...effects, ...growthWithin(levels.at(-1), currExp)]));
    // A level without a cost counts as the highest.
    com.setSelectedPage('等级满级', !cost.length);
    this.needId = showBeastCost(
      com,
      [
        ['img_lvRes0', 'lb_lv_res0', 'img_lvRes0Btn'],
        ['img_lvRes1', 'lb_lv_res1'],
      ],
      cost,
    );
  }

  private showSkill(beast: Beast, { skillLevel }: Growth): void {
    const { com } = this;
    const { RefMgrmagicCubeSkillRef } = DI.Ref;
    com.tm('lb_skillName').text = skillTitle(beast, skillLevel);
    com.tm('lb_skillDesc2').text = FW.G_W(skillText(beast, skillLevel));
    // Skill levels count from 1 here: with 10 rows, level 10 is the highest.
    const isHighest = skillLevel >= RefMgrmagicCubeSkillRef.getRefAll().length;
    com.setSelectedPage('技能满级', isHighest);
    this.needId = showBeastCost(
      com,
      [
        ['img_res0', 'lb_res0', 'img_res0Btn'],
        ['img_res1', 'lb_res1'],
      ],
      RefMgrmagicCubeSkillRef.getRef('level', skillLevel)?.cost ?? [],
    );
  }

  private showRefining({ refineLevel }: Growth): void {
    const { com } = this;
    const refinings = DI.Ref.RefMgrmagicCubeRefineRef.getRefAll();
    // Only the first effect of the next refining is announced.
    const next = refinings.find(({ level }) => level === refineLevel + 1)?.refineEffect[0];
    // Refinings count from 0, unlike skills: with 11 rows, level 10 is the highest.
    const isHighest = refineLevel === refinings.length - 1;
    // Must be set before the list is updated, because `showRefined` compares each row's type with
    // it. 0 stands for no attribute.
    this._curAddType = isHighest ? 0 : (next?.type ?? 0);
    com.setSelectedPage('精炼满级', isHighest);

    // Attributes of later refinings are listed with 0.
    const sums = sumsOf(
      refinings.flatMap(({ level, refineEffect }) =>
        level <= refineLevel ? refineEffect : refineEffect.map(({ type }) => ({ type })),
      ),
    );
    com.tm('addList', List).update(sums.flatMap(refinedValues));
    if (next && !isHighest) this.showNextRefining(refineLevel, sums, next);
    // The price of a step is in the row of the level it starts from, not in the row of the level
    // it leads to.
    this.needId = showBeastCost(
      com,
      [
        ['res0', 'lbRes0', 'res0Btn'],
        ['res1', 'lbRes1', 'res1Btn'],
      ],
      refinings.find(({ level }) => level === refineLevel)?.cost ?? [],
    );
  }

  private showNextRefining(refineLevel: number, sums: readonly AttributeSum[], next: AttributeEffect): void {
    const { com } = this;
    const { type, addValue = 0, incValue = 0 } = next;
    // Starts from zero if the sums lack the attribute.
    const now = sums.find(sum => sum.type === type) ?? { type, incValue: 0, addValue: 0 };
    const text = (grown: number) => {
      const value = addValue > 0 ? { type, addValue: grown } : { type, incValue: grown };
      return `${attributeName(type)}：+${GameConsts.getAttrValue(value, 2, true)}`;
    };
    // The next effect decides which half of the attribute is compared: `addValue` if it is
    // positive, otherwise `incValue`. With 300 reached and a step of 200, the labels show the
    // values for 300 and 500.
    const [before, step] = addValue > 0 ? [now.addValue, addValue] : [now.incValue, incValue];
    com.tm('lb_nowRefine', Label).setVar('lv', refineLevel).flushVars();
    com
      .tm('lb_nextRefine', Label)
      .setVar('lv', refineLevel + 1)
      .flushVars();
    com.tm('lb_nowAdd').text = text(before);
    com.tm('lb_nextAdd').text = text(before + step);
  }

  private showRefined(row: Component, { type, value, isShare }: Refined): void {
    row.tm('lb_name').text = `${attributeName(type)}:`;
    row.tm('img_icon').icon = GameConsts.getAttrIcon(type);
    // Shares are in ten-thousandths, so 250 is shown as 2.5%.
    row.tm('lb_num').text = isShare ? `${value / 100}%` : String(value);
    row.setSelectedPage('提升', type === this._curAddType);
  }
}

type ShownEffect = RefRow<'magicCubeSkillExtraEffectRef'> & { isActive: boolean };

/**
 * Renders a row of the skill effects' list. The caller decides `isActive`; it is not derived from
 * `skillLevel` here.
 */
export function showEffect(
  _index: number,
  row: Component,
  { skillLevel, skillDesc, isActive }: ShownEffect,
): void {
  const state = FW.G_W(isActive ? '(已激活)' : '(未激活)');
  row.tm('title').text = `${FW.G_W('技能')}${skillLevel}${FW.G_W('级时:')}${FW.G_W(skillDesc)} ${state}`;
  row.setSelectedPage('激活', isActive);
}

/** A row of refined attributes: an amount, or a share in ten-thousandths. */
interface Refined {
  type: number;
  value: number;
  isShare: boolean;
}

/** Splits an attribute into a row for its amount and one for its percentage. */
function refinedValues({ type, incValue, addValue }: AttributeSum): Refined[] {
  // An amount can itself be a percentage, depending on its type. Type 2 with `incValue` 50 and
  // `addValue` 0 gives two rows, 50 and 0%, as long as `isPercent` is false for it; a type outside
  // `alwaysShared` would give only the first.
  const amount = { type, value: incValue, isShare: GameConsts.isPercent(undefined, type) };
  const share = { type, value: addValue, isShare: true };
  return addValue > 0 || alwaysShared.includes(type) ? [amount, share] : [amount];
}

export function skillTitle({ skillName }: Beast, skillLevel: number): string {
  return `${FW.G_W(skillName)} Lv.${skillLevel}`;
}

/**
 * Looks the row up by beast, skill level and type together, and returns an empty text if there is
 * none.
 */
export function skillText({ refId }: Beast, skillLevel: number): string {
  const skills = DI.Ref.RefMgrmagicCubeSkillExtraEffectRef;
  const keys = ['magicCubeRef', 'skillLevel', 'type'] as const;
  return skills.getRef(keys, refId, skillLevel, ownSkill)?.skillDesc ?? '';
}

export function iconOf({ icon = '' }: { icon?: string }): string {
  return ResourceMgr.handlePath(icon);
}
