/*
 * Lets greyed and coloured objects use the same batch shader by patching PixiJS's default batcher
 * when this module is loaded. Packing adds a mark to the texture number of greyed elements; the
 * vertex shader turns it into a flag and restores the number, and the fragment shader averages the
 * colour channels where the flag is set.
 */
import {
  type BLEND_MODES,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js';
import { greyBlending } from './grey-blending';

/** Added to a texture's number in a batch to mark it as greyed. Batches have fewer textures than this. */
const greyMark = 64;

/**
 * Texture 5 of a greyed object arrives as 69: `step` gives 1, and subtracting 64 restores 5. Other
 * numbers stay below 64 and give 0. The bit must follow the texture bit, which sets `vTextureId`.
 */
const greyBit = {
  name: 'grey-bit',
  vertex: {
    header: 'out float vGrey;',
    main: `
      vGrey = step(${greyMark}.0, vTextureId);
      vTextureId -= vGrey * ${greyMark}.0;
    `,
  },
  fragment: {
    header: 'in float vGrey;',
    end: 'finalColor.rgb = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(1.0 / 3.0))), vGrey);',
  },
};

class GreyingShader extends Shader {
  constructor(readonly maxTextures: number) {
    super({
      glProgram: compileHighShaderGlProgram({
        name: 'batch',
        bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), greyBit, roundPixelsBitGl],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

/**
 * Shared by all batchers and created at the first `begin`, which supplies the texture limit.
 */
let shader: GreyingShader | undefined;

// PixiJS creates the batchers itself, so their prototype is patched instead of using a subclass.
const { begin, packAttributes, packQuadAttributes } = DefaultBatcher.prototype;

DefaultBatcher.prototype.begin = function () {
  shader ??= new GreyingShader(this.maxTextures);
  this.shader = shader;
  begin.call(this);
};

DefaultBatcher.prototype.packAttributes = function (element, floats, integers, index, texture) {
  packAttributes.call(this, element, floats, integers, index, marked(texture, element.blendMode));
};

DefaultBatcher.prototype.packQuadAttributes = function (element, floats, integers, index, texture) {
  packQuadAttributes.call(this, element, floats, integers, index, marked(texture, element.blendMode));
};

function marked(texture: number, blendMode: BLEND_MODES): number {
  return blendMode === greyBlending ? texture + greyMark : texture;
}
