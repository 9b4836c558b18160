import { ScriptObject } from '#framework/script-object';
import type { CmdBattleReportVO } from '../../../generated/messages';

/** The battle that is being played. */
export class BattleData extends ScriptObject {
  static override __cname = 'BattleData';

  constructor(readonly report: CmdBattleReportVO) {
    super();
  }
}
