import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { AnyView } from '#framework/ui/ui-base';

/** The ways from both screens of the war. */
const shared = {
  btn_shop: 'GuildWarShop',
  btn_achievement: 'GuildWarAchievement',
  btn_box: 'GuildWarBoxReward',
  btn_battle_list: 'GuildWarBattleList',
} as const;

type OtherWay =
  'GuildWarDamageRank' | 'GuildWarChallengeInfo' | 'GuildWarAttackLog' | 'GuildWarRewardPreview';

/**
 * Lets the keys of a war screen lead to the others, and its closing key back to the camp if the player came from there.
 *
 * @param more - the ways that it has of its own, by their keys
 */
export function openWays(
  view: AnyView,
  fromHome: boolean,
  more: Readonly<Record<string, OtherWay>> = {},
): void {
  const { com } = view;
  for (const [key, name] of Object.entries({ ...shared, ...more })) {
    com.tm2(key).setClick(() => DI.CtrlMgr.CtrlGuild![name].load());
  }
  com.tm2('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengzhengba));
  com.tm2('btn_close').setClick(() => {
    if (fromHome) DI.CtrlMgr.CtrlGuild!.GuildMain.load();
    view.unload();
  });
}

export function lightWays(view: AnyView): void {
  const { com } = view;
  showBadge(view, com.tm2('btn_shop'), RedDotType.RDGuildWarShop);
  showBadge(view, com.tm2('btn_box'), RedDotType.RDGuildWarBox);
  const { RDGuildWarTask, RDGuildWarTaskPersonal } = RedDotType;
  showBadge(view, com.tm2('btn_achievement'), RDGuildWarTask, RDGuildWarTaskPersonal);
}

/** Leaves the servers that fight the war, unless the other one of the two screens takes over. */
export function leaveWar(): void {
  const { GuildWarMainOpen, GuildWarMainClose } = DI.CtrlMgr.CtrlGuild!;
  if (!GuildWarMainOpen.isLoad && !GuildWarMainClose.isLoad) DI.ModelMgr.ModelGuildWar.callClose();
}
