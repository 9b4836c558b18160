/*
 * Fills one slot of the map, either with a level of a zone (showLevel) or with a single mine
 * (showMine). The same slots serve both views, so each function also sets or hides what the other
 * may have left behind. Names, pictures and portraits come from reference tables, and whether
 * something belongs to the player is decided by comparing with his cached data. showGuards
 * corrects a free mine's portrait later, when the server has told whether it has guards.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { CmdMine, CmdMineLevel } from '#app/generated/messages';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { MineBonus } from './mine-buff-tips';
import { mineSetting } from './settings';

/** Portrait that a mine shows. */
enum Head {
  /**
   * The values are the page indexes of the portrait's type controller, so they must match the
   * layout.
   */
  guard = 0,
  other = 1,
  own = 2,
}

/**
 * Bonus marks are stacked downwards from firstMark, one markHeight apart: at 34, 84 and 134.
 */
const markHeight = 50;
const firstMark = 34;

/**
 * Ids come as numbers or strings, hence the conversion. An unknown id gives an empty icon.
 */
const iconOf = (ornamentId: number | string | undefined): string =>
  DI.Ref.RefMgrornamentRef.getRef('refId', Number(ornamentId))?.icon ?? '';

/**
 * Without a head the portrait is hidden and its old icon left alone.
 */
function showHead(slot: Component, head: Head | undefined, icon = ''): void {
  const place = slot.tm('comHead');
  place.visible = head !== undefined;
  if (head === undefined) return;
  place.setSelectedIndex('type', head);
  place.tm('icon').icon = ResourceMgr.handlePath(icon);
}

function showName(slot: Component, name: string, level: number): void {
  UIExtendUtil.setText(slot.tm('lb_mineName'), name, DI.ModelMgr.ModelMine.getColorByLevel(level) ?? '');
}

/** Returns whether the player holds a mine in this level of the current zone. */
function isOwnLevel(level: number): boolean {
  // Level numbers repeat in every zone, so the zone has to match as well.
  const { mineInfo, curZoneId } = DI.ModelMgr.ModelMine;
  return mineInfo?.my?.level === level && mineInfo.my.zoneId === curZoneId;
}

/** Shows a level of the zone: number of occupied mines, main holder and bonuses. */
export function showLevel(slot: Component, { level, occupy, limit, ...more }: CmdMineLevel): void {
  const { mineInfo } = DI.ModelMgr.ModelMine;
  const row = DI.Ref.RefMgrmineLevelRef.getRef('level', level);
  slot.setSelectedIndex('类型', 1);
  slot.setSelectedIndex('type', 0);
  slot.setSelectedPage('巨型', !!more.huge);
  slot.tm('img_mine').icon = ResourceMgr.handlePath(row?.mineShowlv ?? '');
  showName(slot, `${level}${FW.G_W('级矿山')}`, level);
  slot.tm('lb_num').text = `${occupy}/${limit}`;
  if (isOwnLevel(level)) {
    showHead(slot, Head.own, iconOf(DI.CacheMgr.getCmdPlayer()?.avatarId));
  } else if (!mineInfo?.my && more.guildPresidentHead) {
    showHead(slot, Head.other, iconOf(more.guildPresidentHead));
  } else {
    showHead(slot, undefined);
  }
  // showMarks reads this array by the values of MineBonus, so the order must stay special, huge,
  // guild. The guild mark needs at least two members.
  showMarks(slot, [!!more.special, !!more.huge, (more.guildNumber ?? 0) >= 2]);
}

function showMarks(slot: Component, marks: readonly boolean[]): void {
  const column = slot.tm('buff');
  let shown = 0;
  for (const bonus of [MineBonus.special, MineBonus.huge, MineBonus.guild]) {
    const mark = column.tm(`btn_buff${bonus}`);
    mark.visible = !!marks[bonus];
    // Only visible marks take a place, so there are no gaps: special and guild without huge stand
    // at 34 and 84.
    if (mark.visible) mark.setPosition(mark.x, firstMark + markHeight * shown++);
    mark.setClick(() => DI.CtrlMgr.CtrlMine!.openPanelByKey('buff', bonus));
  }
  column.visible = shown > 0;
}

/** Shows a mine and its holder. */
export function showMine(slot: Component, mine: CmdMine): void {
  const { level, info, wallValue, refId } = mine;
  const row = DI.Ref.RefMgrmineLevelRef.getRef('refId', refId);
  const { playerId, guildId, avatarId } = DI.CacheMgr.getCmdPlayer() ?? {};
  const isOwn = !!info && info.basicInfo?.id === playerId;
  slot.setSelectedIndex('类型', 0);
  slot.setSelectedPage('巨型', !!row?.huge);
  slot.tm('img_mine').icon = pictureOf(mine);
  // Bonuses belong to levels; a reused slot may still show them.
  slot.tm('buff').visible = false;
  showName(slot, FW.G_W(row?.name ?? ''), level);
  slot.tm('lb_name').text = info ? holderName(mine) : FW.G_W(row?.name ?? '');
  // Page 0 is a free mine, 1 the player's own and 2 somebody else's.
  slot.setSelectedIndex('type', info ? (isOwn ? 1 : 2) : 0);
  slot.setSelectedPage('联盟', !!info?.guildName);
  slot.tm('lb_lmName0').text = info?.guildName ? `${FW.G_W('联盟:')}${info.guildName}` : '';
  if (!info) {
    // A first guess until showGuards hides the portrait of a mine without guards.
    showHead(slot, Head.guard, guardIcon);
    return;
  }
  // A mine held by a fellow guild member gets the same page as the player's own. The check of
  // guildId keeps players without a guild from matching each other.
  if (!isOwn && guildId && info.guildId === guildId) slot.setSelectedIndex('type', 1);
  // A wall of 5 out of 10 fills half the bar.
  slot.tm('bar').scaleX = wallValue / mineSetting('wallValue');
  if (isOwn) showHead(slot, Head.own, iconOf(avatarId));
  else showHead(slot, Head.other, iconOf(info.basicInfo?.avatarRefId));
}

/**
 * Declared below showMine, which is fine because it is read when a slot is drawn, after the module
 * has loaded.
 */
const guardIcon = '头像_黄巾';

/** Shows the guards' portrait only for mines that have guards. */
export function showGuards(slot: Component, areThere: boolean): void {
  slot.tm('comHead').visible = areThere;
}

/** Returns the picture of a mine. Huge and occupied mines have their own. */
export function pictureOf({ refId, info }: Pick<CmdMine, 'refId' | 'info'>): string {
  const row = DI.Ref.RefMgrmineLevelRef.getRef('refId', refId);
  if (!row) return '';
  // The first picture of each pair is for a mine with a holder, the second for a free one.
  const [held, free] = row.huge ? [row.mineSGlv, row.mineSlv] : [row.mineNGlv, row.mineNLv];
  return ResourceMgr.handlePath(info ? held : free);
}

/** Returns the holder's name, marked as 本服 (own server) or 世界 (other servers). */
export function holderName({ info }: Pick<CmdMine, 'info'>): string {
  // Callers should make sure there is a holder, as showMine does; otherwise just a server mark
  // without a name comes back.
  const isNear = info?.serverId === DI.ModelMgr.ModelServer.serverId;
  return FW.G_W(isNear ? '【本服】' : '【世界】') + (info?.basicInfo?.name ?? '');
}
