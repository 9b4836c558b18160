import { placeholder } from '#app/controller/placeholder';

/** Until the tower is built, no battle in it follows another by itself. */
export const ModelTower = {
  __cname: 'ModelTower',
  instance: placeholder({ isAutoBattleNext: false, isAutoBattleNextCamp: false }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTower: typeof ModelTower.instance;
  }
}
