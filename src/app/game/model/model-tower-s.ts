import { placeholder } from '../../controller/placeholder';

/** Until the trial tower is built, no battle in it follows another by itself. */
export const ModelTowerS = {
  __cname: 'ModelTowerS',
  instance: placeholder({ isAutoBattleNext: false }),
};

declare module '../../controller/model-mgr' {
  interface Models {
    ModelTowerS: typeof ModelTowerS.instance;
  }
}
