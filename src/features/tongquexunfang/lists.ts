/*
 * Two pages that are lists: packs for sale with the time left, and daily tasks. Both hand their
 * list to a shared widget on entry and add what is special here through its options, such as texts
 * and the state of a row. The packs also need the event's info for the end time; the tasks come
 * from the widget by their type.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import { TaskShowType, TaskState } from '#app/enum/task';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { showPacks } from '#app/widgets/offers/show-packs';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';

/** Packs with the event's tokens. */
export class TongQueXunFangYuShuTai extends GameTabProxy {
  override getUIClass = () => TabTongQueXunFangYuShuTai;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_玉梳台';
}

class TabTongQueXunFangYuShuTai extends GameTab<TongQueXunFangYuShuTai> {
  override readonly tables = ['rechargeTypeRef_1801', 'payChannelRef'] as const;

  override enter(): void {
    // Without event info the end time is 0, which lies in the past.
    const { endTime = 0 } = DI.ModelMgr.ModelTongQueXunFang.tongQueInfo ?? {};
    showTimeLeft(this, this.com.tm('lb_time'), endTime, { write: withoutSeconds });
    // `limit` writes how often a pack can still be bought. Just a missing `left` means 不限; a
    // `left` of 0 is written as 0. A pack without `goodsId` has nothing to pay with, so its button
    // says that it's free.
    showPacks(this, this.com.tm('list', List), offersOfKind(RechargeType.TongQue), {
      limit: ({ left }) => String(left ?? FW.G_W('不限')),
      more(row, { row: { goodsId } }) {
        if (!goodsId) row.tm('btn_buy').text = FW.G_W('免费礼包');
      },
    });
  }
}

/** Daily tasks. */
export class TongQueXunFangDailyTask extends GameTabProxy {
  override getUIClass = () => TabTongQueXunFangDailyTask;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_每日任务';
}

/** Indexes of the pages `finish`. */
const [underWay, waiting, over] = [0, 1, 2];

class TabTongQueXunFangDailyTask extends GameTab<TongQueXunFangDailyTask> {
  override readonly tables = ['taskRef_37'] as const;

  override enter(): void {
    showTasks(this, this.com.tm('list', List), TaskShowType.TongQueXunFang, {
      progress: (done, target) => `(${done}/${target})`,
      more(row, { status }) {
        const isUnderWay = status === TaskState.Accepted;
        // An achieved task waits for its claim (1), an accepted one is under way (0), and any
        // other status counts as over (2).
        row.setSelectedIndex(
          'finish',
          status === TaskState.Achieved ? waiting : isUnderWay ? underWay : over,
        );
      },
    });
  }
}
