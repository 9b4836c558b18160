import { DI } from '#app/controller/di';
import { ViewSkillBase } from '#app/widgets/heroes/view-skill-base';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Suffixes of background pictures, by quality. Learnt skills are purple, orange or red. */
const backgroundSuffixes = ['_白', '_绿', '_蓝', '_紫', '_橙', '_红'];

/** Page without an icon in the corner. */
const noMark = '无';

/** Icon of a horse's skill, exclusive or learnt. */
export class ViewBattleHorseSkilltem extends ViewSkillBase {
  static readonly urls = ['ui://公用0组件/公用_战马技能item'];

  static readonly __cname: string = 'ViewBattleHorseSkilltem';

  /**
   * @param refId - id of `skillRef`, or with `isAttached` of `battleHorseAttachedSkillRef`
   * @param owner - screen on top of which the skill's tips open, if `showTips` is set
   * @param mark - icon in the corner: 0 locked, 1 unlocked, 2 to 4 better, worse or new compared with another horse
   * @param upgrade - condition that unlocks the skill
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
    if (attached) this.showSkill(attached.skill, attached.level, backgroundSuffixes[attached.quality]);
    else this.showSkill(refId);
    this.setMark(mark);
    this.setSelectedPage('变灰', isLocked);
    this.upgrade = upgrade;
  }

  setMark(mark: number): void {
    this.setSelectedPage('右下角标识', mark < 0 ? noMark : mark);
  }

  /** Condition that unlocks the skill. */
  set upgrade(condition: string) {
    this.tm('lb_upgrade').text = condition;
    this.setSelectedPage('条件', !!condition);
  }

  override setupAfterAdd(): void {
    this.setMark(-1);
  }
}
