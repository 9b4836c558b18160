import { DI } from '#app/controller/di';
import { ViewSkillBase } from '#app/widgets/heroes/view-skill-base';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Endings of a picture's name, from quality 0 on. What horses learn is purple, orange or red. */
const grounds = ['_白', '_绿', '_蓝', '_紫', '_橙', '_红'];

/** The page of the corner mark that shows none. */
const noMark = '无';

/** A place for a horse's skill: the one of its own, or one that was attached to it. */
export class ViewBattleHorseSkilltem extends ViewSkillBase {
  static readonly urls = ['ui://公用0组件/公用_战马技能item'];

  static readonly __cname: string = 'ViewBattleHorseSkilltem';

  /**
   * @param refId - the skill of a horse of its own, or a row of `battleHorseAttachedSkillRef`
   * @param owner - the screen over which a tap tells about the skill, when `showTips` is set
   * @param mark - the sign on the corner: 0 kept, 1 may be replaced, 2 to 4 how it compares with another horse's
   * @param upgrade - what it takes before the skill counts
   */
  updateByRefId(
    refId: number,
    owner?: AnyProxy,
    _isExclusive = false,
    isAttached = false,
    mark = -1,
    isLocked = false,
    upgrade = '',
  ): void {
    this.owner = owner;
    const attached = isAttached ? DI.Ref.RefMgrbattleHorseAttachedSkillRef.getRef('refId', refId) : undefined;
    if (attached) this.showSkill(attached.skill, attached.level, grounds[attached.quality]);
    else this.showSkill(refId);
    this.setMark(mark);
    this.setSelectedPage('变灰', isLocked);
    this.upgrade = upgrade;
  }

  setMark(mark: number): void {
    this.setSelectedPage('右下角标识', mark < 0 ? noMark : mark);
  }

  /** What it takes before the skill counts. */
  set upgrade(condition: string) {
    this.tm('lb_upgrade').text = condition;
    this.setSelectedPage('条件', !!condition);
  }

  override setupAfterAdd(): void {
    this.setMark(-1);
  }
}
