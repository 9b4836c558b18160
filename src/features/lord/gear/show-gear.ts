/*
 * Draws a piece of gear on a card: quality, name, type, score, icon and two lists of attributes.
 * Each attribute is looked up by type among those of the worn piece, which decides whether its
 * line is marked as new, higher, lower or equal.
 */
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import type { CmdCompomentVO } from '#app/generated/messages';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { Utils } from '#app/utils/utils';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Effect of a piece on the lord's score. Indexes of the card's pages 评分. */
export enum Difference {
  /**
   * Covers an empty slot as well as an equal score.
   */
  none,
  better,
  worse,
}

/**
 * Shows a piece of the lord's gear on a card.
 *
 * @param worn - the worn piece that its attributes are compared with
 */
export function showGear(card: Component, piece: CmdCompomentVO, worn: CmdCompomentVO | undefined): void {
  const { ModelLord } = DI.ModelMgr;
  const row = DI.Ref.RefMgrcompomentRef.getRef('refId', piece.refId);
  if (!row) return;
  // Orders count from 1 and pages from 0, so order 1 selects page 0.
  card.tm('com_quality').setSelectedIndex('品质', row.order - 1);
  UIExtendUtil.setText(card.tm('lb_name'), FW.G_W(row.name), Utils.getItemColor(row.order));
  card.tm('lb_type').text = FW.G_W(row.tips ?? '');
  card.tm('lb_score').text = `${FW.G_W('评分:')}${piece.score}`;
  ModelLord.setLordItem(card.tm('com_icon', Component), piece.refId);
  // Base and special attributes are searched together. Without a worn piece this is undefined, and
  // each line is marked as new.
  const wornEffects = worn && [...ModelLord.getBaseProps(worn), ...ModelLord.getSpecialProps(worn)];
  const lists = {
    list_normal: ModelLord.getBaseProps(piece),
    list_special: ModelLord.getSpecialProps(piece),
  };
  for (const [name, effects] of Object.entries(lists)) {
    const list = card.tm(name, List);
    list.init(undefined, (_index, line: Component, effect: AttributeEffect) => {
      showEffect(
        line,
        effect,
        wornEffects?.find(({ type }) => type === effect.type),
      );
    });
    list.update(effects);
  }
}

function showEffect(line: Component, effect: AttributeEffect, worn: AttributeEffect | undefined): void {
  const name = FW.G_W(GameConsts.getAttrName(effect.type));
  line.tm('title').text = `${name}: [color=#18BC1C]${GameConsts.getAttrValue(effect)}[/color]`;
  line.setSelectedPage('新属性', !worn);
  if (worn) line.setSelectedPage('评分', comparison(effect, worn));
}

function comparison(effect: AttributeEffect, worn: AttributeEffect): '高' | '低' | '无' {
  const isBelow = (left: AttributeEffect, right: AttributeEffect) =>
    (left.incValue ?? 0) < (right.incValue ?? 0) || (left.addValue ?? 0) < (right.addValue ?? 0);
  // One lower value is enough, and this is checked first. With `incValue` 10 against 8 but
  // `addValue` 0 against 5, the result is 低.
  if (isBelow(effect, worn)) return '低';
  return isBelow(worn, effect) ? '高' : '无';
}
