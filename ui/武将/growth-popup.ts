import { button, column, type Design, type Element, icon, noYes, paragraph, row } from '#design';
import { costChip, sectionTitle } from '../样板/gear/cost';
import { fact, piecePopup } from '../样板/gear/piece-popup';

const growing = { 满级: '否' };
const cream = { color: '#F8EDD3', size: 25, valign: 'top' } as const;

interface GrowthPopupOptions {
  /** Picture of the skill or weapon, in a box of 150 × 150. */
  emblem: Element;
  /** Example icons of the materials. Code sets the real ones. */
  costs: readonly [string, string];
  /** Labels of the upgrade button and of the one beside it. */
  raise: string;
  beside?: string;
}

/** Popup for upgrading a skill or weapon: effect now, effect after the upgrade, and cost. */
export const growthPopup = ({ emblem, costs, raise, beside }: GrowthPopupOptions): Design =>
  piecePopup({ pages: { 满级: noYes }, emblem, facts: [fact('lb_lv', '3级')] }, [
    paragraph('lb_desc', '造成的伤害提高4%', { ...cream, height: 70 }),
    column({ gap: 10, on: growing }, [
      sectionTitle('下一级'),
      row({ height: 70, gap: 10, cross: 'start' }, [
        icon('升', { size: 32 }),
        paragraph('lb_next', '造成的伤害提高5%', { ...cream, grow: 1, height: 70 }),
      ]),
      row({ height: 50, gap: 14, main: 'centre' }, [
        costChip('icon_cost1', 'lb_cost1', costs[0], '320/20', { width: 216 }),
        costChip('icon_cost2', 'lb_cost2', costs[1], '86万/4万', { width: 216 }),
      ]),
    ]),
    row({ height: 96, gap: 14, main: 'centre', live: true }, [
      ...(beside ? [button.second('btn_beside', beside, { size: 'middle' })] : []),
      button('btn_up', raise, { size: 'middle', on: growing }),
    ]),
  ]);
