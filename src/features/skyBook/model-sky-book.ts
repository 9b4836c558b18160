import { modelOf } from '#app/base/model-of';
import { Appreciation } from './reading/appreciation';
import { SkyBookRequests } from './sky-book-requests';
import { Stratagems } from './stratagems/stratagems';

/**
 * Sky book: stratagems, the study of lost chapters, and all requests. The book's own record is
 * `DI.CacheMgr.getCmdSkyBook()`.
 */
export class ModelSkyBook extends modelOf({
  stratagems: Stratagems,
  appreciation: Appreciation,
  requests: SkyBookRequests,
}) {
  declare static readonly instance: ModelSkyBook;

  override readonly tables = [
    'skyBookPloyRef',
    'skyBookPloyAppreciateSpeedRef',
    'skyBookMagicLevelRef',
  ] as const;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSkyBook: ModelSkyBook;
  }
}
