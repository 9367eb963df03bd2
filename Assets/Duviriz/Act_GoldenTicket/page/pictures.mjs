// A funfair at night: Palette.dark="#2c1260" .main="#7a2cb8" .light="#f0b0f8" .accent="#ff6fa0"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import {
    bigTop, bigWheel, booth, bunting, carousel, coaster, firework, headerScenery, hills, starrySky,
} from '../../../../art/drawing/festive.mjs';
import { art } from '../../../../art/drawing/offers.mjs';
import { epaulettes, headerFigure, showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    across, at, down, faint, group, materials, picture, placed, rect, rimmed, shade, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, violet } from '../../../../art/drawing/treasure.mjs';
import { hatFullOfTickets } from '../drawings/hat.mjs';
import { passCard, tickets } from '../drawings/pass.mjs';

const { gold, red } = materials;
const flags = ['#ff6f9c', '#ffd23e', '#5cd0ff'];
const cardSize = { width: 392, height: 452, tear: 196 };

const ringmaster = cook({
    mood: moods.joyful, lean: 3, hat: topHat(), clothes: showCoat() + epaulettes,
    behind: left(arm([78, 124], [98, 92], hands.open, '', red, gold)) + at(152, 16, tickets.golden, 0.76, -24) +
        arm([84, 124], [106, 58], hands.fist, '', red, gold),
});

export default {
    backdrop: headerScenery(
        starrySky(1600, 170, 55) +
            at(452, 62, firework('#ff9ad8'), 0.62) + at(1150, 52, firework('#8fe0ff'), 0.5) + at(1340, 84, firework('#ffe27a'), 0.42) +
            rect(0, 150, 1600, 122, 0, down('#ffb0d800, #ffb08a90')) +
            group(at(300, 262, coaster(300, 130, '#7a2fb0')) + at(1020, 262, coaster(360, 120, '#7a2fb0', 6)), faint(0.75)) +
            hills(1600, 250, 272, '#7a2cb0', { seed: 9, step: 200 }) +
            at(172, 262, bigWheel()) + at(306, 262, booth()) + at(540, 264, booth(['#5fd0ff', '#f4fbff'], '#1c5fa0'), 0.8) +
            at(1440, 264, bigTop()) + at(1300, 264, carousel(), 0.9) + at(1090, 264, booth(['#ff7ab0', '#fff0f6'], '#8a1d4c'), 0.8) +
            hills(1600, 263, 272, '#4a1a8c', { height: 4 }) +
            bunting([60, -6], [540, -14], 22, flags, 9) + bunting([1060, -14], [1540, -6], 22, flags, 9),
    ),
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
