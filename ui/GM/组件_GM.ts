/*
 * Lays out the command window from top to bottom: a list, a row to type and send a command, and a
 * row of test buttons.
 */
import { button, dialog, input, list, part, row, stack } from '#design';

/**
 * Makes one button of the bottom row. The equal `grow` lets them share its width.
 */
const test = (name: string, label: string) => button.second(name, label, { size: 'small', grow: 1 });

/** GM console for developers and testers. */
export default dialog('测试命令', { width: 680 }, [
  stack({ height: 620 }, [
    list('list', 'ui://GM/组件_GM_行', { left: 0, right: 0, top: 0, bottom: 0, gap: 6 }),
    part('pos', { left: 306, bottom: 0, width: 1, height: 1 }, []),
  ]),
  row({ gap: 12 }, [
    input('文本_GM', '输入命令', { grow: 1, height: 66 }),
    button('按钮_确定', '执行', { size: 'middle', width: 150 }),
  ]),
  row({ gap: 8 }, [
    test('按钮_测试', '城主府'),
    test('按钮_测试1', '中秋'),
    test('按钮_测试2', '武将'),
    test('按钮_测试3', '三V三'),
    test('按钮_测试4', '立绘'),
  ]),
]);
