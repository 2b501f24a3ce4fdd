import { EnumToString } from '../../src/game/data/EnumToString';
import { Template, type TableData } from '../../src/game/data/Template';
import { L } from '../../src/utils/L';
import { logging } from '../../src/utils/Log';

// Files of tests share their modules, so that these load once. Each file begins without the tables and texts
// that others have loaded.
Template['byId'].clear();
Template.data = {} as TableData;
L['langs'].clear();
L['oprates'].clear();
L['langsLoaded'] = L['opratesLoaded'] = EnumToString.isMerge = false;
logging.level = 1;
