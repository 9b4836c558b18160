import { component, paragraph } from '#design';

export default component(
  { width: 612, skin: 'well', direction: 'column', hug: 10, padding: [10, 18], as: 'button' },
  [paragraph('文本_说明', '[color=#18bc1c]add[/color] 道具id 数量：获得道具', { rich: true, size: 24 })],
);
