import { LayerQuestion, QuestionProxy } from '../wheels/question';

/** Asks before a round is reset that still has rewards. */
export class LuckStarTips extends QuestionProxy {
  override getUIClass = () => LayerLuckStarTips;
  override getUrl = () => 'ui://福星转盘/组件_福星_重置提示';
}

class LayerLuckStarTips extends LayerQuestion {}
