// The game's cook, in any pose and mood, and the faces of her colleagues. 0,0 is the middle of the face: the hat reaches up
// to -152, and the shoes down to 216.
import {
    across, at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path,
    placed, radial, rect, rod, round, sideOf, solid,
} from './screens.mjs';
import { changing } from '../blinking.mjs';
import { heartOutline } from './treasure.mjs';

const { gold, navy, red } = materials;
export const linen = material('#ffffff', '#fbf8ff', '#d9d2ec', '#7d6f9e');
const ink = '#3a1c1c';

export const skins = {
    light: material('#ffe9d6', '#ffd6b8', '#f4b08e', '#b06a4a'),
    tan: material('#f7cb9c', '#eab07a', '#d08e58', '#8c5228'),
    dark: material('#c48a5e', '#a86c44', '#87502e', '#542c16'),
};

export const hairColours = {
    black: material('#6e5470', '#402e48', '#2a1c32', '#1a1020'),
    brown: material('#b87844', '#8a4e28', '#66361a', '#42200e'),
    ginger: material('#ffb060', '#f07a2c', '#c85418', '#84320c'),
    blond: material('#fff0a8', '#ffd257', '#e8a42c', '#9a6410'),
    white: material('#ffffff', '#e6e4f0', '#bdb9d2', '#77729a'),
    pink: material('#ffc0e0', '#ff7cba', '#dc4c98', '#92245e'),
};

// ---- faces

const eyeball =
    oval(0, 0, 13.5, 15, '#fff') +
    oval(0.5, 0.5, 11, 13.6, down('#3a1c14, #6a3418 .5, #c47a34')) +
    oval(0.5, -0.5, 6.2, 8, '#22100e');
const openEye = eyeball + line('M-14 0C-13-19 13-19 14.5-1', ink, 3.8);
const shutEye = line('M-13 5C-9-10 9-10 13 5', ink, 4.4);
const glints = disc(-3.5, -5.5, 4.2, '#fff') + disc(5, 5.5, 2, '#fff', faint(0.9));
const lashes = line('M12-7l7-4M14-2l6-1', ink, 2.6);
const halfOpenEye = group(eyeball, clip(path('M-16 2Q0-8 16 2V18H-16z', '#000'))) + line('M-14 2C-9-6 9-6 14.5 2', ink, 4);
const loweredLid = line('M-13.5 5C-9 13 9 13 13.5 5', ink, 4.2);
export const loweredLids = hasLashes => mirrored(at(26, 5, loweredLid + (hasLashes ? line('M12.5 6l7 2M8.5 9.5l5 5', ink, 2.6) : '')));

function openMouth(outline) {
    const inside = oval(0, 22, 13, 10, '#ff7c8a') + rect(-24, -4, 48, 9.5, 3, '#fff');
    return path(outline, '#8e1f2e') + group(inside, clip(path(outline, '#000'))) + line(outline, '#7a2426', 2.2);
}

const smile = openMouth('M-16 0q16 4 32 0C14 21-14 21-16 0z');
const laugh = openMouth('M-20-2q20 4 40 0C19 28-19 28-20-2z');
const gentleSmile = line('M-12 6q12 11 24 0', '#9a3a36', 3.2);
const raisedBrow = 'M16-22q11-8 23 0';

// Of the left and the right eye, `shut` names those that are.
export const moods = {
    glad: { mouth: smile, brow: raisedBrow, shut: [] },
    joyful: { mouth: laugh, brow: 'M16-21q11-9 23-1', shut: [-1, 1] },
    winking: { mouth: smile, brow: raisedBrow, shut: [1] },
    kind: { mouth: gentleSmile, brow: 'M14-26q12 1 24 9', shut: [] },
};

// With their other look, for art/blinking.mjs.
export function eyes({ shut }, hasLashes) {
    const eye = (shape, itsLashes, over = '') => side =>
        at(26 * side, 5, shape + (hasLashes ? itsLashes : ''), `${side} 1`) + (over && at(26 * side, 5, over));
    const open = eye(openEye, lashes, glints);
    const merry = eye(shutEye, line('M12 2l7-2', ink, 2.8));
    const halfOpen = eye(halfOpenEye, line('M13 0l7-1M14 2l6 3', ink, 2.6), disc(5, 5.5, 2, '#fff', faint(0.9)));
    const both = draw => each([-1, 1], draw);
    const now = side => (shut.includes(side) ? merry : open)(side);
    if (!shut.length) return changing('blinks', both(now), both(halfOpen), loweredLids(hasLashes));
    const opening = side => (shut.includes(side) ? halfOpen : open)(side);
    return changing(shut.length === 2 ? 'laughs' : 'winks', both(now), both(opening), both(open));
}

export const cheeks = mirrored(oval(41, 27, 15, 11, radial('#ff5f7899 .2, #ff5f7800')));

const sweptFringe = 'M-66 4C-76-50-44-72 0-72S76-50 66 4C58-8 54-22 50-34 36-34 24-40 16-50 2-34-26-30-50-32-54-20-58-8-66 4z';
const shortFringe = 'M-63-2C-76-50-44-74 0-74S76-50 63-2L54-14 52-36Q36-34 28-44 14-32-4-38L0-45Q-24-30-52-36L-54-14z';

// What lies behind the face, and what lies over it.
export const hairstyles = {
    waves: hair => [
        mirrored(solid('M-2-72C50-76 80-44 78-4c0 14 12 22 10 40-1 12-8 16-10 26-4 16-26 22-40 12H-2', hair) + line('M70 14q12 22-2 38', hair.light, 3, faint(0.6))),
        solid(sweptFringe, hair) + line('M-46-41q26 0 44-10', hair.light, 3.5, faint(0.8)),
    ],
    short: hair => ['', solid(shortFringe, hair) + line('M-42-46q16 0 28-6', hair.light, 3.5, faint(0.8))],
    buns: hair => [
        mirrored(disc(68, -38, 27, ballOf(hair), edge(hair.outline, 2.5)) + line('M66-54q16 2 18 16', hair.light, 3)),
        solid(sweptFringe, hair),
    ],
    plaits: hair => [
        mirrored(placed(oval(0, 0, 15, 14, ballOf(hair), edge(hair.outline, 2.5)), [[70, 80, 0.8], [70, 62], [68, 42], [64, 22]])),
        solid(sweptFringe, hair),
    ],
    curls: hair => [
        mirrored(placed(disc(0, 0, 24, ballOf(hair), edge(hair.outline, 2.5)), [[60, 30, 0.8], [70, 2], [68, -30], [50, -58], [18, -72]])),
        placed(disc(0, 0, 17, ballOf(hair)), [[-52, -32], [52, -32], [-30, -48], [30, -48], [0, -52, 1.1]]),
    ],
};

export const toque =
    round(solid('M-50-72C-92-78-88-136-42-130-30-160 30-160 42-130 88-136 92-78 50-72z', linen), 6) +
    line('M-42-130q-3 12 2 22M42-130q3 12-2 22M-24-80q-5-10-4-20M2-82v-22M26-80q5-10 4-20', linen.dark, 3) +
    solid('M-53-78q53-16 106 0l2 26q-55-16-110 0z', linen, 2.5, ({ light, dark }) => across(`${dark}, ${light} .25, ${light} .6, ${dark}`));

// All are alike above the eyes, so that every hat and fringe fits.
export const faceShapes = {
    oval: 'M-61-10C-61-52-34-66 0-66S61-52 61-10C64 36 34 60 0 60S-64 36-61-10z',
    round: 'M-62-10C-61-52-34-66 0-66S61-52 62-10C86 26 58 66 0 66S-86 26-62-10z',
    square: 'M-61-10C-61-52-34-66 0-66S61-52 61-10C62 14 64 42 50 54 36 68-36 68-50 54-64 42-62 14-61-10z',
    pointed: 'M-61-12C-61-52-34-66 0-66S61-52 61-12C63 22 42 48 22 62 8 72-8 72-22 62-42 48-63 22-61-12z',
    long: 'M-58-10C-60-52-34-66 0-66S60-52 58-10C58 30 50 78 0 80S-58 30-58-10z',
};

// A face without eyes and mouth, with its ears.
export const blankFace = (skin = skins.light, outline = faceShapes.oval) =>
    mirrored(oval(62, 12, 10, 13, skin.base, edge(skin.outline, 2.2)) + line('M64 7q4 4 1 10', skin.dark, 2.4)) +
    round(path(outline, radial(`${skin.light}, ${skin.base} .7, ${skin.dark}`, 0.45, 0.52, 0.62), edge(skin.outline, 2.4)), 5, '#b03a4a', 0.35) +
    cheeks;

export const nose = (skin = skins.light) => line('M-4 22q4 4 8 0', skin.outline, 2.2, faint(0.7));

// `extra` lies on the face: a moustache, glasses.
export function head({
    skin = skins.light, hair = hairColours.black, style = hairstyles.waves, hasLashes = style !== hairstyles.short, mood = moods.glad, hat = toque, extra = '',
} = {}) {
    const [behind, fringe] = style(hair);
    return (
        behind +
        blankFace(skin) +
        eyes(mood, hasLashes) +
        mirrored(line(mood.brow, hair.dark, 3.8)) +
        nose(skin) +
        at(0, 32, mood.mouth) +
        fringe + extra + hat
    );
}

// ---- the figure

export const neckerchief = (cloth = red) =>
    solid('M-30 56q30 14 60 0l4 11Q0 86-34 67z', cloth, 2.2) +
    mirrored(solid('M2 76q18 2 21 22Q4 98 2 76z', cloth, 2.2)) +
    disc(0, 76, 7, ballOf(cloth), edge(cloth.outline, 2.2));

export const jacket = (cloth = linen) =>
    solid('M-24 60C-48 64-48 84-43 134h86C48 84 48 64 24 60z', cloth) +
    placed(disc(0, 0, 3.6, ballOf(gold), edge(gold.outline, 1.4)), [[-15, 106], [15, 106], [-15, 120], [15, 120]]);

export const apron = (cloth = red) =>
    solid('M-42 130h84q14 22 17 46Q0 194-59 176q3-24 17-46z', cloth) +
    line('M-54 169q54 16 108 0', '#fff', 2.6, 'stroke-dasharray="0.1 7"') +
    path('M-16 146h32v8q0 14-16 14t-16-14z', '#fff6e4', edge(cloth.outline, 1.8)) +
    rect(-45, 127, 90, 10, 5, cloth.dark, edge(cloth.outline, 2.2));

export const leg =
    solid('M-13 0h26l-2 34h-22z', navy) +
    solid('M-12 30q14-6 26 0 12 4 12 12 0 4-6 4h-28q-6 0-4-16z', red) + gleam('M8 33q6 1 10 4', 2.4);

// Hands point upwards from the wrist, with the thumb at the left.
const { light: palm } = skins;
const digits = (courses, width) => line(courses, palm.outline, width + 4.4) + line(courses, palm.base, width);
export const hands = {
    fist:
        rect(-14, -25, 28, 27, 11, faceOf(palm), edge(palm.outline, 2.2)) +
        line('M-4-24v7M4-24v7M-13-12q8-3 13 2', palm.outline, 1.7),
    open: digits('M-6-8-18-16M-6-12-9-30M0-12v-21M5-12 9-30M7-8 16-23M-4-5h8', 7.5) + disc(0, -9, 11, palm.base) + line('M-4-11q5 1 6 7', palm.dark, 1.8),
};

// An arm at the right of the picture, from the shoulder by the elbow to the wrist. `holding` stays upright in the fist.
export function arm([elbowX, elbowY], [x, y], hand = hands.fist, holding = '', cloth = linen, trim = red) {
    const course = `M34 80Q${elbowX} ${elbowY} ${x} ${y}`;
    const turn = (Math.atan2(x - elbowX, elbowY - y) * 180) / Math.PI;
    const cuff = rect(-15, -2, 30, 11, 4, trim.base, edge(trim.outline, 2));
    const sleeve = line(course, cloth.outline, 29) + line(course, cloth.dark, 24) + at(-1, -2, line(course, cloth.base, 18));
    return round(sleeve, 4) + at(x, y, at(0, -16, holding, 1, -turn) + at(0, -4, hand) + at(0, -6, cuff), 1, turn);
}

export const left = drawing => at(0, 0, drawing, '-1 1');

const workClothes = jacket() + apron() + neckerchief();

const standing = kick => left(at(19, 170, leg)) + at(19, 170, leg, 1, -kick);
export const running = at(-17, 164, leg, 1, 66) + at(17, 164, leg, 1, -50);

// `behind` and `before` are her arms and what she carries; `kick` lifts one leg, in degrees. For a feast she wears something else.
// With other `hair`, `style` and `skin` it is one of her rivals.
export function cook({
    mood, lean = 0, kick = 0, legs = standing(kick), behind = '', before = '', clothes = workClothes, hat = toque, extra = '',
    hair = hairColours.black, style = hairstyles.waves, skin = skins.light,
}) {
    const turned = drawing => at(0, 56, at(0, -56, drawing), 1, lean);
    const [hairBehind, fringe] = style(hair);
    const face = head({ mood, style: () => ['', fringe], hasLashes: style !== hairstyles.short, hair, skin, hat, extra });
    return turned(hairBehind) + legs + behind + round(clothes, 5) + turned(face) + before;
}

export const spoon =
    solid('M-4 26V-40h8v66q-4 5-8 0z', materials.pine, 2.2) +
    oval(0, -58, 16, 22, faceOf(materials.pine), edge(materials.pine.outline, 2.2)) +
    oval(0, -58, 10, 15, materials.pine.dark, faint(0.55));

// The hands of somebody who holds a thing before her, `width` wide.
export const bothHands = (width, y) => mirrored(at(width / 2 + 10, y, hands.fist, 1, -80));

export const cocoa =
    rod('M20-16c24-4 22 26-2 22', materials.teal.base, materials.teal.outline, 6) +
    solid('M-24-24h48v26q0 18-18 18h-12q-18 0-18-18z', materials.teal, 2.4, sideOf) +
    oval(0, -24, 24, 7, '#7a4424', edge(materials.teal.outline, 2.4)) +
    solid('M-17-25q-3-10 7-11 0-10 12-13-1 7 7 11 11 2 8 13-17 7-34 0z', materials.ivory, 2) +
    at(0, 0, path(heartOutline, '#fff'), 0.36);

// Her usual pose, which a counter or the screen's edge cuts off at the waist. It fills a square of this size.
export function cookAtWork(size) {
    const arms = arm([76, 112], [102, 76], hands.open) + left(arm([74, 122], [96, 104], hands.fist, spoon));
    return at(size / 2, size * 0.505, cook({ mood: moods.glad, lean: 4, behind: arms }), size / 316);
}
