/*
 * A workshop tab that offers its help text and answers a tap on any of its six buttons with the
 * same notice, without selecting beads or sending a request.
 */
import { DI } from '#app/controller/di';
import { notOpenText } from '#app/controller/placeholder';
import { NormalInfoType } from '#app/enum/help-text';
import type { ComposeMainParams } from './compose-main';
import { WorkshopTab, WorkshopTabProxy } from './workshop-tab';

/** Beads are not made yet. */
export class ComposeJewel extends WorkshopTabProxy<ComposeMainParams> {
  static override __cname = 'ComposeJewel';

  override getUIClass = () => TabComposeJewel;
  override getUrl = () => 'ui://装备天命工坊/组件_宝珠_宝珠合成';
}

class TabComposeJewel extends WorkshopTab<ComposeJewel> {
  static override __cname = 'TabComposeJewel';

  protected override readonly help = NormalInfoType.baozhuhecheng;

  override init(params: ComposeMainParams): void {
    super.init(params);
    // Each key completes the name of a button, so 宝珠1 stands for 按钮_宝珠1. A renamed button in the
    // layout needs the same change here.
    for (const key of ['宝珠1', '宝珠2', '宝珠3', '一键合成', '一键添加', '合成'])
      this.com.tm2(`按钮_${key}`).setClick(() => DI.showTipFW(notOpenText));
  }
}
