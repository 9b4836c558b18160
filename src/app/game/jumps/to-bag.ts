/*
 * Maps the jump to the bag function onto the bag controller's `clickBag`.
 */
import { DI } from '../../controller/di';
import { eCARD_FUNCTION_TYPE } from '../enum/function-id';
import type { JumpTargets } from './jump-targets';

export default {
  [eCARD_FUNCTION_TYPE.BAG]: () => DI.CtrlMgr.CtrlBag.clickBag(),
} satisfies JumpTargets;
