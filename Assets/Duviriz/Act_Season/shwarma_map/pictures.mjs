// The evening market's map: its ground, and all that stands there.
import { at, contact, disc, down, each, glow, materials, placed, radial, rect, sparkle } from '../../../../art/drawing/index.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { palm } from '../../GameMap/base/drawings/nature.mjs';
import {
    camel, carpets, clay, cypressTub, fruits, house, indigo, kitchen, lamps, pottery, roseTub, sacks, saffron, sandstone, spices, starFountain, string, teaTent, torch, wine,
} from '../drawings/bazaar.mjs';
import { bed, egg, fortuneDisc, fortunePointer, fortuneStand, goldenPlumage, hen, pillow, mint, mintBunch } from '../drawings/farm.mjs';
import { marketFigures } from '../drawings/market_people.mjs';
import { ground, square } from '../drawings/souk.mjs';
import { boxed, lagoon, standing } from '../drawings/tents.mjs';

const density = { density: 1.25 };
// Side by side, and a little wider than their distance, so that no seam shows.
const tile = index => boxed([square.left + index * 1200, square.top, index ? 1200 : 1204, square.height], ground, { density: 0.75 });
const { body, head, tail, wing } = hen(goldenPlumage, wine);
const figure = (name, width = 140) => standing(width, 140, marketFigures[name], { density: 1.5 });

export default {
    ground_1: tile(0),
    ground_2: tile(1),
    far_sky: boxed([-3000, -1740, 6000, 1080], rect(-3000, -1740, 6000, 1080, 0, down('#0c0628, #241456')), { density: 0.05 }),
    moon: boxed([-124, -124, 248, 248], glow(0, 0, 120, 120, '#fff0c0') + disc(0, 0, 44, radial('#fffdf0, #ffe9b0')) + placed(disc(0, 0, 7, '#f2d59a'), [[-14, -12], [16, 12, 0.7], [6, -20, 0.5]]), { density: 1 }),
    stars: boxed([-160, -100, 320, 200], each([[-130, -60, 0.5], [-80, 30, 0.3], [-30, -20, 0.6], [20, 70, 0.35], [60, -70, 0.4], [100, 10, 0.55], [140, 80, 0.3], [-140, 80, 0.35]], star => sparkle(...star)), { density: 1 }),

    kitchen: standing(492, 400, kitchen, density),
    spices: standing(260, 212, spices, density),
    fruits: standing(260, 212, fruits, density),
    lamps: standing(260, 212, lamps, density),
    carpets: standing(284, 244, carpets, density),
    pottery: standing(160, 108, pottery, density),
    tea_tent: standing(344, 288, teaTent, density),
    fountain: standing(280, 224, starFountain, density),
    rose_tub: standing(88, 132, roseTub, density),
    cypress_tub: standing(88, 204, cypressTub, density),
    sacks: standing(136, 84, sacks, density),
    smoke: boxed([-32, -32, 64, 64], disc(0, 0, 30, radial('#ffffffd0, #f4ecf490 .5, #f4ecf400')), { density: 0.5 }),
    torch: standing(140, 220, torch, density),
    house_teal: standing(220, 320, house(130, 150, sandstone, lagoon), density),
    house_wine: standing(220, 320, house(140, 170, clay, wine), density),
    house_indigo: standing(260, 360, house(160, 190, sandstone, indigo, 3), density),
    palm_left: standing(280, 272, contact(0, 0, 40, 10) + at(0, 0, palm(-16), 1.7), { density: 1 }),
    palm_right: standing(280, 272, contact(0, 0, 40, 10) + at(0, 0, palm(20), 1.7), { density: 1 }),
    camel: standing(160, 172, contact(0, 0, 56, 13) + camel, density),
    cat: standing(88, 84, contact(0, 0, 28, 7) + ware('cat', 0, -30, 62), density),
    string: boxed([-230, -16, 460, 128], string([-222, 0], [222, 0], 11, 34), density),

    figure_leyla: figure('leyla'),
    figure_merchant: figure('merchant'),
    figure_friends: figure('friends'),
    figure_travellers: figure('travellers'),

    hen_tail: boxed([-104, -60, 84, 64], tail, density),
    hen_body: boxed([-68, -40, 132, 84], body, density),
    hen_wing: boxed([-36, -20, 68, 48], wing, density),
    hen_head: boxed([-32, -92, 96, 124], head, density),
    nest: boxed([-88, -40, 176, 64], at(0, 4, pillow(wine, saffron), '1 .88'), density),
    egg: boxed([-24, -32, 48, 60], egg(materials.gold), density),

    crop_bed: boxed([-228, -132, 456, 244], bed('#a0603c', saffron), density),
    crop_1: standing(100, 148, mint[0], density),
    crop_2: standing(100, 148, mint[1], density),
    crop_3: standing(100, 148, mint[2], density),
    carrot_icon: boxed([-48, -48, 96, 96], mintBunch, density),

    wheel_stand: standing(200, 196, fortuneStand(indigo, wine), density),
    wheel_disc: boxed([-100, -100, 200, 200], fortuneDisc([saffron, wine, lagoon, indigo], materials.gold), density),
    wheel_pointer: boxed([-24, -276, 48, 60], fortunePointer, density),
};
