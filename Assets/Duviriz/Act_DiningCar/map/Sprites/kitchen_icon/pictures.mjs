// The restaurants whose dishes the train may serve, by world and kitchen.
import { at, clip, disc, down, edge, glow, group, materials, path, picture } from '../../../../../../art/drawing/screens.mjs';
import { diner } from '../../../../GameMap/world_1/districts/beach.mjs';
import { sushiBar } from '../../../../GameMap/world_1/districts/garden.mjs';
import { pizzeria } from '../../../../GameMap/world_1/districts/hills.mjs';
import { cantina } from '../../../../GameMap/world_2/districts/canyon.mjs';

const { gold } = materials;
const medallion = (restaurant, scale, sky, land) =>
    picture(220, 220,
        disc(110, 114, 104, gold.outline) +
        group(disc(110, 108, 102, down(sky)) + glow(110, 96, 90, 90, '#ffffff') + path('M0 150Q110 128 220 150V220H0z', down(land)) + at(112, 172, restaurant, scale), clip(disc(110, 108, 100, '#000'))) +
        disc(110, 108, 100, 'none', edge(gold.outline, 12)) + disc(110, 108, 100, 'none', edge(gold.base, 7)) + disc(110, 108, 101.5, 'none', edge(gold.light, 2)),
        { density: 1.25 });

export default {
    '1_2': medallion(diner, 0.5, '#b07ad0, #ffc490', '#fddc98, #e8a868'),
    '1_3': medallion(pizzeria, 0.5, '#7ac0f0, #fff0c8', '#c8d870, #88a048'),
    '1_4': medallion(sushiBar, 0.5, '#9ac8f0, #ffe0ec', '#9ad89a, #4c9c6c'),
    '2_1': medallion(cantina, 0.52, '#58b8e8, #ffe8b8', '#f4c080, #d88850'),
};
