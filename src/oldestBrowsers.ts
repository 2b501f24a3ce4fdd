// What the oldest browsers lack of the language, and the game uses. The linter (eslint.config.js) knows of it.
import 'core-js/modules/es.array.at';
import 'core-js/modules/es.array.find-last';
import 'core-js/modules/es.array.find-last-index';
import 'core-js/modules/es.object.has-own';
