// A cinema where the popcorn is gold: Palette.dark="#1a4a3a" .main="#2fb58a" .light="#d0f5e0" .accent="#ffb01f"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { playMark } from '../../../../art/drawing/emblems.mjs';
import { art, awning, cutOut, foreground, header, riches } from '../../../../art/drawing/offers.mjs';
import {
    at, clip, disc, each, edge, faceOf, faint, group, line, materials, path, placed, radial, rect, round, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { filmStrip } from '../../../../art/drawing/tokens.mjs';
import { gem } from '../../../../art/drawing/treasure.mjs';
import { tub } from '../../../../art/drawing/wares.mjs';

const { gold, navy } = materials;

const reel = round(
    disc(0, 0, 96, faceOf(navy), edge(navy.outline, 4)) + disc(0, 0, 82, '#7f8fd6', faint(0.35)) +
    times(5, index => at(0, 0, disc(0, -52, 21, '#1d2050', edge('#9aa8ea', 3)), 1, index * 72)) + disc(0, 0, 15, faceOf(gold), edge(gold.outline, 3)),
    7, '#0a0c30',
);

// Its hinge is at 0,0, and the open stick rises to the right.
const stripes = each([-14, 42, 98, 154], x => path(`M${x} 0h28l-20 34h-28z`, '#fff'));
const stick = round(rect(0, 0, 196, 34, 6, faceOf(navy), edge(navy.outline, 4)) + group(stripes, clip(rect(2, 2, 192, 30, 5, '#000'))), 4, '#0a0c30');
const clapper =
    round(rect(0, 0, 196, 140, 10, faceOf(navy), edge(navy.outline, 4)), 7, '#0a0c30') + at(0, 0, stick) +
    line('M14 58h50M14 112h40M134 112h46', '#9aa8ea', 4) +
    at(100, 86, playMark, 1.25) + at(0, -6, at(0, -34, stick), 1, -16) + disc(8, -2, 8, faceOf(gold), edge(gold.outline, 2.6));

export default {
    art: art(
        disc(320, 320, 310, radial('#fff6b8e0, #b8f5c880 .5, #b8f5c800')) +
            cutOut(286, 200, filmStrip, 3.3, -12) + cutOut(476, 214, reel, 1.06) +
            riches({ width: 600, height: 110, seed: 4 }) +
            cutOut(270, 616, tub, 1.12, -4) + cutOut(416, 470, clapper, 0.98, 7) +
            foreground([
                [82, 636, coinStack(6), 1.15], [140, 640, coinStack(3), 1.15], [420, 638, coinStack(4), 1.15], [582, 638, coinStack(5), 1.15],
                [200, 630, gem, 1.1, -12], [350, 628, coin, 1.1, 8], [510, 630, coin, 1, -14],
            ]) +
            placed(coin, [[80, 250, 1, -24], [130, 130, 0.8, 20], [206, 66, 0.7, -10], [410, 60, 0.7, 16], [596, 330, 0.8, -20],
                [56, 400, 0.75, 30]]) +
            twinkles([[60, 160, 1.2], [330, 90, 1.2], [590, 110, 1.2], [150, 320, 1.3]]),
    ),
    header: header(awning([materials.green, materials.ivory])),
};
