/*
 * Shows a beauty's skill beside the description, required level and cost of its next level, and
 * requests that level. Both the ordinary view and the view of the highest level fill the skill's
 * fields through `showSkill`.
 */
import { DI } from '#app/controller/di';
import type { CmdMaidVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { Label } from '#platform/ui/label';
import { Training, TrainingProxy } from './training';

/** Raises a beauty's battle skill. */
export class WifeTrainJNSubPanel extends TrainingProxy {
  override getUIClass = () => LayerWifeTrainJNSubPanel;
  override getUrl = () => 'ui://凝香阁/组件_技能';
}

class LayerWifeTrainJNSubPanel extends Training<WifeTrainJNSubPanel> {
  override init(): void {
    this.com.tm('btn_autoDo').setClick(this.teach, this);
  }

  protected override showNext({ refId, skillLevel }: CmdMaidVO): boolean {
    const skills = DI.Ref.RefMgrmaidSkillRef.getTlRef('refId', refId);
    const now = skills.find(row => row.skillLevel === skillLevel);
    const next = skills.find(row => row.skillLevel === skillLevel + 1);
    // The current row is required as well, so a skill level missing from the table also leads to
    // the highest view.
    if (!now || !next) return false;
    this.showSkill(now);
    this.com.tm('lb_tipsNext').text = FW.G_W(next.skillDesc);
    this.com.tm('lb_tips', Label).setVar('lv', next.needLevel).flushVars();
    this.showCosts(next.cost);
    return true;
  }

  protected override showHighest(): void {
    // This relies on the rows of a beauty being in ascending order of skill level. With no rows,
    // the fields are left as they are.
    const highest = DI.Ref.RefMgrmaidSkillRef.getTlRef('refId', this.id).at(-1);
    if (highest) this.showSkill(highest);
  }

  private showSkill({ skillName, skillRefId, skillLevel, skillDesc }: RefRow<'maidSkillRef'>): void {
    const { com } = this;
    // The icon belongs to the skill's own table and is found through `skillRefId`.
    const { icon = '' } = DI.Ref.RefMgrskillRef.getRef('id', skillRefId) ?? {};
    com.tm('lb_skillName').text = FW.G_W(skillName);
    com.tm('img_skill').icon = ResourceMgr.handlePath(icon);
    com.tm('lb_skillLv', Label).setVar('lv', skillLevel).flushVars();
    com.tm('lb_tipsNow').text = FW.G_W(skillDesc);
  }

  private teach(): void {
    const { ModelWife } = DI.ModelMgr;
    // The check includes the beauty's level as well as the goods.
    if (ModelWife.redPointForJN(this.id)) void this.animateSuccess(ModelWife.cmdMaidSkillUpReqMsg(this.id));
    else DI.showTipFW('等级或材料不足！');
  }
}
