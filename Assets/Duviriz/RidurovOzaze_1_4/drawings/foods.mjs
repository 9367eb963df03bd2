// The food, in layers. Tray, board, griddle, plate and order all show these same drawings.
import {
    at, byLevel, clip, contact, cylinder, disc, down, each, edge, faint, flat, gleam, group, line, materials, mix, mottled, oval, path,
    polar, radial, rect, rounded, seededRandom, sideOf, times, wavyDisc,
} from '../../../../art/drawing/index.mjs';
import { blossom, celadon, hinoki, indigo, vermilion } from './palette.mjs';
import { flower } from './room.mjs';

const { gold } = materials;

const scatter = (count, width, height, seed, draw) => {
    const random = seededRandom(seed);
    return times(count, index => at(random(-width, width), random(-height, height), draw(index), 1, random(-90, 90)));
};
export const grains = (count, width, height) => scatter(count, width, height, 6, () => oval(0, 0, 3.4, 1.7, '#fff', edge('#d5cbbd', 0.7)));
const sesame = (count, width, height) => scatter(count, width, height, 11, () => oval(0, 0, 2.1, 1.1, '#fff6dc'));
const onionRing = oval(0, 0, 3.6, 2.6, '#e4f8b8', edge('#3f9e2c', 1.8));
const pearl = (x, y) => disc(x, y, 3.8, radial('#ffc060, #f0480f', 0.4, 0.35, 0.7), edge('#b82c08', 0.7)) + disc(x - 1.2, y - 1.3, 1, '#fff');
const roe = pearl(-4, 1) + pearl(4, 1) + pearl(0, -3);

// ---- nigiri: two pieces side by side, each drawn lying along x

const pair = piece => at(-22, -9, piece, 1, -24) + at(22, -3, piece, 1, -24);

const ricePillow =
    oval(0, 14, 28, 8, '#4a2a10', faint(0.3)) +
    at(0, 2, path(wavyDisc(26, { waves: 11, depth: 0.09 }), down('#fff .45, #e6dccd'), edge('#a89a88', 1.2)), '1 1.02') + at(0, 2, grains(16, 19, 9));

const belt = (paint, outline) => path('M-6-19h12q3 16 0 36h-12q3-20 0-36z', down(paint), edge(outline, 1));
const seaweed = belt('#3a5238, #1b2a1e', '#101a12');
const pickledRadish = belt('#fff3a8, #ffd84a .5, #eda827', '#8e5208');

// Salmon is pale, with broad bands of fat across it. Tuna is dark and lean, and its fibres run along it.
export const salmon = { light: '#ffc088', base: '#ff9048', dark: '#f06a26', outline: '#b03c12', bands: '#fff2e2', belt: seaweed };
export const tuna = { light: '#f4667c', base: '#c41c40', dark: '#8a0e2e', outline: '#5c0a22', fibres: '#ffa4b2', belt: pickledRadish };
const stale = { light: '#b4b48c', base: '#93946e', dark: '#6f7254', outline: '#454a34', bands: '#c4c6a0' };

const flesh = (fish, outline, across, along) =>
    path(outline, down(`${fish.light}, ${fish.base} .55, ${fish.dark}`)) +
    group(fish.bands ? line(across, fish.bands, 3.2, faint(0.95)) : line(along, fish.fibres, 1, faint(0.7)), clip(path(outline, '#000'))) +
    path(outline, 'none', edge(fish.outline, 1.5));

const slice = fish =>
    flesh(fish, 'M-31 3C-30-12-14-18 2-18S30-12 32 1q0 6-6 5C12 1-8 2-24 9q-7 1-7-6z', times(6, index => `M${index * 12 - 33}-20q10 10 6 30`), 'M-29 3Q-6-12 30-1M-22-6Q0-16 26-7') +
    gleam('M-20-8q8-6 20-6', 2.2, 0.7);

const topped = (fish, lv) => pair(slice(fish) + (lv > 1 ? fish.belt : '') + (lv > 2 ? at(17, -12, roe, 0.9) : ''));

const crescent = 'M-17 4C-14-13 14-13 17 4 8-2-8-2-17 4z';
export const avocadoSlice = path(crescent, down('#4a9e2a, #8ecb44 .24, #e6f296 .5, #fffcd6'), edge('#245e18', 1.6));
const toastedSesame = line('M-13-11.5l2-1.6M-7-16l.6 2M-1.5-13.5l2 .6M3-17.5l1.8-1M8-13.5l1 1.6M13-12l1.8-.6M-11-21.5l1.8-1M-3-25l1.6 1M5-24l1.8-.6', '#9a5a1c', 1.9);
const avocadoFan = lv =>
    pair(
        at(0, -5.5, path(crescent, '#7a2408', faint(0.3)), '1.05 1.1') + at(-2, -18, avocadoSlice, 1.2) + at(0, -10, avocadoSlice, 1.28) +
        (lv > 1 ? toastedSesame : '') + (lv > 2 ? at(3, -28, flower(), 0.6) : ''),
    );

// ---- on the cutting board

export const fillet = fish =>
    path('M-37 2h70v11q0 4-4 4h-62q-4 0-4-4z', fish.dark, edge(fish.outline, 1.3)) + (fish.bands ? line(times(6, index => `M${index * 11 - 30} 6l-2 9`), fish.bands, 2.2, faint(0.6)) : '') +
    flesh(fish, rounded([[-30, -17], [38, -17], [33, 5], [-37, 5]], 5), times(7, index => `M${index * 11 - 36}-18q12 8 4 24`), 'M-34-7h70M-36 0h70') + gleam('M-25-12h26', 2.2, 0.6);

const cuts = count => line(times(count, index => `M${index * 17 - 16}-17l-5 22v11`), '#4a1408', 2.2, faint(0.75));
const standingSlice = fish =>
    flesh(fish, rounded([[-9, -22], [17, -22], [10, 20], [-16, 20]], 8), times(4, index => `M-18 ${index * 10 - 20}q18-2 36 12`), 'M3-22l-7 42M10-22l-7 42') + gleam('M-5-15l-2 12', 2, 0.6);
const leaf = path('M-54 6Q-34-30 8-24T56-4Q36 28-6 25T-54 6z', down('#6cc548, #36902e'), edge('#22601c', 1.3));
const slices = fish => at(0, 2, leaf, 0.96) + times(4, index => at(28 - index * 18.5, -1, standingSlice(fish), 1, 6));

const fly = oval(-4, -5, 4.5, 2.6, '#e6f2ff', edge('#56688a', 0.8)) + oval(4, -5, 4.5, 2.6, '#e6f2ff', edge('#56688a', 0.8)) + oval(0, 0, 5, 3.6, '#20212c');
const staleSlices =
    path('M-48 8Q-30-22 8-18T50 0Q30 24-6 22T-48 8z', '#9a8440', edge('#5e4e20', 1.3)) + times(4, index => at(26 - index * 17, 2, standingSlice(stale), '1 .82', index % 2 ? 22 : -6)) +
    oval(0, 0, 32, 14, '#55603a', mottled('.16', 0.42)) + line('M-22-22q-7-7 0-13t0-13M0-26q-7-7 0-13t0-13M22-22q-7-7 0-13t0-13', '#9ccb3a', 3.5) + at(38, -34, fly, 1.2, 20);

// ---- maki

const nori = { light: '#55704c', base: '#2f452e', dark: '#18261a', outline: '#0e160f' };
const filling = lv => disc(-3, 0, 4.2, '#6cc548', edge('#2f7a22', 1)) + disc(3.5, -1, 4, salmon.base, edge(salmon.outline, 0.8)) + (lv > 1 ? disc(1, 4, 3.4, '#ffd23f', edge('#c8900c', 0.8)) : '');

export const roll =
    rect(-38, -14, 70, 29, 11, down(`${nori.light}, ${nori.base} .4, ${nori.dark}`), edge(nori.outline, 1.3)) + gleam('M-29-8h46', 2.5, 0.35) +
    oval(29, 0.5, 11, 14.5, nori.base, edge(nori.outline, 1.3)) + oval(29.5, 0.5, 8.5, 12, '#fffdf6') + at(29.5, 0.5, filling(1), '.7 1.1');

const makiPiece = lv =>
    cylinder({ radius: 19, height: 17, material: nori, top: nori.base }) + flat(0, 0, 16, '#fffdf6') + grains(9, 11, 5) + at(0, 0, filling(lv), '1.25 .9') + (lv > 2 ? at(0, -3, roe, 0.85) : '');
const maki = lv => oval(0, 14, 46, 11, '#4a2a10', faint(0.3)) + each([[-17, -23], [19, -23], [-32, -6], [33, -6], [0, -3]], ([x, y]) => at(x, y, makiPiece(lv), 0.95));

// ---- prawns

export const rawPrawn = { light: '#fff6f4', base: '#dcd2e0', dark: '#a09cc0', outline: '#5c5884' };
const blushingPrawn = { light: '#fff0ea', base: '#f7bfb0', dark: '#dc9088', outline: '#9a5656' };
const grilledPrawn = { light: '#ffe2b8', base: '#ff8f48', dark: '#ee4f26', outline: '#a02a12' };
const burntPrawn = { light: '#7a5238', base: '#4a2c1c', dark: '#2a170e', outline: '#140a06' };

// Its segments follow a circle, from the tail to the thick end.
export function prawn({ light, base, dark, outline }) {
    const segment = index => {
        const angle = 128 - index * 37;
        return at(...polar(15, angle), oval(0, 0, 8.2, 6 + index * 0.95, down(`${dark}, ${base} .45, ${light}`), edge(outline, 1.2)), 1, angle);
    };
    const tail = path('M0 0q-8-10-18-7 3 6 9 7-7 2-8 9 11 2 17-9z', dark, edge(outline, 1.2));
    return at(9, 15, tail, 1, -22) + times(7, segment) + gleam('M-19-9q5-10 15-12', 2, 0.7);
}

const prawns = colours => oval(0, 12, 42, 13, '#1c1020', faint(0.25)) + at(-20, -4, prawn(colours), '1 .9', -12) + at(22, 0, prawn(colours), '1 .9', 8);
const searMarks = line('M-34-16l6 6M-22-23l2 7M-9-19l-3 6M10-15l5 6M24-19v7M37-12l-5 5', '#7a2a0e', 2.2, faint(0.7));
const lemon = path('M-14 0a14 12 0 0 0 28 0z', '#fff6a8', edge('#e8b010', 2.6)) + line('M0 1v8M0 1l-8 5M0 1l8 5', '#f2d040', 1.2);
const platedPrawns = lv =>
    at(0, 0, leaf, 0.86) + at(0, -4, prawns(grilledPrawn) + searMarks, 0.96) +
    (lv > 1 ? at(-2, 14, lemon, 1, -10) : '') + (lv > 2 ? at(0, -12, scatter(7, 32, 9, 4, () => onionRing) + sesame(12, 34, 10)) : '');

// ---- noodles

export function noodles(colour, shade, outline) {
    const random = seededRandom(21);
    const strand = ([x, y, width]) => {
        const course = `M${x - width} ${y + random(-2, 4)}q${width / 2} ${random(-16, -8)} ${width} ${random(-7, -2)}t${width} ${random(3, 9)}`;
        return line(course, outline, 5.4) + line(course, mix(colour, shade, random(0, 0.7)), 3.4);
    };
    const strands = [[0, -16, 20], [-14, -9, 20], [14, -11, 21], [-20, -1, 20], [18, -3, 22], [0, -7, 24], [-18, 7, 22], [19, 5, 21], [0, 2, 25], [-12, 14, 21], [14, 12, 20], [0, 10, 22], [0, 19, 20]];
    return oval(0, 10, 44, 17, '#1c1020', faint(0.25)) + path('M-39 6C-36-30 36-30 39 6 30 25-30 25-39 6z', shade, edge(outline, 1.2)) + each(strands, strand);
}

export const rawNoodles = noodles('#fff8d8', '#f5e2a0', '#c4a456');
const vegetables = scatter(9, 27, 12, 14, index => rect(-6, -2.2, 12, 4.4, 2, ['#7ccb48', '#ff7a2e', '#c8ec8a'][index % 3], edge('#5a3a10', 0.7)));
const friedNoodles = noodles('#f7bc58', '#cf8030', '#80420f') + vegetables;
const friedEgg = path(wavyDisc(20, { waves: 5, depth: 0.14 }), '#fff', edge('#d9b27a', 1.2)) + oval(1, -2, 8.5, 6.5, radial('#ffe060, #ff9e14', 0.4, 0.35, 0.7), edge('#d87a08', 1)) + disc(-2, -4, 1.6, '#fff');
const pickle = line('M-7 0l12-4M-5-5l11 6M-1 3l3-10', '#e8284a', 3);
const platedNoodles = lv => at(0, -6, friedNoodles + (lv > 1 ? scatter(6, 26, 11, 3, () => onionRing) + at(lv > 2 ? 24 : 0, lv > 2 ? 6 : -16, pickle) : '') + (lv > 2 ? at(-3, -12, friedEgg) : ''));
const embers = line('M-24-6l9 4 4-6M8 8l9-4 9 4', '#ff7a2e', 1.5, faint(0.85));

// ---- tea. A cup stands on 0,0.

function cup(lv, contents = '') {
    const material = [celadon, indigo, blossom][lv - 1];
    const decor = [
        line('M-26-30q26 16 52 0M-24-20q24 16 48 0', material.dark, 2),
        line('M-24-22q6-7 12 2t12 2 12-2 12-2M-22-12q6-6 11 2t11 2 11-2 11-2', '#fff', 2.2),
        at(-8, -16, flower('#fff', gold.base), 0.85) + at(13, -23, flower('#fff', gold.base), 0.55),
    ][lv - 1];
    const saucer = lv > 2 ? gold : lv > 1 ? vermilion : hinoki;
    return (
        oval(0, 2, 37, 15, saucer.dark, edge(saucer.outline, 1.5)) + oval(0, -1, 37, 15, saucer.base, edge(saucer.outline, 1.2)) + contact(2, 0, 28, 11) +
        path('M-29-50C-29-24-26-6-19 0q19 9 38 0C26-6 29-24 29-50z', sideOf(material), edge(material.outline, 1.8)) + decor +
        oval(0, -50, 29, 14, material.light, edge(material.outline, 1.8)) + oval(0, -50, 25, 11, down('#b9c0b4, #f8faf0')) + contents
    );
}

const brew = (y, radius) => oval(0, y, radius, radius * 0.43, radial('#b4dc58, #7cba34 .7, #5c9c28'));
const teaLeaf = path('M-9 0q8-8 18 0-8 6-18 0z', '#2f7a22');
const teaTop = [gleam('M-15-51q4-4 12-5', 2), at(2, -49, teaLeaf, 1, -12) + gleam('M-17-50q3-4 9-5', 2), at(0, -49, flower(blossom.light, blossom.dark), '.9 .55')];

export const foods = {
    rice: pair(ricePillow),
    salmon_topping: byLevel(lv => topped(salmon, lv)),
    tuna_topping: byLevel(lv => topped(tuna, lv)),
    avocado: byLevel(avocadoFan),
    salmon_fillet: fillet(salmon),
    salmon_scored: fillet(salmon) + cuts(3),
    salmon_slices: slices(salmon),
    tuna_fillet: fillet(tuna),
    tuna_scored: fillet(tuna) + cuts(3),
    tuna_slices: slices(tuna),
    stale_slices: staleSlices,
    roll,
    roll_scored: roll + line('M-22-13q-5 14 0 27M-7-13q-5 14 0 27M8-13q-5 14 0 27', '#fffdf6', 2.5),
    maki: byLevel(maki),
    prawns_raw: prawns(rawPrawn),
    prawns_blushing: prawns(blushingPrawn),
    prawns_grilled: prawns(grilledPrawn) + searMarks,
    prawns_burnt: prawns(burntPrawn) + embers,
    prawns: byLevel(platedPrawns),
    noodles_raw: rawNoodles,
    noodles_fried: friedNoodles,
    noodles_burnt: noodles('#5e3a22', '#382012', '#140a06') + embers,
    noodles: byLevel(platedNoodles),
    crumbs: sesame(9, 28, 10),
    cup: byLevel(lv => cup(lv)),
    cup_half: byLevel(lv => cup(lv, brew(-46, 17))),
    tea: byLevel(lv => cup(lv, brew(-49, 24) + teaTop[lv - 1])),
};
