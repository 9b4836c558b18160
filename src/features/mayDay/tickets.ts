import { DI } from '#app/controller/di';
import { TokenWindow } from '#app/game/festival/token-window';
import { luckyTicket } from './table-names';

/** Asks how many tickets to use in the carp lottery. Opened with the number of tickets that are still allowed today. */
export class MayDayAttendLuck extends TokenWindow {
  override readonly token = luckyTicket;

  override maxCount(owned: number): number {
    return Math.min(this.initParams, owned);
  }

  override async use(count: number): Promise<boolean> {
    await DI.ModelMgr.ModelMayDay.reqLuckyAttend(count);
    return true;
  }

  override getUrl = () => 'ui://劳动光荣2/组件_劳动光荣2_幸运锦鲤_参与抽奖';
}
