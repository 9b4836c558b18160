import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RequestSystemGmSubmit } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { isDrawing } from '#platform/look/drawings/drawing-turns';

/** So many piles of goods are in the bag at least. */
const piles = 500;
const maxPileSize = 9999;
/** Milliseconds in which nothing changes any more once all is there. */
const calm = 300;
/** Milliseconds until a player who has turned to his march fights. */
const standing = 5000;

/** Lets the player own a full bag. Only the first account of a world may ask for it. */
export async function fillBag(): Promise<void> {
  await DI.ModelMgr.ModelBag.preloadBagRefs();
  const goods = DI.Ref.RefMgritemRef_2.getRefAll();
  const count = maxPileSize * Math.ceil(piles / goods.length);
  for (const { refId } of goods) {
    await DI.Net.send(new RequestSystemGmSubmit({ cmd: `add ${refId} ${count}` }));
  }
}

const ways = {
  bag: () => DI.CtrlMgr.CtrlBag.clickBag(),
  roster: () => DI.CtrlMgr.CtrlHero.clickHero(),
  shop: () => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain()),
};

/** Gives the milliseconds until the last picture of a screen stands. */
export function timeOpening(name: keyof typeof ways): Promise<number> {
  return timeUntilCalm(ways[name], () => areScreensComing() || isDrawing());
}

/** The same of the next battle of the campaign, for a player who stands on his march. */
export async function timeBattle(): Promise<number> {
  DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
  await FW.Task.delay(standing);
  await FW.Task.waitUntil(() => !isDrawing());
  const { ModelStage } = DI.ModelMgr;
  // What later blows need is drawn while it runs.
  return timeUntilCalm(
    () => ModelStage.startChallenge(ModelStage.getBattleStageId()!, true),
    areScreensComing,
  );
}

function areScreensComing(): boolean {
  const { instance } = UIMgr;
  return instance.isWorking() || instance.taskQueue.getIsRunning();
}

async function timeUntilCalm(open: () => unknown, isChanging: () => boolean): Promise<number> {
  const start = performance.now();
  let last = start;
  await open();
  while (performance.now() < last + calm) {
    await new Promise(requestAnimationFrame);
    if (isChanging()) last = performance.now();
  }
  return last - start;
}
