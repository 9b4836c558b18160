/*
 * Registers the controller of the sky book and creates its screens. Importing the module is enough
 * to register it, because `initCtrl` runs at the top level. Other code then reaches the screens
 * through `DI.CtrlMgr`, for example to load the picker for a certain place.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SkyBookReadLevelUp } from './reading/sky-book-read-level-up';
import { SkyBookSelectReadBook } from './reading/sky-book-select-read-book';
import { SkyBookPloyAssemble } from './stratagems/sky-book-ploy-assemble';
import { SkyBookPloyIdentify } from './stratagems/sky-book-ploy-identify';
import { SkyBookPloySelect, SkyBookPloySelectFuMo } from './stratagems/sky-book-ploy-select';
import { SkyBookStarUp } from './stratagems/sky-book-star-up';
import { SkyBookTuJian } from './stratagems/sky-book-tu-jian';
import { SkyBook } from './tab-sky-book';

/** The sky book. Its pages are a tab in the heroes' hub. */
export class CtrlSkyBook extends CtrlBehavior {
  /**
   * `declare` only narrows the type; it creates no static field that could hide the inherited one.
   */
  declare static readonly instance: CtrlSkyBook;

  /** The hub adds this tab. */
  readonly tab = SkyBook;

  readonly skyBookPloyIdentify = this.createUI(SkyBookPloyIdentify);
  readonly skyBookPloySelect = this.createUI(SkyBookPloySelect);
  /**
   * A picker of its own for the constellation's slots, separate from the one for places used in
   * battle.
   */
  readonly skyBookPloySelectFuMo = this.createUI(SkyBookPloySelectFuMo);
  readonly skyBookStarUp = this.createUI(SkyBookStarUp);
  readonly _skyBookTuJian = this.createUI(SkyBookTuJian);
  readonly _skyBookPloyAssemble = this.createUI(SkyBookPloyAssemble);
  readonly _skyBookReadLevelUp = this.createUI(SkyBookReadLevelUp);
  readonly _skyBookSelectReadBook = this.createUI(SkyBookSelectReadBook);
}

DI.CtrlMgr.initCtrl(CtrlSkyBook);

/**
 * Makes `CtrlSkyBook` a typed member of the controller manager; this has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlSkyBook: CtrlSkyBook;
  }
}
