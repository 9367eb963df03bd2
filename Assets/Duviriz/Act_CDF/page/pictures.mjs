// A factory of sweets, pink and copper: Palette.dark="#5a1a5c" .main="#c04a9c" .light="#ffe0f4" .accent="#ffb04d"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { at, disc, each, picture, radial } from '../../../../art/drawing/screens.mjs';
import { confectioner } from '../drawings/confectioner.mjs';
import { hall, headerHall, load, machine, pipe, prizePlate, rollers } from '../drawings/factory.mjs';

export default {
    backdrop: headerScenery(headerHall),
    figure: headerFigure(confectioner, { width: 330, x: 150 }),
    hall: picture(1600, 820, at(0, 680, hall()), { density: 0.5 }),
    factory: picture(400, 432, at(180, 422, machine), { density: 1.25 }),
    belt: picture(240, 50, at(0, 2, rollers(240)), { density: 1 }),
    prize: picture(120, 120, at(60, 59, prizePlate), { density: 1.25 }),
    pipe: picture(40, 28, pipe('M-20 14H60', 20), { density: 1 }),
    steam: picture(72, 72, each([[28, 42, 22], [46, 38, 20], [36, 26, 19]], ([x, y, radius]) => disc(x, y, radius, radial('#fffffff0 .3, #ffeaf600'))), { density: 0.5 }),
    load: picture(600, 84, at(0, 72, load(600)), { density: 1 }),
};
