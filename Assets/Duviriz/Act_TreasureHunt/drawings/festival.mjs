// The spring festival: lanterns, lacquer boxes and a little beast that loves to startle people. What stands has its foot at 0,0.
import { arm, cook, hands, hairstyles, left, moods } from '../../../../art/drawing/cook.mjs';
import {
    across, at, ballOf, blur, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored,
    oval, path, placed, polar, radial, rect, rod, sheer, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';

const { gold } = materials;
export const scarlet = material('#ff9a7a', '#ee3a34', '#b8142a', '#5e0614');
const jade = material('#c8ffe0', '#3fcf96', '#128a64', '#06483a');
export const royal = { lacquer: material('#fff3b0', '#ffc42e', '#d98a10', '#844e08'), trim: scarlet };

// ---- ornaments

const blossom = (colour = '#ff9ab8') => times(5, index => at(0, 0, oval(0, -9, 7, 9, colour, edge('#b8345e', 1.6)), 1, index * 72)) +
    disc(0, 0, 4.5, '#ffe27a', edge('#b8720c', 1.2));
const knot = path('M0-12 12 0 0 12-12 0z', scarlet.base, edge(scarlet.outline, 2.2)) + path('M0-5 5 0 0 5-5 0z', '#ffe27a');
export const tassel = line('M0 0v12', gold.outline, 3) + at(0, 18, knot, 0.8) + solid('M-6 28h12l3 34q-9 5-18 0z', scarlet, 2) +
    line('M-3 32l-1 30M0 32v31M3 32l1 30', scarlet.dark, 1.6);
const coinOfLuck = disc(0, 0, 17, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 12.5, 'none', edge(gold.dark, 2)) +
    rect(-4.5, -4.5, 9, 9, 1, '#8a1024', edge(gold.outline, 1.8));
const cloud = 'M-26 6q-8-2-6-9t10-6q2-9 11-8 8 0 10 7 7-4 12 1t1 10q8 0 8 6t-8 5h-30q-8 0-8-6z';

// 100 wide, hanging from 0,0 to 150. Unlit, it can have a rim.
export const lantern = (paper = scarlet, isLit = true) =>
    line('M0 0v16', gold.outline, 3.4) + (isLit ? disc(0, 62, 86, radial('#ffd87a90, #ff9a4a40 .5, #ff9a4a00')) : '') +
    path('M-22 22C-64 30-64 98-22 106h44C64 98 64 30 22 22z',
        radial(`#fff0a0, ${paper.light} .25, ${paper.base} .6, ${paper.dark}`, 0.5, 0.56, 0.62), edge(paper.outline, 3)) +
    line('M-10 23C-34 40-34 90-10 105M10 23C34 40 34 90 10 105M0 22v84', paper.outline, 2, faint(0.45)) +
    rect(-25, 14, 50, 11, 4, faceOf(gold), edge(gold.outline, 2.4)) + rect(-25, 103, 50, 11, 4, faceOf(gold), edge(gold.outline, 2.4)) +
        gleam('M-34 48q-5 14-2 28', 5, 0.5) + at(0, 114, tassel, 0.72);

export const cracker = at(0, 0,
    line('M0-30q2-12 10-14', '#6e4a1c', 3) + path(star(7, 10, 4, 1), '#ffe27a', 'transform="translate(12 -46)"') +
        solid('M-11-30h22v60h-22z', scarlet, 2.4, sideOf) +
        rect(-12, -32, 24, 8, 2, faceOf(gold), edge(gold.outline, 2)) + rect(-12, 24, 24, 8, 2, faceOf(gold), edge(gold.outline, 2)));

export const envelope =
    rect(-26, -38, 52, 76, 6, faceOf(scarlet), edge(scarlet.outline, 2.8)) +
        path('M-26-32q0-6 6-6h40q6 0 6 6L0-10z', scarlet.base, edge(scarlet.outline, 2.4)) + at(0, 2, coinOfLuck, 0.86) +
        gleam('M-20 26h18', 2.6, 0.6);

// 150 wide, standing on 0,0.
export const bouquet = at(0, -166, lantern(scarlet, false), 1.05) + at(-54, -46, cracker, 1, -14) + at(56, -46, envelope, 0.9, 12);

// ---- the boxes: round and lacquered, 180 across, with their opening around 0,-92

const opening = -92;
const body = `M-84 ${opening}-90-30Q-86-6-60 2 0 20 60 2 86-6 90-30L84 ${opening}Q0 ${opening + 44}-84 ${opening}z`;
const waves = lacquer => each([-62, -31, 0, 31, 62], x => at(x, -16 +
    (1 - (x / 70) ** 2) * 9, path('M-16 8a16 16 0 0 1 32 0M-10 8a10 10 0 0 1 20 0M-4 8a4 4 0 0 1 8 0', 'none', edge(lacquer, 2.8))));
export const boxBody = ({ lacquer, trim } = { lacquer: scarlet, trim: gold }) =>
    solid(body, lacquer, 3.4, sideOf) + group(waves(trim.base), clip(path(body, '#000'))) +
    solid(`M-86.500 ${opening + 12}-87-62Q0-26 87-62L86.500 ${opening + 12}Q0 ${opening + 54}-86.500 ${opening + 12}z`, trim, 2.6, sideOf) +
    gleam('M-72-48q2 18 8 28', 6, 0.4) + at(0, -44, coinOfLuck, 1.3);
const rim = trim => `M-88 ${opening}a88 22 0 1 0 176 0a88 22 0 1 0-176 0`;
export const openBox = (look = { lacquer: scarlet, trim: gold }) =>
    boxBody(look) + path(rim(), faceOf(look.trim), edge(look.trim.outline, 3)) +
        oval(0, opening, 72, 15, down(`${look.lacquer.outline}, #ffb84a`), edge(look.trim.outline, 2.6)) + glow(0, opening + 4, 56, 10, '#fff0a0');
export const lid = ({ lacquer, trim } = { lacquer: scarlet, trim: gold }) =>
    path(`M-94 ${opening + 4}Q0 ${opening + 56} 94 ${opening + 4}V${opening + 16}Q0 ${opening + 68}-94 ${opening + 16}z`, lacquer.outline,
        sheer(0.4)) +
    solid(`M-92 ${opening - 8}C-84 ${opening - 48}-40 ${opening - 60} 0 ${opening - 60}S84 ${opening - 48} 92 ${opening - 8}Q0 ${opening + 46}-92 ${opening - 8}z`, lacquer, 3.2, ballOf) +
    each([[-50, -24, 0.85], [50, -24, 0.85], [0, -10, 1]], ([x, y, scale]) => at(x, opening +
        y, path(cloud, 'none', edge(trim.base, 3.4)), scale)) + gleam(`M-66 ${opening - 30}q14-16 36-21`, 6, 0.6) +
    solid(`M-94 ${opening - 10}Q0 ${opening + 42} 94 ${opening - 10}V${opening + 6}Q0 ${opening + 58}-94 ${opening + 6}z`, trim, 2.8, sideOf) +
    solid(`M-17 ${opening - 58}q17-8 34 0l-4 10q-13 5-26 0z`, trim, 2.6) + disc(0, opening - 70, 14, ballOf(trim), edge(trim.outline, 2.8)) +
        gleam(`M-6 ${opening - 75}q2-4 6-4`, 3, 0.9);

// ---- the beast

const fur = material('#ffb27a', '#f2622e', '#c03418', '#66140a');
const mane = material('#fff3b0', '#ffcb3d', '#e8961a', '#8f560a');
const bigEye = disc(0, 0, 17, '#fff', edge(fur.outline, 2.6)) + disc(2, 2, 10, '#3a1c1c') + disc(-2, -3, 4, '#fff') + disc(5, 6, 2, '#fff');
export const beast =
    times(13, index => at(0, 8, solid('M-17-52Q-12-92 8-98 16-78 17-52z', mane, 2.6), 1, -150 + index * 25)) +
    solid('M-62 4C-64-44-32-62 0-62S64-44 62 4C62 46 34 62 0 62S-62 46-62 4z', fur, 3, ballOf) +
    mirrored(solid('M30-54C34-80 48-92 64-92 60-74 58-56 48-42z', material('#fff', '#f4ecff', '#c9b8e8', '#6a4a8a'), 2.6)) +
    at(-24, -14, bigEye) + at(24, -14, bigEye) + mirrored(line('M10-38Q26-46 42-32', '#5e1408', 6.5)) +
    solid('M-15 8Q0-2 15 8 12 20 0 20T-15 8z', material('#ffc0a0', '#e03a4c', '#a81434', fur.outline), 2.4) +
    path('M-38 24Q0 38 38 24 34 54 0 54T-38 24z', '#7a0c1c', edge(fur.outline, 2.8)) +
        path('M-33 27l7 13 7-10zM33 27l-7 13-7-10z', '#fff', edge(fur.outline, 1.6)) + oval(0, 46, 15, 7, '#ff7c8a') +
    mirrored(at(52, 62, solid('M-18 12Q-20-14 0-14T18 12Q0 22-18 12z', fur, 2.6, ballOf) + line('M-7 10v-8M0 12v-8M7 10v-8', fur.outline, 2.2))) +
        disc(0, -50, 8, ballOf(jade), edge(jade.outline, 2));

// ---- the hostess

const flowers = mirrored(at(62, -56, blossom('#ffe27a'), 1.2) + at(78, -42, blossom('#fff'), 0.9));
const robe =
    solid('M-24 60C-50 62-50 84-46 122L-56 174Q0 190 56 174L46 122C50 84 50 62 24 60z', scarlet, 2.6,
        ({ light, base, dark }) => across(`${dark}, ${base} .25, ${light} .5, ${base} .75, ${dark}`)) +
    rod('M-22 60Q0 74 22 60', gold.base, gold.outline, 6) + rod('M2 70Q30 84 40 104', gold.base, gold.outline, 3.4) +
        placed(disc(0, 0, 4.2, ballOf(gold), edge(gold.outline, 1.6)), [[10, 74], [26, 85], [37, 99]]) +
    rod('M-54 170Q0 185 54 170', gold.base, gold.outline, 6) + at(-16, 128, path(cloud, 'none', edge(gold.base, 3)), 0.9) +
        at(18, 150, path(cloud, 'none', edge(gold.base, 3)), 0.7);
export const hostess = cook({
    mood: moods.joyful, lean: -3, hat: '', extra: flowers, style: hairstyles.buns, clothes: robe,
    behind: left(arm([80, 126], [106, 84], hands.fist, line('M0 4V-20', gold.outline, 5) + line('M-10-22H10', gold.outline, 5), scarlet, gold)) +
        at(-122, 46, lantern(scarlet, false), 0.62) +
        at(122, 24, envelope, 0.92, 12) + arm([84, 124], [108, 62], hands.fist, '', scarlet, gold),
});

// ---- the street

const roof = (width, tone) =>
    solid(`M${-width / 2 - 34} 6Q${-width / 2}-4 ${-width / 2 + 22}-40H${width / 2 - 22}Q${width / 2}-4 ${width / 2 + 34} 6q-8 12-22 8H${-width / 2 - 12}q-14 4-22-8z`, tone, 3) +
    line(times(Math.floor(width / 18), index => `M${-width / 2 + 16 + index * 18}-34v40`), tone.outline, 2, faint(0.45)) +
        rect(-width / 2 + 14, -48, width - 28, 11, 4, faceOf(gold), edge(gold.outline, 2.4));
const tiles = material('#6fd6b8', '#2f9c86', '#1a6c64', '#0c3c3e');
// A gate with two roofs, 300 wide and 230 high.
export const gate =
    each([-112, 112], x => rect(x - 12, -140, 24, 140, 3, sideOf(scarlet), edge(scarlet.outline, 3)) +
        rect(x - 17, -14, 34, 14, 3, faceOf(gold), edge(gold.outline, 2.4))) +
    rect(-130, -150, 260, 22, 4, faceOf(scarlet), edge(scarlet.outline, 3)) + line('M-120-139H120', '#ffe27a', 2.6, 'stroke-dasharray="10 8"') +
        at(0, -150, roof(250, tiles)) +
    rect(-60, -214, 120, 24, 3, faceOf(scarlet), edge(scarlet.outline, 3)) + at(0, -214, roof(130, tiles), 0.9) + at(0, -172, coinOfLuck, 0.9) +
        at(-66, -128, lantern(), 0.5) + at(66, -128, lantern(), 0.5);
const house = (width, height, tone) =>
    rect(-width / 2, -height, width, height, 3, down(`${tone.base}, ${tone.dark}`), edge(tone.outline, 2.6)) +
    times(Math.floor(width / 44), index => rect(-width / 2 + 14 + index * 44, -height +
        26, 28, 34, 3, radial('#fff3a6, #ffb84a'), edge(tone.outline, 2.4)) +
        line(`M${-width / 2 + 28 + index * 44} ${-height + 26}v34M${-width / 2 + 14 + index * 44} ${-height + 43}h28`, tone.outline, 2)) +
    at(0, -height, roof(width, tiles));
const lacquerWall = material('#ff8a6a', '#c8323a', '#8a1830', '#4a0818');
const branch = (flip = 1) => at(0, 0, line('M-20-10Q60 10 110 50T210 70M70 18Q100 0 130 4M120 56Q140 84 170 96', '#5e2a20', 9) +
    line('M-20-10Q60 10 110 50T210 70', '#9a5434', 3.4) +
    each([[40, 6, 1.1], [78, 26, 1.3], [112, 0, 1], [132, 8, 1.2], [124, 58, 1.4], [160, 66, 1], [196, 70, 1.2], [212, 62, 0.9], [148, 88, 1.1],
        [172, 98, 1.3], [20, -4, 0.9]], ([x, y, scale], index) => at(x, y, blossom(index % 3 ? '#ff9ab8' : '#ffe0ea'), scale, index * 31)),
        `${flip} 1`);

export const firework = (colour, light = '#fff') =>
    times(16, index => line(`M${polar(26, index * 22.5).join(' ')}L${polar(index % 2 ? 74 : 56, index * 22.5).join(' ')}`, colour, 5) +
        at(...polar(index % 2 ? 88 : 68, index * 22.5), disc(0, 0, 4, light))) + disc(0, 0, 60, radial(`${colour}70, ${colour}00`));

// Behind the title, 1600 by 272.
export const festivalHeader =
    at(548, 112, firework('#ffd23e'), 0.5) + at(1052, 118, firework('#ff9ab8'), 0.5) + at(1214, 56, firework('#ffe27a'), 0.4) +
        rect(0, 150, 1600, 122, 0, down('#ffb02e00, #ff8a3a90')) +
    at(60, 262, house(180, 120, lacquerWall)) + at(560, 262, house(150, 84, lacquerWall), 0.9) + at(1100, 262, house(170, 88, lacquerWall), 0.9) +
        at(1540, 262, house(180, 126, lacquerWall)) + at(250, 262, house(140, 96, lacquerWall)) +
    at(1340, 262, gate, 0.98) + rect(0, 258, 1600, 14, 0, '#6a0f1c') +
    each([470, 620, 980, 1130], (x, index) => at(x, -14, lantern(), index % 3 ? 0.52 : 0.66)) + branch();

// The street at night: 1600 by 1080, of which phones show the middle 720.
export const festivalScene = () => {
    const floor = 610;
    return group(
        rect(0, 0, 1600, floor, 0, down('#3a0a2c, #8a1430 .5, #ee5a34')) + disc(800, 330, 150, radial('#fff6d0 .6, #ffd87a .7, #ffb84a00')) +
            at(330, 260, firework('#ffd23e'), 1.7) + at(1270, 240, firework('#ff9ab8'), 1.7) + at(1010, 200, firework('#ffe27a'), 1) +
                at(580, 190, firework('#8ff0d0'), 1) +
            at(150, floor, house(300, 250, lacquerWall), 1.2) + at(1450, floor, house(300, 250, lacquerWall), 1.2) +
                at(470, floor, house(230, 150, lacquerWall), 1.1) + at(1130, floor, house(230, 150, lacquerWall), 1.1) +
            at(800, floor, gate, 1.5) +
            rect(0, floor, 1600, 470, 0, down('#d0442e, #5a0c22')) +
                line(times(8, index => `M0 ${floor + index * index * 9 + 14 * index}H1600`), '#4a0818', 3, faint(0.4)) +
                oval(800, 690, 640, 110, radial('#ffe9b0c0, #ffb06060 .55, #ffb06000')),
        blur(1.6),
    ) + rect(0, 0, 1600, 1080, 0, radial('#5a0c2200 .5, #3a0414b0', 0.5, 0.52, 0.72));
};

// Hangs at the left edge, 230 by 1080.
const orange = material('#ffe9a0', '#ffb42e', '#e0760c', '#7c3a04');
export const garland =
    line('M60-10V186M34-10V408M64-10V576M56 700v32M24 740V850', gold.outline, 3.4) + at(34, 392, lantern(orange)) + at(60, 170, lantern(), 1.25) +
        at(64, 560, lantern(), 1.1) +
    at(-10, 166, branch()) + at(56, 762, envelope, 0.9, 8) + at(24, 880, cracker, 1.2, -8);
