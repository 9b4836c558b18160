import { deflateSync, inflateSync } from 'node:zlib';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { sharedState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import { decode, encode } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';

/** Number of stored reports. */
const maxReports = 50;
/** Number of stored reports per event. */
const maxEventReports = 300;

interface ArchivedBattle {
  battleId: string;
  data: string;
}

/** The latest battles of all players, the newest last. */
const archive = sharedState('battles', () => ({ reports: [] as ArchivedBattle[] }));
/** Reports of events. Other battles don't displace them. */
const eventArchive = sharedState('eventBattles', () => ({
  ofEvents: {} as Record<string, ArchivedBattle[]>,
}));

/**
 * Stores a report, so that players can replay the battle.
 *
 * @param event stores it for this event until {@link clearReports} is called
 */
export function saveReport(world: World, report: CmdBattleReportVO, event?: string): void {
  const kept = {
    battleId: report.battleId,
    data: deflateSync(encode('CmdBattleReportVO', report)).toString('base64'),
  };
  const { ofEvents } = eventArchive(world);
  const reports = event ? (ofEvents[event] ??= []) : archive(world).reports;
  reports.push(kept);
  if (reports.length > (event ? maxEventReports : maxReports)) reports.shift();
}

export function clearReports(world: World, event: string): void {
  delete eventArchive(world).ofEvents[event];
}

export function hasReport(world: World, battleId: string): boolean {
  return !!find(world, battleId);
}

export function findReport(world: World, battleId: string): CmdBattleReportVO {
  const { data } = find(world, battleId) ?? refuse('战报已过期');
  return decode('CmdBattleReportVO', inflateSync(Buffer.from(data, 'base64')));
}

function find(world: World, battleId: string): ArchivedBattle | undefined {
  const all = [archive(world).reports, ...Object.values(eventArchive(world).ofEvents)].flat();
  return all.find(report => report.battleId === battleId);
}
