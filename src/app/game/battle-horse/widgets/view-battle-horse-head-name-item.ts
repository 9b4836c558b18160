/*
 * Shows the icon at once and adds the name when the table row has arrived.
 */
import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { ViewBattleHorseHeadItem } from './view-battle-horse-head-item';

/** Icon of a war horse with its name below. */
export class ViewBattleHorseHeadNameItem extends ViewExtend {
  static readonly urls = ['ui://公用0组件/公用_战马图标带名字'];

  static readonly __cname = 'ViewBattleHorseHeadNameItem';

  private refId = 0;

  async updateByVo(horse: Pick<CmdBattleHorseVO, 'refId' | 'level'>): Promise<void> {
    // Remembered before the wait, so that a slow answer for an earlier horse can't overwrite the
    // name of the one shown now. A destroyed view is left alone too.
    this.refId = horse.refId;
    this.tm('com_head', ViewBattleHorseHeadItem).updateByVo(horse);
    const row = await DI.Ref.RefMgrbattleHorseRef.getRefAsync('refId', horse.refId);
    if (!this.destroyed && this.refId === horse.refId) this.tm('lb_name').text = FW.G_W(row?.name ?? '');
  }
}
