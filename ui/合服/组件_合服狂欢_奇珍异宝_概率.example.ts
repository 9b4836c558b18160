/*
 * Shows the window with the lottery's chances through the shared festival examples, filled with
 * the prizes of `mergeCarnival`.
 */
import { MergeCarnivalExtract } from '#features/mergeCarnival/lottery';
import { MergeCarnivalMain } from '#features/mergeCarnival/main';
import { feastExamples, prizesOf } from '../样板/festivals/example-feast';

export default feastExamples(MergeCarnivalMain).window(
  MergeCarnivalExtract.windows.chances,
  prizesOf('mergeCarnival'),
);
