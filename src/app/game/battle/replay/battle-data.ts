import type { CmdBattleReportVO } from '#app/generated/messages';
import { ScriptObject } from '#framework/script-object';
import { convertAmountsToNumbers } from '../plain-amounts';

/** The report that is being replayed. Converts its bigints to numbers. */
export class BattleData extends ScriptObject {
  constructor(readonly report: CmdBattleReportVO) {
    super();
    convertAmountsToNumbers(report);
  }
}
