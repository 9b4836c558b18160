import { placeholder } from '../../controller/placeholder';

/** Until the beauties are built, nobody has been reminded of them. */
export const ModelWife = {
  __cname: 'ModelWife',
  instance: placeholder({ alreadyWifeLeftUI: false }),
};

declare module '../../controller/model-mgr' {
  interface Models {
    ModelWife: typeof ModelWife.instance;
  }
}
