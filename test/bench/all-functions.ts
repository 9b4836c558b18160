import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { jumpTarget } from '#app/game/system-task/jump-targets';
import { RequestSystemGmSubmit } from '#app/generated/requests';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIMgr } from '#framework/ui/ui-mgr';
import { frameLoop } from '#platform/stage/frame-loop';
import { frames } from '#platform/time/time';

const abundance = 100_000_000;
/** Milliseconds of game time per frame, and milliseconds for which a battle is watched. */
const step = 50;
const battleTime = 12_000;

/**
 * Gives the player enough levels and currency for every function. Only the first player of a world may use GM commands.
 */
export async function growUp(): Promise<void> {
  for (const kind of [Currency.lordExperience, Currency.vipExperience, Currency.diamonds, Currency.gold]) {
    await DI.Net.send(new RequestSystemGmSubmit({ cmd: `add ${kind} ${abundance}` }));
  }
}

/** Opens and closes every function that can be jumped to, then watches a battle. */
export async function goThroughAll(): Promise<void> {
  frameLoop.isWaiting = true;
  const ways = new Map(DI.Ref.RefMgrgetAwayRef.getRefAll().map(({ id, jumpClass }) => [jumpClass, id]));
  for (const [functionId, id] of ways) {
    await come(jumpTarget(functionId)?.({ id, parameter: undefined }));
    await leave();
  }
  await come(DI.ModelMgr.Modelbattle.requestBattleTest());
  for (let passed = 0; passed < battleTime; passed += step) await turn();
  DI.CtrlMgr.CtrlBattle.closeBattle();
  await leave();
}

/** Runs frames until a screen has opened, then draws it once. */
async function come(opening: unknown): Promise<void> {
  let isComing = true;
  const end = () => {
    isComing = false;
  };
  Promise.resolve(opening).then(end, end);
  while (isComing) await turn();
  await screensSettled();
  if (!openScreens().length) return;
  frameLoop.isWaiting = false;
  await new Promise(requestAnimationFrame);
  frameLoop.isWaiting = true;
}

async function leave(): Promise<void> {
  for (const proxy of openScreens().reverse()) proxy.unload();
  await screensSettled();
}

function openScreens(): AnyProxy[] {
  return UIMgr.instance.getAllRunningByNotRedsident().filter(({ className }) => className !== 'MainCity');
}

async function screensSettled(): Promise<void> {
  const manager = UIMgr.instance;
  do await turn();
  while (manager.isWorking() || manager.taskQueue.getIsRunning());
}

async function turn(): Promise<void> {
  frames.turn(step);
  // The server answers in real time. Without this delay it would seem to take minutes of game time.
  await scheduler.postTask(() => {}, { delay: 1 });
}
