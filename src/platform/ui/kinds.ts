/** Everything that a design can name. Importing this file makes the factory know it all. */
import './button';
import './caravan-clips';
import './clip';
import './dice-clips';
import './drop-down';
import './effect-clips';
import './figure-clips';
import './rich-text';
import './text-input';
import './list';
import './loader';
import './picture';
import './progress-bar';
import './shambler-clips';
import './slider';
import './toggle';
