// Leyla, who roasts the market's shawarma, and its visitors. Drawn like those of people.mjs.
import { arm, cook, hairColours, hairstyles, hands, left, moods, skins } from '../../../../art/drawing/cook.mjs';
import { shirt } from '../../../../art/drawing/outfits.mjs';
import {
    at, disc, each, edge, faceOf, gleam, line, materials, mirrored, oval, path, placed, rect, rod, solid,
} from '../../../../art/drawing/screens.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { indigo, saffron, wine } from './bazaar.mjs';
import { child, inSkin, small, visitor } from './people.mjs';
import { cream, lagoon } from './tents.mjs';

const { gold, green, red, steel, terracotta: meat } = materials;
const coinOn = ([x, y]) => at(x, y, disc(0, 0, 6.5, gold.base, edge(gold.outline, 1.8)) + disc(-1, -1, 3, gold.light));

const headscarf =
    solid('M-68-20C-74-78-40-100 0-100S74-78 68-20Q0-64-68-20z', wine, 2.6) + line('M-46-62Q0-96 46-62M-30-84Q0-98 30-84', wine.dark, 2.2) + solid('M-70-18Q0-66 70-18L68-6Q0-52-68-6z', saffron, 2.2) +
    each([[-54, -15], [-36, -27], [-18, -34], [0, -36], [18, -34], [36, -27], [54, -15]], coinOn) + at(66, -16, solid('M0 0q26-2 30 22-18 4-30-10zM-2 4q20 16 8 40-18-8-16-34z', wine, 2.2)) + gleam('M-44-72q10-14 26-19', 5, 0.5);
const vest =
    shirt(cream) + mirrored(solid('M-46 168C-50 84-50 66-26 60L-12 92-16 168z', lagoon, 2.4) + line('M-24 64-10 94-14 166', gold.outline, 6) + line('M-24 64-10 94-14 166', gold.base, 3.4) + placed(disc(0, 0, 3.4, gold.light, edge(gold.outline, 1.4)), [[-30, 92], [-32, 112], [-33, 132]])) +
    solid('M-46 130Q0 146 46 130L58 176Q0 192-58 176z', wine, 2.4) + line('M-55 168Q0 183 55 168', gold.base, 4) + solid('M-47 122Q0 138 47 122V134Q0 150-47 134z', saffron, 2);
const wrap = ware('stuffed-flatbread', 4, -34, 92);
const skewer = rod('M0 34V-96', steel.base, steel.outline, 3) + each([[-78, red], [-60, meat], [-40, green], [-22, meat]], ([y, colour]) => rect(-13, y - 9, 26, 18, 7, faceOf(colour), edge(colour.outline, 2.2)));
const open = left(arm([80, 108], [104, 66], hands.open));

export const leyla = (mood = moods.glad, arms = arm([80, 112], [100, 74], hands.fist, wrap) + open) =>
    cook({ mood, skin: skins.tan, hair: hairColours.black, style: hairstyles.waves, hat: headscarf, clothes: vest, behind: inSkin(arms, skins.tan) });
export const greeting = leyla(moods.glad, arm([80, 108], [104, 66], hands.open) + open);
export const roasting = leyla(moods.winking, arm([80, 112], [100, 74], hands.fist, wrap) + left(arm([80, 108], [98, 70], hands.fist, skewer)));
export const leylaWins = leyla(moods.joyful, arm([92, 100], [114, 44], hands.fist, wrap) + left(arm([78, 74], [92, 22], hands.open)));
// Her hands on her cheeks.
const dismay = { mouth: oval(0, 6, 10, 12, '#8e1f2e', edge('#7a2426', 2.2)), brow: 'M13-27q14 0 25 11', shut: [] };
export const leylaLoses = cook({
    mood: dismay, skin: skins.tan, hair: hairColours.black, style: hairstyles.waves, hat: headscarf, clothes: vest, kick: 0,
    before: inSkin(arm([92, 106], [66, 62], hands.open) + left(arm([92, 106], [66, 62], hands.open)), skins.tan),
});

const fez = at(0, -56, solid('M-34-44H34L42 8Q0 22-42 8z', wine, 2.4) + oval(0, -44, 34, 8, wine.light, edge(wine.outline, 2)) + rod('M0-44Q40-46 44-20', gold.base, gold.outline, 2.4) + path('M38-22h12l3 20h-18z', gold.base, edge(gold.outline, 1.6)));
const veil = colour => solid('M-68-8C-78-76-42-98 0-98S78-76 68-8Q0-64-68-8z', colour, 2.4) + line('M-50-44Q0-86 50-44', colour.light, 3);
const tunic = (cloth, trim) => shirt(cloth) + solid('M-46 118H46L56 184Q0 198-56 184z', cloth, 2.4) + line('M-55 178Q0 192 55 178', trim.base, 5) + rect(-47, 112, 94, 11, 5, trim.base, edge(trim.outline, 2));
const guest = (cloth, trim, hair, options) => visitor(cloth, hair, 'short', { clothes: tunic(cloth, trim), skin: skins.tan, ...options });

export const marketFigures = {
    leyla: small(leyla(), 0, 0, 0.3),
    merchant: small(guest(indigo, saffron, 'black', { hat: fez, pose: 'wave' })),
    friends: small(guest(lagoon, saffron, 'black', { style: hairstyles.waves, hat: veil(saffron), pose: 'wave' }), -26) + small(guest(cream, wine, 'brown', { hat: fez, skin: skins.dark }), 26, 3),
    travellers: small(visitor(green, 'ginger', 'waves'), -28) + small(guest(saffron, wine, 'black', { style: hairstyles.waves, hat: veil(wine) }), 22) + child(visitor(red, 'blond', 'buns', { pose: 'cheer' }), -2, 8),
};
