import { shopPack } from '../佳节/gift-shop';

export default shopPack(4);
