import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { RunePutOnOrTakeOffType } from '#app/game/rune/rune-operations';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import { runeGoods } from '#ref/shared/rune-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('rune') });
const { client } = server;
const { player } = client;

const { dust, chain, pearl } = runeGoods;
const [white, green, blue, purple, orange, red] = [1, 2, 3, 4, 5, 6].map(order => 1_000_000 + order);

/** A player with runes of all grades, the best two worn by a hero. */
player.role.level = 80;
player.gain([dust, chain].map(refId => ({ refId, number: 860 })));
player.gain({ refId: Currency.gold, number: 9_600_000 });
player.gain({ refId: pearl, number: 62 });
const [hero] = player.records.CmdMonsterVO.all();
updateHero(Object.assign(hero, { level: 120, star: 9, caste: 5 }), player);

/** Adds runes and returns their unique ids. */
const gained = (...refIds: number[]): number[] =>
  (player.gain(refIds.map(refId => ({ refId, number: 1 }))).tlCmdGoods ?? []).map(({ id }) => Number(id));
const [worn, refined, rolled] = gained(red, red, red);
const [common] = gained(purple, orange, orange, purple, purple, blue, blue, green, white, white, white);

for (const [runeUniqueId, leftOrRight] of [
  [worn, CmdLeftOrRightVO.left],
  [refined, CmdLeftOrRightVO.right],
]) {
  const { monsterUniqueId } = hero;
  const operatorType = RunePutOnOrTakeOffType.PutOn;
  client.ask('CmdRunePutOnOrTakeOffReqMsg', { operatorType, runeUniqueId, leftOrRight, monsterUniqueId });
}
for (let step = 0; step < 3; step++) client.ask('CmdRuneOrderLevelUpReqMsg', { runeUniqueId: refined });
client.ask('CmdRuneRefineReqMsg', { runeUniqueId: rolled, tempSkillIndex: [], tempPropertyIndex: [1] });

const { ModelRune } = DI.ModelMgr;
await ModelRune.enter();
// Registers the model's listeners, so that it notices a change of the player.
await ModelRune.afterEnterGame();
server.activate();

/** Makes this player the client's current one. */
export const prepareRunes = (): void => server.activate();

export const runeWearer = hero.monsterUniqueId;

const runeOf = (id: number) => ModelRune.getRuneVo(id)!;

/** A worn rune, one at refining step 3, one with an unsaved recast and a common one. */
export const [wornRune, refinedRune, rolledRune, commonRune] = [worn, refined, rolled, common].map(runeOf);
