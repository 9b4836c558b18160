/*
 * Joins Courting and CourtingReadiness into one model class and declares it under ModelWife in the
 * type of the model manager.
 */
import { modelOf } from '#app/base/model-of';
import { Courting } from './training/courting';
import { CourtingReadiness } from './training/courting-readiness';

/** Requests and badges for training beauties. */
export class ModelWife extends modelOf({ courting: Courting, readiness: CourtingReadiness }) {
  declare static readonly instance: ModelWife;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelWife: ModelWife;
  }
}
