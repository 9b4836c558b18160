import { shape } from '#design';
import { dragonBoat } from '../样板/festivals/festivals';
import { loginPage } from '../样板/festivals/login';

/** Login rewards as rice dumplings. */
export default loginPage({
  festival: dragonBoat,
  name: '粽香登录',
  day: { address: 'ui://端午粽意/组件_端午粽意_粽香登录_天', width: 152, height: 190, middle: [76, 129] },
  behind: [146, 392].map(top => shape('feastPole', { left: -20, right: -20, top, height: 26 })),
  places: [
    [130, 290],
    [360, 290],
    [590, 290],
    [130, 536],
    [360, 536],
    [590, 536],
    [360, 812, 1.35],
  ],
});
