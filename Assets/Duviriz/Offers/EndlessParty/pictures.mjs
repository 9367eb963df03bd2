// A party that climbs from gift to gift: Palette.dark="#5a0f6a" .main="#ff5fb0" .light="#ffd6ee" .accent="#ffc21f"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { art, pennants, cutOut, foreground, ground, header, sticker } from '../../../../art/drawing/offers.mjs';
import {
    at, disc, each, edge, faceOf, gleam, line, material, materials, path, picture, placed, radial, rect, round, solid, star,
    twinkles,
} from '../../../../art/drawing/screens.mjs';
import { chest, confetti, gem, gemHeap, gift, goldStar, heart, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { balloon } from '../../../../art/drawing/wares.mjs';

const { gold, orange, teal, yellow } = materials;
const pink = material('#ffc0e0', '#ff7cba', '#dc4c98', '#92245e');

// One step of the ladder, with its top at 0,0.
const step = (width, height, colour) =>
    round(rect(-width / 2, 0, width, height, 10, faceOf(colour), edge(colour.outline, 3.5)), 6, '#3a0a5a') +
    rect(-width / 2 - 8, -10, width + 16, 28, 11, faceOf(gold), edge(gold.outline, 3)) + gleam(`M${-width / 2 + 4}-3h${width * 0.5}`, 3.5, 0.9);

const hat =
    at(4, -62,
        solid('M-40 8 2-112 46 2Q4 24-40 8z', teal, 3) +
        each([[-22, -16], [10, -10], [-4, -48], [20, -40], [4, -78]], ([x, y], index) => disc(x, y, 6.5, ['#fff', '#ffd23f', '#ff6fa8'][index % 3])) +
            at(2, -114, path(star(9, 19, 8, 2), '#ffd23f', edge(gold.outline, 2.4))) + line('M-42 8Q4 26 48 2', '#fff', 7), 1, 6);
const dancing = cook({ mood: moods.joyful, lean: 5, kick: 38, hat, behind: left(arm([82, 96], [98, 46], hands.open)) +
    arm([82, 96], [98, 46], hands.open) });

// From one card to the next.
const arrow = disc(0, 0, 16, faceOf(gold), edge(gold.outline, 2.4)) + line('M-4-7 4 0-4 7', '#fff', 5.5);

export default {
    art: art(
        disc(320, 300, 310, radial('#fff0b8d0, #ffc0e060 .5, #ffc0e000')) +
            placed(balloon(ruby), [[70, 240, 1.05, -12]]) + placed(balloon(materials.blue), [[132, 160, 1.15, -4]]) +
            placed(balloon(yellow), [[190, 96, 0.92, 6]]) +
            placed(balloon(violet), [[590, 250, 0.95, 10]]) +
            ground(320, 634, 300) +
            cutOut(0, 0, at(478, 386, step(196, 254, violet)) + at(304, 464, step(190, 176, pink)) + at(124, 546, step(190, 94, teal))) +
            cutOut(480, 188, dancing, 0.9) +
            cutOut(306, 456, round(chest(materials.blue, at(0, 2, gemHeap(100, 56, 0.76))), 4), 1.18) +
            cutOut(124, 538, round(gift(orange, ruby), 4), 1.18, -3) +
            foreground([
                [60, 632, coinStack(3), 1.1], [206, 630, sticker(gem), 1.1, -12], [268, 636, coinStack(5), 1.1], [330, 624, coin, 1, 10],
                [432, 640, coinStack(2), 1.1], [560, 634, coinStack(4), 1.1],
                [500, 612, sticker(heart), 1.2, 12],
            ]) +
            each([[124, 594, '1'], [304, 560, '2'], [478, 520, '3']], ([x, y]) => at(x, y, goldStar, 0.9)) +
            confetti([[40, 100, 30], [250, 40, -30], [340, 90, 60], [390, 230, 12], [30, 340, 80], [610, 120, 20], [290, 190, 50], [600, 380, 40],
                [230, 260, -20], [350, 300, 30], [60, 450, -40]].map(([x, y, turn]) => [x, y, turn])) +
            twinkles([[250, 130, 1.2], [370, 150, 1], [240, 380, 1.2], [590, 60, 1]]),
    ),
    arrow: picture(38, 38, at(19, 19, arrow)),
    header: header(pennants([materials.yellow, materials.teal, materials.lilac, materials.orange])),
};
