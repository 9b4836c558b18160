/*
 * Derives three variants of `VipMain` that replace just the component URL, so they share its layer
 * class and logic; looking up a code without an entry gives `undefined`.
 */
import { VipMain } from './vip-main';

class VipMajiaMain extends VipMain {
  override getUrl = () => 'ui://马甲包/组件_VIP_VIP特权';
}

class VIPMajia2Main extends VipMain {
  override getUrl = () => 'ui://马甲包2/组件_VIP_VIP特权';
}

class VIPMajia3Main extends VipMain {
  override getUrl = () => 'ui://马甲包3/组件_VIP_VIP特权';
}

/** Screens with other skins, by `vestCode`. */
export const editions: Readonly<Record<number, typeof VipMain | undefined>> = {
  1: VipMajiaMain,
  2: VIPMajia2Main,
  3: VIPMajia3Main,
};
