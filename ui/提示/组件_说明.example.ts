import { createServices } from '#app/create-services';
import { NormalInfoType } from '#app/enum/help-text';
import { NormalInfo } from '#app/game/normal/normal-info';
import { screenExample } from '#design/example';

export default screenExample(NormalInfo, {
  prepare: createServices,
  typical: NormalInfoType.guajishuoming,
});
