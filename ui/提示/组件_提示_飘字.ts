/*
 * The toast with default width and colour and no picture, saying that something was used.
 */
import { toast } from './toast';

export default toast('使用成功');
