import { Slots } from '../Slots';

/* What the client keeps on the server. It names these slots itself. */

export const slots = new Slots('CLIENTDATA');
