// Fast forward: Palette.dark="#33206e" .main="#8a6cf2" .light="#dcd2ff" .accent="#2fd6c3"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { television } from '../../../../art/drawing/emblems.mjs';
import { art, cutOut, foreground, header, icing, riches, sticker } from '../../../../art/drawing/offers.mjs';
import {
    at, ballOf, disc, edge, faceOf, faint, gleam, line, materials, picture, placed, radial, rect, round, sideOf, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gem, violet } from '../../../../art/drawing/treasure.mjs';
import { skipMark, skipToken } from '../../../../art/drawing/wares.mjs';

const { gold, green, orange, red, teal } = materials;

const key = (x, y, colour, size = 13) => disc(x, y + 3, size, colour.outline) + disc(x, y, size, ballOf(colour), edge(colour.outline, 2));
const remote =
    round(rect(-62, -190, 124, 380, 44, sideOf(violet), edge(violet.outline, 4)), 8, '#1c0a5a') +
    rect(-48, -176, 96, 352, 34, '#5a2cae', faint(0.35)) +
    key(-28, -150, red, 12) + key(28, -150, teal, 12) +
    disc(0, -66, 50, orange.outline) + disc(0, -72, 50, faceOf(orange), edge(orange.outline, 3.5)) +
    at(0, -72, skipMark('#fff', orange.outline), 1.2) + gleam('M-36-92q8-18 26-22', 6, 0.8) +
    placed(key(0, 0, gold, 12), [[-30, 12], [0, 12], [30, 12], [-30, 48], [0, 48], [30, 48]]) + key(0, 104, green, 22) +
    line('M-8 104h16M0 96v16', '#fff', 4);

const clicking = cook({ mood: moods.winking, lean: -5, behind: left(arm([80, 104], [106, 62], hands.open)) + arm([84, 110], [104, 84]) });

export default {
    art: art(
        disc(320, 320, 300, radial('#e4dcffd0, #c8b8ff60 .5, #c8b8ff00')) +
            cutOut(206, 226, round(television(violet, skipMark(orange.base, orange.outline)), 3), 3, -8) +
            riches({ width: 580, height: 100, seed: 4 }) +
            cutOut(236, 432, clicking, 1.02) +
            cutOut(470, 392, remote, 1.08, 14) +
            foreground([
                [96, 566, sticker(skipToken), 1.15, -14], [178, 600, sticker(skipToken), 1, 8], [392, 604, sticker(skipToken), 1.05, -6],
                [560, 596, sticker(skipToken), 1.1, 16],
                [40, 622, gem, 1, -14], [300, 632, coinStack(2), 1.1], [476, 632, coinStack(4), 1.1], [250, 624, coin, 0.9, 10],
            ]) +
            cutOut(448, 96, skipToken, 0.8, 16) + cutOut(566, 150, skipToken, 0.62, -18) +
            twinkles([[60, 420, 1.1], [400, 60, 1.2], [590, 260, 1], [330, 250, 1.2]]),
    ),
    header: header(icing(materials.lilac)),
    // For the larger pack.
    tokens: picture(200, 140, foreground([[54, 88, sticker(skipToken), 0.92, -16], [148, 90, sticker(skipToken), 0.92, 14],
        [100, 62, sticker(skipToken), 1.22]])),
};
