// Pages of the three fairs. The values are names of screens in `CtrlActivity`.

export enum ActivityNewYearType {
  Main = 'activityNewYearMain',
  Login = 'activityNewYearLogin',
  Exchange = 'activityNewYearExchange',
  Gift = 'activityNewYearGift',
  JiaoZi = 'activityNewYearJiaoZi',
}

/** Pages of the Sweeping Day fair. */
export enum ActivityNewYearType2 {
  Main = 'activitySweepingDayMain',
  Login = 'activitySweepingDayLogin',
  Exchange = 'activitySweepingDayExchange',
  Gift = 'activitySweepingDayGift',
  JiaoZi = 'activitySweepingDayJiaoZi',
  leiChong = 'activitySweepingDayRecharge',
}

/** Pages of the Labour Day fair. */
export enum ActivityNewYearType3 {
  Main = 'activityHonorableLaborMain',
  Login = 'activityHonorableLaborLogin',
  Exchange = 'activityHonorableLaborExchange',
  Gift = 'activityHonorableLaborGift',
  JiaoZi = 'activityHonorableLaborJiaoZi',
  leiChong = 'activityHonorableLaborRecharge',
}

/** Tabs of the page with packs. */
export enum ActivityNewYearGiftPage {
  Activity,
  Daily,
}
