import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { type OpenedExample, screenExample } from '#design/example';
import { ComposeMain, type ComposeMainParams } from '#features/compose/compose-main';
import { gemGoods } from '#ref/shared/hero-gem-goods';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';
import './example-runes';

const server = await InProcessServer.open({ rules: await rulesOf('equip', 'rune') });
const { player } = server.client;

const many = (refIds: readonly number[], number: number) =>
  player.gain(refIds.map(refId => ({ refId, number })));
/** Adds goods and returns their unique ids. */
const gained = (refId: number, number = 1) =>
  (many([refId], number).tlCmdGoods ?? []).map(({ id }) => Number(id));

const { gold, runeLuck } = Currency;
const { whetstone } = ornamentGoods;
const { essence } = gemGoods;

/** A player with enough materials for every craft. */
player.role.level = 80;
many([gold], 6_800_000);
many([runeLuck], 620);
many([whetstone, essence], 1280);
many([Item.ironEssence], 36);
many([600_101, 600_102, 600_103, 600_104, 600_201, 600_203, 600_301, 600_401], 7);
for (let order = 1; order <= 6; order++) many([1_000_000 + order], 8 - order);
for (const gem of [1_800_001, 1_800_002, 1_800_101, 1_800_201, 1_800_203]) many([gem], 5);
many([3_000_001], 50);
many([3_000_002], 18);
const [pendant] = gained(1_901_011);
const [finished] = gained(1_901_013);
for (let suit = 1; suit < 9; suit++) {
  for (let slot = 1; slot < 5; slot++) {
    many([1_901_001 + 1000 * suit + 100 * (2 - (suit % 3)) + 10 * slot], 1);
  }
}
player.records.CmdDecorationVO.get(pendant).intensify = 3;
player.records.CmdDecorationVO.get(finished).intensify = 10;

const { ModelGem } = DI.ModelMgr;
await ModelGem.enter();

/** Makes this player the client's current one. */
export const prepareWorkshop = (): void => server.activate();

prepareWorkshop();

/** Two ornaments: one that is partly upgraded, and one that is ready for its next star. */
export const ornaments = { pendant, finished };

/** Two gems of one kind. */
export const chosenGems = ModelGem.gemComposeList.slice(0, 2).map(({ gemUniqueId }) => gemUniqueId);

/** Example of the workshop with one craft. */
export const workshopExample = (typical: ComposeMainParams, fullest?: ComposeMainParams): OpenedExample =>
  screenExample(ComposeMain, { prepare: prepareWorkshop, typical, fullest });
