/*
 * Builds a dialog with two sections of credits, the first of them rich text with clickable font
 * names.
 */
import { column, dialog, paragraph, text } from '#design';

/**
 * link('sans', …) points to event:sans. The label goes in unescaped, so it must not contain markup
 * characters.
 */
const link = (target: string, label: string) => `<a href='event:${target}'>${label}</a>`;

const fonts = [
  `${link('sans', '思源黑体 Noto Sans SC')}`,
  `${link('serif', '思源宋体 Noto Serif SC')}`,
  `${link('brush', '马善政楷书 Ma Shan Zheng')}`,
  '依 SIL Open Font License 1.1 许可使用。',
];

/** Credits of the fonts. */
export default dialog('鸣谢', {}, [
  column({ gap: 8 }, [text.h2('字体'), paragraph('text_fonts', fonts.join('<br/>'), { rich: true })]),
  column({ gap: 8 }, [text.h2('其他'), paragraph('画面、音乐与文字均为本游戏原创。')]),
]);
