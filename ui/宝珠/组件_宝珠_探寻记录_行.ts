/*
 * Shows one exploration record as a pip and a rich text, which shrinks to fit its height of 38.
 */
import { component, shape, text } from '#design';

export default component({ width: 544, height: 44 }, [
  shape('pip', { left: 6, centre: 'y', width: 18, height: 18 }),
  text.onTeal('title', '{name=拔山客} 寻得 {item=极品 沧海明珠*1}', {
    left: 36,
    right: 4,
    centre: 'y',
    size: 25,
    rich: true,
    fit: 'shrink',
    height: 38,
  }),
]);
