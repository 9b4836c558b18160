/*
 * Lists the chat faces and the chat limits; the number of a face gives its id, image name and text
 * code, as in `#7#`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';

const faces = 24;

export default {
  chatFaceRef: numbers(1, faces).map(refId => ({
    refId,
    faceIcon: `表情_${refId}.png`,
    faceinstead: `#${refId}#`,
  })),

  constantConfigRef: [
    { key: 'chatCD', value: 3 },
    { key: 'chatWordMax', value: 80 },
  ],
} satisfies Tables;
