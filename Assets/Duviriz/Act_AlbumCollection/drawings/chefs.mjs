// The people on the albums' cards, from the waist up. A bust stands on 0,0, the card's lower edge, and is about 160 high.
import { arm, cocoa, cook, hairColours, hairstyles, hands, jacket, left, moods, neckerchief, skins, spoon } from '../../../../art/drawing/cook.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { recipeBook, whisk } from '../../../../art/drawing/kitchenware.mjs';
import { shirt, sunHat, sweatband, topHat } from '../../../../art/drawing/outfits.mjs';
import {
    at, disc, edge, line, material, materials, mirrored, rect, solid,
} from '../../../../art/drawing/screens.mjs';
import { crown, goldStar } from '../../../../art/drawing/treasure.mjs';

const { blue, gold, green, ivory, navy, orange, pink, red, teal, wood, yellow } = materials;

export const bust = (looks, { scale = 0.66, lower = 112 } = {}) => at(0, -lower * scale, cook({ legs: '', mood: moods.glad, ...looks }), scale);
const holding = (thing, cloth, trim = red, [x, y] = [92, 74]) => arm([80, 122], [x, y], hands.fist, thing, cloth, trim);
const moustache = hair => mirrored(solid('M0 27q10-8 22 0 8 4 13-4 2 18-18 16Q4 38 0 32z', hair, 2));
const spectacles = mirrored(disc(26, 5, 20, '#ffffff40', edge(gold.dark, 3.5))) + line('M-6 2q6-5 12 0', gold.dark, 3.5);
const kerchief = cloth =>
    solid('M-66-34Q-60-84 0-84T66-34Q0-62-66-34z', cloth, 2.6) + line('M-58-40Q0-68 58-40', cloth.light, 3) + solid('M58-42 92-56 84-34z', cloth, 2.2);
const cap = cloth => solid('M-62-34Q-66-92 0-92T62-34Q0-56-62-34z', cloth, 2.6) + solid('M-64-34Q0-62 64-34 84-24 82-14 40-36 0-36T-82-14Q-84-24-64-34z', cloth, 2.4) + at(0, -68, goldStar, 0.4);
const bib = cloth => solid('M-26 86h52l16 24v64h-84v-64z', cloth, 2.4) + line('M-26 88-30 62M26 88 30 62', cloth.base, 8) + rect(-14, 104, 28, 18, 4, cloth.light, edge(cloth.outline, 1.8));
const lilac = material('#f0e0ff', '#cfa8f6', '#a070d8', '#6a3ca0');

export const farmer = bust({
    hair: hairColours.ginger, style: hairstyles.plaits, hat: sunHat(red), clothes: shirt(yellow) + bib(blue),
    behind: holding(ware('carrot', 6, -30, 74, -30), yellow, yellow), mood: moods.joyful,
}, { scale: 0.7 });
export const apprentice = bust({
    hair: hairColours.pink, style: hairstyles.buns, clothes: jacket(pink) + neckerchief(teal), mood: moods.winking,
    behind: holding(ware('cupcake', 4, -22, 70), pink, teal),
});
export const pizzaMaster = bust({
    hair: hairColours.brown, style: hairstyles.short, skin: skins.tan, extra: moustache(hairColours.brown), mood: moods.joyful, clothes: jacket() + neckerchief(green),
    behind: holding(ware('pizza', 4, -26, 80, -14), undefined, green),
});
export const sushiChef = bust({
    hair: hairColours.black, style: hairstyles.short, hat: sweatband(ivory, red), clothes: shirt(navy),
    behind: holding(rect(-48, -12, 96, 10, 5, wood.base, edge(wood.outline, 2.2)) + ware('sushi', 0, -44, 76), navy, navy),
}, { scale: 0.76 });
export const barista = bust({
    hair: hairColours.brown, style: hairstyles.waves, skin: skins.dark, hat: cap(green), clothes: shirt(ivory) + bib(green), mood: moods.winking,
    behind: holding(at(0, -18, cocoa, 1.1), ivory, green),
}, { scale: 0.74 });
export const grillQueen = bust({
    hair: hairColours.black, style: hairstyles.curls, skin: skins.dark, hat: kerchief(red), clothes: shirt(orange) + bib(navy), mood: moods.joyful,
    behind: holding(ware('meat-on-bone', 4, -26, 78, -20), orange, red),
}, { scale: 0.74 });
export const critic = bust({
    hair: hairColours.white, style: hairstyles.short, hat: topHat(navy, lilac), extra: spectacles + moustache(hairColours.white), clothes: shirt(lilac) + solid('M-44 64Q-56 110-52 176H-8L-14 66zM44 64Q56 110 52 176H8L14 66z', navy, 2.4),
    mood: moods.kind, behind: holding(at(2, -4, recipeBook(red), 0.46, 6), navy, navy),
}, { scale: 0.64 });
export const headChef = bust({
    hair: hairColours.blond, skin: skins.tan, style: hairstyles.short, extra: moustache(hairColours.blond), clothes: jacket() + neckerchief(gold) + at(-30, 108, goldStar, 0.34),
    behind: holding(at(0, 12, whisk(gold, gold), 0.7), undefined, gold) + left(arm([84, 128], [58, 116], hands.fist, '', undefined, gold)),
});
export const ourCook = bust({
    mood: moods.joyful, clothes: jacket() + neckerchief(), lean: -3,
    behind: holding(at(0, -4, spoon, 1.15), undefined, red) + left(arm([78, 120], [98, 72], hands.open)),
});
export const carnivalQueen = bust({
    hair: hairColours.ginger, style: hairstyles.waves, hat: at(0, -74, crown, 1.3), clothes: shirt(lilac) + mirrored(line('M10 62Q34 90 44 150', gold.base, 5)), mood: moods.winking,
    behind: holding(ware('magic-wand', 8, -26, 66), lilac, gold) + left(arm([78, 120], [98, 72], hands.open, '', lilac, gold)),
}, { scale: 0.74 });
export const summerStar = bust({
    mood: moods.joyful, hat: sunHat(red), clothes: shirt(teal, mirrored(at(26, 120, goldStar, 0.36)) + at(4, 150, goldStar, 0.3)), lean: 3,
    behind: holding(ware('soft-ice-cream', 2, -30, 78), teal, teal) + left(arm([78, 120], [98, 72], hands.open, '', teal, teal)),
}, { scale: 0.72 });
