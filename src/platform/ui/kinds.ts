/** Everything that a design can name. Importing this file makes the factory know it all. */
import './button';
import './clip';
import './label';
import './list';
import './loader';
import './picture';
import './progress-bar';
import './slider';
import './toggle';
