// What one sees on the way from world to world.
import { at, disc, down, materials, oval, picture, placed, radial, rect, twinkles } from '../../../../../art/drawing/screens.mjs';
import { compass } from '../../../../../art/drawing/tokens.mjs';
import { gulls, palm, rocks } from '../../base/drawings/nature.mjs';
import { balloon, lighthouse, steamer } from '../../base/drawings/props.mjs';

const puff = radial('#fff .5, #eef7ff .75, #b4d8f8', 0.42, 0.32, 0.72);
const cloud =
    placed(disc(0, 0, 40, puff), [[70, 80, 0.9], [250, 84, 0.85], [116, 58, 1.15], [206, 62, 1.05], [160, 44, 1.25], [100, 92, 0.8], [210, 94, 0.8], [156, 92, 0.95]]);

export default {
    chooser_cloud: picture(320, 140, at(0, 8, cloud), { density: 1 }),
    chooser_balloon: picture(130, 190, at(65, 182, balloon(materials.red), 1.55), { density: 1.5 }),
    chooser_ship: picture(280, 170, at(142, 144, steamer, 1.12), { density: 1.5 }),
    chooser_island: picture(
        330, 300,
        oval(165, 262, 158, 30, '#ffffff70') + oval(165, 256, 142, 26, materials.straw.light) + oval(165, 260, 142, 22, materials.straw.base, 'opacity=".5"') +
            oval(160, 244, 112, 24, '#5cb04a') + oval(156, 238, 106, 21, '#9be066') +
            at(178, 236, lighthouse, 1.2) + at(84, 246, palm(-12), 1.1) + at(112, 252, palm(8), 0.8) + at(246, 252, rocks(), 0.9) + at(60, 262, rocks(), 0.5) + at(272, 80, gulls, 0.9),
        { density: 1.5 },
    ),
    world_unknown: picture(
        400, 300,
        rect(0, 0, 400, 300, 0, down('#8f7fec, #ffd6e6')) + at(-70, 150, cloud, 0.9) + at(230, 160, cloud, 0.8) + at(200, 142, compass, 1.6) + twinkles([[318, 74, 1.6], [92, 88, 1.1], [300, 46, 0.8]]),
        { density: 1.5 },
    ),
};
