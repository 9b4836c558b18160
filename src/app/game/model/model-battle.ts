import { placeholder } from '../../controller/placeholder';

/** Until there are battles, everything that moves like in one does so at the usual speed. */
export const Modelbattle = {
  __cname: 'Modelbattle',
  instance: placeholder({ battleSpeed: 1 }),
};

declare module '../../controller/model-mgr' {
  interface Models {
    Modelbattle: typeof Modelbattle.instance;
  }
}
