import { at, picture } from '../../../../art/drawing/screens.mjs';
import { passCard, tickets } from '../drawings/pass.mjs';

export default {
    pass_panel: passCard('golden', { width: 316, height: 524, tear: 256 }),
    pass_ticket: picture(250, 144, at(122, 66, tickets.golden, 1.18), { density: 1.5 }),
};
