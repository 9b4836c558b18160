import { createServices } from '#app/create-services';
import { Regist } from '#app/game/login/regist';
import { screenExample } from '#design/example';

export default screenExample(Regist, { prepare: createServices, typical: undefined });
