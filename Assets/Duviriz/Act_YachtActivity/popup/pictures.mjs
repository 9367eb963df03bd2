// The sea, white and coral: Palette.dark="#0a3d6b" .main="#12b0d8" .light="#e6fbff" .accent="#ff6f5e"
import { porthole } from '../../../../art/drawing/festive.mjs';
import { at, down, picture, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { beach, openSea, palm, splash, swell } from '../drawings/sea.mjs';
import { captain, coral, lifebuoy, saluting, yacht } from '../drawings/yacht.mjs';

const underway = (width, height) => rimmed(yacht + at(0, 4, swell(width, height)) + at(122, 4, splash) + at(-144, 8, splash, '-.8 .7'), '#fff', 3);

export default {
    poster: picture(560, 520, porthole(at(-772, -270, openSea, 0.98) + at(440, 344, beach(150) + at(6, -10, palm, 0.62) + at(-26, -4, palm, '-.42 .42')), '#ff6f5e', '#0a3d6b') + at(204, 190, rimmed(saluting, '#fff', 3), 1.1) + at(306, 460, underway(410, 52), 1.02) + twinkles([[470, 96, 1.5], [84, 330, 1.1], [520, 250, 0.9]]), { density: 1.25 }),
    emblem: picture(340, 332, at(170, 168, rimmed(lifebuoy(down('#bff2ff, #4cc8ec'), coral), '#fff', 1.2), 2.9) + at(174, 262, underway(350, 54), 0.86), { density: 1.25 }),
    figure: picture(360, 400, at(180, 176, rimmed(captain(), '#fff', 3), 0.98), { density: 1.25 }),
    backdrop: picture(1600, 1080, openSea, { density: 0.5 }),
};
