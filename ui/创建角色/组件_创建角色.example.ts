import { screenExample } from '../../design/example';
import { createServices } from '../../src/app/create-services';
import { Regist } from '../../src/app/game/login/regist';

export default screenExample(Regist, { prepare: createServices, typical: undefined });
