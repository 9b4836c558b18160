/*
 * Shows the name and portrait of the event's beauty and the time left, with buttons to her details
 * and to the draws. The event's info, which must be loaded before, names a picture, and the
 * picture's row names the beauty. The tab doesn't switch pages itself but dispatches
 * `TONG_QUE_SWITCH_TAB`, to which the main window listens.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { showTimeLeft, withoutSeconds } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { eTongQueXunFangActivityType } from './pages';

/** Page of the beauty whom this event offers. */
export class TongQueXunFangLuanFengGe extends GameTabProxy {
  override getUIClass = () => TabTongQueXunFangLuanFengGe;
  override getUrl = () => 'ui://铜雀寻芳/组件_铜雀寻芳_鸾凤阁';
}

class TabTongQueXunFangLuanFengGe extends GameTab<TongQueXunFangLuanFengGe> {
  override readonly tables = ['tongQuePictureRef', 'maidRef'] as const;

  override init(): void {
    const { tongQueInfo } = DI.ModelMgr.ModelTongQueXunFang;
    const picture = DI.Ref.RefMgrtongQuePictureRef.getRef('refId', tongQueInfo?.pictureRefId);
    const beauty = DI.Ref.RefMgrmaidRef.getRef('refId', picture?.maidRefId);
    // Without event info, picture or beauty the page stays as it is, and its buttons get no
    // handlers.
    if (!beauty) return;
    this.com.tm('lb_name').text = FW.G_W(beauty.name);
    this.com.tm('dg_pos.portrait').icon = `company/${beauty.bone}`;
    this.com.tm('btn_desc').setClick(() => this.showDetails(beauty));
    this.com
      .tm('btn_go')
      .setClick(() =>
        DI.DIEvent.dispatchEvent(DIEventType.TONG_QUE_SWITCH_TAB, eTongQueXunFangActivityType.TongQueTai),
      );
  }

  override enter(): void {
    const { endTime = 0 } = DI.ModelMgr.ModelTongQueXunFang.tongQueInfo ?? {};
    showTimeLeft(this, this.com.tm('lb_time'), endTime, { write: withoutSeconds });
  }

  private showDetails(ref: RefRow<'maidRef'>): void {
    // A beauty whom the player doesn't own has no entry in the cache and is opened as a book page.
    const isBook = !DI.CacheMgr.getCmdMaidVO(ref.refId);
    void DI.CtrlMgr.getCtrlWife(wives => wives.openInfoMain({ ref, isBook }));
  }
}
