// Diamonds burst from a screen: Palette.dark="#1c1a5e" .main="#5a5ff0" .light="#d6d9ff" .accent="#2fd0f5"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { playMark, television } from '../../../../art/drawing/emblems.mjs';
import { art, cutOut, foreground, ground, header, icing } from '../../../../art/drawing/offers.mjs';
import { at, disc, materials, placed, radial, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem, gemHeap, violet } from '../../../../art/drawing/treasure.mjs';

const screen = disc(0, 0, 30, radial('#fff, #c8f4ff .5, #6fd0ff00'));

export default {
    art: art(
        disc(320, 300, 310, radial('#e8fbffe0, #8fe0ff80 .5, #8fe0ff00')) +
            cutOut(300, 268, round(television(violet, screen), 3), 3.8, -4) +
            cutOut(200, 290, gem, 2.2, -26) + cutOut(352, 276, gem, 2.2, 24) + cutOut(268, 238, gem, 3.4, -4) +
            ground(320, 630, 310) + at(320, 636, gemHeap(610, 180, 1.5)) +
            cutOut(500, 420, playMark, 2.6) +
            foreground([[86, 634, coinStack(5), 1.15], [560, 636, coinStack(4), 1.15], [220, 620, coin, 1.1, -12], [400, 624, coin, 0.9, 12]]) +
            placed(gem, [[70, 330, 1.5, -24], [590, 340, 1.3, 20], [44, 200, 0.8, 16], [600, 190, 0.9, -16], [520, 60, 1, 14], [110, 70, 0.9, -12]]) +
            twinkles([[320, 180, 1.5], [60, 110, 1.2], [580, 110, 1.2], [200, 480, 1.4], [420, 470, 1.2]]),
    ),
    header: header(icing(materials.navy)),
};
