// A magician's things. What stands has its foot at 0,0.
import { arm, cook, hands, head, left, moods } from '../../../../art/drawing/cook.mjs';
import { showCoat, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, oval, path,
    placed, radial, rod, sideOf, solid, sparkle, star, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, red } = materials;
export const midnight = material('#8a8498', '#403a4c', '#221e2a', '#0e0a12');
export const silk = material('#ff9a8a', '#e4283c', '#a80e2c', '#56041a');
const crimson = material('#ff8a92', '#e02c4c', '#a01034', '#5a0620');
const pearl = material('#ffffff', '#fff6f2', '#e6d2e4', '#86608e');

const goldenStar = path(star(5, 9, 4.5, 1.5), '#ffe27a', edge('#b8720c', 1.4));

// ---- the hats: upside down, 196 across the brim and 112 high, with their mouth around 0,-112

const mouth = -112;
function crownOf(felt, band) {
    const body = `M-70 ${mouth}-80-12Q0 16 80-12L70 ${mouth}z`;
    return (
        solid(body, felt, 3.4, sideOf) + path(`M-70 ${mouth + 8}-76-50Q0-22 76-50L70 ${mouth + 8}z`, felt.outline, faint(0.35)) +
        solid(`M-71 ${mouth + 12}-75.500-58Q0-31 75.500-58L71 ${mouth + 12}z`, band, 2.6, sideOf) +
        gleam('M-61-38l-4 24', 6, 0.35) + at(0, -56, path(star(5, 21, 10.5, 3), '#fff6c8', edge(band.outline, 2.6)))
    );
}
const brim = felt => oval(0, mouth + 6, 98, 25, felt.outline) + oval(0, mouth, 98, 25, faceOf(felt), edge(felt.outline, 3.2)) +
    gleam(`M-86 ${mouth + 8}q26 12 62 14`, 4, 0.6);

export const openHat = (felt = midnight, band = silk, light = '#ffe27a') =>
    crownOf(felt, band) + brim(felt) +
    oval(0, mouth - 1, 68, 15, down(`${felt.outline}, #ffb84a`), edge(felt.outline, 3)) + glow(0, mouth + 3, 52, 10, light);

// A cloth lies over the mouth until the trick is done, and something stirs under it.
const clothOutline = `M-107 ${mouth + 1}C-100 ${mouth - 24}-66 ${mouth - 18}-48 ${mouth - 36}-34 ${mouth - 66} 34 ${mouth - 66} 48 ${mouth - 36} 66 ${mouth - 18} 100 ${mouth - 24} 107 ${mouth + 1}` +
    `Q112 ${mouth + 26} 104 ${mouth + 50}Q84 ${mouth + 20} 62 ${mouth + 21}T30 ${mouth + 50}Q16 ${mouth + 27} 0 ${mouth + 27}T-32 ${mouth + 48}Q-46 ${mouth + 22}-64 ${mouth + 20}T-106 ${mouth + 46}Q-112 ${mouth + 24}-107 ${mouth + 1}z`;
const folds = `M-34 ${mouth - 44}Q-42 ${mouth - 14}-68 ${mouth + 16}M-8 ${mouth - 50}Q-12 ${mouth - 10}-3 ${mouth + 24}M34 ${mouth - 44}Q42 ${mouth - 14} 66 ${mouth + 16}`;
const sewn = [[-84, -2, 0.9, -10], [-22, -34, 1.1, 8], [-36, 14, 1, 20], [18, -40, 0.9], [26, 6, 1.2, -14], [84, -4, 1, 12], [44, -20, 0.8, 20],
    [-58, -16, 0.7]];
export const coveredHat = (felt = midnight, band = silk, cloth = silk) =>
    crownOf(felt, band) + brim(felt) +
    path(clothOutline, felt.outline, faint(0.4), 'transform="translate(0 8)"') +
    path(clothOutline, radial(`${cloth.light}, ${cloth.base} .5, ${cloth.dark}`, 0.4, 0.12, 0.8)) +
    group(
        line(folds, cloth.dark, 8, faint(0.55)) + line(folds, cloth.light, 2.6, faint(0.8), 'transform="translate(-6 0)"') +
            at(0, mouth, placed(goldenStar, sewn)) + line(clothOutline, '#ffe27a', 10),
        clip(path(clothOutline, '#000')),
    ) + line(clothOutline, cloth.outline, 3) + gleam(`M-34 ${mouth - 40}q8-13 24-16`, 5, 0.8);

export const golden = { felt: material('#fff3b0', '#ffc42e', '#d98a10', '#844e08'), band: crimson, cloth: crimson };

// ---- those who come out of them

export const rabbit =
    mirrored(solid('M8-44C2-74 8-104 22-104S38-66 28-40z', pearl, 2.8) + path('M15-50C12-72 15-92 21-92S29-66 23-48z', '#ffb0cc')) +
    solid('M-40-18C-40-44-22-54 0-54S40-44 40-18C40 6 22 14 0 14S-40 6-40-18z', pearl, 2.8, ballOf) +
    mirrored(oval(17, -24, 6, 8.5, '#3a1c2c') + disc(15, -27, 2.4, '#fff') + oval(28, -8, 8, 5, '#ff8fb4', faint(0.55))) +
    path('M-6-14h12L0-8z', '#ff6f9c', edge('#a8345e', 1.6)) + line('M0-8v4M0-4q-5 6-10 2M0-4q5 6 10 2', '#86608e', 2.4) +
        path('M-4 0h8v7q-4 3-8 0z', '#fff', edge('#86608e', 1.6));

export const trick = openHat() + at(0, -122, rabbit, 1.12);

const bell = disc(0, 0, 10, ballOf(gold), edge(gold.outline, 2.4)) + line('M-5 3h10', gold.outline, 2.2);
const violetCloth = material('#c99cff', '#8a46e8', '#5c1eb0', '#2f0a66');
const tealCloth = material('#a0fff0', '#24c8bc', '#0c8a8c', '#064a50');
const jesterCap =
    solid('M-58-34C-78-70-120-78-128-34-108-52-92-40-84-14-76-22-66-26-58-24z', tealCloth, 2.8) + at(-128, -26, bell) +
    solid('M58-34C78-70 120-78 128-34 108-52 92-40 84-14 76-22 66-26 58-24z', tealCloth, 2.8) + at(128, -26, bell) +
    solid('M-66-22C-70-92-22-96 6-140 18-104 72-92 66-22Q0-58-66-22z', violetCloth, 2.8, ballOf) + at(8, -142, bell, 1.1) +
        group(path('M0-40Q40-70 6-146L90-110V-10z', '#ffd23e'), clip(path('M-66-22C-70-92-22-96 6-140 18-104 72-92 66-22Q0-58-66-22z', '#000'))) +
    line('M-66-22C-70-92-22-96 6-140 18-104 72-92 66-22', violetCloth.outline, 2.8) +
    solid('M-68-30Q0-66 68-30L66-12Q0-46-66-12z', crimson, 2.6) +
        placed(disc(0, 0, 3.4, '#ffe27a'), [[-50, -27], [-26, -37], [0, -41], [26, -37], [50, -27]]);
const grin = path('M-24-4q24 8 48 0C23 24-23 24-24-4z', '#7a0c34') + path('M-22-2q22 7 44 0l-3 9q-19 6-38 0z', '#fff') +
    line('M-10 1v7M0 2v7M10 1v7', '#d9c0d8', 1.6) +
    line('M-24-4q24 8 48 0C23 24-23 24-24-4z', '#5a0626', 2.6);
const face = mirrored(path('M26-34 32-16Q26-20 20-16zM20 24q6 3 12 0L26 42z', '#ff3f8c')) + disc(0, 24, 9, ballOf(red), edge(red.outline, 2)) +
    gleam('M-3 20l2-1', 2.6, 0.9);
const coil = times(5, index => line(`M${-22 + index} ${66 + index * 13}q22 14 ${44 - index * 2} 0`, '#5a6488', 9) +
    line(`M${-22 + index} ${66 + index * 13}q22 14 ${44 - index * 2} 0`, '#d8e2f4', 4.5));
const ruff = each([-48, -24, 0, 24, 48], (x, index) => at(x, 60 - Math.abs(x) * 0.12,
    solid('M-15-8h30L0 26z', index % 2 ? gold : violetCloth, 2.4) + disc(0, 28, 5, gold.base, edge(gold.outline, 1.8)), 1, -x * 0.4));

// Jumps out of the hat on a spring: from -152 to 130 around the middle of his face.
export const joker = coil + ruff +
    head({
        skin: material('#ffffff', '#fff6f2', '#eccfe0', '#8a4a7a'), style: () => ['', ''], hat: jesterCap, extra: face,
        mood: { mouth: at(0, 8, grin), brow: 'M12-19q12-3 27-15', shut: [1] },
    });

// ---- the magician

export const wand = rod('M0 26V-34', '#2c1c54', '#120a30', 6) + line('M0-26v-9M0 20v6', '#fff', 6.5);
// Apart from the wand, so that they get no rim.
export const sparks = sparkle(0, -50, 1.3) + sparkle(18, -36, 0.6) + sparkle(-15, -66, 0.55);
const cape =
    solid('M-30 58C-74 74-92 130-98 214Q0 240 98 214C92 130 74 74 30 58z', crimson, 3, ({ base, dark }) => down(`${dark}, ${base}`)) +
    mirrored(solid('M24 62 44 30 66 74 40 92z', crimson, 2.6));
const hatOfRabbit = at(0, 124, openHat()) + at(0, 0, rabbit, 1.2);
export const magician = cook({
    mood: moods.winking, lean: 3, hat: topHat(midnight, silk), clothes: showCoat(midnight, crimson),
    behind: cape + left(arm([78, 130], [104, 96], hands.open, '', midnight, gold)) + at(-116, 42, hatOfRabbit, 0.52, -6) +
        arm([84, 122], [108, 58], hands.fist, wand, midnight, gold),
});
