// A cupboard of treasures: Palette.dark="#4a0a1e" .main="#b8203c" .light="#ffd9b0" .accent="#ffb81f"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, awning, cutOut, foreground, header, riches, sticker } from '../../../../art/drawing/offers.mjs';
import {
    at, ballOf, disc, down, each, edge, faceOf, glow, line, material, materials, mirrored, path, placed, radial, rect, round,
    sideOf, solid, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, crown, gem, gemHeap, heart, prop, violet } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;
const mahogany = material('#e0704a', '#b03a2c', '#74181e', '#420a14');

// Stands on 0,0, 400 wide and 500 high, with its doors open.
const shelves = [-334, -196, -58];
const light = path('M-168-446h336v420h-336z', radial('#ffd98a, #d8622a .5, #6a1420', 0.5, 0.4, 0.75));
const shelf = y => rect(-176, y, 352, 14, 4, faceOf(gold), edge(gold.outline, 2.6)) + rect(-168, y + 14, 336, 16, 0, down('#2a040c90, #2a040c00'));
const door = round(
    solid('M186-452 286-478V6L186-20z', mahogany, 4) +
    path('M204-424 268-440V-258L204-262zM204-234 268-230V-30L204-44z', 'none', edge(gold.base, 5)) +
        path('M204-424 268-440V-258L204-262zM204-234 268-230V-30L204-44z', down('#e0704a60, #42081460')) +
        disc(200, -248, 8, ballOf(gold), edge(gold.outline, 2.4)),
    7, '#2a040c', 0.55,
);
// What the pack holds, and nothing else.
const goods = [
    [-112, -388, prop(109101), 0.82], [0, -388, prop(109104), 0.92], [112, -388, prop(109101), 0.82],
    [-112, -248, prop(109103), 0.82], [0, -252, prop(109121), 0.84], [112, -248, prop(109103), 0.82],
    [-112, -112, prop(109121), 0.84], [0, -110, prop(109101), 0.82], [112, -112, prop(109121), 0.84],
];
const cupboard =
    mirrored(door) +
    round(rect(-196, -466, 392, 470, 14, sideOf(mahogany), edge(mahogany.outline, 4)), 8, '#2a040c') + light +
    each(shelves, shelf) + each(goods, ([x, y]) => glow(x, y + 4, 52, 46, '#fff0b0')) +
    each(goods, ([x, y, thing, scale]) => at(x, y, thing, scale)) +
    path('M-168-446h336v420h-336z', 'none', edge(gold.outline, 8)) + path('M-168-446h336v420h-336z', 'none', edge(gold.base, 4)) +
    round(solid('M-214-462Q-214-492-180-494-90-498-60-540 0-572 60-540 90-498 180-494 214-492 214-462z', mahogany, 4), 7, '#2a040c') +
    line('M-200-470h400M-170-486Q-80-490-50-530 0-556 50-530 80-490 170-486', gold.base, 5) + at(0, -514, crown, 0.9);

const treasure = at(0, 4, gemHeap(108, 52, 0.62)) + at(0, -50, crown, 0.7) + placed(coin, [[-42, -16, 0.42, -20], [44, -14, 0.42, 20]]);
const amazed = cook({ mood: moods.joyful, lean: -4, behind: left(arm([82, 96], [98, 46], hands.open)) + arm([82, 96], [98, 46], hands.open) });

export default {
    art: art(
        disc(320, 320, 310, radial('#ffd98ad0, #ff9a4a60 .5, #ff9a4a00')) +
            cutOut(320, 606, cupboard, 1.02) +
            riches({ width: 600, height: 78, seed: 4 }) +
            cutOut(118, 630, round(chest(violet, at(0, 4, gemHeap(100, 50, 0.72))), 4), 1.12) +
            foreground([
                [232, 634, coinStack(4), 1.1], [504, 636, coinStack(5), 1.1],
                [560, 636, coinStack(3), 1.1], [300, 626, gem, 1.2, -12],
                [360, 628, coin, 1, 10], [420, 630, gem, 1, 14], [602, 624, coin, 0.8, 14], [40, 630, coin, 0.8, -14],
            ]) +
            placed(coin, [[40, 420, 0.8, -24], [606, 400, 0.75, 20]]) + placed(gem, [[594, 300, 0.7, 20]]) +
            twinkles([[150, 100, 1.2], [500, 90, 1.2], [250, 250, 1], [400, 390, 1], [40, 300, 1]]),
    ),
    treasury: art(
        disc(320, 320, 310, radial('#ffe0ffd0, #d8a0ff60 .5, #d8a0ff00')) +
            cutOut(304, 220, amazed, 1.36) +
            riches({ width: 600, height: 110, seed: 4 }) +
            cutOut(304, 612, round(chest(violet, treasure), 3), 2.6) +
            foreground([
                [64, 634, coinStack(6), 1.15], [556, 636, coinStack(5), 1.15], [120, 640, coinStack(3), 1.15], [176, 628, gem, 1.4, -12],
                [430, 628, gem, 1.3, 14],
                [300, 630, coin, 1.1, -8], [496, 624, sticker(at(0, 0, heart, 1.3)), 1, 10],
            ]) +
            placed(gem, [[70, 330, 1, -20], [576, 240, 0.9, 18]]) + placed(coin, [[40, 430, 0.8, -24], [566, 400, 0.8, 20], [92, 250, 0.65, 14]]) +
            twinkles([[70, 200, 1.2], [540, 130, 1.2], [230, 400, 1.4], [410, 380, 1.3], [604, 480, 1]]),
    ),
    header: header(awning([materials.red, materials.gold])),
};
