import type { CmdEventInfo } from '#app/generated/messages';
import { XZ_enent } from '#features/xuZhouBattle/event-kinds';
import { encounterShop, keyRefId, merchantShop } from '#features/xuZhouBattle/run-rules';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { offerShopItems, stockOf } from '#sandbox/economy/shop-stocks';
import { shopItemsOf } from '#sandbox/economy/shops';
import { floorOf, type Run } from './run';

const { jinchuangyao, duyao, yunyoushangren, baoxiang, xueshitiaozhan1, xueshitiaozhan2 } = XZ_enent;
const { changlefang, qiyushangdian, yaoshi, junzi } = XZ_enent;

/** Finds on a new floor, one beside each stage. */
const findsOnNewFloor = [junzi, junzi, yaoshi, xueshitiaozhan1, xueshitiaozhan1];
/** After a victory, one of `droppedFinds` and one of `revealedFinds` appear. */
const droppedFinds = [jinchuangyao, jinchuangyao, duyao, yunyoushangren];
const revealedFinds = [
  ...[baoxiang, baoxiang, yaoshi, junzi, xueshitiaozhan1, xueshitiaozhan2],
  ...[changlefang, qiyushangdian],
];

const questionsInRow = 3;
const itemsOnCart = 3;

/** Good cells for finds, as column and row: they cover neither each other nor the stages. */
const cells = ['1_3', '1_5', '1_7', '3_6', '5_7', '5_5', '5_3', '6_1', '8_1', '9_2', '8_3', '9_4'];
const [columns, lines] = [9, 7];

export function addInitialFinds(player: Player, run: Run): void {
  run.finds = {};
  const kinds = player.world.random.pickSome(findsOnNewFloor);
  for (const [place, stage] of floorOf(run).entries()) addFind(player, run, stage, kinds[place]);
}

/** Adds finds after a victory. The kinds at one stage must differ: clients name a find only by its kind. */
export function addFindsAfterVictory(player: Player, run: Run, stage: number): void {
  const isThere = (kind: XZ_enent) => run.finds[stage]?.some(({ show, event }) => show && event === kind);
  for (const kinds of [droppedFinds, revealedFinds]) {
    addFind(player, run, stage, player.world.random.pick(kinds.filter(kind => !isThere(kind))));
  }
}

function addFind(player: Player, run: Run, stage: number, kind: XZ_enent): void {
  run.finds[stage] ??= [];
  const refId = contentOf(player, kind);
  const coordinate = freeCell(player, run, stage);
  run.finds[stage].push(withDefaults('CmdEventInfo', { event: kind, coordinate, show: true, refId }));
}

/** A random free cell. Cells of the same stage aren't reused, because clients use them to tell its finds apart. */
function freeCell({ world: { random } }: Player, run: Run, stage: number): string {
  const used = Object.entries(run.finds).flatMap(([other, finds = []]) =>
    finds.filter(({ show }) => show || Number(other) === stage).map(({ coordinate }) => coordinate),
  );
  const isFree = (cell: string) => !used.includes(cell);
  const good = cells.filter(isFree);
  if (good.length) return random.pick(good);
  const all = Array.from(
    { length: columns * lines },
    (_, at) => `${(at % columns) + 1}_${Math.floor(at / columns) + 1}`,
  );
  return random.pick(all.filter(isFree));
}

function contentOf(player: Player, kind: XZ_enent): number[] {
  const { random } = player.world;
  const questions = () => rows('xuzhouBattleQuestionRef').rows.map(({ refId }) => refId);
  switch (kind) {
    case xueshitiaozhan1:
      return random.pickSome(questions(), 1);
    case xueshitiaozhan2:
      return random.pickSome(questions(), questionsInRow);
    case qiyushangdian: {
      const offered = random.pickSome(itemsOfShop(encounterShop), itemsOnCart);
      const left = shopItemsOf(player, getRow('shopLabelRef', encounterShop, 'id')).filter(
        ware => !ware.sellOut,
      );
      offerShopItems(player, encounterShop, [...new Set([...left.map(ware => ware.shopRefId), ...offered])]);
      return offered;
    }
    case yaoshi:
      return [keyRefId];
    default:
      return [1];
  }
}

const itemsOfShop = (shop: number): number[] =>
  rows('shopRef')
    .where('shopType', shop)!
    .rows.map(({ shopRefId }) => shopRefId);

/** Replaces the merchant's items by new ones. */
export function restockMerchant(player: Player): number[] {
  const offered = player.world.random.pickSome(itemsOfShop(merchantShop), itemsOnCart);
  offerShopItems(player, merchantShop, offered);
  return offered;
}

/** Marks all of the merchant's items as sold when one was bought. */
export function sellOnlyOnce(player: Player): void {
  const wares = stockOf(player, getRow('shopLabelRef', merchantShop, 'id'))?.wares ?? [];
  if (wares.some(({ isSold }) => isSold)) for (const ware of wares) ware.isSold = true;
}

/** A find by its kind. Refuses finds that are gone. */
export function findOf({ finds }: Run, stage: number, kind: number): CmdEventInfo {
  const find = finds[stage]?.find(({ event, show }) => show && event === kind);
  return find ?? refuse('事件已结束');
}

/** The finds at a stage for the client. */
export const findsAt = ({ finds }: Run, stageRefId: number) => ({
  stageRefId,
  tlCmdEventInfo: finds[stageRefId] ?? [],
});
