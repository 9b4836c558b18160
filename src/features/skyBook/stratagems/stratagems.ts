/*
 * Holds the player's stratagems as objects built from the cached records, with an index by unique
 * id. A change in the cache rebuilds both, sorts the list and announces it a moment later; screens
 * redraw on that event. A rebuild makes new `SkyBookPloy` objects, so code that must follow a
 * stratagem should keep its id and look it up again.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdSkyBookPloyVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { CmdBagSkyBookPloy, SkyBookPloy } from './sky-book-ploy';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's stratagems have changed. */
    [DIEventType.SKYBOOKPLOY_LIST]: [ploys: readonly SkyBookPloy[]];
  }
}

/** Milliseconds before a change is announced. */
const announceDelay = 100;

/** The player's stratagems, sorted for the bag. */
export class Stratagems extends ModelBehavior {
  #ploys: SkyBookPloy[] = [];
  /**
   * Index of `#ploys`, which must be rebuilt whenever that list is replaced.
   */
  #byId = new Map<Int64, SkyBookPloy>();
  /**
   * One array, emptied and filled again at each read of `tlCmdBagSortSkyBookPloy`.
   */
  readonly #stacks: CmdBagSkyBookPloy[] = [];

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.CacheMgr.changed, 'CmdSkyBookPloyVO', this.skyBookPloyUpdate);
    this.cmdSkyBookPloyListReqMsg();
  }

  get tlSkyBookPloy(): readonly SkyBookPloy[] {
    return this.#ploys;
  }

  getSkyBookPloy(uniqueId: Int64): SkyBookPloy | null {
    return this.#byId.get(uniqueId) ?? null;
  }

  /** Returns the last stratagem of a type. */
  getCmdSkyBookPloyVO(refId: number): CmdSkyBookPloyVO | null {
    // The list is in bag order, with those in use and those with more stars first. The last of a
    // type is therefore an unused one if there is any, with the fewest stars.
    return this.#ploys.findLast(ploy => ploy.refId === refId)?.vo ?? null;
  }

  // ---- List

  skyBookPloyUpdate(): void {
    this.log('刷新奇策');
    this.cmdSkyBookPloyListReqMsg();
  }

  /** Rebuilds the list from the cache. With `record`, replaces only that stratagem. */
  cmdSkyBookPloyListReqMsg(record?: CmdSkyBookPloyVO): void {
    if (record) {
      // The old object is removed first, so an id never appears twice; the sort below finds the
      // new one its place.
      const others = this.#ploys.filter(({ uniqueId }) => uniqueId !== record.uniqueId);
      this.#ploys = [...others, new SkyBookPloy(record)];
    } else {
      // Records whose type is missing from the table are left out, because sorting reads the
      // quality from that row.
      const known = DI.CacheMgr.getTlCmdSkyBookPloyVO().filter(({ refId }) =>
        DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId),
      );
      this.#ploys = known.map(vo => new SkyBookPloy(vo));
    }
    this.#byId = new Map(this.#ploys.map(ploy => [ploy.uniqueId, ploy]));
    this.refreshSkyBookPloy();
  }

  refreshSkyBookPloy(): void {
    // Sorts in place, so `#ploys` itself is in bag order from here on, before the event goes out.
    const ploys = this.#ploys.sort(this.sort);
    const tell = () => DI.DIEvent.dispatchEvent(DIEventType.SKYBOOKPLOY_LIST, ploys);
    this.toolSet.addDelay(announceDelay, tell, this);
  }

  // ---- Sorting

  readonly sort = (left: SkyBookPloy, right: SkyBookPloy): number =>
    Number(right.hadPutOn) - Number(left.hadPutOn) ||
    right.star - left.star ||
    qualityOf(right) - qualityOf(left) ||
    right.refId - left.refId ||
    Number(right.uniqueId > left.uniqueId) - Number(right.uniqueId < left.uniqueId);

  /** Order for pickers: quality before stars. */
  get tlSortSkyBookPloy(): SkyBookPloy[] {
    // Sorts a copy, as the bag's order must stay. An unused one of quality 4 with 0 stars comes
    // before one of quality 3 with 5 stars here, but after it in the bag.
    return this.#ploys.toSorted(
      (left, right) =>
        Number(right.hadPutOn) - Number(left.hadPutOn) ||
        qualityOf(right) - qualityOf(left) ||
        right.star - left.star ||
        right.refId - left.refId,
    );
  }

  /** Unused stratagems, stacked for the bag. */
  get tlCmdBagSortSkyBookPloy(): readonly CmdBagSkyBookPloy[] {
    const stacks = this.#stacks;
    // Stacks handed out earlier are emptied too, so a caller must not keep them across reads.
    for (const stack of stacks) stack.destroy();
    stacks.length = 0;
    for (const ploy of this.#ploys) {
      if (ploy.hadPutOn) continue;
      // Stars must match as well as the type: three of one type with 0, 0 and 1 stars make a stack
      // of two and a stack of one.
      let stack = stacks.find(({ refId, star }) => refId === ploy.refId && star === ploy.star);
      if (!stack) {
        stack = new CmdBagSkyBookPloy(ploy.refId);
        stacks.push(stack);
      }
      stack.put(ploy);
    }
    return stacks;
  }
}

function qualityOf({ skyBookPloyRef }: SkyBookPloy): number {
  // A type without a quality counts as 1.
  return skyBookPloyRef.quality ?? 1;
}
