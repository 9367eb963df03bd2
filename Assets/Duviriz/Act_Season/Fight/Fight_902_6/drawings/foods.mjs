// The food, in layers. A wrap has a back and a front, and what is in it looks out between the two.
import {
    across, at, byLevel, clip, contact, disc, down, each, edge, faint, flat, gleam, group, line, materials, mottled, oval, path,
    radial, rect, rounded, seededRandom, sideOf, strewn, times, wavyDisc,
} from '../../../../../../art/drawing/index.mjs';
import { brass, emerald, indigo, pomegranate } from './palette.mjs';

const { copper, gold } = materials;

// Strewn, and each piece turned another way.
export const tossed = (places, ...piece) => strewn(places.map(([x, y, turn = x * 9]) => [x, y, turn]), ...piece);

// ---- flat bread. One lies around 0,0.

const doughs = {
    raw: { paint: '#fffdf0 .6, #f6eacb', rim: '#cdb586', spots: '#f0dfb6' },
    warm: { paint: '#fff6d6 .6, #f7dfa6', rim: '#c79e58', spots: '#e9c07a' },
    baked: { paint: '#fff0c0 .5, #f4cc84', rim: '#a8702a', spots: '#a85f22' },
    burnt: { paint: '#6e4630 .4, #38201a', rim: '#180c0a', spots: '#1a0e0a' },
};
const round = wavyDisc(46, { waves: 11, depth: 0.03, seed: 7 });
const blisters = each([[-22, -8, 8], [4, -15, 6], [21, -3, 9], [-6, 7, 7], [-29, 6, 5], [14, 12, 6], [32, 6, 4]], ([x, y, size]) => oval(x, y, size, size * 0.55, '#fff', faint(0.45)) + line(`M${x - size} ${y + 1}q${size} ${size * 0.9} ${size * 2} 0`, '#7a4a14', 1.2, faint(0.35)));
const bread = ({ paint, rim, spots }, puffed = '') =>
    at(0, 4, path(round, rim, edge(rim, 1.4))) + path(round, radial(paint, 0.42, 0.35, 0.7), edge(rim, 1.5)) + path(round, spots, mottled('.12 .2', 0.42, 8), faint(0.8)) + puffed + gleam('M-36-8q8-10 22-13', 2.4, 0.55);
export const rawBread = bread(doughs.raw);
const embers = line('M-22-6l12 5 5-7M6 8l11-4 10 5', '#ff7a2e', 1.6, faint(0.9));

// ---- the wrap. It stands on 0,0, and its opening is at the top.

const opening = -78;
// It is drawn slim, and made stout here, so that it is large in an order.
const stout = drawing => at(0, 0, drawing, '1.2 .94');
const wrapBack =
    path(`M-31 ${opening}Q-36 ${opening - 26}-14 ${opening - 32}Q10 ${opening - 38} 27 ${opening - 22}Q36 ${opening - 10} 31 ${opening}z`, down('#f6d694, #c98c3e'), edge(doughs.baked.rim, 1.7)) +
    oval(0, opening, 31, 11, '#7a4a20');

const tube = `M-32 ${opening}Q0 ${opening + 22} 32 ${opening}L18-4Q0 5-18-4z`;
const sleeve = 'M-27-50Q0-36 27-50L17-3Q0 6-17-3z';
const prints = [
    { paper: '#fffaf0', ink: pomegranate.base, motif: line('M-26-38q26 13 52 0M-24-28q24 12 48 0', pomegranate.base, 4) },
    { paper: '#fff6e2', ink: emerald.base, motif: line('M-30-34l10 10 10-8 10 10 10-10 10 8 10-10', emerald.base, 4.5) + line('M-22-14q22 10 44 0', emerald.base, 3) },
    { paper: '#ffeebc', ink: indigo.base, motif: line('M-28-36q28 14 56 0M-20-12q20 10 40 0', indigo.base, 5) + each([[-13, -22], [0, -19], [13, -22]], ([x, y]) => at(x, y, rect(-4, -4, 8, 8, 1, gold.base, edge(gold.outline, 0.8)), 1, 45)) },
];

function wrapFront(lv) {
    const { paper, ink, motif } = prints[lv - 1];
    const seam = line(`M10 ${opening + 9}Q16-56 8-40`, doughs.baked.rim, 1.8, faint(0.7));
    const marks = lv > 1 ? line(`M-20 ${opening + 14}l10 12M-6 ${opening + 16}l10 12M8 ${opening + 16}l9 10`, '#9c5a1e', 4.5, faint(0.65)) : '';
    return (
        path(tube, across('#fbe0a4, #fff0c4 .25, #f0c478 .6, #c08238'), edge(doughs.baked.rim, 1.8)) + path(tube, doughs.baked.spots, mottled('.11 .16', 0.42, 5), faint(0.75)) + seam + group(marks, clip(path(tube, '#000'))) +
        line(`M-30 ${opening + 1}Q0 ${opening + 23} 30 ${opening + 1}`, '#fff2c8', 2.6, faint(0.9)) +
        path(sleeve, paper) + group(motif, clip(path(sleeve, '#000'))) + path(sleeve, across('#ffffff70, #ffffff00 .35, #4a1c1000 .6, #4a1c1060'), edge(ink, 1.8)) + gleam('M-17-40l6 30', 3, 0.6)
    );
}

// ---- what is in it

export const slice =
    path(rounded([[-15, -1], [-9, -8], [2, -6], [13, -9], [15, 1], [7, 7], [-3, 4], [-12, 7]], 2.5), down('#d4763a, #a0481c .5, #6c2610'), edge('#4a180a', 1.2)) +
    line('M-9-4l8 2 10-3', '#f6b070', 1.8) + line('M-8 3h0M2 1h0M9 2h0', '#4a180a', 2.2, faint(0.7));

const meatPlaces = [[-22, -96, 10], [-6, -103, -20], [12, -101, 24], [24, -93, -14], [-26, -86, 30], [-12, -90, -8], [4, -92, 14], [18, -86, 40], [-18, -80, 12], [0, -80, -16], [14, -78, 10]];
export const parsley = path('M0 5C-7 4-9-2-4-3-5-9 5-9 4-3 9-2 7 4 0 5z', '#5cc23c', edge('#2a7a1c', 1)) + line('M0 4v-6', '#b6ee8a', 1);
const meat = lv =>
    tossed(meatPlaces, slice, 0.98) + (lv > 1 ? tossed([[-20, -98], [4, -100], [21, -92]], parsley, 1.05) : '') +
    (lv > 2 ? each([[-12, -103], [11, -97], [-26, -90], [25, -99]], ([x, y]) => disc(x, y, 3.6, radial('#ff8a9c, #c4183c', 0.35, 0.3, 0.8), edge('#7c0c24', 0.9))) : '');

// Garlic sauce runs over the edge, so that it is seen from afar.
const drips = 'M-30-88C-32-104-14-112-2-108 12-114 32-104 30-87 32-70 24-62 21-70 19-78 13-78 11-70 10-54 1-52 0-66-2-74-9-74-11-66-13-52-22-54-22-70-23-76-29-76-30-88z';
const garlic = lv =>
    path(drips, radial('#fff .6, #f1ead8', 0.4, 0.3, 0.8), edge('#b49a70', 1.6)) + gleam('M-20-95q6-8 16-7', 3, 0.95) + line('M-6-92q8 5 16-1M4-99q6 2 10-2', '#dccdaa', 2) +
    (lv > 1 ? line('M-14-98h0M0-100h0M14-96h0M-5-86h0M8-84h0M-20-84h0M20-86h0', '#3f9632', 4) : '') + (lv > 2 ? line('M-8-94h0M6-92h0M-16-90h0M15-89h0M2-78h0', '#e0482a', 4) : '');

export const turnip = rect(-4.5, -22, 9, 30, 2.5, across('#ffb6d6, #f4609c .45, #c42e70'), edge('#8c1a4c', 1.3)) + line('M-1.500-18V2', '#ffdcec', 1.6);
export const cucumber = disc(0, 0, 11, '#3f8a2c', edge('#24601a', 1.4)) + disc(0, 0, 8.2, '#d6ee94') + line('M-3-2h0M3-2h0M0 3h0', '#8cb84a', 2.4);
const pickles = lv =>
    each([[-25, -106, -32], [-12, -114, -14], [4, -117, 4], [19, -111, 20], [30, -102, 38]], ([x, y, turn]) => at(x, y, turnip, 1, turn)) +
    tossed(lv > 1 ? [[-33, -97], [-4, -124], [34, -95], [14, -124]] : [[-33, -97], [34, -95]], cucumber, 0.95) + (lv > 2 ? tossed([[-20, -122], [27, -118]], path('M-4 8C-9-2-4-12 1-16 7-8 8 2 4 8z', '#ff9a2e', edge('#a8500a', 1.2)), 1) : '');

// ---- chips, and falafel

export const bunch = ({ light, base, outline }, extra = () => '') => {
    const random = seededRandom(8);
    const stick = (x, y, length) => at(x, y, rect(-4.5, -length, 9, length, 2, across(`${light} .5, ${base} .55`), edge(outline, 1.2)) + extra(length, random), 1, x * 0.55 + random(-6, 6));
    return each([[7, -6, 52], [8, 0, 43], [6, 5, 34]], ([count, y, length]) => times(count, index => stick((index - (count - 1) / 2) * 8, y, length + random(-7, 7))));
};
const golden = { light: '#ffe566', base: '#f4ae22', outline: '#b06c0c' };
const spiced = (length, random) => line(times(3, index => `M${random(-2, 2)} ${6 + index * 9 - length + random(0, 4)}h0`), '#c8301a', 2.6);
const herbed = (length, random) => line(times(2, index => `M${random(-2, 2)} ${6 + index * 11 - length}h0`), '#2f8a2c', 3.2) + spiced(length, random);
const fries = lv => bunch(golden, [undefined, spiced, herbed][lv - 1]);

function beaker(lv) {
    const metal = [copper, emerald, indigo][lv - 1];
    const side = 'M-34-18Q0-2 34-18L26 32Q0 42-26 32z';
    const engraved = line('M-32-6Q0 9 32-6M-27 24Q0 35 27 24', lv > 1 ? gold.light : metal.light, 3) + each([[-17, 10], [0, 14], [17, 10]], ([x, y]) => at(x, y, rect(-5, -5, 10, 10, 1, lv > 1 ? gold.base : metal.outline, faint(0.85)), 1, 45));
    return path(side, sideOf(metal), edge(metal.outline, 1.9)) + engraved + line('M-34-18Q0-2 34-18', metal.light, 2.5);
}

const ball = ({ light, base, dark, outline }, grain) => {
    const shape = wavyDisc(17, { waves: 8, depth: 0.06, seed: 5 });
    return at(0, 0, path(shape, radial(`${light}, ${base} .55, ${dark}`, 0.35, 0.3, 0.8), edge(outline, 1.5)) + path(shape, grain, mottled('.3 .34', 0.44, 3), faint(0.75)) + gleam('M-9-5q3-4 8-4', 2, 0.5), '1 1.45');
};
export const rawFalafel = ball({ light: '#e6f0a4', base: '#bcd068', dark: '#86a03e', outline: '#566e20' }, '#6c9a34');
const falafel = ball({ light: '#f2b45c', base: '#c07626', dark: '#824610', outline: '#552a08' }, '#6a3810');
const burntFalafel = ball({ light: '#5e4434', base: '#30201a', dark: '#180e0c', outline: '#0c0606' }, '#120a08');
const threeOf = piece => each([[-19, -7], [19, -7], [0, 9]], ([x, y]) => at(x, y, piece, 1.08));

// On a plate of hummus.
const hummus = wavyDisc(44, { waves: 12, depth: 0.04, seed: 3 });
const plated = lv =>
    path(hummus, radial('#fff2cc .3, #f0d596', 0.4, 0.3, 0.8), edge('#a8803a', 1.5)) + line('M-32 2q6 16 32 16t32-14M-34-6Q-22-20 0-20T34-8', '#cfa65a', 2.4, faint(0.7)) + line('M-34 6q8 12 22 14M26 14q8-4 10-12', '#b8a012', 4, faint(0.8)) +
    each([[-21, -12], [21, -12], [0, 5]], ([x, y]) => at(x, y - 3, at(0, 8, oval(0, 0, 15, 7, '#7a4a14', faint(0.35))) + falafel, 1.02)) +
    (lv > 1 ? line('M-35-4h0M-30 8h0M-12 19h0M14 19h0M31 8h0M35-5h0M0-20h0', '#c8301a', 4) : '') + (lv > 2 ? line('M-22-22q8 6 14 2t12 4 12-4 10 4M-12-2q8 5 14 1t12 3', '#fffdf2', 4) : '');

export const tomato = rect(-5.500, -5, 11, 10, 3, down('#ff7a60, #e42a22 .6'), edge('#9c1414', 1.1)) + gleam('M-2.500-2.300h3', 1.5, 0.7);
const rim = [[-47, -4], [-42, -17], [-29, -27], [-11, -32], [10, -32], [29, -27], [42, -17], [47, -4], [42, 10], [-42, 10]];
const tabbouleh = lv =>
    tossed(rim, path('M-13 6C-18-2-10-9-5-6-4-14 6-14 6-6 13-10 18 0 12 6 8 11-8 11-13 6z', radial('#a8e86a, #46a832', 0.5, 0.6, 0.7), edge('#236e1a', 1.2)) + line('M-5 2h0M4-3h0M6 4h0', '#dcf8a8', 2.4)) +
    tossed([[-44, -10], [-20, -31], [20, -31], [44, -10]], tomato, 1) + (lv > 1 ? tossed([[0, -34], [-35, -22], [35, -22]], tomato, 0.85) : '') + (lv > 2 ? tossed([[-46, 3], [46, 3]], cucumber, 0.75) : '');

// ---- ayran. A cup stands on 0,0.

function cup(lv, depth) {
    const metal = [copper, brass, indigo][lv - 1];
    const side = 'M-26-58Q-30-26-19-3 0 6 19-3 30-26 26-58z';
    const full = depth > 40;
    const bands = line('M-27-44Q0-31 27-44M-23-14Q0-4 23-14', lv > 2 ? gold.base : metal.outline, 2.4, faint(0.85)) + each([[-15, -26], [0, -22], [15, -26]], ([x, y]) => at(x, y, rect(-4.500, -4.500, 9, 9, 1, lv > 2 ? gold.base : metal.light), 1, 45));
    const foam = path('M-27-59C-34-74-16-82-9-77-6-88 12-88 14-78 26-82 34-68 27-58 12-49-12-49-27-59z', radial('#fff .6, #e8eef4', 0.4, 0.3, 0.8), edge('#94a4b8', 1.5)) + disc(-8, -68, 4, '#fff', edge('#ccd6e2', 1)) + disc(9, -71, 3, '#fff', edge('#ccd6e2', 1)) + gleam('M-19-66q3-6 8-7', 2.5, 0.9);
    const mintSprig = at(9, -80, at(-6, 0, parsley, 1.7, -34) + at(7, 1, parsley, 1.7, 30) + at(0, -6, parsley, 1.8), 1);
    const seeds = lv > 2 ? each([[-13, -72], [-3, -63], [14, -64], [-17, -62]], ([x, y]) => disc(x, y, 3.8, radial('#ff8a9c, #c4183c', 0.35, 0.3, 0.8), edge('#7c0c24', 0.9))) : '';
    return (
        contact(2, 0, 30, 11) + path(side, sideOf(metal), edge(metal.outline, 1.8)) + bands + gleam('M-20-48q-1 18 4 34', 4, 0.65) +
        oval(0, -58, 26, 9, metal.outline, edge(metal.light, 2.4)) + (depth ? oval(0, -60 + (60 - depth) * 0.14, 21, 6.5, '#fbfdff') : '') + oval(0, -58, 27, 9.500, 'none', edge(metal.outline, 1.2)) + (full ? foam + seeds + (lv > 1 ? mintSprig : '') : '')
    );
}

// ---- what falls from the spit

const curl = at(0, 0, slice, 1.1, 70);

export const foods = {
    bread_raw: rawBread,
    bread_warm: bread(doughs.warm, blisters),
    bread_baked: bread(doughs.baked, blisters),
    bread_burnt: bread(doughs.burnt) + embers,
    wrap_back: stout(wrapBack),
    wrap_front: byLevel(lv => stout(wrapFront(lv))),
    meat: byLevel(lv => stout(meat(lv))),
    garlic: byLevel(lv => stout(garlic(lv))),
    pickles: byLevel(lv => stout(pickles(lv))),
    curl,
    curls: curl + at(9, 9, slice, 1.1, 20) + at(-9, 11, slice, 1.05, -30),
    carved: flat(0, 6, 30, '#4a180a', faint(0.25)) + tossed([[-17, -4], [1, -8], [18, -3], [-9, 6], [11, 7]], slice, 1.15),
    fries_raw: bunch({ light: '#fffbe6', base: '#f3e6b4', outline: '#c4ac6a' }),
    fries: byLevel(fries),
    fries_burnt: bunch({ light: '#6e4428', base: '#402414', outline: '#1e0f08' }),
    beaker: byLevel(beaker),
    falafel_raw: threeOf(rawFalafel),
    falafel_fried: threeOf(falafel),
    falafel_burnt: threeOf(burntFalafel),
    falafel: byLevel(plated),
    tabbouleh: byLevel(tabbouleh),
    cup: byLevel(lv => cup(lv, 0)),
    cup_half: byLevel(lv => cup(lv, 30)),
    ayran: byLevel(lv => cup(lv, 60)),
};
