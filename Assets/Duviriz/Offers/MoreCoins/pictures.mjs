// A pot that boils over with coins: Palette.dark="#5c3208" .main="#f2a92a" .light="#fff0b8" .accent="#e0483a"
import { coin, coinHeap, coinStack, flatCoin } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, cutOut, foreground, header, icing, riches } from '../../../../art/drawing/offers.mjs';
import { at, disc, edge, faceOf, line, materials, path, placed, radial, round, twinkles } from '../../../../art/drawing/screens.mjs';
import { gem, pot, ruby } from '../../../../art/drawing/treasure.mjs';

const ladle =
    line('M0 40V-50', '#56688a', 12) + line('M0 40V-50', '#cfdbe9', 7) +
    path('M-30-66Q-28-32 0-32T30-66z', faceOf(materials.steel), edge(materials.steel.outline, 3)) +
    placed(coin, [[-12, -74, 0.55, -14], [12, -74, 0.55, 14], [0, -84, 0.6]]);
const amazed = cook({ mood: moods.joyful, lean: 5, behind: left(arm([80, 104], [106, 62], hands.open)) +
    arm([80, 108], [108, 74], hands.fist, ladle) });

// Coins that run over the rim.
const spilling = placed(flatCoin,
    [[-104, -150, 1, -50], [-122, -110, 1, -70], [-96, -176, 1, -24], [100, -172, 1, 26], [118, -136, 1, 58], [124, -94, 1, 76], [60, -160, 1, 10],
        [-50, -160, 1, -8]]);

export default {
    art: art(
        disc(320, 330, 310, radial('#fffbd8e0, #fff0a080 .5, #fff0a000')) +
            cutOut(316, 216, amazed, 1.36) +
            riches({ width: 600, height: 84, seed: 4 }) +
            cutOut(320, 608, round(pot(ruby, at(0, 4, coinHeap(118, 58, 0.52, 6))), 3), 2.5) + at(320, 606, spilling, 1.08) +
            foreground([
                [64, 634, coinStack(6), 1.15], [120, 640, coinStack(3), 1.15], [562, 634, coinStack(7), 1.15], [500, 640, coinStack(4), 1.15],
                [188, 626, gem, 1.1, -12], [438, 628, gem, 1, 12], [320, 630, coin, 1.1, -8],
            ]) +
            placed(coin, [[74, 300, 1, -24], [566, 280, 0.95, 20], [116, 200, 0.7, 16], [520, 150, 0.65, -10], [40, 420, 0.75, 30],
                [606, 410, 0.8, -20]]) +
            twinkles([[60, 220, 1.1], [590, 200, 1.2], [240, 400, 1.3], [430, 440, 1.2]]),
    ),
    header: header(icing(materials.gold)),
};
