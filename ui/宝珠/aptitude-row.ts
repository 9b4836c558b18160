/*
 * Builds one attribute row for a given width, so that several lists can use the same design. Four
 * controllers act independently: 类型 picks one of two tags, 品质 styles the description through
 * inGrade, 极品 adds a word on pages 1 and 2 but none on 0, and 职业 dims the row's texts.
 */
import { component, type Design, row, text } from '#design';
import { gradePages, inGrade } from '../装备天命工坊/组件_宝珠_资质';

/**
 * Description and value share this style on page 1 of 职业, so they fade to 45% together.
 */
const off = { alpha: 0.45 };

/** An attribute of a bead. It has no effect on heroes of other classes. */
export const aptitudeRow = (width: number): Design =>
  component(
    {
      width,
      height: 44,
      pages: { 类型: ['0', '1'], 品质: gradePages, 极品: ['0', '1', '2'], 职业: ['0', '1'] },
    },
    [
      row({ left: 8, right: 12, top: 0, bottom: 0, gap: 8, live: true }, [
        row({ skin: 'tag', quality: 'red', width: 52, height: 28, main: 'centre', on: { 类型: '0' } }, [
          text.badge('固定'),
        ]),
        row({ skin: 'tag', quality: 'blue', width: 52, height: 28, main: 'centre', on: { 类型: '1' } }, [
          text.badge('附加'),
        ]),
        text.onTeal('文本_描述', '破甲', { size: 24, when: { ...inGrade, 职业: { 1: off } } }),
        text.good('极品', { size: 20, on: { 极品: '1' } }),
        text.good('满值', { size: 20, on: { 极品: '2' } }),
        text.value('文本_加成', '128', { grow: 1, align: 'right', size: 24, when: { 职业: { 1: off } } }),
      ]),
    ],
  );
