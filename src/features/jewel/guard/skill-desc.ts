import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { heroClasses } from '../hero-classes';

interface GuardSkillParams {
  /** 0 for the first formation in which guards help, 1 for the second. */
  formation: number;
  /** Number of the guard, starting at 1. */
  index: number;
}

/** Index of the first formation in which guards help. The ones before it only raise attributes. */
export const firstWithGuards = 2;

/** Panel that explains what a guard does in a formation. */
export class JewelSkillDesc extends GamePanelProxy<GuardSkillParams> {
  override getUIClass = () => PanelJewelSkillDesc;
  override getUrl = () => 'ui://宝珠/组件_宝珠_阵法技能';
}

class PanelJewelSkillDesc extends GamePanel<JewelSkillDesc> {
  override readonly tables = ['preciousBeadGuardRef', 'skillRef'] as const;

  override init({ formation, index }: GuardSkillParams): void {
    const { com } = this;
    const row = DI.Ref.RefMgrpreciousBeadGuardRef.getRefAll()[firstWithGuards + formation];
    const skill = DI.Ref.RefMgrskillRef.getRef('id', row.skill[index - 1]);
    com.setSelectedIndex('守护', index - 1);
    com.tm('文本_名称').text = FW.G_W(skill?.name ?? '');
    const heroClass = DI.ModelMgr.ModelJewel.setting('guardActiveType')[index - 1];
    com.tm('文本_描述').text = StringUtil.format(
      FW.G_W('激活{0}后，{1}武将{2}。'),
      FW.G_W(row.name),
      FW.G_W(heroClasses.find(({ type }) => type === heroClass)?.title ?? ''),
      FW.G_W(skill?.desc ?? ''),
    );
  }
}
