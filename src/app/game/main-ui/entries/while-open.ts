import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { OpenFunction } from '#app/game/system-task/jump-targets';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { shownRecord } from './display-records';

const refuse = (): false => {
  DI.showTipFW('活动未开启');
  return false;
};

/** Opens an event only while it is running, and shows a tip otherwise. */
export const whileOpen =
  (type: CmdActivityTypeEnum, open: OpenFunction): OpenFunction =>
  jump =>
    DI.ModelMgr.ModelAct.isOpenAct(type) ? open(jump) : refuse();

/** Opens a feature only while the server shows its button, and shows a tip otherwise. */
export const openIfVisible =
  (name: FunctionName, open: OpenFunction): OpenFunction =>
  jump =>
    shownRecord(eCARD_FUNCTION_TYPE[name]) ? open(jump) : refuse();
