/*
 * Lists the formations and marks those that the hero's total of enhancements has reached. The
 * first rows show up to two attributes; from `firstWithGuards` on, a row shows the four guards,
 * whose buttons open `JewelSkillDesc`. Row index, list item and panel parameters all depend on
 * that same constant, so they have to change together.
 */
import { DI } from '#app/controller/di';
import { attributeText } from '#app/game/hero/gear/gear-gain';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { LayerJewelFourGuard } from './four-guard';
import { firstWithGuards, JewelSkillDesc } from './skill-desc';

type Formation = RefRow<'preciousBeadGuardRef'>;

/** In the order of the setting `guardActiveType`. */
const guardNames = ['白虎', '玄武', '朱雀', '青龙'] as const;

/** Page with the formations that become active when a hero's beads have been enhanced often enough. */
export class GuardFormations {
  constructor(private readonly view: LayerJewelFourGuard) {
    view.com
      .tm('list_formation', List)
      .init(this, this.showRow, undefined, at =>
        at < firstWithGuards ? 'ui://宝珠/组件_宝珠_四象守护_阵法项' : 'ui://宝珠/组件_宝珠_四象守护_阵法项1',
      );
  }

  show(): void {
    this.view.com.tm('list_formation', List).update(DI.Ref.RefMgrpreciousBeadGuardRef.getRefAll());
  }

  private showRow(at: number, row: Component, { name, activateEnhanceNum, extraEffect }: Formation): void {
    // Counts as 0 while the guard hasn't been loaded, so the rows can be drawn before the reply.
    const total = this.view.guard?.totalEnhance ?? 0;
    const isActive = total >= activateEnhanceNum;
    row.setSelectedPage('激活', isActive);
    // Rows 0 and 1 both get index 0, row 2 gets 1 and row 3 gets 2.
    row.setSelectedIndex('类型', Math.max(at - 1, 0));
    row
      .tm('文本_阵法描述', Label)
      .setVar('name', FW.G_W(name))
      .setVar('all', total)
      .setVar('need', activateEnhanceNum)
      .flushVars();
    if (at >= firstWithGuards) {
      this.showGuards(row, at - firstWithGuards, isActive);
    } else {
      // The text fields count from 1 and `extraEffect` from 0. A missing effect clears its field,
      // so no text from an earlier drawing remains.
      for (const place of [1, 2]) {
        row.tm2(`文本_属性${place}`).text = extraEffect[place - 1]
          ? attributeText(extraEffect[place - 1])
          : '';
      }
    }
  }

  private showGuards(row: Component, formation: number, isActive: boolean): void {
    const { guardIndex, proxy } = this.view;
    // For a class without a guard the index is −1, which finds no name, and the row keeps its
    // guards unchanged.
    if (!guardNames[guardIndex]) return;
    // Formation 0 uses children such as 白虎, formation 1 uses 白虎1, but the buttons have the same
    // names in both. Greyed guards get a click handler, too, so their skills can be read.
    guardNames.forEach((guard, at) => {
      // Only the guard of the hero's class helps.
      row.tm2(formation ? `${guard}1` : guard).grayed = !isActive || at !== guardIndex;
      row.tm2(`按钮_${guard}`).setClick(() => proxy.addPanel(JewelSkillDesc, { formation, index: at + 1 }));
    });
  }
}
