// npm run check: types, lint and format, without a test.
import { buildContent, check, installPackages } from './setup.mjs';

installPackages();
// The compiler reads the types of scenes, which the content's build writes.
buildContent();
check();
