import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityRedPoint, CmdActivitySimpleVO } from '#app/generated/messages';
import { type BadgeRule, counted } from './badge-rules';
import type { RDCounted } from './rd-counted';

type Points = readonly CmdActivityRedPoint[];

/**
 * Badge for a table of an event, counted by the server. With several tables, the first number above 0 counts:
 *
 * ```ts
 * RDSweepingDayTabLogin: fromActivity(CmdActivityTypeEnum.sweepingDay, 'sweepingDayTaskLoginRef'),
 * ```
 */
export function fromActivity(type: CmdActivityTypeEnum, ...names: string[]): BadgeRule<RDCounted> {
  return counted(() => {
    const points = pointsOfType(type).flat();
    if (names.length > 1) {
      return points.find(point => names.includes(point.jsonName) && point.number > 0)?.number;
    }
    return numberOf(points, names[0]);
  });
}

/** Badge for tables of an event whose record is kept by its model. The first number above 0 counts. */
export function fromEvent(
  record: () => Pick<CmdActivitySimpleVO, 'redPoint'> | null | undefined,
  ...names: string[]
): BadgeRule<RDCounted> {
  return counted(() => {
    const points = record()?.redPoint ?? [];
    return names.map(name => numberOf(points, name)).find(number => number) ?? 0;
  });
}

/** Badge that is lit while any table of the running event of this type has a number. */
export function fromAllOf(type: CmdActivityTypeEnum): BadgeRule<RDCounted> {
  return counted(() =>
    DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type)?.redPoint.some(({ number }) => number !== 0),
  );
}

/** Badge with the sum of all tables of an event. */
export function sumOfAllOf(type: CmdActivityTypeEnum): BadgeRule<RDCounted> {
  return counted(() => (pointsOfType(type)[0] ?? []).reduce((sum, { number }) => sum + number, 0));
}

/** Returns the numbers of all records of this type, including events that aren't running. */
function pointsOfType(type: CmdActivityTypeEnum): Points[] {
  const activities = DI.CacheMgr.getTlCmdActivitySimpleVO();
  return activities
    .filter(({ cmdActivityTypeEnum }) => cmdActivityTypeEnum === type)
    .map(({ redPoint }) => redPoint);
}

const numberOf = (points: Points, name: string): number =>
  points.find(({ jsonName }) => jsonName === name)?.number ?? 0;
