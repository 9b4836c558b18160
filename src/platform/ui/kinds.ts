/** Everything that a design can name. Importing this file makes the factory know it all. */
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
