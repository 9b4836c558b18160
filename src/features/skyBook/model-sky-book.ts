import { modelOf } from '#app/base/model-of';
import { Appreciation } from './reading/appreciation';
import { SkyBookRequests } from './sky-book-requests';
import { Stratagems } from './stratagems/stratagems';

/**
 * The sky book: the player's stratagems, the lost chapters that he reads for more of them, and all that he can ask for.
 * How far the book is stands in its record, `DI.CacheMgr.getCmdSkyBook()`.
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
