import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { MaterialKind } from '#app/widgets/choices/material-picker';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';

/** Tip for heroes with bonds, who can't be consumed or changed. */
export const bondedHeroTip = '该武将已有羁绊，请先解除';

/** Heroes used as material. They have to leave their teams and be unlocked first. */
export const heroMaterials: MaterialKind<CmdMonsterVO> = {
  idOf: ({ monsterUniqueId }) => monsterUniqueId,
  nameOf({ monsterRefId, star }) {
    const name = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name ?? '';
    return StringUtil.format(FW.G_W('{0}星{1}'), star, FW.G_W(name));
  },
  obstacle(hero) {
    const { ModelHero } = DI.ModelMgr;
    if (ModelHero.checkIsOnBattle(hero)) return '武将已上阵';
    if (hero.fetter?.star.length || ModelHero.getFetterMonsterId(hero.monsterUniqueId)) return bondedHeroTip;
    return hero.isLock ? '武将已锁定' : undefined;
  },
  order: (left, right) =>
    left.star - right.star || left.level - right.level || left.monsterRefId - right.monsterRefId,
};

/** Shows a hero on the list, marked if he can't be selected. */
export function showMaterial(row: Component, hero: CmdMonsterVO): void {
  row.tm('com_icon', ViewHeroItem).updateByVo(hero);
  row.setSelectedPage('锁定', !!heroMaterials.obstacle?.(hero));
}

/** Sorts available heroes first, weakest first. */
export function spareFirst(left: CmdMonsterVO, right: CmdMonsterVO): number {
  const isKept = (hero: CmdMonsterVO) => Number(!!heroMaterials.obstacle?.(hero));
  return isKept(left) - isKept(right) || heroMaterials.order(left, right);
}
