// What the customers wear. 0,0 is the middle of the face, as in cook.mjs; the counter cuts a body off at 146.
import {
    across, at, ballOf, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, path, placed, rect, rod,
    round, sideOf, solid, star,
} from '../../../../../art/drawing/screens.mjs';
import { crown as jewelledCrown } from '../../../../../art/drawing/treasure.mjs';

const { gold, iron, red, steel, green, orange, yellow } = materials;
export const white = material('#ffffff', '#f6f4fc', '#cdc8e0', '#6f6794');
export const black = material('#7a7690', '#45415a', '#2a2738', '#17141f');
export const purple = material('#d59cff', '#9a4fe0', '#6a2ab0', '#3c1470');
export const khaki = material('#f0d8a4', '#d2ae6e', '#a07c40', '#5e431c');

// ---- bodies

const torsoOutline = 'M-22 56C-58 62-92 66-101 104L-108 150H108L101 104C92 66 58 62 22 56z';

// The clothes over chest and arms. `front` is cut off at their edge.
const torso = (cloth, front, sleeves) =>
    round(
        path(torsoOutline, across(`${sleeves.dark}, ${sleeves.base} .14, ${sleeves.base} .86, ${sleeves.dark}`), edge(cloth.outline, 2.6)) +
            group(
                path('M-66 60Q-76 100-70 152H70Q76 100 66 60z', faceOf(cloth), edge(sleeves.outline, 2.4)) + front,
                clip(path(torsoOutline, '#000')),
            ) +
            line(torsoOutline, cloth.outline, 2.6),
        6, '#3a1a5a', 0.35,
    );

// A forearm from the elbow at 0,0 up to the wrist at -54. The torso's own side is the upper arm.
const sleeveOutline = 'M-20 1L-16-52Q0-56 16-52L20 1Q20 21 0 21-20 21-20 1z';
const sleeve = (cloth, front, cuff) =>
    group(
        path(sleeveOutline, cloth.base) + at(-88, -134, front) +
            path(sleeveOutline, across('#ffffff00 .04, #ffffff59 .3, #ffffff00 .55, #3a1a5a66')) + path('M-20-34Q0-28 20-34V-54H-20z', down('#3a1a5a4d, #3a1a5a00')),
        clip(path(sleeveOutline, '#000')),
    ) +
    line(sleeveOutline, cloth.outline, 2.6) + line('M9 6Q2 11-6 9M13-4Q8 0 3 0', cloth.outline, 2, faint(0.45)) +
    rect(-19, -59, 38, 13, 5.5, across(`${cuff.base}, ${cuff.light} .3, ${cuff.base} .55, ${cuff.dark}`), edge(cuff.outline, 2.4));

// What somebody wears, as a body and a sleeve. `front` is painted over both, and `more` lies on the body.
export const outfit = (cloth, more = '', { front = '', sleeves = cloth, cuffs = sleeves } = {}) => ({
    body: torso(cloth, front, sleeves) + more,
    sleeve: sleeve(sleeves, front, cuffs),
});

export const neck = skin => path('M-21 40H21L24 68Q0 84-24 68z', down(`${skin.dark}, ${skin.base}`), edge(skin.outline, 2.2));

export const neckline = skin => path('M-26 50H26Q24 84 0 84-24 84-26 50z', skin.base, edge(skin.outline, 2));
export const collar = (cloth = white) => mirrored(solid('M0 84 25 54l17 10-22 30z', cloth, 2.4));
export const tie = cloth => solid('M-9 80h18l-4 13 9 57h-28l9-57z', cloth, 2.2);
export const bowTie = cloth => mirrored(solid('M0 86 27 73q4 13 0 27z', cloth, 2.4)) + disc(0, 86, 7.5, ballOf(cloth), edge(cloth.outline, 2.4));
export const buttons = (metal, places) => placed(disc(0, 0, 5, ballOf(metal), edge(metal.outline, 1.8)), places);
export const lapels = cloth => mirrored(solid('M19 56 48 62 50 92 36 96 40 106 4 152V118z', cloth, 2.4));
export const shirtFront = (cloth = white) => path('M-30 54H30L8 152H-8z', cloth.base, edge(cloth.outline, 2));

export const dungarees = (cloth, badge = '') =>
    mirrored(rod('M45 64 44 112', cloth.base, cloth.outline, 13)) + solid('M-52 106h104l8 50H-60z', cloth, 2.6) +
    line('M-47 113h94', '#fff', 2.2, 'stroke-dasharray="6 5"', faint(0.7)) +
    buttons(gold, [[-45, 110], [45, 110]]) + badge;

export const vest = (cloth, stripe) =>
    mirrored(solid('M24 52 74 60Q80 108 76 154H15V96z', cloth, 2.4) + path('M44 58h15v94H44z', stripe, faint(0.95))) + path('M-80 124H-15v14H-80zM80 124H15v14H80z', stripe);

export const epaulettes = mirrored(rect(58, 62, 34, 13, 6, faceOf(gold), edge(gold.outline, 2.2)) + line('M66 77v7M73 78v8M80 79v8M87 79v7', gold.base, 4));
export const braid = [112, 130, 148].map(y => rod(`M-34 ${y}H34`, gold.base, gold.outline, 4)).join('');
export const badge = (outline = star(5, 13, 6, 2)) => path(outline, faceOf(gold), edge(gold.outline, 2.2));

export const stethoscope =
    rod('M-40 60C-46 108-12 112-4 122M40 60C46 100 20 108 4 122', iron.base, iron.outline, 4.5) +
    disc(0, 128, 11, faceOf(steel), edge(steel.outline, 2.4)) + disc(0, 128, 5, steel.light);

export const necklace = placed(disc(0, 0, 7, ballOf(white), edge(white.outline, 1.6)), [[-37, 66], [-30, 77], [-20, 86], [-7, 91], [7, 91], [20, 86], [30, 77], [37, 66]]);
export const scarf = cloth =>
    round(solid('M-34 52Q0 76 34 52L44 70Q0 102-44 70z', cloth, 2.4), 4) + solid('M8 84q22 2 30 36-18 4-30-6z', cloth, 2.4) +
    disc(8, 86, 9, ballOf(cloth), edge(cloth.outline, 2.4));
export const cape = cloth => mirrored(solid('M22 54Q88 50 106 104L111 152H86Q88 96 28 76z', cloth, 2.6)) + buttons(gold, [[-31, 66], [31, 66]]);

// ---- hats

const visor = (leather = black) => solid('M-60-40Q0-64 60-40 68-32 62-26 0-50-62-26-68-32-60-40z', leather, 2.4) + gleam('M-44-44Q-20-52 0-53', 3.4, 0.55);

export const peakedCap = (cloth, band, sign = badge()) =>
    solid('M-60-46C-84-72-88-92-66-100-30-124 30-124 66-100 88-92 84-72 60-46Q0-70-60-46z', cloth, 2.8) +
    gleam('M-60-92q24-14 50-16', 5, 0.4) + solid('M-61-58Q0-84 61-58L60-38Q0-62-60-38z', band, 2.4) + visor() + at(0, -82, sign, 1.15);

export const hardHat = (shell = yellow) =>
    solid('M-66-34C-72-92-40-122 0-122S72-92 66-34Q0-58-66-34z', shell, 2.8, ballOf) +
    solid('M-14-124Q0-130 14-124L16-46Q0-50-16-46z', shell, 2.4) + gleam('M-48-66q4-26 20-38', 6, 0.75) +
    solid('M-72-40Q0-66 72-40 84-28 70-24 0-46-70-24-84-28-72-40z', shell, 2.6);

export const fireHelmet =
    solid('M-64-36C-70-92-40-120 0-120S70-92 64-36Q0-58-64-36z', red, 2.8, ballOf) + line('M-30-112Q-40-80-34-50M30-112Q40-80 34-50', red.outline, 2.4, faint(0.7)) +
    gleam('M-52-66q4-24 14-34', 5, 0.6) + solid('M-76-36Q0-66 76-36 92-20 72-20 0-46-72-20-92-20-76-36z', red, 2.6) +
    solid('M-21-112Q0-122 21-112 26-82 0-60-26-82-21-112z', gold, 2.4) + at(0, -90, path('M0-15C10-5 12 2 8 9 4 15-4 15-8 9-12 2-4-4 0-15z', '#ff6a2e', edge('#8a2a0c', 1.8)));

export const beret = (felt = red) =>
    at(0, 0, solid('M-62-40C-96-62-84-104-30-108 30-118 92-92 78-58 70-46 40-56 0-56S-44-32-62-40z', felt, 2.8, ballOf) +
        solid('M-62-44Q-10-72 62-54L62-44Q-6-60-60-32z', felt, 2.2, ({ dark }) => dark) + rod('M2-110q0-10 7-14', felt.base, felt.outline, 5) + gleam('M-56-82q14-14 34-16', 5, 0.5));

export const workCap = (cloth, sign = '') =>
    solid('M-62-40C-68-92-38-112 0-112S68-92 62-40Q0-64-62-40z', cloth, 2.8, ballOf) + line('M0-112V-60M-34-102Q-42-78-36-52M34-102Q42-78 36-52', cloth.outline, 2, faint(0.55)) +
    disc(0, -112, 5, cloth.dark, edge(cloth.outline, 2)) + gleam('M-50-68q4-18 16-26', 5, 0.6) + solid('M-60-44Q0-70 60-44 76-30 64-20 0-48-64-20-76-30-60-44z', cloth, 2.6) + at(0, -80, sign);

export const bigCrown = (gem = red) => at(0, -78, jewelledCrown, 1.75) + path('M0-102l11.5 13.5-11.5 15-11.5-15z', ballOf(gem), edge(gem.outline, 2.4));

export const fedora = (felt, band) =>
    solid('M-50-44C-56-98-44-116-24-112-10-124 10-124 24-112 44-116 56-98 50-44Q0-62-50-44z', felt, 2.8, sideOf) + line('M-20-110Q0-92 20-110', felt.outline, 2.4, faint(0.7)) +
    solid('M-52-66Q0-84 52-66L50-44Q0-62-50-44z', band, 2.4) + solid('M-90-36Q-94-50-62-48 0-66 62-48 94-50 90-36 60-22 0-42-60-22-90-36z', felt, 2.6);

export const witchHat =
    solid('M-52-44C-36-90-30-124-6-148 10-160 44-152 50-132 34-140 30-128 34-108 40-84 50-60 52-44Q0-62-52-44z', purple, 2.8) + gleam('M-28-84q6-28 18-44', 5, 0.45) +
    solid('M-49-60Q0-80 49-60L53-42Q0-62-53-42z', gold, 2.4) + rect(-13, -75, 26, 21, 4, 'none', edge(gold.outline, 8)) + rect(-13, -75, 26, 21, 4, 'none', edge('#fff3b0', 4)) +
    solid('M-98-30Q-96-48-56-46 0-64 56-46 96-48 98-30 60-20 0-42-60-20-98-30z', purple, 2.8);

export const bearskin =
    round(solid('M-62-34C-78-76-80-150 0-152S78-76 62-34Q0-58-62-34z', black, 2.8, ballOf), 7) +
    line('M-52-62l-8-12M-46-96l-10-8M-22-128l-7-10M6-134l0-12M34-116l8-10M50-84l10-8M54-56l8-8M-20-92l-5-10M18-96l5-10M0-72v-10', '#8f8ba8', 3, faint(0.6)) +
    solid('M-63-40Q0-66 63-40L62-32Q0-56-62-32z', gold, 2);

export const goggles =
    line('M-66-36Q0-74 66-36', iron.outline, 15) + line('M-66-36Q0-74 66-36', iron.base, 10) +
    mirrored(disc(25, -56, 21, faceOf(orange), edge(orange.outline, 2.6)) + disc(25, -56, 14, down('#e2fbff, #6fc8ee'), edge(orange.outline, 2.2)) + gleam('M17-60q3-6 8-7', 3.4, 0.9));

export const leaves = [[-52, -42, 1, -58], [-30, -56, 1, -32], [0, -62, 1.15, 0], [30, -56, 1, 32], [52, -42, 1, 58]].map(([x, y, scale, turn]) =>
    at(x, y, solid('M0 12C-16 4-14-16 0-30 14-16 16 4 0 12z', green, 2.2) + line('M0 8V-18', green.outline, 1.8, faint(0.6)), scale, turn)).join('') +
    placed(disc(0, 0, 6.5, ballOf(red), edge(red.outline, 2)), [[-16, -50], [16, -50]]);

// ---- what lies on the face

export const glasses = (frame = black) => mirrored(disc(26, 5, 21, '#e4f8ff', faint(0.35)) + disc(26, 5, 21, 'none', edge(frame.base, 4.6)) + line('M47 1 61-4', frame.base, 4.6)) + line('M-6 2Q0-3 6 2', frame.base, 4.6);
export const mask = cloth => solid('M-62-14Q-34-26 0-12 34-26 62-14 64 16 34 28 10 28 0 14-10 28-34 28-64 16-62-14z', cloth, 2.4) ;
export const chinStrap = line('M-58 8Q-50 56 0 66 50 56 58 8', gold.outline, 8) + line('M-58 8Q-50 56 0 66 50 56 58 8', gold.base, 4.6);
export const starMakeup = at(27, 6, path(star(5, 34, 17, 4), '#ffd84a', edge('#b0700c', 2.4)));
