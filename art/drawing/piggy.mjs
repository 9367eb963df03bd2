// The piggy bank. It stands on 0,0 and looks through a glass belly at what it has eaten.
import {
    at, ballOf, clip, disc, down, each, edge, faint, gleam, glow, group, line, material, materials, mirrored, oval, path,
    picture, radial, rimmed, round, solid,
} from './screens.mjs';
import { gemHeap } from './treasure.mjs';

const { gold } = materials;
const pink = material('#ffe0ea', '#ffa3c0', '#ef6f9a', '#99285a');
const ink = '#4a1230';

// ---- the face

const openEye =
    oval(0, 0, 20, 23, '#fff', edge(pink.outline, 2)) + oval(1, 1, 16.5, 20, down('#2a0e2c, #6a2a5a .55, #c46a9c')) + oval(1, 0, 9.5, 12, '#1e0a1e') +
    disc(-5, -8, 7, '#fff') + disc(7, 8, 3.4, '#fff', faint(0.9));
const shutEye = line('M-19 6Q0-18 19 6', ink, 6.5);
const snout =
    round(oval(0, 0, 38, 26, ballOf(material('#ffd0de', '#ff86aa', '#e0507f', pink.outline)), edge(pink.outline, 3)), 4, '#8a1040') +
    mirrored(oval(13, 1, 5.5, 9, '#a02e5c')) + gleam('M-22-13q9-7 20-8', 4, 0.75);
const mouths = {
    hungry: oval(0, 38, 14, 12, '#8e1f3e', edge(ink, 3)) + oval(0, 44, 9, 5, '#ff7c8a'),
    smile: line('M-28 20Q0 54 28 20', ink, 5),
    laugh: path('M-34 18Q0 30 34 18 30 56 0 56-30 56-34 18z', '#8e1f3e', edge(ink, 3)) + oval(0, 48, 16, 7, '#ff7c8a'),
};
const brows = { hungry: 'M30-70q10-2 28 12', smile: 'M34-72q14-9 28-1', laugh: 'M34-74q14-10 28-2' };
const face = (mouth, isShut) =>
    mirrored(oval(76, 8, 20, 14, radial('#ff3f78b0 .2, #ff3f7800'))) + at(0, 0, mouths[mouth]) +
    (isShut ? mirrored(at(50, -28, shutEye, 1.15)) : at(-48, -28, openEye, 1.28) + at(48, -28, openEye, 1.28)) +
    mirrored(line(brows[mouth], ink, 5)) + at(0, -2, snout);

// ---- the body

const ear = round(solid('M-30 30C-44-10-30-46 6-56 34-34 42 0 26 34z', pink, 3), 6, '#8a1040') +
    path('M-15 22C-24-6-16-28 4-38 20-20 24 0 14 24z', pink.dark, faint(0.6));
const foot = round(solid('M-34-20C-34-46 34-46 34-20L32 0Q0 8-32 0z', pink, 3), 6, '#8a1040') +
    path('M-28-7Q0-1 28-7L28 0Q0 6-28 0z', pink.outline, faint(0.75));
const arm = round(solid('M-22-34C-4-50 22-40 24-14 26 14 14 34-4 36-24 36-28 18-26 0z', pink, 3), 6, '#8a1040') +
    path('M-24 16q4 18 20 19 14-1 20-14-20 10-40-5z', pink.outline, faint(0.7));

const slot = metal =>
    line('M-36 0q36-11 72 0', metal.outline, 19) + line('M-36 0q36-11 72 0', metal.base, 14) + line('M-36-3q36-11 72 0', metal.light, 3) +
    line('M-26-1q26-7 52 0', '#5a2408', 6);

// What is left of the glass after the bank was opened.
const shards = each([[-104, -96, 40], [-70, -128, 80], [0, -142, 130], [72, -126, 200], [106, -90, 260]], ([x, y, turn]) =>
    at(x, y, path('M-16-8 14-14 2 20z', '#e6fbff', faint(0.85), edge('#7fb8e0', 2)), 1, turn));

// The pig in layers, so that diamonds can lie in it: `girth` is from 0, thin, to 1, and `jewel` is what it wears on its ear.
export function piggyLayers({ girth, mouth = 'smile', isShut = false, above = '', jewel = '', metal = gold, isBroken = false }) {
    const waist = 118 + 48 * girth;
    const neck = 114 + 18 * girth;
    const [jaw, hip] = [neck + 10 * girth, waist + 2];
    const body =
        `M0-318C66-318 ${neck - 12 * girth}-274 ${neck}-216 ${jaw}-184 ${hip}-160 ${waist}-100 ${waist}-34 ${waist * 0.64}-6 0-6 ` +
        `${-waist * 0.64}-6 ${-waist}-34 ${-waist}-100 ${-hip}-160 ${-jaw}-184 ${-neck}-216 ${12 * girth - neck}-274-66-318 0-318z`;
    const [width, height] = [waist * 0.76, 62];
    const belly = (fill, ...attributes) => oval(0, -84, width, height, fill, ...attributes);
    const glass =
        belly(radial('#ffffff00 .6, #7a1f6a70', 0.5, 0.42, 0.58)) +
        path(`M${-width * 0.82}-92Q${-width * 0.7}-138-10-140-${width * 0.5}-124-${width * 0.6}-88z`, '#fff', faint(0.5)) +
        line(`M${width * 0.5}-46q${width * 0.25}-10 ${width * 0.3}-30`, '#fff', 5, faint(0.6));
    const arms = at(waist - 4, -110, arm, '-1 1', -8) + at(-waist + 4, -110, arm, 1, 8);
    const behind =
        arms + at(waist * 0.55, 0, foot) + at(-waist * 0.55, 0, foot) + mirrored(at(82, -296, ear, 1, 14)) + at(0, -322, above) +
        round(solid(body, pink, 3.5, () => radial(`${pink.light}, ${pink.base} .6, ${pink.dark}`, 0.4, 0.28, 0.8)), 12, '#8a1060', 0.5) +
        path('M-84-262Q-70-294-34-300', 'none', edge('#fff', 9), faint(0.75)) +
        at(0, -306, slot(metal)) + at(0, -210, face(mouth, isShut)) + at(78, -300, jewel) +
        belly(radial('#ffe9f4, #f48ac0 .6, #a82a78', 0.5, 0.35, 0.7)) + group(glow(0, -60, width, 50, '#9bf0ff'), clip(belly('#000')));
    const diamonds = fill => group(at(0, -18, gemHeap(width * (2.1 + 0.9 * fill), 14 + 136 * fill, 0.86, 5)), clip(belly('#000')));
    const front =
        (isBroken ? shards : glass) +
        belly('none', edge(metal.outline, 12)) + belly('none', edge(metal.base, 7.5)) + at(0, -2, belly('none', edge(metal.light, 2))) + arms;
    return { behind, diamonds, front };
}

export const bankPig = dress => piggyLayers({ girth: 0.6, mouth: 'laugh', ...dress });

// The two parts of the piggy bank's figure for one tier of players. The more they pay for it, the finer it is dressed.
export function bankPigPictures(tier, dress) {
    const { behind, front } = bankPig(dress), density = 1.25;
    return {
        [`pig_pink_behind_${tier}`]: picture(420, 400, at(210, 390, rimmed(behind, '#fffaf0', 4), 1.06), { density }),
        [`pig_pink_front_${tier}`]: picture(420, 200, at(210, 190, front, 1.06), { density }),
    };
}
