import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { AnyView } from '#framework/ui/ui-base';

/** Screens that both war screens open, by the name of the button. */
const shared = {
  btn_shop: 'GuildWarShop',
  btn_achievement: 'GuildWarAchievement',
  btn_box: 'GuildWarBoxReward',
  btn_battle_list: 'GuildWarBattleList',
} as const;

type OtherWay =
  'GuildWarDamageRank' | 'GuildWarChallengeInfo' | 'GuildWarAttackLog' | 'GuildWarRewardPreview';

/**
 * Sets up the buttons of a war screen. The close button leads back to the guild's main screen if the player came from
 * there.
 *
 * @param more - further screens that this one opens, by the name of the button
 */
export function setUpButtons(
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

export function showWarBadges(view: AnyView): void {
  const { com } = view;
  showBadge(view, com.tm2('btn_shop'), RedDotType.RDGuildWarShop);
  showBadge(view, com.tm2('btn_box'), RedDotType.RDGuildWarBox);
  const { RDGuildWarTask, RDGuildWarTaskPersonal } = RedDotType;
  showBadge(view, com.tm2('btn_achievement'), RDGuildWarTask, RDGuildWarTaskPersonal);
}

/** Leaves the servers that fight the war, unless the other war screen is open. */
export function leaveWar(): void {
  const { GuildWarMainOpen, GuildWarMainClose } = DI.CtrlMgr.CtrlGuild!;
  if (!GuildWarMainOpen.isLoad && !GuildWarMainClose.isLoad) DI.ModelMgr.ModelGuildWar.callClose();
}
