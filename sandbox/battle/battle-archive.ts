import { deflateSync, inflateSync } from 'node:zlib';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { sharedState } from '../feature-state';
import { refuse } from '../refusal';
import { decode, encode } from '../wire';
import type { World } from '../world';

const size = 50;

interface Kept {
  battleId: string;
  data: string;
}

/** The last battles of all players, the newest at the end. */
const archive = sharedState('battles', () => ({ reports: [] as Kept[] }));
/** Battles of events, however many others there were since. */
const eventArchive = sharedState('eventBattles', () => ({ ofEvents: {} as Record<string, Kept[]> }));

/**
 * Keeps a report for those who want to see the battle again.
 *
 * @param event - keeps it until {@link forgetReports} is called for that event
 */
export function keepReport(world: World, report: CmdBattleReportVO, event?: string): void {
  const kept = {
    battleId: report.battleId,
    data: deflateSync(encode('CmdBattleReportVO', report)).toString('base64'),
  };
  if (event) {
    const { ofEvents } = eventArchive(world);
    ofEvents[event] ??= [];
    ofEvents[event].push(kept);
    return;
  }
  const { reports } = archive(world);
  reports.push(kept);
  if (reports.length > size) reports.shift();
}

export function forgetReports(world: World, event: string): void {
  delete eventArchive(world).ofEvents[event];
}

export function findReport(world: World, battleId: string): CmdBattleReportVO {
  const all = [archive(world).reports, ...Object.values(eventArchive(world).ofEvents)].flat();
  const found = all.find(report => report.battleId === battleId) ?? refuse('战报已过期');
  return decode('CmdBattleReportVO', inflateSync(Buffer.from(found.data, 'base64')));
}
