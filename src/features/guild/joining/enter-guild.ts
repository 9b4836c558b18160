import { DI } from '#app/controller/di';
import type { AnyView } from '#framework/ui/ui-base';

/** Leads a player who has just joined a guild from the join screen to the guild. */
export function enterGuild({ parent }: AnyView): void {
  parent?.unload();
  DI.CtrlMgr.CtrlGuild!.GuildMain.load();
}
