import { DI } from '#app/controller/di';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityRedPoint, CmdActivitySimpleVO } from '#app/generated/messages';
import { type BadgeRule, counted } from './badge-rules';
import type { RDCounted } from './rd-counted';

type Points = readonly CmdActivityRedPoint[];

/**
 * The server counts what waits at each table of an event. This is the badge of a table; with several names the one of the
 * first among them where something waits:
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

/** The same for an event whose model keeps its record. The names count in their order. */
export function fromEvent(
  record: () => Pick<CmdActivitySimpleVO, 'redPoint'> | null | undefined,
  ...names: string[]
): BadgeRule<RDCounted> {
  return counted(() => {
    const points = record()?.redPoint ?? [];
    return names.map(name => numberOf(points, name)).find(number => number) ?? 0;
  });
}

/** Lit while anything waits in the event of a type that runs. */
export function fromAllOf(type: CmdActivityTypeEnum): BadgeRule<RDCounted> {
  return counted(() =>
    DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type)?.redPoint.some(({ number }) => number !== 0),
  );
}

/** How much waits in an event altogether. */
export function sumOfAllOf(type: CmdActivityTypeEnum): BadgeRule<RDCounted> {
  return counted(() => (pointsOfType(type)[0] ?? []).reduce((sum, { number }) => sum + number, 0));
}

/** Those of all records of a type, also before and after their time. */
function pointsOfType(type: CmdActivityTypeEnum): Points[] {
  const activities = DI.CacheMgr.getTlCmdActivitySimpleVO();
  return activities
    .filter(({ cmdActivityTypeEnum }) => cmdActivityTypeEnum === type)
    .map(({ redPoint }) => redPoint);
}

const numberOf = (points: Points, name: string): number =>
  points.find(({ jsonName }) => jsonName === name)?.number ?? 0;
