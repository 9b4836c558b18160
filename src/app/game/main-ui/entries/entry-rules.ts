import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { PLAYER_RES } from '#app/enum/goods';
import type { CmdDisplayVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { readExtend } from './entry-extend';

type ServiceTable = 'customerServiceConfigRef' | 'extraVipServiceConfigRef';

/** What a player must have paid before he meets the service for the best customers, where the table doesn't say. */
const usualRechargeLimit = 200;

/** The gem mine has a button while the player can do something there. */
const openMines = ['未占领', '已满'];

/** Reached in other ways. */
const never: readonly eCARD_FUNCTION_TYPE[] = [
  eCARD_FUNCTION_TYPE.douYinDayReward,
  eCARD_FUNCTION_TYPE.CHAOZHI_LIBAO,
];

const config = () => DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;

/** Lasting buttons that not every publisher and not every player has. */
const lasting: Readonly<Partial<Record<eCARD_FUNCTION_TYPE, () => boolean>>> = {
  [eCARD_FUNCTION_TYPE.CustomerService]: () => !!config().csOpen,
  [eCARD_FUNCTION_TYPE.SVIP]: () =>
    !!config().svipOpen &&
    DI.ModelMgr.ModelRecharge.trueRechargeNum >=
      (settingOf('customerServiceConfigRef', 'svipRechargeLimit') || usualRechargeLimit) &&
    isRegisteredLongEnough('customerServiceConfigRef'),
  [eCARD_FUNCTION_TYPE.Extra_SVIP]: () =>
    !!config().extraVipOpen && isRegisteredLongEnough('extraVipServiceConfigRef'),
  [eCARD_FUNCTION_TYPE.shareGift]: () => !!config().isShowShareGift,
  [eCARD_FUNCTION_TYPE.douYinAddShortCut]: () => DI.ModelMgr.ModelAct.checkIsShowAddShortCut(),
  [eCARD_FUNCTION_TYPE.freeGift]: () => !!config().freeGiftOpen,
};

/** Whether a row of `functionActOpenRef` has its button now. */
export function isEntryShown({ refId, disappear }: RefRow<'functionActOpenRef'>): boolean {
  if (never.includes(refId)) return false;
  if (disappear === 0 && !isBlocked(refId)) return lasting[refId as eCARD_FUNCTION_TYPE]?.() ?? true;
  return !!shownRecord(refId);
}

/** What the server says of a function, if that is to show its button. */
export function shownRecord(functionId: eCARD_FUNCTION_TYPE): CmdDisplayVO | undefined {
  const record = DI.CacheMgr.getCmdDisplayVO(functionId);
  if (!record?.display || isBlocked(functionId)) return undefined;
  const isMine = functionId === eCARD_FUNCTION_TYPE.baoshikuangchang;
  return isMine && !isMineOpen(record) ? undefined : record;
}

/** A shop that reviews the game must not see some functions where nobody can pay. */
function isBlocked(functionId: number): boolean {
  return config().tishenActId.includes(functionId) && !DI.SDKMgr.getSDK().isCanPay();
}

function isMineOpen({ actFunctionOpenRefId, extend }: CmdDisplayVO): boolean {
  const { openNeed = [] } = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', actFunctionOpenRefId) ?? {};
  const level = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
  const isReached = openNeed.every(({ subType, value }) => subType !== PLAYER_RES.LEVEL || level >= value);
  return isReached && openMines.includes(readExtend(extend, 'CmdDisplayExtendMine')?.status ?? '');
}

function isRegisteredLongEnough(table: ServiceTable): boolean {
  const { registerTime = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  const { h: hours } = TimeUtil.timeSec2HMS((TimeUtil.now() - Number(registerTime)) / 1000);
  return Math.ceil(hours / 24) >= settingOf(table, 'svipCharacterDayLimit');
}

function settingOf(table: ServiceTable, key: string): number {
  return Number(DI.Ref[`RefMgr${table}`].getRef('key', key)?.value ?? 0);
}
