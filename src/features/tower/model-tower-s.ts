import { placeholder } from '#app/controller/placeholder';

/** Until the trial tower is built, no battle in it follows another by itself. */
export const ModelTowerS = {
  __cname: 'ModelTowerS',
  instance: placeholder({ isAutoBattleNext: false }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTowerS: typeof ModelTowerS.instance;
  }
}
