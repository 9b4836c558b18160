/** Lets PixiJS run without generating functions from text, which a strict content security policy forbids. */
import 'pixi.js/unsafe-eval';
