// A show at night, magenta and gold: Palette.dark="#3d0a4e" .main="#c42a94" .light="#ffdcf6" .accent="#ffc53d"
import { porthole } from '../../../../art/drawing/festive.mjs';
import { at, picture, rimmed, twinkles } from '../../../../art/drawing/screens.mjs';
import { hostess, overseasChef } from '../drawings/chefs.mjs';
import { camera, laidDesk, stage, starChef } from '../drawings/studio.mjs';

export default {
    poster: picture(560, 520, porthole(at(-500, -130, stage(), 0.97), '#ffc53d', '#3d0a4e') + at(270, 214, rimmed(hostess, '#fff', 3), 1.16) + rimmed(at(262, 506, laidDesk, 0.98) + at(496, 512, camera, 1.1), '#fff', 3) + twinkles([[90, 110, 1.4], [478, 96, 1.2], [50, 300, 0.9]]), { density: 1.25 }),
    emblem: picture(340, 332, at(170, 208, rimmed(starChef, '#fff', 2), 1.62) + twinkles([[44, 70, 1.4], [300, 90, 1.6], [286, 282, 1.1]]), { density: 1.25 }),
    figure: picture(360, 400, at(180, 176, rimmed(overseasChef, '#fff', 3), 0.98), { density: 1.25 }),
    backdrop: picture(1600, 1080, stage(), { density: 0.5 }),
};
