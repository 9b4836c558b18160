/** Import this file to register every kind of child that a design can contain. */
import './button';
import './clip';
import './clips/caravans';
import './clips/dice';
import './clips/effects';
import './clips/figures';
import './clips/shamblers';
import './drop-down';
import './list';
import './loader';
import './picture';
import './progress-bar';
import './rich-text';
import './slider';
import './text-input';
import './toggle';
