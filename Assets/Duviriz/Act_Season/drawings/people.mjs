// The people of the fair: who talks, and who comes to visit. 0,0 is the middle of a face; the shoes are at 216.
import { arm, cook, hairColours, hairstyles, hands, left, moods, skins, spoon } from '../../../../art/drawing/cook.mjs';
import { shirt, showCoat, skirt, sunHat, sunVisor, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, contact, disc, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, placed, rect, rod,
    solid, times,
} from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { balloon } from '../../../../art/drawing/wares.mjs';
import { cream, grape, lagoon, raspberry, sunny } from './tents.mjs';

const { blue, gold, green, navy, orange, red, steel, teal } = materials;
const whiskers = hairColours.white;

// ---- Velko, who built the fair

const moustache = mirrored(solid('M0 22C14 14 34 18 44 30 34 44 10 42 0 32z', whiskers, 2.4)) + line('M-30 30q10 6 20 2M30 30q-10 6-20 2', whiskers.dark, 2);
const beard = solid('M-58 6C-56 60-34 84 0 84S56 60 58 6C48 24 40 34 26 34 14 28-14 28-26 34-40 34-48 24-58 6z', whiskers, 2.4) + line('M-30 50q4 14 14 20M30 50q-4 14-14 20M0 56v18', whiskers.dark, 2.2, faint(0.8));
const spectacles = mirrored(disc(26, 5, 21, '#ffffff30', edge(gold.dark, 3.6)) + line('M47 2l16-4', gold.dark, 3.4)) + line('M-6 3q6-5 12 0', gold.dark, 3.6);
const cane = rod('M0 88V-28', '#7a4424', '#42200e', 5) + disc(0, -32, 10, ballOf(gold), edge(gold.outline, 2));

export const velko = (mood = moods.kind, arms = arm([80, 118], [98, 74], hands.open) + left(arm([74, 126], [90, 116], hands.fist, cane))) =>
    cook({ mood, hair: whiskers, style: hairstyles.short, hat: topHat(grape, sunny), extra: beard + moustache + spectacles, clothes: showCoat(raspberry, navy), behind: arms });

// ---- Mira, his granddaughter, who mends everything

const dungarees =
    shirt(material('#fff0a8', '#ffd23f', '#eaa41c', '#9a6208')) +
    solid('M-30 96h60v34h14l14 44Q0 186-58 174l14-44h14z', blue, 2.5) + mirrored(line('M26 98 32 62', blue.outline, 12) + line('M26 98 32 62', blue.base, 8) + disc(26, 100, 5, gold.base, edge(gold.outline, 1.6))) +
    rect(-15, 106, 30, 22, 5, blue.light, edge(blue.outline, 2)) + line('M-10 113h20', blue.outline, 1.6, 'stroke-dasharray="3 4"');
const cap = at(0, -4, solid('M-66-26C-68-84-36-98 0-98S68-84 66-26Q0-58-66-26z', red, 2.6) + solid('M-70-24Q0-62 70-24L68-12Q0-46-68-12z', material(red.base, red.dark, red.dark, red.outline), 2.2) + disc(0, -97, 6, red.dark, edge(red.outline, 2)) + gleam('M-44-66q10-18 28-22', 5, 0.5));
const wrench = at(0, -18, solid('M-7 46V-14C-22-22-22-44-8-50V-32H8V-50C22-44 22-22 7-14V46q-7 6-14 0z', steel, 2.4));
const smudge = oval(-40, 26, 9, 4, '#5a4a50', faint(0.55));

export const mira = (mood = moods.winking, arms = arm([78, 112], [100, 70], hands.fist, wrench) + left(arm([78, 116], [62, 132], hands.fist))) =>
    cook({ mood, hair: hairColours.ginger, style: hairstyles.plaits, hat: cap, extra: smudge, clothes: dungarees, behind: arms });

// ---- Toni, the clown with the balloons

const nose = disc(0, 20, 12, ballOf(red), edge(red.outline, 2.2)) + disc(-4, 16, 3.5, '#fff', faint(0.8));
const paint = mirrored(oval(26, -22, 10, 7, '#8ad4ff', faint(0.7))) + oval(0, 38, 34, 17, '#ffffff', faint(0.75));
const bowler = at(10, -58, solid('M-26 0Q-26-38 0-38T26 0z', grape, 2.4, ballOf) + solid('M-38-2Q0-12 38-2L34 8Q0 0-34 8z', grape, 2.4) + rod('M14-20Q24-40 20-56', green.base, green.outline, 2.4) + times(5, index => at(20, -60, oval(0, -9, 6, 8, '#fff', edge('#b08aa0', 1.4)), 1, index * 72)) + disc(20, -60, 5, sunny.base), 1, 12);
const motley = shirt(sunny, placed(disc(0, 0, 8, raspberry.base), [[-26, 92], [24, 104], [-12, 128], [28, 142], [-32, 150], [4, 158]])) + line('M-30 64 -26 170M30 64 26 170', lagoon.base, 9);
const bigBow = mirrored(solid('M0 74C8 52 44 48 46 62 48 92 30 100 0 82z', raspberry, 2.4) + placed(disc(0, 0, 4, '#fff'), [[20, 68], [32, 80], [18, 84]])) + disc(0, 77, 9, ballOf(raspberry), edge(raspberry.outline, 2.2));
const bunch = at(0, -150, at(-34, 26, balloon(lagoon, 'M0 52Q10 90 34 126'), 0.92, -10) + at(36, 22, balloon(sunny, 'M0 52Q-12 90-36 128'), 0.92, 10) + at(0, 0, balloon(raspberry, 'M0 52Q-4 90 0 150')));

export const oneBalloon = at(0, -116, balloon(raspberry, 'M0 52Q-4 90 0 120'), 0.9);
export const toni = (mood = moods.joyful, held = bunch, arms = arm([82, 108], [98, 74], hands.fist, held) + left(arm([80, 106], [104, 66], hands.open))) =>
    cook({ mood, hair: hairColours.pink, style: hairstyles.curls, hat: bowler, extra: paint + nose, clothes: motley + bigBow, behind: arms });

// ---- the game's cook, as their guest

export const host = (mood = moods.glad, arms = arm([76, 112], [102, 76], hands.open) + left(arm([74, 122], [96, 104], hands.fist, spoon))) => cook({ mood, lean: 4, behind: arms });

// ---- visitors

// `cook` has light hands; these have the colour of the visitor's face.
export const inSkin = (drawing, skin) =>
    Object.keys(skin).reduce((text, tone) => text.replaceAll(skins.light[tone], skin[tone]), drawing.replaceAll(faceOf(skins.light), faceOf(skin)));
const sleeve = (elbow, wrist, cloth, hand, holding) => arm(elbow, wrist, hand, holding, cloth, cloth);
const poses = {
    cheer: cloth => sleeve([78, 74], [92, 22], cloth, hands.open) + left(sleeve([78, 74], [92, 22], cloth, hands.open)),
    stroll: cloth => sleeve([64, 112], [70, 142], cloth) + left(sleeve([64, 112], [70, 142], cloth)),
    wave: cloth => sleeve([78, 84], [96, 36], cloth, hands.open) + left(sleeve([64, 112], [70, 142], cloth)),
    lolly: cloth => sleeve([78, 108], [96, 70], cloth, hands.fist, ware('lollipop', 0, -34, 84)) + left(sleeve([64, 112], [70, 142], cloth)),
};
export const visitor = (cloth, hair, style, { pose = 'stroll', skin = skins.light, mood = pose === 'stroll' ? moods.glad : moods.joyful, ...options } = {}) =>
    cook({ mood, skin, hat: '', hair: hairColours[hair], style: hairstyles[style], clothes: shirt(cloth), behind: inSkin(poses[pose](cloth), skin), ...options });
const dress = (upper, lower) => ({ clothes: shirt(upper) + skirt(lower) });

export const small = (drawing, x = 0, y = 0, size = 0.26) => at(x, y, contact(0, 0, 24 * (size / 0.26), 7) + at(0, -216 * size, drawing, size));
export const child = (drawing, x, y = 0) => small(drawing, x, y, 0.2);

export const figures = {
    velko: small(velko()),
    mira: small(mira()),
    toni: small(toni()),
    children: child(visitor(lagoon, 'blond', 'buns', { pose: 'cheer' }), -22) + child(visitor(raspberry, 'black', 'short', { pose: 'wave', skin: skins.dark }), 22, 3),
    couple: small(visitor(teal, 'brown', 'short', { skin: skins.tan }), -24) + small(visitor(raspberry, 'ginger', 'waves', { ...dress(raspberry, navy), hat: sunHat(lagoon), mood: moods.joyful }), 24, 3),
    boy: child(visitor(orange, 'brown', 'short', { pose: 'lolly', hat: sunVisor(cream, red) }), 0),
    family: small(visitor(grape, 'black', 'waves', { ...dress(grape, sunny), skin: skins.tan }), -32) + small(visitor(green, 'black', 'short', { skin: skins.dark }), 30) + child(visitor(raspberry, 'black', 'plaits', { skin: skins.tan, pose: 'cheer' }), -2, 8),
    audience: each([[-56, lagoon, 'blond', 'short', 'cheer'], [-18, raspberry, 'ginger', 'buns', 'stroll'], [20, sunny, 'black', 'curls', 'cheer'], [58, grape, 'brown', 'plaits', 'wave']], ([x, cloth, hair, style, pose], index) =>
        child(visitor(cloth, hair, style, { pose, skin: [skins.light, skins.tan, skins.dark, skins.light][index] }), x, (index % 2) * 5)),
    girls: small(visitor(cream, 'blond', 'waves', { ...dress(cream, raspberry), pose: 'wave' }), -22, 0, 0.23) + small(visitor(lagoon, 'black', 'buns', { ...dress(lagoon, grape), skin: skins.dark, pose: 'cheer' }), 24, 3, 0.23),
    dancers: small(visitor(navy, 'black', 'short', { pose: 'cheer', lean: -8, kick: 24, skin: skins.tan }), -30) + small(visitor(raspberry, 'ginger', 'waves', { ...dress(raspberry, raspberry), pose: 'cheer', lean: 8, kick: -20 }), 30, 3),
};
