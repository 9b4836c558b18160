import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { CatillaCompound } from './catilla-compound';
import { CatillaInfo, type CatillaInfoParams } from './catilla-info';
import { CatillaIntensity } from './catilla-intensity';
import { CatillaList } from './catilla-list';
import { CatillaPerfect, type CatillaPerfectParams } from './catilla-perfect';
import { CatillaPreview } from './catilla-preview';
import { CatillaRefine } from './catilla-refine';
import { CatillaSplit, type CatillaSplitParams } from './catilla-split';

/**
 * Opens the screens of tiger tallies:
 *
 * ```ts
 * DI.CtrlMgr.getCtrlCatilla(tallies => tallies.showCatillaInfo({ uid: tally.id, showBtn: true }));
 * ```
 */
export class CtrlCatilla extends CtrlBehavior {
  declare static readonly instance: CtrlCatilla;

  private readonly info = this.createUI(CatillaInfo);
  private readonly list = this.createUI(CatillaList);
  private readonly perfect = this.createUI(CatillaPerfect);
  private readonly preview = this.createUI(CatillaPreview);
  private readonly compound = this.createUI(CatillaCompound);
  private readonly intensity = this.createUI(CatillaIntensity);
  private readonly refine = this.createUI(CatillaRefine);
  private readonly split = this.createUI(CatillaSplit);

  showCatillaInfo(params: CatillaInfoParams): void {
    this.info.load(params);
  }

  /** Opens the list from which the player selects a hero's tally. */
  showCatillaList(monsterUniqueId: Int64): void {
    this.list.load(monsterUniqueId);
  }

  /** Shows a kind of tally at its highest level. */
  showCatillaPerfect(params: CatillaPerfectParams): void {
    this.perfect.load(params);
  }

  /** Lists all kinds, and scrolls to this one. */
  showCatillaTypeShow(refId: number): void {
    this.preview.load(refId);
  }

  showCatillaCompound(uid: Int64): void {
    this.compound.load(uid);
  }

  showCatillaIntensity(uid: Int64): void {
    this.intensity.load(uid);
  }

  showCatillaRefine(uid: Int64): void {
    this.refine.load(uid);
  }

  /** Previews what the player gets back for a tally, before it is dismantled or reset. */
  showCatillaSplit(params: CatillaSplitParams): void {
    this.split.load(params);
  }

  unloadAllCatilla(): void {
    for (const screen of this.tmUI.values()) if (screen.isLoad) screen.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlCatilla);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCatilla: CtrlCatilla;
  }
}
