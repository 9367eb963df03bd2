// The mine, and the old temple at its end. Things stand on 0,0.
import {
    at, ballOf, blur, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, path, placed,
    radial, rect, seededRandom, shade, sheer, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import { chest, crown, gem, goldStar } from '../../../../art/drawing/treasure.mjs';
import { gem as cutStone, sizeOf } from './gems.mjs';

const { gold, green, iron, wood } = materials;
export const slate = material('#d5def2', '#9aa9cf', '#66739f', '#2f3560');
const teal = material('#d8fff6', '#4fe8d8', '#14a3ac', '#0a5a6c');
const pink = material('#ffe6f8', '#ff8ad2', '#cc3c9e', '#6e145a');
const lilac = material('#f4e6ff', '#b98aff', '#7a42d0', '#3e1a80');

// ---- what grows and stands in the mine

// A prism that leans by `turn` degrees.
const prism = (tone, width, height, turn = 0, x = 0) => {
    const [half, tip] = [width / 2, -height];
    return at(x, 0,
        path(`M${-half} 0V${tip * 0.72}L${-half * 0.2} ${tip}L${half} ${tip * 0.66}V0z`, tone.base) +
            path(`M${-half} 0V${tip * 0.72}L${-half * 0.2} ${tip}L${-half * 0.1} ${tip * 0.6}V0z`, down(`${tone.light}, ${tone.base}`)) +
            path(`M${half * 0.45} 0V${tip * 0.56}L${half} ${tip * 0.66}V0z`, down(`${tone.base}, ${tone.dark}`)) +
            line(`M${-half * 0.1} 0V${tip * 0.6}L${-half * 0.2} ${tip}M${half * 0.45} 0V${tip * 0.56}L${-half * 0.1} ${tip * 0.6}`, '#fff', 1.6,
                faint(0.55)) +
            line(`M${-half} 0V${tip * 0.72}L${-half * 0.2} ${tip}L${half} ${tip * 0.66}V0`, tone.outline, 2.4),
        1, turn);
};
export const crystals = (tone = teal) =>
    glow(0, -36, 86, 70, tone.base) +
    prism(tone, 20, 52, -38, -20) + prism(tone, 20, 58, 36, 22) + prism(tone, 24, 80, -15, -12) + prism(tone, 22, 66, 18, 14) +
        prism(tone, 28, 96, 3, 1) + prism(tone, 16, 34, -52, -26) +
    prism(tone, 15, 30, 54, 28);
export const growths = { teal: crystals(), pink: crystals(pink), lilac: crystals(lilac) };

export const lantern =
    line('M0-30v-14', iron.outline, 3) + disc(0, 0, 62, radial('#ffd87ac0, #ffb84a50 .4, #ffb84a00')) +
    solid('M-13-24h26l5 8h-36z', iron, 2.4) + path('M-14-16h28l3 32h-34z', radial('#fffbe0, #ffd24a .6, #f08a1a', 0.5, 0.6, 0.7),
        edge(iron.outline, 2.6)) +
    line('M-5-16l-1 32M5-16l1 32', iron.outline, 2) + solid('M-19 16h38v7h-38z', iron, 2.4);

// A gallery's props: two posts and a beam, `width` apart.
export function gallery(width, height) {
    const post = (x, turn) => at(x, 0, rect(-14, -height, 28, height, 3, sideOf(wood), edge(wood.outline, 3)) +
        line(`M-5 ${-height + 12}V-8M5 ${-height + 30}V-20`, wood.dark, 2.4), 1, turn);
    const beam = rect(-width / 2 - 34, -height - 26, width + 68, 30, 5, faceOf(wood), edge(wood.outline, 3)) +
        line(`M${-width / 2 - 20} ${-height - 14}H${width / 2 - 30}`, wood.dark, 2.4) +
        mirrored(disc(width / 2, -height - 11, 5, iron.light, edge(iron.outline, 2)));
    return post(-width / 2, 1.5) + post(width / 2, -1.5) + beam + at(0, -height + 46, lantern);
}

const wheel = x => at(x, -12, disc(0, 0, 13, iron.base, edge(iron.outline, 3)) + disc(0, 0, 5, iron.light) +
    line('M-8-8 8 8M8-8-8 8', iron.dark, 2.4));
// Full of gems: 150 wide and 118 high.
export const mineCart =
    shade(0, 0, 82, 9) + at(0, -72, coinHeap(112, 34, 0.7, 5)) +
    placed(gem, [[-36, -86, 0.72, -18], [34, -86, 0.78, 16], [0, -98, 0.9, 4]]) +
    solid('M-72-78H72L58-20h-116z', iron, 3.4, sideOf) + rect(-78, -84, 156, 14, 5, faceOf(materials.copper), edge(materials.copper.outline, 3)) +
    line('M-42-66l6 42M42-66l-6 42', iron.outline, 3, faint(0.7)) +
        placed(disc(0, 0, 3, iron.light), [[-60, -58], [60, -58], [-52, -30], [52, -30], [0, -30]]) +
    at(0, -46, goldStar, 0.62) + wheel(-38) + wheel(38);

export const rails = width =>
    times(Math.ceil(width / 46), index => rect(index * 46, -5, 26, 15, 3, wood.dark, edge(wood.outline, 2))) +
        rect(0, -9, width, 7, 2, faceOf(iron), edge(iron.outline, 1.8));

const rockLine = (width, height, seed, step = 70) => {
    const random = seededRandom(seed);
    return Array.from({ length: Math.ceil(width / step) + 2 }, (_, index) => [index * step - random(0, 24), -height * random(0.45, 1)]);
};
// A ridge of boulders, from x = 0.
export const rocks = (width, height, colour, seed = 3, foot = 40) => {
    const points = rockLine(width, height, seed);
    const facets = each(points.slice(0, -1), ([x, y], index) => path(`M${x} ${y}L${points[index + 1].join(' ')}L${x + 26} ${foot}z`,
        index % 2 ? '#fff' : '#1c0c30', sheer(index % 2 ? 0.07 : 0.12)));
    return path(`M-10 ${foot}V-10${each(points, ([x, y]) => `L${x.toFixed(1)} ${y.toFixed(1)}`)}V${foot}z`, colour) + facets;
};
// Rock that hangs from y = 0.
export const ceiling = (width, depth, colour, seed = 5) => at(0, 0, rocks(width, depth, colour, seed), '1 -1');

// ---- the temple's door, 520 by 560, around its middle

const cutlery = // a fork and a spoon, crossed
    at(0, 0, rod2('M0 34V-4') + solid('M-9-34v20q0 12 9 12t9-12v-20h-5v16h-2v-16h-4v16h-2v-16z', gold, 1.8), 1, -32) +
    at(0, 0, rod2('M0 34V-6') + solid('M0-36c10 0 12 12 10 20-2 7-5 11-10 11s-8-4-10-11c-2-8 0-20 10-20z', gold, 1.8), 1, 32);
function rod2(course) {
    return line(course, gold.outline, 8) + line(course, gold.base, 4.4);
}
const leaf = solid('M0 0C-12-6-13-20 0-30 13-20 12-6 0 0z', green, 2) + line('M0-4v-18', green.outline, 1.4);
const vine = (course, leaves) => line(course, '#2c661f', 6) + line(course, '#5ab23c', 2.6) +
    each(leaves, ([x, y, turn, scale = 0.8]) => at(x, y, leaf, scale, turn));
const rune = ['M0-9v18M-6-3 0-9 6-3', 'M-6-8h12L-6 8H6', 'M-6 8V-8L6 8V-8', 'M0-9 7 0 0 9-7 0z', 'M-6-8v16M6-8v16M-6 0H6', 'M-7 5Q0-14 7 5M0 0v9'];

const pillar =
    rect(-34, -196, 68, 408, 4, sideOf(slate), edge(slate.outline, 3)) + line('M-17-180v380M0-180v380M17-180v380', slate.dark, 5, faint(0.6)) +
        line('M-14-180v380M3-180v380M20-180v380', '#fff', 1.8, faint(0.35)) +
    solid('M-44-222h88l-8 30h-72z', slate, 3) + solid('M-36 196h72l10 26h-92z', slate, 3) +
        rect(-38, -192, 76, 9, 3, faceOf(gold), edge(gold.outline, 2)) +
    rect(-38, 186, 76, 10, 3, faceOf(gold), edge(gold.outline, 2)) +
    glow(0, -130, 34, 34, '#4fe8d8') + solid('M0-152 14-130 0-108-14-130z', teal, 2.4) + gleam('M-6-130l6-12', 2.4, 0.9);

// A panel in each wing, lit on its lower edges, with a stud in every corner.
const wing = 'M22-160H136Q138-142 152-140V160Q138 162 136 180H22Q20 162 12 160V-140Q20-142 22-160z';
const panels = mirrored(path(wing, '#ffffff', sheer(0.05)) + line(wing, '#a3b0d8', 3, faint(0.45), 'transform="translate(0 2.500)"') +
    line(wing, '#272c50', 4));

const doorPlate =
    rect(-184, -196, 368, 412, 14, '#171433') +
    rect(-180, -192, 360, 404, 12, down('#59648f, #434b76 .6, #343a60'), edge(slate.outline, 3)) +
    at(0, 8, panels) + line('M0-190V210', '#242848', 5) + line('M3-190V210', '#8d9ac4', 1.6, faint(0.5)) +
    rect(-168, -180, 336, 380, 10, 'none', edge(gold.outline, 9)) + rect(-168, -180, 336, 380, 10, 'none', edge(gold.base, 5)) +
        rect(-169, -182, 336, 380, 10, 'none', edge('#fff3b0', 1.6), faint(0.7)) +
    placed(disc(0, 0, 8, ballOf(gold), edge(gold.outline, 2.4)), [[-168, -180], [168, -180], [-168, 200], [168, 200]]);

export const door =
    shade(0, 274, 250, 16) +
    rect(-252, 246, 504, 32, 6, faceOf(slate), edge(slate.outline, 3)) + gleam('M-240 252H40', 2.6) +
    rect(-232, 216, 464, 32, 6, faceOf(slate), edge(slate.outline, 3)) + gleam('M-220 222H60', 2.6) +
    doorPlate + at(-208, 0, pillar) + at(208, 0, pillar) +
    solid('M-250-222Q-250-234-240-236L-60-262Q0-272 60-262L240-236Q250-234 250-222V-204H-250z', slate, 3) +
        gleam('M-238-228L-60-254Q0-262 40-256', 2.8) +
    each(rune, (course, index) => at([-190, -142, -94, 94, 142, 190][index], -216, line(course, '#12686e', 5) + line(course, '#8ffcec', 2.2), 0.78)) +
    solid('M-52-276H52L40-200Q0-184-40-200z', slate, 3) + disc(0, -236, 32, '#343a60', edge(gold.outline, 5)) +
        disc(0, -236, 32, 'none', edge(gold.base, 2.6)) + at(0, -236, cutlery, 0.62) +
    vine('M-240-214Q-250-150-226-110T-236-20', [[-243, -170, -40, 0.6], [-234, -130, 70], [-228, -96, -50, 0.7], [-234, -56, 60], [-236, -16, 180]]) +
    vine('M206-226Q240-210 238-160', [[222, -216, 30], [238, -190, -80, 0.7], [238, -158, 176, 0.9]]);

// ---- scenes

// The mine: 1600 by 1080, of which phones show the middle 720.
export const mineScene = () => {
    const far = rect(-20, -200, 1640, 1120, 0, radial('#ffb46a, #b85a4e .25, #5e2c54 .6, #2c1538', 0.5, 0.42, 0.7)) +
        at(0, 560, rocks(1600, 200, '#7c3c50', 8)) + ceiling(1600, 0, '#5c2c50', 2) + at(0, -200, ceiling(1600, 330, '#5c2c50', 5));
    const near = at(0, -200, ceiling(1600, 250, '#3a1a3e', 9)) + at(800, 612, gallery(430, 400)) + at(210, 640, gallery(330, 470)) +
        at(1390, 640, gallery(330, 470));
    const ground = rect(-20, 600, 1640, 330, 0, down('#6a3440, #331630 .7')) + at(0, 614, rocks(1600, 40, '#532a44', 12)) + at(0, 652, rails(1600));
    const things = at(90, 640, growths.teal, 1.7) + at(430, 622, growths.pink, 1.3) + at(1160, 622, growths.lilac, 1.4) +
        at(1520, 640, growths.teal, 1.8) + at(1250, 646, mineCart, 1.5) + at(330, 646, mineCart, 1.3);
    return at(0, 180, group(far + near + ground + things, blur(2)) +
        rect(-20, -200, 1640, 1120, 0, radial('#2c153800 .4, #1c0c28b0', 0.5, 0.5, 0.72)));
};

// ---- riches

// 110 by 110: from the first phase's box to the last one's.
const woods = [['#e2a560', '#9a5a26', '#5c3014'], ['#cfdbe9', '#6f83a4', '#33435f'], ['#7ee0ff', '#2f7ad8', '#17458c'],
    ['#ff9ac8', '#c92f78', '#6e1044']];
const chestOf = ([light, dark, outline], shape = 'chest') => `<shape name="${shape}" light="${light}" dark="${dark}" edge="${outline}"/>`;
const golden = ['#fff3b0', '#f0a41c', '#8f560a'];
const jewel = tone => solid('M0-13 11 0 0 13-11 0z', tone, 2) + gleam('M-5 0l5-7', 2, 0.9);
export const phaseBoxes = woods.map((colours, index) =>
    at(0, 6, at(-64, -64, chestOf(colours)), 0.8) + (index > 1 ? at(0, -23, jewel(index > 2 ? pink : teal), 0.9) : ''));

// The end of the quest, 760 by 520, standing on y = 0.
const stone = (shape, [width, height] = sizeOf(shape)) => at(-width / 2, -height / 2, cutStone(shape));
const strewnStones = [['3x2', -262, -66, 0.86, -16], ['2x2_B', 268, -74, 0.9, 14], ['2x2_A', -150, -34, 0.8, 8], ['1x3', 196, -36, 0.6, 74],
    ['2x1_A', -20, -18, 0.9, -4], ['2x2_C', 92, -28, 0.62, -12], ['cross5', -318, -24, 0.4, 20], ['ir4_B', 322, -24, 0.46, -14]];
export const treasure =
    glow(0, -230, 360, 260, '#ffe27a') + shade(0, 0, 360, 26) + at(0, 0, coinHeap(740, 190, 1.3, 4)) +
    at(-14, -96, chest(material('#ff9ac8', '#d83a7c', '#9c1c58', '#5c0c34'), at(0, 14, coinHeap(104, 52, 0.5, 4)) + at(0, -50, crown, 1, -6) +
        placed(gem, [[-40, -10, 0.62, -16], [42, -12, 0.62, 14]]), lilac), 2.6) +
    each(strewnStones, ([shape, x, y, scale, turn]) => at(x, y, stone(shape), scale, turn));
export const lastBox = at(0, 9, at(-64, -64, chestOf(golden)), 0.79) + at(0, -32, crown, 0.66);
export const openBoxes = [...woods, golden].map(colours => chestOf(colours, 'chest_open'));
