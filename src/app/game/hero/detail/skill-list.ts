/*
 * Lists a hero's skills with their level or a note that they are locked, and opens the details on
 * a tap. `show` stores the hero and fills the list from his reference row; the list then calls
 * back for each cell and tap. Every entry carries its index in the full skill list, since
 * unlocking and levels are looked up by it.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showHeroSkill } from '#app/widgets/heroes/hero-skill-info';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** A skill with its index. Index 0 is the basic attack, which isn't listed. */
interface ListedSkill {
  row: RefRow<'skillRef'>;
  index: number;
}

/** Lists the skills of a hero. A tap opens the details. */
export class SkillList {
  private hero!: CmdMonsterVO;

  constructor(
    private readonly list: List,
    private readonly owner: AnyProxy,
  ) {
    list.init(this, this.showSkill, this.openSkill);
  }

  show(hero: CmdMonsterVO): void {
    // Must precede the update, as the cells read rank, stars and levels from it.
    this.hero = hero;
    this.list.update(skillsOf(hero.monsterRefId));
  }

  private showSkill(_index: number, item: Component, { row, index }: ListedSkill): void {
    const { monsterRefId, caste } = this.hero;
    const rank = DI.Ref.RefMgrmonsterRankRef.getRef(['monsterRefId', 'rankRefId'], monsterRefId, caste);
    // `openSkill` counts from the basic attack. With 3, indices 0 to 2 are open and index 3 is
    // locked.
    const isOpen = (rank?.openSkill ?? 0) > index;
    item.tm('com_skill_icon').icon = ResourceMgr.handlePath(row.icon);
    item.tm('lb_name').text = FW.G_W(row.name);
    item.tm('lb_lv').text = isOpen
      ? StringUtil.format(FW.G_W('{0}级'), this.levelOf(index))
      : FW.G_W('未解锁');
    item.setSelectedPage('解锁', isOpen);
  }

  private openSkill(_index: number, _item: Component, { row, index }: ListedSkill): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    void showHeroSkill(this.owner, { skillRefId: row.id, level: this.levelOf(index), index }, this.hero);
  }

  /** Returns the level of a skill: from the hero's record, or else from his stars. */
  private levelOf(index: number): number {
    const { star, skill } = this.hero;
    const ofStar = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star)?.skillLevel[index];
    // A skill without a recorded level takes the one for the hero's stars, and 1 if that is
    // missing too.
    return skill[index]?.level ?? ofStar ?? 1;
  }
}

function skillsOf(monsterRefId: number): ListedSkill[] {
  const skills = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.skill ?? [];
  // Adding 1 makes up for the basic attack that was cut off. The index is fixed before unsuitable
  // skills are dropped: if the one at 1 is left out, the next is still 2.
  return skills.slice(1).flatMap(([id], at) => {
    const row = DI.Ref.RefMgrskillRef.getRef('id', id);
    // Skills without a row, or whose first type is 0 or missing, aren't listed.
    return row?.skillType[0] ? [{ row, index: at + 1 }] : [];
  });
}
