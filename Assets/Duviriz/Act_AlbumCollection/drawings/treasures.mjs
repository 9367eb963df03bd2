// What album stars and money buy: the three star chests and the three gift bags. They stand on 0,0.
import { coinHeap } from '../../../../art/drawing/coins.mjs';
import {
    at, clip, disc, down, edge, faceOf, faint, gleam, group, material, materials, path, radial, rect, rimmed, rod, round, shade,
    solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { bow, chest, crown, gem, gift, goldStar, heart, ruby, violet } from '../../../../art/drawing/treasure.mjs';
import { back } from './frame.mjs';
import { packSign } from './pack.mjs';

const { blue, gold, green, pink, red, teal, wood } = materials;

const card = (x, y, turn, scale = 0.3) => at(x, y, back, scale, turn);

// Each with the card pack that it holds, about 210 wide and 210 high.
const opened = (timber, packLevel, lining, before) =>
    shade(0, -2, 104, 16) + rimmed(at(0, 0, chest(timber, at(0, 4, coinHeap(104, 24, 0.5, 4)) + at(1, -47, packSign(packLevel), 0.76, 5), lining, '#ffe68a'), 1.38) + before, '#fffdf4', 3);
export const starChests = [
    opened(wood, 1, ruby, at(74, -12, goldStar, 0.8, 14)),
    opened(blue, 3, violet, at(76, -14, goldStar, 0.9, 14) + at(-84, -12, gem, 0.8, -14)),
    opened(violet, 4, ruby, at(80, -14, goldStar, 1, 14) + at(-88, -14, gem, 0.94, -14) + at(-60, -8, gem, 0.66, 10)),
];

// A paper bag that is too full to close, about 300 wide and 330 high.
function bag(paper, ribbon, inside, print) {
    const front = 'M-96-186H96L84-6Q83 0 76 0H-76Q-83 0-84-6z';
    const side = 'M96-186 126-204 112-22 84 0z';
    return (
        shade(8, -2, 130, 18) +
        rod('M-40-190C-44-262 44-262 40-190', ribbon.dark, ribbon.outline, 6) +
        solid('M-96-186-66-204H126L96-186z', material(paper.dark, paper.outline, paper.outline, paper.outline), 2.6) + at(10, -196, inside) +
        solid(side, material(paper.dark, paper.dark, paper.outline, paper.outline), 3) +
        round(path(front, down(`${paper.light}, ${paper.base} .4, ${paper.dark}`), edge(paper.outline, 3)) +
            group(print, clip(path(front, '#000'))) + rect(-96, -186, 192, 16, 2, paper.light, faint(0.6)), 8, paper.outline, 0.5) +
        at(0, -96, disc(0, 3, 55, paper.outline) + disc(0, 0, 54, faceOf(gold), edge(gold.outline, 2.6)) + disc(0, 0, 45, radial(`#fff, ${paper.light} .7, ${paper.base}`), edge(gold.outline, 2)) + at(0, 2, goldStar, 1.3)) +
        rod('M-36-178C-40-250 40-250 36-178', ribbon.base, ribbon.outline, 6) + at(0, -168, bow(ribbon), 1.4) + gleam('M-80-160 -74-60', 6, 0.5)
    );
}
const dots = times(30, index => disc(-92 + (index % 6) * 36 + (Math.floor(index / 6) % 2) * 18, -164 + Math.floor(index / 6) * 36, 7, '#fff', faint(0.35)));
const stripes = times(7, index => path(`M${-100 + index * 32}-190h15L${-92 + index * 29} 4h-13z`, '#fff', faint(0.32)));
const starry = times(20, index => at(-88 + (index % 5) * 44 + (Math.floor(index / 5) % 2) * 20, -160 + Math.floor(index / 5) * 44, path(star(5, 12, 6, 2), '#fff3b0', faint(0.6))));

export const giftBags = [
    bag(green, gold, card(-46, -34, -16, 0.5) + card(30, -40, 12, 0.5) + at(-4, -10, gem, 1.2) + at(74, -14, heart, 0.9, 12), dots),
    bag(pink, teal, card(-62, -40, -22, 0.56) + card(60, -42, 20, 0.56) + card(0, -58, -2, 0.56) + at(-40, -12, gem, 1.4, -10) + at(24, -14, gem, 1.3, 12) + at(82, -16, heart, 1, 14), stripes),
    bag(violet, gold, card(-74, -44, -28, 0.62) + card(74, -46, 26, 0.62) + card(-28, -70, -9, 0.62) + card(34, -70, 9, 0.62) + at(-60, -10, gift(red), 0.66, -10) + at(4, -18, gem, 1.8) + at(62, -14, gem, 1.4, 12) + at(0, -58, crown, 1.2), starry),
];

// What lies around their feet.
const spill = (width, height, things) => at(6, 22, coinHeap(width, height, 1, 5)) + things;
export const giftPiles = [
    giftBags[0] + spill(250, 40, at(-112, -4, gem, 1, -12) + at(122, -2, goldStar, 0.9, 14)),
    giftBags[1] + spill(330, 60, at(-128, -8, gem, 1.3, -12) + at(130, -4, gem, 1.1, 12) + at(-72, 10, goldStar, 0.9, -14) + at(84, 8, goldStar, 1, 14)),
    at(-130, 8, gift(teal), 1, -6) + at(148, 8, gift(red), 0.94, 6) + giftBags[2] +
        spill(390, 84, at(-150, -2, gem, 1.5, -14) + at(156, -2, gem, 1.4, 14) + at(-88, 8, gem, 1, 10) + at(100, 4, goldStar, 1.1, 14) + at(-30, 14, goldStar, 0.9, -8) + at(48, 16, heart, 0.8, 8)),
];
