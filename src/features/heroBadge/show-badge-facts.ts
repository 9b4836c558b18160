/*
 * Fills a badge component from the reference tables: the name and its colour come from the row for
 * id and rank, the icon from the row for the id alone. Below that stands a list with the summed
 * bonuses of the current state. The bonuses of the optional next state are computed apart and
 * matched by attribute type, so that each row can show the difference beside its current value.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import type { CmdBadgeVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { badgeEffects } from './badge-rules';

type BadgeState = Pick<CmdBadgeVO, 'badgeRefId' | 'rank' | 'level'>;

/** Shows a badge's name, level and bonuses. With `next`, also shows what the upgrade adds. */
export function showBadgeFacts(com: Component, badge: BadgeState, next?: BadgeState): void {
  const { name = '', precious } =
    DI.Ref.RefMgrbadgeIconRef.getRef(['refId', 'rank'], badge.badgeRefId, badge.rank) ?? {};
  UIExtendUtil.setText(com.tm('text_badge'), FW.G_W(name), Utils.getItemColor(precious ?? 1));
  com.tm('text_level').text = `Lv.${badge.level}`;
  const { icon } = DI.Ref.RefMgrbadgeRef.getRef('refId', badge.badgeRefId) ?? {};
  com.tm('img_badge').icon = ResourceMgr.handlePath(icon ?? '');

  const now = summedEffects(badgeEffects(badge, bonusSources.rows));
  const later = next ? badgeEffects(next, bonusSources.rows) : [];
  const list = com.tm('list', List);
  list.init(undefined, (_index, row: Component, effect: AttributeEffect) => {
    const grown = later.find(({ type }) => type === effect.type)?.incValue ?? 0;
    // With 500 now and 650 later, the gain is 150 and 提升 is switched on. Without `next`, `later`
    // is empty and `grown` is 0, so a bonus of 500 gives -500, which leaves 提升 off.
    const gain = grown - (effect.incValue ?? 0);
    row.tm('icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = FW.G_W(GameConsts.getAttrName(effect.type));
    row.tm('lb_value').text = `+${GameConsts.getAttrValue(effect, 2, true)}`;
    row.tm('lb_add').text = `+${GameConsts.getAttrValue({ type: effect.type, incValue: gain }, 2, true)}`;
    row.setSelectedPage('提升', gain > 0);
  });
  list.update(now);
}
