import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';

export type BeautyRow = RefRow<'maidRef'>;

/** Path of a beauty's large picture. */
export const largeBeauty = (name: string): string => `company/${name}`;

function isOwned({ refId }: BeautyRow): boolean {
  return !!DI.CacheMgr.getCmdMaidVO(refId);
}

/** All beauties, owned ones first. */
export function beautiesInOrder(): BeautyRow[] {
  return DI.Ref.RefMgrmaidRef.getRefAll().toSorted(
    (left, right) => Number(isOwned(right)) - Number(isOwned(left)) || left.refId - right.refId,
  );
}

/**
 * Shows a beauty's name, skill and, if the player doesn't own her, how to unlock her.
 *
 * @param owner - opens the skill's tip
 */
export function showBeauty(card: Component, beauty: BeautyRow, owner: AnyProxy): void {
  const keys = ['refId', 'skillLevel'] as const;
  const skillId = DI.Ref.RefMgrmaidSkillRef.getRef(keys, beauty.refId, 1)?.skillRefId ?? 0;
  const skill = DI.Ref.RefMgrskillRef.getRef('id', skillId);
  card.tm('lb_name').text = FW.G_W(beauty.name);
  card.tm('img_girl').icon = largeBeauty(beauty.name);
  card.tm('lb_skill').text = FW.G_W(skill?.name ?? '');
  card.tm('img_skill').icon = ResourceMgr.handlePath(skill?.icon ?? '');
  card.tm('btn_skill').setClick(() => owner.addPanel(HeroSkillInfo, { skillId, index: 0, isOk: true }));
  card.tm('lb_tips').text = FW.G_W(beauty.desc ?? '');
  card.tm('lock_tips').text = isOwned(beauty) ? '' : unlockText(beauty);
  card.setSelectedPage('open', isOwned(beauty));
}

/** How to unlock a beauty, such as "赏赐小乔10次解锁". */
function unlockText({ openCondition }: BeautyRow): string {
  const ways = openCondition.map(({ type, subType, target }) => {
    if (type === 'activity') return FW.G_W('美人活动');
    const { name = '' } = DI.Ref.RefMgrmaidRef.getRef('refId', subType) ?? {};
    return `${FW.G_W('赏赐')}${FW.G_W(name)}${target}${FW.G_W('次')}`;
  });
  return `${ways.join(FW.G_W('或'))}${FW.G_W('解锁')}`;
}

/**
 * Closes the pavilion and opens a beauty's details.
 *
 * @param isBook - show her with maximum values
 */
export function openBeautyDetails(ref: BeautyRow, isBook: boolean): void {
  const wives = DI.CtrlMgr.CtrlWife!;
  wives.closeMainPanel();
  wives.openInfoMain({ ref, isBook });
}
