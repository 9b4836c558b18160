import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { exchangeActType } from '#app/enum/shop';
import { TaskShowType } from '#app/enum/task';
import { CmdRankType } from '#app/generated/enums';
import type { CmdWelfareInfoRspMsg } from '#app/generated/messages';
import { RequestWelfareInfo } from '#app/generated/requests';
import { settingsOf } from '#app/ref/settings';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import { exchangeIndex } from './exchange-periods';
import { MonthSignIn } from './month-sign-in';
import { WeekendCarp } from './weekend-carp';
import { WeekendGifts } from './weekend-gifts';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The current gifts have loaded. */
    [DIEventType.WELFARECENTER_Info]: [info: CmdWelfareInfoRspMsg];
    /** The player has opened an exchange shop, which switches its badge off. */
    [DIEventType.WELFARECENTER_OPEN_SHOP_RD]: [];
  }
}

/** `key` in `functionOpenRef` of the sign-in for draws. */
const drawSignIn = 'qiandaosongqianchong';

/** The current gifts of the welfare centre. */
export class ModelWelfareCenter extends modelOf({
  signIn: MonthSignIn,
  weekend: WeekendGifts,
  carp: WeekendCarp,
}) {
  declare static readonly instance: ModelWelfareCenter;

  override readonly tables = ['shopConfigRef', 'shopLabelRef'] as const;

  /** Whether the player opened the sign-in for draws by its own button. Only that page is shown then. */
  mainBtnIn = false;
  /** Type of tasks and ranking that the ranking's screen shows. */
  taskTypeTemp = TaskShowType.Adventure;
  rankTypeTemp = CmdRankType.Gods;

  private info: CmdWelfareInfoRspMsg | undefined;
  private readonly visitedShops = new Set<exchangeActType>();

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.clearToday);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.clearToday();
    this.visitedShops.clear();
  }

  private clearToday(): void {
    this.info = undefined;
    this.signInfo = undefined;
  }

  /** @param dispatch - whether to send an event to open screens */
  async CmdWelfareInfoReqMsg(dispatch = true): Promise<CmdWelfareInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestWelfareInfo());
    this.info = answer ?? this.info;
    if (answer && dispatch) DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_Info, answer);
    return answer;
  }

  // ---- Sign-in for draws, which replaces the monthly sign-in

  getSignSummonByInfo({ tlRefId }: CmdWelfareInfoRspMsg): boolean {
    return tlRefId.some(id => DI.Ref.RefMgrfunctionOpenRef.getRef('refId', id)?.key === drawSignIn);
  }

  async isSignSummon(): Promise<boolean> {
    const info = this.info ?? (await this.CmdWelfareInfoReqMsg(false));
    return !!info && this.getSignSummonByInfo(info);
  }

  // ---- Exchange shops, which rotate

  /** Returns the shop that is open today. */
  getExchangeShop(): exchangeActType {
    return setting('exchageShopOrder')[this.getExchangeIndex()];
  }

  getExchangeIndex(): number {
    return exchangeIndex(DI.ModelMgr.ModelTime.openServerDay, setting('exchageShopPeriod'));
  }

  /** Returns whether a shop's badge is on: the player owns its currency and hasn't opened it in this session. */
  getExchangeRD(shop: exchangeActType): boolean {
    if (shop !== this.getExchangeShop() || this.visitedShops.has(shop)) return false;
    const currency = DI.Ref.RefMgrshopLabelRef.getRef('id', shop)?.shopLabelRef;
    return !!currency && DI.ModelMgr.ModelBag.getBagItemNum(currency) > 0;
  }

  SetIsEnterShop(shop: exchangeActType): void {
    this.visitedShops.add(shop);
  }
}

const setting = settingsOf('shopConfigRef');

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelWelfareCenter: ModelWelfareCenter;
  }
}
