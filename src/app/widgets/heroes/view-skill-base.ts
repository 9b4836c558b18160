import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { HeroSkillInfo } from './hero-skill-info';

/** Base class of skill icons. A tap on them can open the skill's description. */
export abstract class ViewSkillBase extends ViewExtend {
  protected skillId = 0;
  protected level = 0;
  /** Screen that opens the panel with the description. */
  protected owner: AnyProxy | undefined;

  private opensDetails = false;

  /** Whether a tap opens the description. Requires `owner`. */
  get showTips(): boolean {
    return this.opensDetails;
  }
  set showTips(shown: boolean) {
    this.opensDetails = shown;
    this.removeOn('click', this.showDetails, this);
    if (shown) this.setOn('click', this.showDetails, this);
  }

  private showDetails(): void {
    if (this.skillId) this.owner?.addPanel(HeroSkillInfo, { skillId: this.skillId, lv: this.level });
  }

  /** Shows a skill by the row of its level. `iconEnding` selects another version of the icon. */
  protected showSkill(skillId: number, level?: number, iconEnding = ''): void {
    const row = DI.Ref.RefMgrskillRef.getRef('id', skillId);
    this.skillId = skillId;
    this.level = level ?? row?.level ?? 1;
    this.tm('icon').icon = row ? ResourceMgr.handlePath(row.icon) + iconEnding : '';
    this.setSelectedPage('等级', !!level);
    this.tm('lb_lv').text = String(level ?? '');
    const name = this.find('lb_name');
    if (name) name.text = FW.G_W(row?.name ?? '');
  }

  /** Clears the icon. */
  resetItem(): void {
    this.showSkill(0);
  }
}
