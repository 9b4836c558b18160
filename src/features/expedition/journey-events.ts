import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { CmdEpicEventStatus } from '#app/generated/enums';
import type { CmdEpicEvent, CmdEpicSite, CmdGameExtend } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';

/** Events of the current journey. Their tables are loaded by the list of lands. */
export class JourneyEvents extends ModelBehavior {
  /** Events by id. `undefined` before the first answer. */
  eventMap: Record<number, CmdEpicEvent> | undefined;

  /** Updates the events at these sites. All others stay as they were. */
  mergeSites(sites: readonly CmdEpicSite[]): void {
    this.eventMap ??= {};
    for (const { event } of sites) for (const each of event) this.eventMap[each.eventRefId] = each;
  }

  rebuildEvents(sites: readonly CmdEpicSite[]): void {
    this.eventMap = {};
    this.mergeSites(sites);
  }

  checkGridcomplete(eventId: number): boolean {
    return this.eventMap?.[eventId]?.status === CmdEpicEventStatus.complete;
  }

  /** Returns how many of these events are complete. */
  checkGridState(eventIds: readonly number[]): number {
    return eventIds.filter(id => this.checkGridcomplete(id)).length;
  }

  // ---- Chests

  checkItemBoxNum(stageId: number): number {
    return chestsOf(stageId).length;
  }

  /** Returns the contents of all chests of a land. */
  checkItemBoxInfos(stageId: number): Goods[] {
    return chestsOf(stageId).flatMap(contentOf);
  }

  /** Returns the contents of the chests that were opened on this journey. */
  getAllItemBox(): Goods[] {
    return this.finished(ExpeditionGridEvent.itemBox).flatMap(({ row }) => contentOf(row));
  }

  // ---- Buffs

  /** Returns the buffs that the player has chosen, as ids of `epicBuffRef`. */
  getAllItemBuff(): number[] {
    return this.finished(ExpeditionGridEvent.buff).flatMap(({ event }) => {
      const { selectId = 0 } = decodeGifts(event.items[0]?.extend) ?? {};
      return selectId > 0 ? [selectId] : [];
    });
  }

  /** Returns the buffs that a statue offers, still encoded. */
  checkBuffListInfos({ refId }: Pick<RefRow<'epicEventRef'>, 'refId'>): CmdGameExtend | undefined {
    return this.eventMap?.[refId]?.items.find(({ eventRefId }) => eventRefId === refId)?.extend ?? undefined;
  }

  private finished(kind: ExpeditionGridEvent): { event: CmdEpicEvent; row: RefRow<'epicEventRef'> }[] {
    return Object.values(this.eventMap ?? {}).flatMap(event => {
      const row = eventRow(event.eventRefId);
      return this.checkGridcomplete(event.eventRefId) && row?.model === kind ? [{ event, row }] : [];
    });
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.eventMap = undefined;
  }
}

export function decodeGifts(extend: CmdGameExtend | null | undefined) {
  const name = extend?.clazzName as 'CmdEpicEventItemExtendBuff';
  return extend ? DI.Net.protoMgr.decodeDataByName(name, extend.message) : undefined;
}

const eventRow = (refId: number) => DI.Ref.RefMgrepicEventRef.getRef('refId', refId);
const contentOf = ({ clickEffect }: RefRow<'epicEventRef'>): Goods[] => clickEffect[0]?.reward ?? [];

function chestsOf(stageId: number): RefRow<'epicEventRef'>[] {
  const events = DI.Ref.RefMgrepicGridRef.getTlRef('stageRefId', stageId).map(row =>
    eventRow(row.eventRefId),
  );
  return events.filter(event => event?.model === ExpeditionGridEvent.itemBox) as RefRow<'epicEventRef'>[];
}
