import { ExpeditionGridEvent } from '#app/enum/expedition';
import type { RefRow } from '#app/ref/ref-rows';
import { type Cell, keyOf, neighbours } from '#features/expedition/land/neighbours';
import { LayerName, readTileMap } from '#features/expedition/land/tile-map';
import { getRow, rows } from '#sandbox/core/tables';

export type EventRow = RefRow<'epicEventRef'>;
type IsDone = (eventId: number) => boolean;

const { roadBlock, transmit } = ExpeditionGridEvent;

interface LandEvent {
  place: Cell;
  event: EventRow;
  /** The event that must be completed first, or 0. */
  preEventRefId: number;
}

/** The map of a land, with its obstacles and events. */
export class Land {
  /** Cells that can't be entered. */
  private readonly blocked = new Set<string>();
  private readonly size: { width: number; height: number };

  /** @param cells in the format of `readTileMap` */
  constructor(
    cells: string,
    readonly start: Cell,
    readonly events: readonly LandEvent[],
  ) {
    const map = readTileMap(cells);
    this.size = map;
    const layer = map.getLayerList().find(({ name }) => name === LayerName.blocked);
    for (const [index, tile] of layer!.grids.entries()) {
      if (tile) this.blocked.add(keyOf({ x: index % map.width, y: Math.floor(index / map.width) }));
    }
  }

  isFree(place: Cell): boolean {
    const { x, y } = place;
    const isInside = x >= 0 && y >= 0 && x < this.size.width && y < this.size.height;
    return isInside && !this.blocked.has(keyOf(place));
  }

  /** Returns the current event on a cell, or `undefined`. Events of one cell follow each other. */
  eventAt(place: Cell, isDone: IsDone): EventRow | undefined {
    const needed = new Set<number>();
    const held = this.events
      .filter(other => keyOf(other.place) === keyOf(place))
      .filter(({ preEventRefId }) => {
        if (preEventRefId) needed.add(preEventRefId);
        return [...needed].every(isDone);
      });
    const { event } = held.at(-1) ?? {};
    return event && !isDone(event.refId) ? event : undefined;
  }

  /** Returns all cells that can be reached from a cell, and the cells of reachable events. */
  reach(from: Cell, isDone: IsDone): { cells: Set<string>; events: Set<string> } {
    const cells = new Set([keyOf(from)]);
    const events = new Set<string>();
    const waiting = [from];
    const visit = (place: Cell) => {
      if (cells.has(keyOf(place))) return;
      cells.add(keyOf(place));
      waiting.push(place);
    };
    for (let at = waiting.pop(); at; at = waiting.pop()) {
      for (const place of neighbours(at)) {
        if (!this.isFree(place)) continue;
        const event = this.eventAt(place, isDone);
        if (!event) visit(place);
        else events.add(keyOf(place));
        if (event?.model === transmit) visit(targetOf(event));
      }
    }
    return { cells, events };
  }
}

/** Returns the destination of a teleporter. */
function targetOf({ clickEffect }: EventRow): Cell {
  const [x, y] = clickEffect[0].position!.split('_').map(Number);
  return { x, y };
}

/** Returns the gates that open because the events they require are completed. */
export function openedGates(land: Land, isDone: IsDone): LandEvent[] {
  return land.events.filter(
    ({ event }) =>
      event.model === roadBlock && !isDone(event.refId) && event.clickEffect[0].opensAfter?.every(isDone),
  );
}

const lands = new Map<number, Land>();

/** Returns the land of a stage. It is checked when it is loaded. */
export function landOf(stageRefId: number): Land {
  let land = lands.get(stageRefId);
  if (!land) {
    const { mapId, initX, initY } = getRow('epicStageRef', stageRefId);
    const events = rows('epicGridRef').where('stageRefId', stageRefId)?.rows ?? [];
    land = new Land(
      getRow('epicModelRef', mapId, 'mapId').cells,
      { x: initX, y: initY },
      events.map(({ gridX, gridY, eventRefId, preEventRefId }) => ({
        place: { x: gridX, y: gridY },
        event: getRow('epicEventRef', eventRefId),
        preEventRefId,
      })),
    );
    checkLand(land);
    lands.set(stageRefId, land);
  }
  return land;
}

/** Throws unless everything in the land can be reached and all teleporters lead to free cells. */
export function checkLand(land: Land): void {
  const { reached, isDone } = playThrough(land);
  for (const { place, event } of land.events) {
    const fail = (reason: string) => {
      throw new Error(`Event ${event.refId} at ${keyOf(place)} ${reason}`);
    };
    const isOver = isDone(event.refId);
    if (event.model === roadBlock && !isOver) fail('never opens');
    if (!isOver && !reached.has(event.refId)) fail('is out of reach');
    if (event.model !== transmit) continue;
    const target = targetOf(event);
    const isEvent = land.events.some(other => keyOf(other.place) === keyOf(target));
    if (isEvent || !land.isFree(target)) fail('leads where nobody can stand');
  }
}

/** Completes all reachable events, until no new ones come into reach. */
function playThrough(land: Land): { reached: Set<number>; isDone: IsDone } {
  const done = new Set<number>();
  const reached = new Set<number>();
  const isDone: IsDone = id => done.has(id);
  for (let before = -1; before < reached.size + done.size; ) {
    before = reached.size + done.size;
    const { events } = land.reach(land.start, isDone);
    for (const { place } of land.events.filter(({ place }) => events.has(keyOf(place)))) {
      const event = land.eventAt(place, isDone);
      if (!event) continue;
      reached.add(event.refId);
      if (event.model !== roadBlock && event.model !== transmit) done.add(event.refId);
    }
    for (const { event } of openedGates(land, isDone)) done.add(event.refId);
  }
  return { reached, isDone };
}
