import { type BoatRow, betToken } from '#features/duanwu/table-names';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { raceOfDay } from './race-days';

export const boatNames = ['青龙', '朱雀', '白虎'] as const;

/** Table of the boats. The badge is lit while the player can bet. */
export class Boats extends EventTable<BoatRow> {
  constructor() {
    super(boatNames.map((name, index) => ({ refId: index + 1, name })));
  }

  override unclaimedCount({ player }: EventContext): number {
    const { world } = player;
    return player.count(betToken) && world.seconds < raceOfDay(world).betsEnd ? 1 : 0;
  }
}
