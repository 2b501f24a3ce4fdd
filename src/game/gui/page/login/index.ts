// The pages that can show before the game itself is loaded.
import { OneButtonAlert } from '../common/OneButtonAlert';
import { Tips } from '../common/Tips';
import { Loading } from './Loading';
import { LoginAccount } from './LoginAccount';
import { LoginPage } from './LoginPage';
import { LoginServerList } from './LoginServerList';

export const loginPages = { Loading, LoginAccount, LoginPage, LoginServerList, OneButtonAlert, Tips };
