// The tent where the wheel of fortune stands, and the juggler who turns it.
import { arm, cook, hairColours, hairstyles, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { audience, bulb, bunting } from '../../../../art/drawing/festive.mjs';
import { balloon } from '../../../../art/drawing/wares.mjs';
import {
    across, at, ballOf, clip, disc, down, each, edge, faint, gleam, group, line, materials, oval, path, placed, radial, rect, sideOf, solid, star,
    times,
} from '../../../../art/drawing/screens.mjs';
import { cream, grape, lagoon, raspberry, sunny } from './tents.mjs';

const { gold } = materials;

// ---- his ball, 124 across, which breaks into two halves

const teeth = 'M-60 2-48-9-34 7-20-9-6 7 8-9 22 7 36-9 50 7 60-2';
const stripes = each([[-62, -40], [-14, 14], [40, 62]], ([from, to]) => path(`M0-62Q${from * 1.36} 0 0 62Q${to * 1.36} 0 0-62z`, sunny.base, edge(sunny.outline, 1.6)));
const whole = group(disc(0, 0, 60, lagoon.base) + stripes + disc(0, 0, 60, radial('#ffffff70, #ffffff00 .45, #2a0c5000 .6, #2a0c5080', 0.36, 0.3, 0.8)), clip(disc(0, 0, 60, '#000'))) + disc(0, 0, 60, 'none', edge(lagoon.outline, 4)) +
    path(star(5, 27, 13, 3), raspberry.base, edge('#fff', 4)) + gleam('M-42-22q8-20 28-26', 6, 0.8);
const half = end => group(whole, clip(path(`${teeth}L70 ${end}H-70z`, '#000'))) + line(teeth, lagoon.outline, 3.4);
export const ball = { whole, upper: half(-70), lower: half(70) };

// ---- the juggler

const bell = disc(0, 0, 9, ballOf(gold), edge(gold.outline, 2)) + line('M-5 3h10', gold.outline, 2);
const horn = (cloth, course) => solid(course, cloth, 2.6);
const cap = at(0, -52,
    horn(raspberry, 'M-60 14C-70-44-112-60-126-10-98-22-78 2-50 18z') + horn(lagoon, 'M60 14C70-44 112-60 126-10 98-22 78 2 50 18z') +
    horn(sunny, 'M-44 8C-44-60-20-92 6-112 10-84 34-60 44 8z') + at(-126, -4, bell) + at(126, -4, bell) + at(6, -116, bell) +
    solid('M-64 22Q0-26 64 22L62 2Q0-44-62 2z', cream, 2.4) + placed(disc(0, 0, 4.5, raspberry.base), [[-40, -7], [-14, -18], [14, -18], [40, -7]]));
const suit =
    solid('M-24 60C-50 62-50 84-46 122L-54 170Q0 186 54 170L46 122C50 84 50 62 24 60z', lagoon, 2.6) +
    solid('M0 60H24C50 62 50 84 46 122L54 170Q28 178 0 179z', raspberry, 2.2) +
    placed(path('M0-13 9 0 0 13-9 0z', sunny.base, edge(sunny.outline, 1.6)), [[-24, 104], [24, 104], [-26, 138], [26, 138]]) +
    times(6, index => at(-40 + index * 16, 68, solid('M-11-8H11L0 20z', index % 2 ? cream : sunny, 2))) + disc(0, 66, 8, ballOf(gold), edge(gold.outline, 2));
const sleeve = (cloth, elbow, wrist) => arm(elbow, wrist, hands.open, '', cloth, sunny);

export const juggler =
    placed(whole, [[-122, -112, 0.44, -20], [126, -116, 0.44, 24], [-68, -196, 0.44, 60], [76, -200, 0.44, -40]]) +
    cook({
        mood: moods.joyful, hair: hairColours.ginger, style: hairstyles.short, hat: cap, clothes: suit,
        behind: sleeve(raspberry, [82, 104], [104, 30]) + left(sleeve(lagoon, [82, 104], [104, 30])),
    });

// ---- what he opens the ball on, 520 by 170, and who is pleased about it

export const pedestal =
    oval(260, 152, 256, 16, '#5a1a1080') + solid('M76 26H444L492 132Q260 168 28 132z', raspberry, 4, sideOf) +
    each([[40, 0], [420, 1]], ([x, side]) => solid(side ? 'M408 30H444L492 132Q466 138 438 142z' : 'M112 30H76L28 132Q54 138 82 142z', cream, 2.6)) +
    solid('M28 132Q260 168 492 132L496 146Q260 184 24 146z', sunny, 3.4) + rect(58, 8, 404, 30, 15, down(`${sunny.light}, ${sunny.base} .5, ${sunny.dark}`), edge(sunny.outline, 3.6)) +
    gleam('M76 17H300', 4, 0.7) + times(9, index => at(90 + index * 42.5, 24, disc(0, 0, 5, '#fffde8', edge(sunny.outline, 1.6))));

const string = (x, y) => `M0 46Q${x} ${y * 0.5} ${x} ${y}`;
const balloons = at(-34, -128, balloon(lagoon, string(34, 128))) + at(44, -132, balloon(sunny, string(-44, 132))) + at(4, -176, balloon(raspberry, string(-4, 176)));
export const cheering = cook({
    mood: moods.joyful, lean: 3,
    behind: at(108, 26, balloons, 0.9, 8) + left(arm([84, 104], [106, 30], hands.open)) + arm([84, 110], [106, 40], hands.fist),
});

// ---- the ring, 1600 by 1080: sunny canvas, the stands, and sawdust

const eaves = 560;
const gore = index => path(`M800-420L${-1120 + index * 240} ${eaves}h240z`, index % 2 ? '#fff0c4' : '#ffc23c');
const scallops = times(21, index => path(`M${index * 80 - 40} ${eaves - 6}h80v16a40 34 0 0 1-80 0z`, (index % 2 ? raspberry : cream).base, edge('#a8341c', 2)));
const curb = radius => `M${800 - radius} 1010a${radius} ${Math.round(radius * 0.26)} 0 0 1 ${2 * radius} 0`;
const garland = bunting([-20, 40], [620, 20], 70, [raspberry.base, lagoon.base, grape.base, '#ffffff'], 9);

export const ring =
    times(16, gore) + rect(0, 0, 1600, eaves, 0, down('#c8500ca0, #ff9a2e30 .55, #ffe08a00')) +
    rect(0, 0, 1600, eaves, 0, across('#b0400a70, #ff9a2e00 .3, #ff9a2e00 .7, #b0400a70')) +
    rect(0, eaves, 1600, 300, 0, down('#7a2418, #c8562a')) + at(0, 770, audience({ width: 1600, rows: 5, haze: '#a8442a', far: 0.7, near: 0.35, size: 1.25 })) +
    rect(0, eaves, 1600, 90, 0, down('#4a0c1090, #4a0c1000')) + scallops + times(21, index => at(index * 80, eaves - 4, bulb, 1.3)) +
    oval(800, 1010, 1120, 290, '#f0b45c') + oval(800, 1040, 900, 250, radial('#fff0b8, #ffd88a00')) +
    line(curb(1120), '#8a1c3c', 66) + line(curb(1120), raspberry.base, 54) + line(curb(1120), cream.base, 54, 'stroke-dasharray="70 70"') + line(curb(1136), '#ffffff', 6, faint(0.5)) +
    garland + at(1600, 0, garland, '-1 1') +
    each([[420, 16], [1180, -16]], ([x, turn]) => at(x, -40, path('M-20 0h40L190 980h-380z', down('#fffbd890, #fff6b800')), 1, turn));
