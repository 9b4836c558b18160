import { placeholder } from '#app/controller/placeholder';

/** Until teams of three are built, they win nothing. */
export const Model3v3 = {
  __cname: 'Model3v3',
  instance: placeholder({ isWin: false }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    Model3v3: typeof Model3v3.instance;
  }
}
