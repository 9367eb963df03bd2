// Palette.dark="#7a1f4a" .main="#ff9ab8" .light="#ffe4ec" .accent="#ffb01f"
// What lies in the pig of `../look_…/` and before it, and where its middle is from that of `pig_pink_behind_…`: `belly_…` at
// 0,-104, `pig_pink_front_…` at 0,-100, and `heap_…`, which lies at its feet, at 0,-164.
import { coin, coinHeap, coinStack } from '../../../../art/drawing/coins.mjs';
import { cutOut, foreground, ground, header, icing } from '../../../../art/drawing/offers.mjs';
import { bankPig } from '../../../../art/drawing/piggy.mjs';
import {
    at, ballOf, disc, edge, faceOf, line, material, materials, mirrored, oval, picture, placed, radial, rect, round,
    sideOf, solid, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gem, gemHeap, heart, violet } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;
const density = 1.25;

const bellyful = fill => picture(260, 136, at(130, 154, bankPig().diamonds(fill), 1.06), { density });
const heap = (width, height) => picture(width + 16, 120, at(width / 2 + 8, 116, gemHeap(width, height, 0.95, 8)), { density });

// A velvet cushion to stand on, 460 wide, with its top at 0,0.
const velvet =
    round(solid('M-206 6C-250-6-250 86-206 84-100 104 100 104 206 84 250 86 250-6 206 6 100 26-100 26-206 6z', violet, 4), 10, '#1c0a4a', 0.55) +
    round(oval(0, 12, 204, 30, faceOf(violet), edge(violet.outline, 3.5)), 5, '#1c0a4a') + line('M-222 46Q0 92 222 46', gold.outline, 9) +
    line('M-222 46Q0 92 222 46', gold.base, 5) +
    mirrored(disc(222, 44, 13, ballOf(gold), edge(gold.outline, 3)) + line('M216 60l-6 34M223 62v36M230 60l6 32', gold.base, 5));

// Breaks it open. It leans to the left.
const hammer = round(
    rect(-9, -20, 18, 190, 7, sideOf(materials.pine), edge(materials.pine.outline, 3.5)) +
    rect(-64, -60, 128, 58, 12, faceOf(gold), edge(gold.outline, 4)) +
        rect(-76, -66, 22, 70, 8, faceOf(gold), edge(gold.outline, 4)) + rect(54, -66, 22, 70, 8, faceOf(gold), edge(gold.outline, 4)) +
        at(0, -31, heart, 0.72),
    5, '#5a2a00',
);

export default {
    belly_1: bellyful(0.2),
    belly_2: bellyful(0.6),
    belly_3: bellyful(1),
    heap_1: heap(152, 40),
    heap_2: heap(288, 56),
    heap_3: heap(404, 78),
    // Behind the pig: it stands on the cushion when both have the same middle.
    scene: picture(640, 660,
        disc(320, 320, 310, radial('#fff0d8e0, #ffc0d880 .5, #ffc0d800')) + ground(320, 632, 300) +
            cutOut(78, 430, hammer, 0.84, -16) +
            at(320, 640, coinHeap(600, 62, 1.15, 4)) + cutOut(320, 516, velvet, 1.05) +
            foreground([[58, 634, coinStack(5), 1.15], [586, 638, coinStack(4), 1.15], [116, 626, gem, 1.2, -12], [520, 628, gem, 1.1, 12],
                [196, 636, coin, 1, 8], [450, 636, coin, 0.9, -12]]) +
            placed(gem, [[60, 300, 1, -20], [566, 190, 0.9, 18], [120, 120, 0.8, 12]]) + placed(coin, [[600, 420, 0.8, -24], [500, 84, 0.75, 20]]) +
            placed(heart, [[86, 208, 0.7, -14], [590, 320, 0.7, 14]]) +
            twinkles([[150, 240, 1.1], [520, 300, 1.1], [300, 40, 1.2], [610, 110, 1]]),
        { density },
    ),
    header: header(icing(material('#ffd9e6', '#ff8fb4', '#dc4c80', '#8a1f4e'))),
};
