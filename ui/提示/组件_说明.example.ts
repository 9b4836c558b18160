/*
 * Shows NormalInfo with the help text guajishuoming, which needs no server or player, only the
 * created services.
 */
import { NormalInfoType } from '#app/enum/help-text';
import { NormalInfo } from '#app/game/normal/normal-info';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

export default screenExample(NormalInfo, {
  prepare: createServices,
  typical: NormalInfoType.guajishuoming,
});
