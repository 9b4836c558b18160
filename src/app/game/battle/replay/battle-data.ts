import type { CmdBattleReportVO } from '#app/generated/messages';
import { ScriptObject } from '#framework/script-object';
import { makeAmountsPlain } from '../plain-amounts';

/** The battle that is being played. */
export class BattleData extends ScriptObject {
  constructor(readonly report: CmdBattleReportVO) {
    super();
    makeAmountsPlain(report);
  }
}
