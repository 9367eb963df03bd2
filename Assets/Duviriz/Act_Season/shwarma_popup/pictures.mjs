// The evening market's dialogs: Palette.dark="#3b1650" .main="#c2502c" .light="#ffe2a8" .accent="#ff9a2e"
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { headerScenery, porthole } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, edge, glow, line, path, picture, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { seasonToken } from '../../../../art/drawing/tokens.mjs';
import { chest, confetti, crown, gem, gemHeap, goldStar, ruby } from '../../../../art/drawing/treasure.mjs';
import { saffron, spit, string, wine } from '../drawings/bazaar.mjs';
import { leyla, leylaWins, marketFigures, roasting } from '../drawings/market_people.mjs';
import { skyline, view, wholeMarket } from '../drawings/moonlight.mjs';
import { cup, flame, jug } from '../drawings/prizes.mjs';
import { lagoon } from '../drawings/tents.mjs';

const lamp = path('M-24 4Q-20 20 0 20T22 6q12-2 14-12l-12 3Q8-8-12-8-24-6-24 4zM-8-9q6-12 14 0M-10 21h20l4 6h-28z', 'none', edge('#fff', 4));
const token = seasonToken;

export default {
    poster: picture(560, 520, porthole(view, '#ffb02e', '#1e0a40') + at(280, 268, rimmed(roasting, '#fff', 3), 1.12), { density: 1.25 }),
    header: headerScenery(skyline),
    figure: headerFigure(leylaWins, { width: 340, x: 160 }),
    pattern: patternOf(lamp),

    complete: picture(620, 460, glow(310, 240, 300, 220, '#ffe0a0') + shade(310, 424, 290, 30) + at(308, 366, rimmed(wholeMarket, '#fff', 4), 0.9) + at(310, 262, rimmed(leylaWins, '#fff', 3), 0.56) +
        at(170, 362, rimmed(marketFigures.friends, '#fff', 2), 1.15) + at(450, 362, rimmed(marketFigures.travellers, '#fff', 2), 1.15) + confetti([[60, 60, 20], [130, 30, -30], [500, 40, 50], [560, 90, 10], [40, 170, 70], [590, 190, -20], [220, 22, 40], [400, 20, -50]]), { density: 1.5 }),

    pack_low: picture(300, 260, shade(150, 240, 110, 14) + at(116, 238, jug(wine, coinHeap(92, 40, 0.6)), 1.2) + at(214, 238, coinHeap(120, 42, 0.7)) + at(222, 196, gem, 1.2, 12) + at(46, 222, token, 0.42, -14) + twinkles([[50, 60, 1], [250, 120, 0.8]]), { density: 1.5 }),
    pack_low_2: picture(300, 260, shade(150, 240, 124, 14) + at(92, 234, jug(lagoon, gemHeap(92, 44, 0.62)), 1.16) + at(204, 236, jug(wine, coinHeap(92, 44, 0.6)), 1.28) + at(150, 240, gemHeap(110, 34, 0.6)) + at(268, 222, token, 0.42, 12) + twinkles([[30, 50, 1], [276, 50, 0.9]]), { density: 1.5 }),
    pack_high: picture(300, 260, shade(150, 240, 124, 14) + at(150, 232, jug(saffron, gemHeap(96, 50, 0.68)), 1.46) + at(56, 240, coinHeap(100, 42, 0.7)) + at(244, 240, coinHeap(100, 42, 0.7, 5)) + at(254, 198, token, 0.46, 12) + twinkles([[50, 70, 1.2], [256, 40, 1]]), { density: 1.5 }),
    pack_high_2: picture(300, 260, shade(150, 240, 134, 14) + at(150, 232, chest(wine, at(0, 0, gemHeap(104, 52, 0.7)) + at(4, -56, crown, 0.9, 8), ruby), 1.62) + at(54, 240, gemHeap(90, 34, 0.62)) + at(248, 240, coinHeap(96, 40, 0.7)) + at(246, 194, token, 0.46, 14) + twinkles([[40, 60, 1.2], [262, 60, 1]]), { density: 1.5 }),

    tips_1: picture(300, 240, glow(150, 130, 140, 108, '#ffe27a') + at(112, 112, rimmed(leyla(), '#fff', 3), 0.56) + at(232, 150, rimmed(spit, '#fff', 3), 0.86) + at(246, 44, goldStar, 1, 12) + twinkles([[34, 40, 1], [276, 200, 0.8]]), { density: 1.5 }),
    // Win after win, the flame grows.
    tips_2: picture(300, 240, glow(200, 120, 110, 110, '#ffb050') + at(52, 176, rimmed(flame, '#fff', 3), 0.8) + at(126, 156, rimmed(flame, '#fff', 3), 1.25) + at(224, 124, rimmed(flame, '#fff', 3), 2) + line('M30 220Q150 232 262 212', '#c2502c', 9) + path('M256 190l38 18-32 26z', '#c2502c', edge('#c2502c', 5)) + twinkles([[60, 60, 1], [284, 40, 0.9]]), { density: 1.5 }),
    race: picture(300, 330, glow(150, 170, 146, 150, '#ffe0a0') + at(128, 304, rimmed(cup, '#fff', 4), 1.4) + at(232, 292, rimmed(spit, '#fff', 4), 0.98) + at(150, 18, string([-140, 0], [140, 0], 8, 20)) + twinkles([[44, 130, 1.2], [216, 90, 0.8]]), { density: 1.5 }),
};
