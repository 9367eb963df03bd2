// A house with seven doors, at the spring festival: Palette.dark="#7a0c24" .main="#f0525c" .light="#ffd9c8" .accent="#ffc53d"
import { coin, coinStack } from '../../../../art/drawing/coins.mjs';
import { art, cutOut, foreground, header, riches, sticker } from '../../../../art/drawing/offers.mjs';
import { paperLantern } from '../../../../art/drawing/playthings.mjs';
import {
    at, ballOf, clip, disc, down, dropShadow, each, edge, faint, group, lettering, line, material, materials, path, picture, placed, radial, rect,
    rod, round, seededRandom, sideOf, solid, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { gem, gemHeap, gift, goldStar, pot, prop, violet } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, orange, red, teal } = materials;
const coral = material('#ff8a70', '#e8483e', '#b01f2c', '#6e0c1a');

// An arched door or window on 0,0, 104 wide and 108 high.
const arch = 'M-46 0V-62Q-46-104 0-104T46-62V0z';
const frame = line(arch, '#fff', 13) + line(arch, coral.outline, 2.5, faint(0.5));
const shut = (day, colour) =>
    round(solid(arch, colour, 3, sideOf), 5, '#2a0c38') + path('M-34-8V-58Q-34-90 0-90T34-58V-8z', 'none', edge(colour.outline, 2.4), faint(0.45)) +
    frame +
    at(0, -48, lettering(day, 50, '#fff', `stroke="${colour.outline}" stroke-width="9"`)) + disc(30, -34, 5.5, ballOf(gold), edge(gold.outline, 2));
const open = (inside, colour) =>
    path(arch, radial('#fff6c0, #ffc24a .55, #d8622a', 0.5, 0.55, 0.7)) + group(inside, clip(path('M-46-130h92V0h-92z', '#000'))) + frame +
    at(-46, 0, round(solid('M0 0V-66Q-6-84-30-90V12z', colour, 3), 4, '#2a0c38'));

const days = [
    [0, -328, open(at(0, -4, gift(violet), 0.78), red)],
    [-112, -192, open(at(0, -4, gemHeap(84, 62, 0.8)), teal)], [0, -192, shut('3', red)], [112, -192, shut('4', violet)],
    [-112, -52, shut('5', orange)], [0, -52, shut('6', blue)], [112, -52, shut('7', green)],
];

// ---- plum blossom

const blossom = (petal, outline) =>
    times(5, index => at(0, 0, path('M0 0C-13-6-12-22 0-22S13-6 0 0z', radial(`#fff, ${petal} .7`, 0.5, 0.2, 0.9), edge(outline, 1.8)), 1, index * 72)) +
    times(5, index => at(0, 0, line('M0 0V-10', outline, 1.2) + disc(0, -11, 1.8, '#ffe27a'), 1, index * 72 + 36)) + disc(0, 0, 3.4, '#ffe27a', edge(outline, 1));
const [rosy, pale] = [blossom('#ff9ab8', '#b8305c'), blossom('#fff0f4', '#d0708c')];
const bud = path('M0 4C-8 0-7-12 0-14S8 0 0 4z', radial('#ffd0dc, #f0547c', 0.4, 0.3, 0.8), edge('#a02850', 1.6)) + path('M-6 1q6 8 12 0l-6-5z', '#7a3a28');

const lantern = line('M0-24V14', '#8f560a', 3.4) + at(0, 58, paperLantern, 1.1);
const roofEdge = 'M-226-300 0-548 226-300';
const ridge = 'M-244-316Q-226-286-200-322L0-540 200-322Q226-286 244-316';
const house =
    round(solid('M-186-330 0-520 186-330V0H-186z', coral, 4, ({ light, base, dark }) => down(`${light}, ${base} .6, ${dark}`)), 10, '#4a1a08', 0.5) +
    times(5, index => rect(-178, -282 + index * 64, 22, 9, 4, '#fff', faint(0.35)) + rect(156, -262 + index * 64, 22, 9, 4, '#fff', faint(0.35))) +
    each(days, ([x, y, door]) => at(x, y, door)) +
    round(line(roofEdge, '#14604c', 50) + line(roofEdge, '#38b08a', 42), 7, '#14604c', 0.5) + line(ridge, '#8f560a', 15) + line(ridge, '#ffd23e', 9) +
    placed(rosy, [[0, -526, 1.5], [-34, -502, 1.1, 20], [36, -504, 1.15, 50]]) + placed(pale, [[-128, -404, 1.2], [130, -402, 1.2, 30]]) + placed(lantern, [[-206, -294, 0.9], [206, -294, 0.9]]) +
    rect(-206, -20, 412, 26, 12, down('#fff3a6, #f0a52a'), edge(gold.outline, 3));

// ---- the frame's header, and the days' cards

const bough = 'M14 22C120 60 220 10 330 34S520 56 640 26 860 8 1046 30M120 38Q160 74 210 84M330 34Q380 66 420 100M640 26Q700 60 770 62M880 18Q930 56 960 96M250 22Q290 2 330 4M960 22Q990 56 1030 64';
const places = [[60, 30], [120, 44], [168, 72], [208, 88], [228, 28], [286, 22], [330, 40], [378, 70], [416, 102], [452, 42], [520, 46], [590, 36], [650, 30], [700, 52], [764, 64], [800, 20], [868, 24], [920, 50], [958, 98], [990, 54], [1026, 66], [1016, 30], [40, 58], [340, 14], [560, 58], [950, 22]];
const random = seededRandom(5);
const kinds = [rosy, pale, rosy, bud, rosy];
const garland =
    group(rod(bough, '#8a5034', '#42200e', 9) + line(bough, '#b8785a', 2.5, faint(0.6)) + each(places, ([x, y], index) => at(x, y, kinds[index % 5], random(0.85, 1.2), random(-36, 36))), dropShadow('#4a0a24', 5, 3, 0.4)) +
    placed(lantern, [[96, 40], [976, 44]]);

// A day's card, on whose paper its number and its goods stand.
const sprig = line('M-34 8Q-14-6 22-2M-10-2Q-4-16 4-20', '#8a5034', 3.4) + placed(rosy, [[-2, -2, 0.62, 10]]) + placed(pale, [[-24, 3, 0.46, 40]]) + placed(bud, [[6, -20, 0.6, 20], [22, -2, 0.62, 70]]);
const numberTab = path('M9 25Q9 9 25 9H46V28Q46 45 29 45H9z', down('#ff6a5a, #d8242e'), edge('#8e0f1a', 2)) + line('M15 24Q15 15 24 15H38', '#fff', 3, faint(0.45));
const card = (width, more = '') =>
    picture(width, 148, rect(0, 8, width, 140, 24, '#8e0f1a') + rect(0, 0, width, 140, 24, down('#ff6a5a, #d8242e')) + rect(4, 4, width - 8, 132, 21, 'none', edge('#ffe27a', 2.2)) +
        rect(9, 9, width - 18, 122, 16, down('#fffaf0, #ffe4d0'), edge('#d0604c', 1.4)) + numberTab + at(width - 30, 26, sprig, 0.8) + more);

export default {
    art: art(
        disc(320, 310, 310, radial('#fff6c8d0, #ffd0a060 .5, #ffd0a000')) +
            cutOut(320, 602, house, 1.04) +
            riches({ width: 590, height: 60, seed: 4 }) +
            cutOut(86, 628, round(gift(violet), 4), 1.14, -5) + cutOut(548, 626, round(pot(violet, at(0, 0, gemHeap(100, 44, 0.7))), 4), 1.06) +
            foreground([[180, 636, coinStack(4), 1.1], [236, 626, gem, 1.1, -12], [300, 630, coin, 1, 10], [376, 638, coinStack(3), 1.1],
                [436, 614, sticker(prop(109101)), 0.66, 6], [616, 628, coin, 0.8, 14]]) +
            placed(goldStar, [[70, 160, 0.9, -14], [566, 130, 0.8, 16], [606, 300, 0.55, -10]]) + placed(coin, [[40, 330, 0.8, -24]]) +
            twinkles([[130, 90, 1.2], [500, 60, 1.2], [590, 420, 1], [60, 440, 1]]),
    ),
    header: header(garland),
    day_spring: card(144),
    day_spring_last: card(294, at(38, 112, sprig, '-0.9 0.9')),
};
