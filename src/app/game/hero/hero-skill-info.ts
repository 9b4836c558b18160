import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { DI } from '../../controller/di';
import { GamePanel, GamePanelProxy } from '../ui-base/game-panel';

export interface HeroSkillParams {
  /** The row of `skillRef`. */
  skillId: number;
  /** The row's own level without it. */
  lv?: number;
  /** Which of a hero's skills it is, and whether he has it already. */
  index?: number;
  isOk?: boolean;
}

/** Tells about a skill, over any screen: `this.proxy.addPanel(HeroSkillInfo, { skillId, lv })`. */
export class HeroSkillInfo extends GamePanelProxy<HeroSkillParams> {
  static override __cname = 'HeroSkillInfo';

  override getUIClass() {
    return PanelHeroSkillInfo;
  }

  override getUrl() {
    return 'ui://武将/组件_技能说明';
  }
}

export class PanelHeroSkillInfo extends GamePanel<HeroSkillInfo> {
  static override __cname = 'PanelHeroSkillInfo';

  override async preloadRefs(): Promise<void> {
    await DI.Ref.RefMgrskillRef.preloadRef();
  }

  private skillId = 0;

  override init({ skillId, lv }: HeroSkillParams): void {
    this.setPro2(skillId, lv);
  }

  /** Shows the skill at the level that a hero of these stars and this rank has it at. */
  setPro(_star: number, _caste: number, _monsterRefId: number, lv: number): void {
    this.setPro2(this.skillId, lv);
  }

  /** Shows another skill, or the same at another level. */
  setPro2(skillId: number, lv?: number): void {
    this.skillId = skillId;
    const row = DI.Ref.RefMgrskillRef.getRef('id', skillId);
    if (!row) return;
    const { com } = this;
    com.tm('icon').icon = ResourceMgr.handlePath(row.icon);
    com.tm('lb_name').text = FW.G_W(row.name);
    com.tm('lb_lv').text = FW.G_W(`${lv ?? row.level}级`);
    com.tm('lb_desc').text = FW.G_W(row.desc);
  }
}
