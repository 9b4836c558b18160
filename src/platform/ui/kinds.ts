/** Everything that a design can name. Importing this file makes the factory know it all. */
import './label';
import './picture';
import './loader';
