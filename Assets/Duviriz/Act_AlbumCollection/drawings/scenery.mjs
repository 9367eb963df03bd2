// The two albums' own worlds: an orchard in blossom and a bay in the evening sun. Both are 1600 wide; things stand on 0,0.
import { bunting, cloudBank, hills } from '../../../../art/drawing/festive.mjs';
import { blossomTree, crate } from '../../../../art/drawing/kitchenware.mjs';
import {
    at, blur, disc, down, each, edge, faceOf, faint, group, materials, mirrored, oval, path, radial, rect, rod,
    seededRandom, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { beachBall, deckchair, palm, parasol, sailboat, sandcastle, sea, shore, surfboards } from '../../Act_WinStreakIceCream/drawings/beach.mjs';
import { pile } from './card.mjs';

const { green, pine, pink, wood } = materials;

// ---- spring

const tulip = colour => rod('M0 0V-26', green.base, green.outline, 3.5) + path('M0-4Q14-12 14-24 2-20 0-8z', green.base, edge(green.outline, 1.4)) +
    solid('M-10-42-4-36 0-44 4-36 10-42Q12-24 0-24T-10-42z', colour, 1.8);
const tulips = (width, count, seed) => {
    const random = seededRandom(seed);
    const colours = [pink, materials.yellow, materials.red, materials.lilac];
    return times(count, index => at((index + 0.5) * (width / count) + random(-8, 8), random(-8, 8), tulip(colours[index % 4]), random(0.8, 1.15), random(-8, 8)));
};
const fence = (width, height = 44) =>
    rect(0, -height * 0.74, width, 7, 3, '#fff', edge('#d8b8c8', 1.6)) + rect(0, -height * 0.36, width, 7, 3, '#fff', edge('#d8b8c8', 1.6)) +
    times(Math.floor(width / 26), index => path(`M${index * 26 + 5} 0v${-height + 8}l7-8 7 8V0z`, down('#fff, #ffe6f0'), edge('#d8b8c8', 1.6)));
const cottage =
    rect(-62, -76, 124, 76, 4, down('#fffaf0, #ffe6cc'), edge('#b07a5a', 2.4)) + solid('M-78-70 0-132 78-70z', materials.terracotta, 2.6) +
    rect(-14, -44, 28, 44, 3, faceOf(materials.teal), edge(materials.teal.outline, 2)) + mirrored(rect(24, -56, 26, 24, 3, down('#8fdcff, #e0f8ff'), edge('#b07a5a', 2.4))) +
    rect(30, -126, 16, 34, 2, '#d88a6a', edge('#8a4a30', 2));
const table = at(0, 0, mirrored(rod('M44-40 56 0', wood.base, wood.outline, 6)) + rect(-84, -54, 168, 16, 5, faceOf(pine), edge(pine.outline, 2.4)) +
    path(`M-60-56H60L52-28${'q-8.6 8-17.3 0'.repeat(6)}z`, '#fff', edge('#d8a0b4', 1.8)) + pile('teapot', [-34, -76, 46]) + pile('cupcake', [6, -72, 40]) + pile('tulip', [42, -78, 48]));
const petals = (width, height, count, seed) => {
    const random = seededRandom(seed);
    return times(count, () => at(random(0, width), random(0, height), oval(0, 0, 6, 3.4, '#ffd0e4', faint(0.95)), random(0.7, 1.3), random(0, 180)));
};

export const orchardHeader =
    rect(0, 0, 1600, 272, 0, down('#6cccffe8, #fff0f8f4 .8')) + disc(1190, 60, 120, radial('#fffbe0 .26, #fff3a680 .32, #fff3a600')) +
    at(470, 90, cloudBank(), 0.7) + at(1040, 70, cloudBank(), 0.6) + at(1360, 110, cloudBank(), 0.7) +
    hills(1600, 196, 272, '#a8e09a', { seed: 4 }) + hills(1600, 222, 272, '#84cc6a', { seed: 9, height: 8 }) +
    at(210, 232, cottage, 0.8) + at(60, 248, blossomTree(), 1.35) + at(330, 240, blossomTree(['#fff4f8', '#ffc8dc', '#ee8cb4']), 0.9) +
    at(1290, 240, blossomTree(), 1.1) + at(1530, 250, blossomTree(), 1.4) + at(1410, 244, blossomTree(['#fff4f8', '#ffc8dc', '#ee8cb4']), 0.95) +
    at(0, 268, fence(420)) + at(1180, 268, fence(420)) + at(1120, 262, table, 0.9) + at(10, 270, tulips(400, 15, 3)) + at(1200, 270, tulips(400, 15, 8)) + petals(1600, 240, 60, 5);

// 1600 by 1080, of which phones show the middle 720.
export const orchard = () => at(0, 180, group(
    rect(-20, -200, 1640, 1120, 0, down('#5cc4ff, #bceeff .35, #fff0f6 .55')) + disc(1130, 60, 200, radial('#fffbe0 .26, #fff3a670 .3, #fff3a600')) +
        at(330, 110, cloudBank(), 1.7) + at(860, 60, cloudBank(), 1.2) + at(1390, 170, cloudBank(), 1.4) +
        hills(1600, 380, 940, '#b4e6a4', { seed: 4, step: 200, height: 30 }) + at(700, 388, cottage, 1.1) + each([[520, 0.9], [880, 1], [1010, 0.8]], ([x, size]) => at(x, 400, blossomTree(['#fff4f8', '#ffc8dc', '#ee8cb4']), size)) +
        hills(1600, 440, 940, '#90d474', { seed: 9, step: 200, height: 24 }) + hills(1600, 540, 940, '#7ccb5c', { seed: 2, step: 400, height: 10 }) +
        path('M735 436C800 520 640 640 470 940H1150C980 640 850 520 775 436z', down('#fff0d0, #ffdca4')) +
        at(180, 600, blossomTree(), 3.3) + at(1420, 600, blossomTree(), 3.3) + at(-10, 640, fence(520, 80)) + at(1100, 640, fence(520, 80)) +
        at(0, 660, tulips(480, 11, 3), 1) + at(1130, 660, tulips(480, 11, 8)) + petals(1600, 900, 120, 5) +
        rect(-20, -200, 1640, 1120, 0, radial('#fff4fa80, #fff4fa20 .5, #c83f8838', 0.5, 0.5, 0.72)),
    blur(2.2),
));

// Grows along the lower edge of the main page, 1600 by 260.
export const orchardGround =
    hills(1600, 120, 260, '#a4dc8c', { seed: 6, height: 16 }) + at(90, 152, blossomTree(), 1.02) + at(330, 138, blossomTree(['#fff4f8', '#ffc8dc', '#ee8cb4']), 0.7) + at(1330, 140, blossomTree(['#fff4f8', '#ffc8dc', '#ee8cb4']), 0.8) +
    at(1510, 152, blossomTree(), 1.02) + at(0, 190, fence(1600)) + hills(1600, 186, 260, '#7ccb5c', { seed: 9, height: 8 }) + at(0, 222, tulips(1600, 46, 3));

// ---- summer

const umbrella = parasol([materials.orange, materials.ivory]);
const stand = crate(pile('watermelon', [-38, -10, 48], [4, -14, 52], [42, -10, 46]));
const lampString = (from, to, sag) => bunting(from, to, sag, ['#ff7a6a', '#ffd23e', '#4ad0e0', '#fff'], 12);

export const bayHeader =
    rect(0, 0, 1600, 190, 0, down('#ff8f6aec, #ffe29af4')) + disc(1150, 150, 60, '#fff6c0') + disc(1150, 150, 130, radial('#fff3a6a0 .4, #fff3a600')) +
    at(450, 70, cloudBank('#ffe6d0'), 0.7) + at(1000, 54, cloudBank('#ffe6d0'), 0.6) + at(1370, 100, cloudBank('#ffe6d0'), 0.8) + sea(1600, 176, 60) +
    at(590, 190, sailboat, 0.6) + at(1040, 186, sailboat, 0.45) + shore(1600, 234, 40) + lampString([0, 20], [420, 10], 22) + lampString([1180, 10], [1600, 20], 22) +
    at(70, 264, palm, 1.1) + at(210, 264, umbrella, 1.05) + at(240, 266, deckchair, 0.85) + at(340, 266, sandcastle, 0.85) + at(1120, 266, stand, 0.6) +
    at(1220, 264, beachBall, 0.8) + at(1310, 262, surfboards, 0.8) + at(1420, 264, umbrella, 0.9) + at(1540, 264, palm, '-1.15 1.15');

export const bay = () => at(0, 180, group(
    rect(-20, -200, 1640, 640, 0, down('#ff8a7a, #ffb46a .5, #ffe9a0')) + disc(800, 380, 330, radial('#fffbe0 .26, #fff3a690 .3, #fff3a600')) +
        at(300, 130, cloudBank('#ffdcc0'), 1.7) + at(900, 40, cloudBank('#ffe6d0'), 1.2) + at(1400, 170, cloudBank('#ffdcc0'), 1.4) +
        path('M-20 400Q120 320 270 362 370 322 480 400z', '#c87a8a') + path('M1160 400q120-70 220-34 130-40 260 34z', '#c87a8a') + sea(1600, 396, 170) + path('M740 400h120l60 160H680z', '#fff3b0', faint(0.45)) +
        at(520, 430, sailboat, 1) + at(1060, 418, sailboat, 0.7) + shore(1600, 550, 390) + lampString([-20, 60], [560, 0], 50) + lampString([1040, 0], [1620, 60], 50) +
        at(60, 630, palm, 2.6) + at(300, 640, umbrella, 1.9) + at(360, 660, deckchair, 1.6) + at(1540, 630, palm, '-2.6 2.6') + at(1300, 650, surfboards, 1.7) + at(1180, 680, beachBall, 1.4) + at(480, 700, sandcastle, 1.6) +
        rect(-20, -200, 1640, 1120, 0, radial('#fffbe070, #fffbe020 .5, #a83c5c48', 0.5, 0.5, 0.72)),
    blur(2.2),
));

export const bayGround =
    sea(1600, 70, 70) + at(300, 84, sailboat, 0.6) + at(1160, 80, sailboat, 0.5) + shore(1600, 130, 140) + at(110, 206, umbrella, 0.95) + at(150, 212, deckchair, 0.8) + at(400, 214, sandcastle, 0.9) +
    at(640, 224, beachBall, 0.9) + at(880, 220, stand, 0.7) + at(1090, 214, surfboards, 0.8) + at(1290, 224, sandcastle, 0.7) + at(1470, 206, umbrella, 0.95);
