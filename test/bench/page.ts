/*
 * Entry point of the benchmark page. It starts one display on loading and exposes a global
 * function that looks up a benchmark by name and passes it that display along with the caller's
 * values.
 */
import { watchBattle } from './battle';
import { Display } from './display';
import { walkThroughLand } from './expedition';
import { scrollGoods } from './goods-list';
import { compareMovingObjects } from './moving-objects';
import { closeScreen, countObjectsOfScreen, openAndClose, openScreen, prepareScreens } from './screens';
import { followSilkRoad } from './silk-road';
import { fightSwarm } from './swarm';
import { moveWarMap } from './war-map';

const measures = {
  closeScreen,
  compareMovingObjects,
  countObjectsOfScreen,
  fightSwarm,
  followSilkRoad,
  moveWarMap,
  openAndClose,
  openScreen,
  prepareScreens,
  scrollGoods,
  walkThroughLand,
  watchBattle,
};

declare global {
  /** Runs a benchmark of this page. Called by `tools/bench.mjs`. */
  var measure: (name: keyof typeof measures, ...values: never[]) => Promise<unknown>;
}

/**
 * Kept as a promise that every call awaits, so a benchmark requested early waits for the start-up
 * and later ones share the same display.
 */
const display = Display.start();

globalThis.measure = async (name, ...values) => measures[name](await display, ...(values as [never]));
