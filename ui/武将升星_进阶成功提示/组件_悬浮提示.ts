/*
 * Shows a short toast; its text here is a sample.
 */
import { toast } from '../提示/toast';

export default toast('扩充成功，背包上限+5');
