/*
 * Shows the result screen for a won battle with three rewards. The battle is built once on
 * loading, and the total damage is added to its report as an encoded extension.
 */
import { Currency, Item } from '#app/enum/goods';
import { screenExample } from '#design/example';
import { BattleQiQinQiZongWin } from '#features/qqqz/seven-captures-end';
import { encode } from '#sandbox/core/wire';
import { wonBattle } from '../征战/example-battles';
import { prepareVeteran } from '../武将/example-player';

const battle = wonBattle([
  { refId: 1500002, number: 60 },
  { refId: Currency.gold, number: 80_000 },
  { refId: Item.ascensionPill, number: 15 },
]);
const clazzName = 'CmdBattleExtendGuildBoss';
// The message is encoded under the same name that goes with it, because a reader needs that name
// to decode it.
battle.report.cmdGameExtend = { clazzName, message: encode(clazzName, { totalDamage: 18_364_200 }) };

export default screenExample(BattleQiQinQiZongWin, { prepare: prepareVeteran, typical: battle });
