import { BatchTextureArray } from 'pixi.js';

/**
 * PixiJS notes in every batch all textures that it has ever drawn. Each screen brings new ones: in an hour of play the
 * notes would fill more memory than the screens.
 */
BatchTextureArray.prototype.clear = function () {
  this.ids = {};
  this.textures = [];
  this.count = 0;
};
