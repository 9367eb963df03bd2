// The fairground's map: its ground, all that stands there from the first day, and its people.
import { at, contact, disc, down, materials, radial, rect } from '../../../../art/drawing/index.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { leaves, bush, cloud, cypress, tree } from '../../GameMap/base/drawings/nature.mjs';
import { balloon, bench } from '../../GameMap/base/drawings/props.mjs';
import { bed, egg, fortuneDisc, fortunePointer, fortuneStand, hen, maize, nest, sheaf } from '../drawings/farm.mjs';
import { ground, park } from '../drawings/park.mjs';
import { figures } from '../drawings/people.mjs';
import { butterfly, flowerBed, lamp, pavilion, signpost, wagon } from '../drawings/scenery.mjs';
import { boxed, grape, standing, sunny } from '../drawings/tents.mjs';

const density = { density: 1.25 };

// Side by side, and a little wider than their distance, so that no seam shows.
const tile = index => boxed([park.left + index * 1000, park.top, index < 2 ? 1004 : 1000, park.height], ground, { density: 0.75 });

const sizes = {
    velko: [80, 124],
    mira: [80, 112],
    toni: [112, 120],
    children: [112, 80],
    couple: [120, 116],
    boy: [72, 80],
    family: [128, 136],
    audience: [184, 108],
    girls: [112, 92],
    dancers: [136, 100],
};
const people = Object.entries(sizes).map(([name, [width, height]]) => [`figure_${name}`, standing(width, height, figures[name], { density: 1.5 })]);

const grown = (width, height, plant, reach = 42) => standing(width, height, contact(8, 0, reach, reach * 0.3) + at(0, 0, plant, 1.5), { density: 1 });
const { body, head, tail, wing } = hen();

export default {
    ground_1: tile(0),
    ground_2: tile(1),
    ground_3: tile(2),
    far_sky: boxed([-3280, -1740, 6560, 1080], rect(-3280, -1740, 6560, 1080, 0, down('#2c64c0, #7cc0f8')), { density: 0.05 }),
    cloud: boxed([-80, -76, 168, 100], cloud('#ffffff', '#dcd4f4'), { density: 1 }),

    pavilion: standing(464, 416, contact(0, 4, 226, 44) + pavilion, density),
    wagon: standing(268, 240, contact(0, 0, 130, 26) + wagon, density),
    lamp: standing(92, 204, contact(0, 0, 20, 6) + lamp, density),
    flower_bed: standing(172, 180, contact(0, 6, 84, 20) + flowerBed, density),
    signpost: standing(124, 136, contact(0, 0, 18, 5) + signpost, density),
    bench: standing(84, 60, contact(0, 0, 36, 9) + at(0, 0, bench, 1.6), density),
    tree_round: grown(140, 180, tree('round', leaves.fresh)),
    tree_tall: grown(120, 200, tree('tall', leaves.deep)),
    tree_wide: grown(172, 180, tree('wide', leaves.fresh), 52),
    tree_blossom: grown(172, 180, tree('wide', leaves.blossom), 52),
    cypress: grown(100, 212, cypress, 26),
    bush: grown(100, 80, bush(leaves.fresh), 40),
    bush_roses: grown(100, 80, bush(leaves.deep, '#ff8fc0'), 40),
    hot_air: boxed([-40, -116, 80, 120], balloon(materials.red), density),
    butterfly_1: boxed([-24, -24, 48, 48], butterfly(sunny), density),
    butterfly_2: boxed([-24, -24, 48, 48], butterfly(grape), density),
    smoke: boxed([-32, -32, 64, 64], disc(0, 0, 30, radial('#ffffffd0, #f4ecf490 .5, #f4ecf400')), { density: 0.5 }),
    dog: standing(88, 84, contact(0, 0, 30, 8) + ware('dog', 0, -32, 68), density),

    hen_tail: boxed([-104, -60, 84, 64], tail, density),
    hen_body: boxed([-68, -40, 132, 84], body, density),
    hen_wing: boxed([-36, -20, 68, 48], wing, density),
    hen_head: boxed([-32, -92, 96, 124], head, density),
    nest: boxed([-88, -40, 176, 64], nest, density),
    egg: boxed([-24, -32, 48, 60], egg(), density),

    crop_bed: boxed([-228, -132, 456, 244], bed(), density),
    crop_1: standing(100, 148, maize[0], density),
    crop_2: standing(100, 148, maize[1], density),
    crop_3: standing(100, 148, maize[2], density),
    carrot_icon: boxed([-48, -48, 96, 96], sheaf, density),

    wheel_stand: standing(200, 196, fortuneStand(), density),
    wheel_disc: boxed([-100, -100, 200, 200], fortuneDisc(), density),
    wheel_pointer: boxed([-24, -276, 48, 60], fortunePointer, density),

    ...Object.fromEntries(people),
};
