// What only the pass's dialogs show, apart from its page, which opens far more often.
import { art } from '../../../../art/drawing/offers.mjs';
import { at, picture, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { fairground } from '../drawings/fair.mjs';
import { hatFullOfTickets } from '../drawings/hat.mjs';
import { passCard } from '../drawings/pass.mjs';
import { ringmaster } from '../drawings/ringmaster.mjs';

const cardSize = { width: 392, height: 452, tear: 196 };

export default {
    backdrop_full: picture(1600, 1080, fairground(), { density: 0.5 }),
    art: art(at(320, 610, hatFullOfTickets) + twinkles([[96, 150, 2], [548, 190, 2.4], [236, 60, 1.6], [424, 330, 1.5]])),
    // From head to foot, for the corner of a dialog.
    host: picture(480, 480, at(165, 196, shade(0, 220, 80) + rimmed(ringmaster, '#fff3c8', 3), 1.18), { density: 1.25 }),
    pass_gold: passCard('golden', cardSize),
    pass_super: passCard('super', cardSize),
};
