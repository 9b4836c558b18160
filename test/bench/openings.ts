import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestSystemGmSubmit } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { isDrawing } from '#platform/look/drawings/draw-queue';

/** Minimum number of stacks in the bag. */
const stacks = 500;
const maxPileSize = 9999;
/** Milliseconds without changes after which a screen counts as finished. */
const quietTime = 300;
/** Milliseconds from the start of the march until its first fight. */
const firstFightDelay = 5000;

/** Fills the player's bag. Only the first player of a world may use GM commands. */
export async function fillBag(): Promise<void> {
  await DI.ModelMgr.ModelBag.preloadBagRefs();
  const goods = DI.Ref.RefMgritemRef_2.getRefAll();
  const count = maxPileSize * Math.ceil(stacks / goods.length);
  for (const { refId } of goods) {
    await DI.Net.send(new RequestSystemGmSubmit({ cmd: `add ${refId} ${count}` }));
  }
}

const ways = {
  bag: () => DI.CtrlMgr.CtrlBag.clickBag(),
  roster: () => DI.CtrlMgr.CtrlHero.clickHero(),
  shop: () => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain()),
};

/** Returns the milliseconds until a screen has opened and drawn all its pictures. */
export function timeOpening(name: keyof typeof ways): Promise<number> {
  return timeUntilQuiet(ways[name], () => areScreensComing() || isDrawing());
}

/** Returns the milliseconds until the next campaign battle has opened, for a player who watches the march. */
export async function timeBattle(): Promise<number> {
  DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
  await FW.Task.delay(firstFightDelay);
  await FW.Task.waitUntil(() => !isDrawing());
  const { ModelStage } = DI.ModelMgr;
  // Pictures for later attacks are still drawn during the battle, so they don't count.
  return timeUntilQuiet(
    () => ModelStage.startChallenge(ModelStage.getBattleStageId()!, true),
    areScreensComing,
  );
}

function areScreensComing(): boolean {
  const { instance } = UIMgr;
  return instance.isWorking() || instance.taskQueue.getIsRunning();
}

async function timeUntilQuiet(open: () => unknown, isChanging: () => boolean): Promise<number> {
  const start = performance.now();
  let last = start;
  await open();
  while (performance.now() < last + quietTime) {
    await new Promise(requestAnimationFrame);
    if (isChanging()) last = performance.now();
  }
  return last - start;
}
