import { dialog, list, stack } from '#design';
import { stage } from './stage';

/** Preview of a hero with max-level skills. */
export default dialog('貂蝉', {}, [
  stage('展示_文字_绝代佳人'),
  stack({ height: 148, skin: 'tealPanel' }, [
    list('list_skill', 'ui://武将展示/组件_武将展示_技能', {
      left: 10,
      right: 10,
      top: 8,
      bottom: 8,
      layout: 'row',
      gap: 8,
      align: 'centre',
    }),
  ]),
]);
