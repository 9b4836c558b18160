import { createServices } from '#app/create-services';
import { ModelNeiZhiTips } from '#app/game/tip/model-nei-zhi-tips';
import { NeiZhiDialog } from '#app/game/tip/nei-zhi-dialog';
import { screenExample } from '#design/example';

export default screenExample(NeiZhiDialog, {
  prepare() {
    createServices();
    ModelNeiZhiTips.instance.cmd = {
      activityId: '1',
      jsonName: 'popupConfigRef',
      refId: 1,
      name: '西域商队',
      desc: '商队远道而来，奇珍异宝[color=#fe823f]限时三日[/color]出售，切莫错过。',
    };
  },
  typical: undefined,
});
