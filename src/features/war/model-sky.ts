import { placeholder } from '#app/controller/placeholder';

/** Until the ladder is built, no season of it runs. */
export const ModelSky = {
  __cname: 'ModelSky',
  instance: placeholder({ ladder: { status: 0, endTime: 0 } }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSky: typeof ModelSky.instance;
  }
}
