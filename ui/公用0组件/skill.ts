import { component, type Design, type Element, icon, noneSome, noYes, picture, shape, text } from '#design';
import { inset } from './cell';

const side = 88;

interface SkillForm {
  isNamed?: boolean;
  /** Default: `true`. */
  hasLevel?: boolean;
  pages?: Design['controllers'];
  /** Element below the picture. */
  background?: Element;
  more?: readonly Element[];
  /** Changes of the picture on some pages. */
  when?: Record<string, Record<string, { grayed: boolean }>>;
}

/** A skill's icon with its level, and optionally its name. */
export function skill({
  isNamed = false,
  hasLevel = true,
  pages = {},
  background,
  more = [],
  when,
}: SkillForm = {}): Design {
  const place = { width: side, height: side, centre: 'x', top: 0 } as const;
  return component(
    {
      width: isNamed ? 124 : side,
      height: isNamed ? side + 36 : side,
      pages: { ...(hasLevel && { 等级: noYes }), ...pages },
    },
    [
      background,
      picture('icon', '技能_攻击', { ...(isNamed ? place : inset(0)), when }),
      hasLevel &&
        text.count('lb_lv', '5', {
          right: isNamed ? 26 : 8,
          bottom: isNamed ? 36 : 0,
          size: 26,
          on: { 等级: '是' },
        }),
      ...more,
      isNamed
        ? text('lb_name', '银枪破阵', {
            left: 0,
            right: 0,
            top: side + 4,
            height: 32,
            align: 'centre',
            size: 22,
          })
        : undefined,
    ].filter(element => !!element),
  );
}

const marks = ['锁', '开锁', '升', '叉', '勾'];
const markPages = ['锁定', '未锁定', '可提升', '不如', '新', '无'];

/** A horse's skill: a mark on the corner shows whether it is locked or better, and a text why it isn't active. */
export function horseSkill(isNamed = false): Design {
  const right = isNamed ? 14 : -4;
  return skill({
    isNamed,
    background: shape('slot', { left: right < 0 ? 0 : 18, top: 0, width: side, height: side }),
    when: { 变灰: { 是: { grayed: true } } },
    pages: { 变灰: noYes, 右下角标识: markPages, 条件: noneSome },
    more: [
      ...marks.map((name, index) =>
        icon(name, { size: 32, right, top: side - 28, on: { 右下角标识: markPages[index] } }),
      ),
      text.count('lb_upgrade', '', {
        left: isNamed ? 20 : 2,
        width: side - 4,
        top: 4,
        height: side - 8,
        size: 19,
        fit: 'wrap',
        align: 'centre',
        valign: 'middle',
        on: { 条件: '有' },
      }),
    ],
  });
}
