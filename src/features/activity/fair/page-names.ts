// The pages of the three fairs. Each is named as the controller has its screen.

export enum ActivityNewYearType {
  Main = 'activityNewYearMain',
  Login = 'activityNewYearLogin',
  Exchange = 'activityNewYearExchange',
  Gift = 'activityNewYearGift',
  JiaoZi = 'activityNewYearJiaoZi',
}

/** Those of the spring outing. */
export enum ActivityNewYearType2 {
  Main = 'activitySweepingDayMain',
  Login = 'activitySweepingDayLogin',
  Exchange = 'activitySweepingDayExchange',
  Gift = 'activitySweepingDayGift',
  JiaoZi = 'activitySweepingDayJiaoZi',
  leiChong = 'activitySweepingDayRecharge',
}

/** Those of the labour fair. */
export enum ActivityNewYearType3 {
  Main = 'activityHonorableLaborMain',
  Login = 'activityHonorableLaborLogin',
  Exchange = 'activityHonorableLaborExchange',
  Gift = 'activityHonorableLaborGift',
  JiaoZi = 'activityHonorableLaborJiaoZi',
  leiChong = 'activityHonorableLaborRecharge',
}

/** The pages with packs. */
export enum ActivityNewYearGiftPage {
  Activity,
  Daily,
}
