import { deflateSync, inflateSync } from 'node:zlib';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { sharedState } from '../feature-state';
import { refuse } from '../refusal';
import { decode, encode } from '../wire';
import type { World } from '../world';

const size = 50;

/** The last battles of all players, the newest at the end. */
const archive = sharedState('battles', () => ({ reports: [] as { battleId: string; data: string }[] }));

/** Keeps a report for those who want to see the battle again. */
export function keepReport(world: World, report: CmdBattleReportVO): void {
  const { reports } = archive(world);
  const data = deflateSync(encode('CmdBattleReportVO', report)).toString('base64');
  reports.push({ battleId: report.battleId, data });
  if (reports.length > size) reports.shift();
}

export function findReport(world: World, battleId: string): CmdBattleReportVO {
  const found = archive(world).reports.find(report => report.battleId === battleId) ?? refuse('战报已过期');
  return decode('CmdBattleReportVO', inflateSync(Buffer.from(found.data, 'base64')));
}
