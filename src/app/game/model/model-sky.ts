import { placeholder } from '../../controller/placeholder';

/** Until the ladder is built, no season of it runs. */
export const ModelSky = {
  __cname: 'ModelSky',
  instance: placeholder({ ladder: { status: 0, endTime: 0 } }),
};

declare module '../../controller/model-mgr' {
  interface Models {
    ModelSky: typeof ModelSky.instance;
  }
}
