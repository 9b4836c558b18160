import { placeholder } from '#app/controller/placeholder';

/** Until the beauties are built, nobody has been reminded of them. */
export const ModelWife = {
  __cname: 'ModelWife',
  instance: placeholder({ alreadyWifeLeftUI: false }),
};

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelWife: typeof ModelWife.instance;
  }
}
