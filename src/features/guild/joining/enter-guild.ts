import { DI } from '#app/controller/di';
import type { AnyView } from '#framework/ui/ui-base';

/** Leads a player who belongs to a guild now from a page of the join screen into its camp. */
export function enterGuild({ parent }: AnyView): void {
  parent?.unload();
  DI.CtrlMgr.CtrlGuild!.GuildMain.load();
}
