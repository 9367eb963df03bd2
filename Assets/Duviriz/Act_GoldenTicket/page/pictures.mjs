// A funfair at night: Palette.dark="#2c1260" .main="#7a2cb8" .light="#f0b0f8" .accent="#ff6fa0"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { art } from '../../../../art/drawing/offers.mjs';
import { epaulettes, headerFigure, showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, materials, picture, placed, rect, rimmed, shade, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, violet } from '../../../../art/drawing/treasure.mjs';
import { fairBehindTheTitle, fairground } from '../drawings/fair.mjs';
import { hatFullOfTickets } from '../drawings/hat.mjs';
import { passCard, tickets } from '../drawings/pass.mjs';

const { gold, red } = materials;
const cardSize = { width: 392, height: 452, tear: 196 };

const ringmaster = cook({
    mood: moods.joyful, lean: 3, hat: topHat(), clothes: showCoat() + epaulettes,
    behind: left(arm([78, 124], [98, 92], hands.open, '', red, gold)) + at(152, 16, tickets.golden, 0.76, -24) +
        arm([84, 124], [106, 58], hands.fist, '', red, gold),
});

export default {
    backdrop: headerScenery(fairBehindTheTitle),
    backdrop_full: picture(1600, 1080, fairground(), { density: 0.5 }),
    figure: headerFigure(ringmaster, { width: 380, x: 140, rim: '#fff3c8' }),
    // From head to foot, for the corner of a dialog.
    host: picture(460, 480, at(150, 196, shade(0, 220, 80) + rimmed(ringmaster, '#fff3c8', 3), 1.18), { density: 1.25 }),
    // What scrolls comes out from under the columns at its sides.
    side_shade: picture(32, 8, rect(0, 0, 32, 8, 0, across('#1a0840b0, #1a084000')), { density: 1 }),
    pass_gold: passCard('golden', cardSize),
    pass_super: passCard('super', cardSize),
    ticket_gold: picture(208, 120, at(102, 56, tickets.golden), { density: 1.25 }),
    ticket_blue: picture(208, 120, at(102, 56, tickets.blue), { density: 1.25 }),
    ticket_super: picture(208, 120, at(102, 56, tickets.diamond), { density: 1.25 }),
    art: art(at(320, 610, hatFullOfTickets) + twinkles([[96, 150, 2], [548, 190, 2.4], [236, 60, 1.6], [424, 330, 1.5]])),
    grand_chest: picture(
        200, 210,
        at(98, 200, shade(2, -3, 74) +
            rimmed(chest(red, at(0, 12, coinHeap(104, 52, 0.62, 4)) + at(0, -48, crown, 1, -6) +
            placed(gem, [[-40, -8, 0.62, -16], [42, -10, 0.62, 14]]), violet), '#fff3c8', 2.5), 1.34) +
            twinkles([[30, 40, 1.1], [176, 66, 0.9]]),
        { density: 1.5 },
    ),
};
