// Who lives on the world maps, in the parts that move. 0,0 is the middle of the face, and the feet are at 216, as in cook.mjs.
import { arm, hairColours, hairstyles, hands, head, left, moods, neckerchief, skins } from '../../../../../art/drawing/cook.mjs';
import {
    at, ballOf, clip, disc, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, rect, rod, round,
    sideOf, solid, times,
} from '../../../../../art/drawing/screens.mjs';
import { beret, black, bowTie, white } from '../../../RidurovOzaze/Customers/drawings/clothes.mjs';

const { gold, ivory, navy, orange, red, steel, teal, wood, yellow } = materials;
const leather = material('#8a6a5a', '#5e4034', '#3e281e', '#24140e');

const leg = cloth => solid('M-14 0h28l-2 36h-24z', cloth, 3) + solid('M-13 30q15-6 28 0 13 4 13 13 0 4-6 4h-31q-6 0-4-17z', leather, 3);
const legs = cloth => mirrored(at(20, 168, leg(cloth)));
const torso = 'M-24 58C-50 62-50 84-46 122L-44 178H44L46 122C50 84 50 62 24 58z';
const shirt = (cloth, print = '') => path(torso, sideOf(cloth)) + group(print, clip(path(torso, '#000'))) + path(torso, 'none', edge(cloth.outline, 3));
const moustache = hair => mirrored(solid('M0 22Q14 16 26 24 34 28 40 20 38 38 22 36 8 36 0 27z', hair, 2.4));
const mitt = skin => rect(-14, -25, 28, 27, 12, faceOf(skin), edge(skin.outline, 3)) + line('M-4-24v8M4-24v8', skin.outline, 2);
// Seen from afar, a face must be large.
const face = looks => at(0, 56, at(0, -56, head(looks)), 1.16);

// ---- a street musician

const stops = times(7, index => disc(index % 2 ? 55.5 : 48.5, 100 + index * 7, 2.6, '#5b3216'));
const keyboard = rect(37, 84, 30, 74, 8, faceOf(red), edge(red.outline, 3.4)) + rect(44, 92, 16, 58, 4, '#fff6e4', edge(red.outline, 2)) + stops;
const half = arm([88, 96], [66, 126], '', '', ivory, ivory) + keyboard + at(66, 124, hands.fist, 0.92, -78);

export const accordionist = {
    body: legs(navy) + shirt(ivory, times(8, index => rect(-60, 66 + index * 15, 120, 7, 0, '#3a6ad0'))) + neckerchief(red),
    head: face({ hair: hairColours.brown, style: hairstyles.short, mood: moods.kind, hat: beret(red), extra: moustache(hairColours.brown) }),
    bellows: rect(-40, 88, 80, 66, 3, '#ffe2a0', edge(red.outline, 3.2)) + times(5, index => line(`M${index * 16 - 32} 90v62`, '#c4442a', 5.5)),
    left: left(half),
    right: half,
};

// ---- a singer with her guitar

const flower = ({ base, outline }) => times(5, index => at(0, 0, oval(0, -8, 6, 8, base, edge(outline, 2)), 1, index * 72)) + disc(0, 0, 5, gold.base, edge(gold.outline, 1.6));
const skirt = 'M-42 112H42L78 188Q0 212-78 188z';
const hems = line('M-84 168Q0 192 84 168', '#ffd23f', 8) + line('M-84 180Q0 204 84 180', '#ff5f6e', 8) + line('M-66 148Q0 166 66 148', '#fff6e4', 4, 'stroke-dasharray="1 11"');
const dress =
    round(solid('M-24 58C-46 62-48 84-44 124h88C48 84 46 62 24 60z', white, 3) + solid(skirt, teal, 3.2), 5) +
    group(hems, clip(path(skirt, '#000'))) + line(skirt, teal.outline, 3.2) + solid('M-34 58Q0 84 34 58L44 78Q0 110-44 78z', red, 3);
const guitar =
    rod('M20-14 104-58', wood.base, wood.outline, 12) + at(110, -64, rect(-12, -9, 26, 19, 4, wood.dark, edge(wood.outline, 3)), 1, -28) +
    solid('M-50 18C-58-14-26-34-8-22 4-38 36-36 36-10 36 8 24 12 20 24 12 52-42 50-50 18z', orange, 3.6) + disc(0, 0, 12, '#6a2c08', edge('#ffe0a0', 3)) +
    line('M-34 18 100-54', '#fff3d0', 2.2) + rod('M-38 10-26 28', wood.dark, wood.outline, 4) + at(86, -36, mitt(skins.tan), 1, 30);

export const singer = {
    body: legs(skins.tan) + dress,
    head: face({ skin: skins.tan, style: hairstyles.plaits, hat: placed(flower(red), [[-44, -58, 1.7], [-14, -70, 1.5, 20]]) + at(16, -70, flower(yellow), 1.3) }),
    guitar: at(-4, 128, guitar),
    hand: left(arm([86, 112], [34, 132], mitt(skins.tan), '', white, white)),
};

// ---- a waiter

const waistcoat = mirrored(solid('M8 98 26 60 46 66 45 172H6z', black, 3)) + placed(disc(0, 0, 4, ballOf(gold), edge(gold.outline, 1.6)), [[0, 118], [0, 136], [0, 154]]);
const towel = solid('M-16 0h32l4 44q-20 8-40 0z', white, 2.8) + line('M-15 34q16 6 34 0', red.base, 4);
const shell = material('#fff0b8', '#ffd064', '#e8a030', '#8a5208');

export const waiter = {
    body: legs(black) + shirt(white) + waistcoat + bowTie(red) + left(arm([86, 112], [58, 136], mitt(skins.light), '', white, white)) + at(-62, 132, towel),
    head: face({ hair: hairColours.ginger, style: hairstyles.short, hat: '', extra: moustache(hairColours.ginger) }),
    arm: arm([96, 126], [112, 46], mitt(skins.light), '', white, white) + at(112, 16, oval(0, 2, 62, 13, steel.dark, edge(steel.outline, 3)) + oval(0, -2, 62, 13, faceOf(steel), edge(steel.outline, 3))),
    taco: at(112, 10,
        solid('M-42-2C-46-54 46-54 44-2z', material('#ffe6a0', '#f0b84a', '#cf8a24', '#8a5208'), 3) + line('M-38-26q8-20 18-12 6-16 16-6 10-12 18 2 12-4 16 12', '#5cb83a', 10) +
            placed(disc(0, 0, 6, red.base, edge(red.outline, 1.6)), [[-20, -36], [6, -42], [28, -32]]) + solid('M-44 0C-46-44 40-46 42 0z', shell, 3.2) + placed(disc(0, 0, 3, shell.dark), [[-20, -14], [0, -22], [18, -12], [4, -8]])),
};

// ---- a cat, who sits 166 high

const fur = material('#ffd28a', '#ff9f3f', '#e0701c', '#8a3c0c');
const [cream, pupil] = ['#fff3e0', '#3a1c14'];
const catFace =
    mirrored(solid('M24-40 58-86Q70-70 66-18z', fur, 3.6) + path('M36-42 56-70Q62-54 60-32z', '#ffb0b8')) +
    round(path('M-70-2C-74-52-36-62 0-62S74-52 70-2C68 34 36 48 0 48S-68 34-70-2z', ballOf(fur), edge(fur.outline, 3.6)), 5, '#a03a00') +
    path('M-9-60h18l-4 26h-10zM-34-56h12l2 18zM34-56H22l-2 18z', fur.dark) + mirrored(line('M52 4l-18-4M52 14l-18 4', fur.dark, 5)) +
    path('M0 6C12-6 36 6 36 24 34 42 14 47 0 47S-34 42-36 24C-36 6-12-6 0 6z', cream) +
    path('M-8 10h16L0 19z', '#f2607a', edge('#a0304a', 2.4)) + mirrored(line('M0 19v5q7 9 14 3', '#7a2c20', 3) + line('M40 20 66 16M40 27 64 32', '#fff', 2.6, faint(0.9)));
const openEye = oval(27, -6, 12, 14, pupil);
const glints = placed(disc(0, 0, 4.6, '#fff') + disc(8, 10, 2.4, '#fff'), [[-31, -11], [23, -11]]);
const collar = solid('M-40 44Q0 66 40 44L42 58Q0 82-42 58z', red, 3) + disc(0, 74, 9, ballOf(gold), edge(gold.outline, 2.6)) + line('M-5 76h10', gold.outline, 2.4);
const limb = 'M18 124V150';
const frontLeg = line(limb, fur.outline, 31) + line(limb, fur.base, 24.5) + path('M6 148q12-6 24 0v4a12 10 0 0 1-24 0z', cream) + line('M14 153v5M22 153v5', fur.dark, 2);
const tail = 'M44 150C96 160 104 116 86 92 80 82 88 70 98 74';

export const cat = {
    tail: line(tail, fur.outline, 27) + line(tail, fur.base, 20) + line('M88 84q2-10 10-10', cream, 20),
    body: solid('M-30 40C-56 70-64 120-52 152-46 166 46 166 52 152 64 120 56 70 30 40z', fur, 3.6, ballOf) + path('M0 66C24 72 30 120 22 156H-22C-30 120-24 72 0 66z', cream) +
        mirrored(line('M52 92l-16 6M56 112l-16 4', fur.dark, 6)) + frontLeg + collar,
    paw: left(frontLeg),
    head: catFace + mirrored(openEye) + glints,
    asleep: catFace + mirrored(line('M14-4q12 12 25 0', pupil, 5)),
};

export const note = line('M-8 12V-14L14-20V6', '#fff', 9) + placed(oval(0, 0, 8, 6.4, '#fff', edge('#fff', 5)), [[-14, 13], [8, 7]]) +
    line('M-8 12V-14L14-20V6', navy.base, 4) + line('M-8-11 14-17', navy.base, 6) + placed(oval(0, 0, 7, 5.4, navy.base), [[-14, 13], [8, 7]]) + gleam('M-17 11q2-2 4-2', 1.6);
