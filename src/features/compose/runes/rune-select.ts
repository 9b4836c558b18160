/*
 * Builds the lists of attributes and skills that a rune can have, and sends the player's choice
 * when it is complete. `init` looks up the rune first, since the lists, limits and counts come
 * from it. The two tabs change the sets `attributes` and `skills` directly and report through
 * `onChange`, so `showCount`, `isComplete` and `confirm` work on the same sets.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { type Gift, RunePropsSelect, RuneSkillSelect } from './gift-choice';

interface RuneSelectParams {
  /** Item that is used up for the rune. */
  itemRefId: number;
  runeRefId: number;
}

/** The player selects the attributes and skills of a rune, and receives it. */
export class RuneSelect extends GameLayerProxy<RuneSelectParams> {
  override getUIClass = () => LayerRuneSelect;
  override getUrl = () => 'ui://装备天命工坊/组件_天命_自选';
}

class LayerRuneSelect extends GameLayer<RuneSelect> {
  override readonly closesForOthers = true;
  override readonly tables = ['runeRef', 'runePropertyRef', 'runeSkillRef', 'skillRef'] as const;

  /**
   * Handed to the tab by reference, so it must stay the same object; a new set would cut the tab
   * off.
   */
  private readonly attributes = new Set<number>();
  private readonly skills = new Set<number>();
  private rune!: RefRow<'runeRef'>;

  override init({ runeRefId }: RuneSelectParams): void {
    const { com, proxy, attributes, skills } = this;
    this.rune = DI.Ref.RefMgrruneRef.getRef('refId', runeRefId)!;
    const onChange = () => this.showCount();
    const { attributes: mostAttributes, skills: mostSkills } = this.rune;
    const ofAttributes = {
      gifts: attributesOf(this.rune),
      maxGifts: mostAttributes,
      chosen: attributes,
      onChange,
    };
    proxy.addTab(RunePropsSelect, ofAttributes);
    proxy.addTab(RuneSkillSelect, {
      gifts: skillsOf(this.rune),
      maxGifts: mostSkills,
      chosen: skills,
      onChange,
    });
    com.tm('btn_skill').visible = mostSkills > 0;
    com.tmc('页签').onChanged(this.showTab, this);
    com.tm('btn_sure').setClick(this.confirm, this);
    this.showTab();
    this.showCount();
  }

  private showTab(): void {
    this.proxy.switchTab(this.com.tmc('页签').selectedPage === '属性' ? RunePropsSelect : RuneSkillSelect);
  }

  /**
   * Needs the exact numbers. A rune without skills passes with an empty set.
   */
  private get isComplete(): boolean {
    return this.attributes.size === this.rune.attributes && this.skills.size === this.rune.skills;
  }

  private showCount(): void {
    const { attributes, skills, rune } = this;
    // The shorter text has places for the first two numbers only, so the skill counts don't
    // appear.
    const words = FW.G_W(rune.skills ? '属性 {0}/{1}　技能 {2}/{3}' : '属性 {0}/{1}');
    const counts = [attributes.size, rune.attributes, skills.size, rune.skills];
    this.com.tm('lb_choose').text = StringUtil.format(words, ...counts);
  }

  private async confirm(): Promise<void> {
    if (!this.isComplete) {
      DI.showTipFW('请选齐天命的属性与技能');
      return;
    }
    const { itemRefId } = this.proxy.initParams;
    // The copies fix the choice at the moment of the press, even if a tab changes the sets later.
    const [attributes, skills] = [[...this.attributes], [...this.skills]];
    const use = () => DI.ModelMgr.ModelBag.reqUseItem(itemRefId, 1, 0, attributes, skills);
    // Unless the result is truthy, the layer stays open with its selection.
    if (await this.askOnce(use)) this.unload();
  }
}

/** Returns each attribute with its highest value. */
function attributesOf({ order }: RefRow<'runeRef'>): Gift[] {
  const best = new Map<string, RefRow<'runePropertyRef'>>();
  for (const row of DI.Ref.RefMgrrunePropertyRef.getTlRef('order', order)) {
    const [{ type, incValue = 0, addValue = 0 }] = row.effect;
    // Plain and percentage values of one type compete separately, under keys such as `3` and `3%`.
    const key = `${type}${addValue ? '%' : ''}`;
    const [known] = best.get(key)?.effect ?? [];
    // Of 100 and 120 the 120 stays. On a tie the earlier row is kept.
    if (!known || (known.incValue ?? 0) + (known.addValue ?? 0) < incValue + addValue) best.set(key, row);
  }
  // `family` leaves out the `%`, so the plain and the percentage form of an attribute are separate
  // gifts that replace each other when selected.
  return [...best.values()].map(({ refId, effect: [effect] }) => ({
    refId,
    icon: GameConsts.getAttrIcon(effect.type),
    name: GameConsts.getAttrName(effect.type),
    desc: `+${GameConsts.getAttrValue(effect, 2, true)}`,
    family: effect.type,
  }));
}

/** Returns all skills, in the highest grade that the rune can have. */
function skillsOf({ skillGrades: [, best] }: RefRow<'runeRef'>): Gift[] {
  // `best` is the second entry of `skillGrades`. Skills without a row in `skillRef` are dropped
  // through the empty array, and those with the same name share a family.
  return DI.Ref.RefMgrruneSkillRef.getTlRef('level', best).flatMap(({ skillId }) => {
    const skill = DI.Ref.RefMgrskillRef.getRef('id', skillId);
    return skill
      ? {
          refId: skillId,
          icon: ResourceMgr.handlePath(skill.icon),
          name: skill.name,
          desc: skill.desc,
          family: skill.name,
        }
      : [];
  });
}
