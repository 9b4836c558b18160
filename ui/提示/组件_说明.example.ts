import { screenExample } from '../../design/example';
import { createServices } from '../../src/app/create-services';
import { NormalInfoType } from '../../src/app/game/enum/help-text';
import { NormalInfo } from '../../src/app/game/normal/normal-info';

export default screenExample(NormalInfo, {
  prepare: createServices,
  typical: NormalInfoType.guajishuoming,
});
