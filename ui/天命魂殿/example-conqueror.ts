import { allGrown } from '../../sandbox/handlers/hero-growth';
import { rulesOf } from '../../sandbox/rules-of';
import { DirectLine } from '../../test/net/direct-line';

export const line = await DirectLine.open({ rules: await rulesOf('tianminghundian', 'people', 'rank') });
const { client } = line;
const { player, world } = client;
Object.assign(player.role, { level: 80, diamond: 26_400 });
for (const hero of player.records.CmdMonsterVO.all()) Object.assign(hero, { level: 180, star: 12 });
allGrown(player);
world.settle();

/** Fights a stage to its end. */
export function win(stageRefId: number): void {
  const { report } = client.ask('CmdStartBattleReqMsg', { stageRefId });
  client.ask('CmdBattleEndReqMsg', { stageRefId, battleId: report!.battleId });
}

for (const index of [1, 2, 3, 4, 5]) win(62_000_000 + index);

/** Makes somebody the client's who has come far on the side fronts, with strong heroes. */
export const prepareConqueror = (): void => line.takeOver();
