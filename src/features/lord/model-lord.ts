/*
 * Combines the gear, forging, smithy and adviser parts into one model class through modelOf, and
 * adds that class to the Models interface so that DI.ModelMgr.ModelLord is typed.
 */
import { modelOf } from '#app/base/model-of';
import { LordAssist } from './aid/lord-assist';
import { LordGear } from './gear/lord-gear';
import { LordForging } from './smithy/lord-forging';
import { LordSmithy } from './smithy/lord-smithy';

/** The lord's mansion: gear, forge and adviser. */
export class ModelLord extends modelOf({
  gear: LordGear,
  forging: LordForging,
  smithy: LordSmithy,
  assist: LordAssist,
}) {
  declare static readonly instance: ModelLord;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelLord: ModelLord;
  }
}
