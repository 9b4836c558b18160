import { MergeCarnivalExtract } from '#features/mergeCarnival/lottery';
import { MergeCarnivalMain } from '#features/mergeCarnival/main';
import { feastExamples, prizesOf } from '../节庆/example-feast';

export default feastExamples(MergeCarnivalMain).window(
  MergeCarnivalExtract.windows.chances,
  prizesOf('mergeCarnival'),
);
