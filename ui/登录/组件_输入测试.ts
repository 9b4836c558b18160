/*
 * Dialog that takes a version to update to, in digits and dots.
 */
import { button, dialog, input } from '#design';

export default dialog('更新测试', {}, [
  input('input_version', '请输入版本号，留空则更新到下一版本', { allowed: '0-9.', maxLength: 20 }),
  button('btn_ok', '更新', { size: 'middle', self: 'centre' }),
]);
