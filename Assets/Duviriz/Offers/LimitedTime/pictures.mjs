// A race against the clock at sunset: Palette.dark="#5a1a4a" .main="#ff7a4a" .light="#ffd9a0" .accent="#ffb01f"
import { coin, coinHeap, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, awning, cutOut, foreground, header, riches } from '../../../../art/drawing/offers.mjs';
import {
    at, ballOf, clip, disc, edge, faceOf, faint, gleam, group, materials, mirrored, path, placed, radial, rect, round, sideOf,
    solid, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gem, prop, ruby } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;

// A sand-glass in which coins run out. It stands on 0,0 and is 480 high.
const bulbs = 'M-122-428C-122-318-18-296-14-240-18-184-122-162-122-52H122C122-162 18-184 14-240 18-296 122-318 122-428z';
const running = each => placed(coin, each);
const cap = round(
    rect(-158, -24, 316, 52, 18, faceOf(gold), edge(gold.outline, 4)) + rect(-146, -14, 292, 10, 5, '#fff', faint(0.55)) +
        placed(disc(0, 0, 9, ballOf(ruby), edge(ruby.outline, 2.4)), [[-120, 12], [-60, 12], [0, 12], [60, 12], [120, 12]]),
    6, '#7a3400',
);
const post = round(rect(128, -446, 20, 412, 8, sideOf(gold), edge(gold.outline, 3.5)) + solid('M122-252h32v24h-32z', gold, 3), 4, '#7a3400');
const sandGlass =
    mirrored(post) +
    path(bulbs, radial('#fff6d8 .2, #ffd6b0 .7, #e88a6a', 0.4, 0.3, 0.8)) +
    group(
        path('M-130-330Q0-356 130-330V-240H-130z', '#f5a017') + at(0, -262, coinHeap(250, 92, 0.92, 5)) +
            running([[0, -232, 0.34], [2, -212, 0.38, 20], [-2, -190, 0.42, -20], [1, -166, 0.46, 12]]) + at(0, -44, coinHeap(250, 100, 0.92, 9)),
        clip(path(bulbs, '#000')),
    ) +
    path(bulbs, radial('#ffffff00 .6, #8a2a5a70', 0.45, 0.45, 0.62), edge('#a8405a', 4)) +
    gleam('M-98-404q-4 60 40 92M-98-88q6-36 34-58', 12, 0.75) + gleam('M104-396q0 26-10 44', 6, 0.6) +
    at(0, -452, cap) + at(0, -26, cap);

const hurrying = cook({ mood: moods.glad, lean: 8, kick: 46, behind: left(arm([76, 118], [92, 152])) + arm([88, 108], [112, 70], undefined, at(0, -34, prop(109103), 0.5)) });

export default {
    art: art(
        disc(300, 320, 290, radial('#fff3a6e0, #ffb84a90 .5, #ff7a4a00')) +
            cutOut(236, 596, sandGlass, 1.16, -5) +
            riches({ width: 570, height: 92, seed: 4 }) +
            cutOut(478, 410, hurrying, 0.98) +
            foreground([
                [66, 612, gem, 1.1, -16], [330, 620, coin, 1, -12], [592, 618, gem, 1, 14], [140, 636, coinStack(3), 1.1], [390, 640, coinStack(2), 1.1],
            ]) +
            placed(coin, [[40, 330, 0.8, -24], [474, 176, 0.85, 20], [572, 250, 0.6, 16]]) + placed(gem, [[436, 108, 0.7, -20]]) +
            twinkles([[66, 420, 1.1], [420, 60, 1.2], [560, 150, 1], [250, 500, 1.2]]),
    ),
    header: header(awning([materials.red, materials.ivory])),
};
