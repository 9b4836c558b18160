import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE, type FunctionName } from '#app/enum/function-id';
import type { OpenFunction } from '#app/game/system-task/jump-targets';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import { shownRecord } from './display-records';

const refuse = (): false => {
  DI.showTipFW('活动未开启');
  return false;
};

/** What opens an event: its tokens lead there, too, when it doesn't run. The player is told so. */
export const whileOpen =
  (type: CmdActivityTypeEnum, open: OpenFunction): OpenFunction =>
  jump =>
    DI.ModelMgr.ModelAct.isOpenAct(type) ? open(jump) : refuse();

/** The same for an offer that is no event, and has a button while the server says so. */
export const whileShown =
  (name: FunctionName, open: OpenFunction): OpenFunction =>
  jump =>
    shownRecord(eCARD_FUNCTION_TYPE[name]) ? open(jump) : refuse();
