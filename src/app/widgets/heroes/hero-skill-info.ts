import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { HeroState, SkillChange } from '#app/game/hero/growth/compare-heroes';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

interface HeroSkillParams {
  /** `id` in `skillRef`. */
  skillId: number;
  /** Level to show. Default: the row's own level. */
  lv?: number;
  /** Index among the hero's skills, and whether the hero has learnt it. */
  index?: number;
  isOk?: boolean;
}

/** Panel with the description of a skill: `this.proxy.addPanel(HeroSkillInfo, { skillId, lv })`. */
export class HeroSkillInfo extends GamePanelProxy<HeroSkillParams> {
  override getUIClass = () => PanelHeroSkillInfo;
  override getUrl = () => 'ui://武将/组件_技能说明';
}

class PanelHeroSkillInfo extends GamePanel<HeroSkillInfo> {
  override readonly tables = ['skillRef'] as const;

  private skillId = 0;

  override init({ skillId, lv }: HeroSkillParams): void {
    this.setPro2(skillId, lv);
  }

  /** Shows the skill of a hero, and what he needs to improve it. */
  setPro(star: number, caste: number, monsterRefId: number, lv: number): void {
    this.setPro2(this.skillId, lv);
    const { index } = this.proxy.initParams;
    if (index) this.showNext(nextStep({ star, caste, monsterRefId }, index, lv));
  }

  /** Shows another skill or level. */
  setPro2(skillId: number, lv?: number): void {
    this.skillId = skillId;
    const row = rowAtLevel(skillId, lv);
    if (!row) return;
    const { com } = this;
    com.tm('icon').icon = ResourceMgr.handlePath(row.icon);
    com.tm('lb_name').text = FW.G_W(row.name);
    com.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), lv ?? row.level);
    com.tm('lb_desc').text = FW.G_W(row.desc);
    this.showNext('');
  }

  private showNext(text: string): void {
    const label = this.com.tm('lb_next');
    label.text = text;
    label.visible = !!text;
  }
}

/** Opens the description of a hero's skill, with what he needs to improve it. */
export async function showHeroSkill(
  owner: AnyProxy,
  { skillRefId: skillId, level: lv, index }: SkillChange,
  { star, caste, monsterRefId }: HeroState,
): Promise<void> {
  const panel = owner.addPanel(HeroSkillInfo, { skillId, lv, index, isOk: true });
  await FW.Task.waitUntil(() => !panel.isLoad || !!panel.ui?.isInit);
  panel.ui?.setPro(star, caste, monsterRefId, lv);
}

/** Returns the row of a skill at a level. Rows of one skill have consecutive ids. */
function rowAtLevel(skillId: number, level: number | undefined): RefRow<'skillRef'> | undefined {
  const { RefMgrskillRef } = DI.Ref;
  const row = RefMgrskillRef.getRef('id', skillId);
  const wanted = row && level && RefMgrskillRef.getRef('id', skillId + level - row.level);
  return wanted && wanted.level === level ? wanted : row;
}

/** Returns the rank that unlocks a skill or the number of stars that raises it; an empty text at the maximum. */
function nextStep({ star, caste, monsterRefId }: HeroState, index: number, level: number): string {
  const ranks = DI.Ref.RefMgrmonsterRankRef.getTlRef('monsterRefId', monsterRefId);
  const opening = ranks.find(({ openSkill }) => openSkill > index);
  if (opening && opening.rankRefId > caste) {
    return StringUtil.format(FW.G_W('{0}阶解锁'), opening.rankRefId);
  }
  const next = DI.Ref.RefMgrmonsterStarRankLimitRef.getRefAll().find(
    ({ monsterStarRefId, skillLevel }) => monsterStarRefId > star && skillLevel[index] > level,
  );
  return next
    ? StringUtil.format(FW.G_W('{0}星提升至{1}级'), next.monsterStarRefId, next.skillLevel[index])
    : '';
}
