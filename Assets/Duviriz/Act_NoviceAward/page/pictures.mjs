// A cookery school: Palette.dark="#134a5c" .main="#2a9d9a" .light="#e0fff0" .accent="#ff9d4a"
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { at, faceOf, icon, materials, picture, rect, rimmed, shade } from '../../../../art/drawing/screens.mjs';

const flags = ['#ff9d4a', '#fff', '#5fd0c8'];

export default {
    backdrop: headerScenery(rect(0, 240, 1600, 32, 0, faceOf(materials.wood)) + icon('school', 230, 160, 170) + icon('graduation-cap', 1300, 190, 110) + icon('books', 1420, 200, 110) + bunting([0, -4], [540, -8], 20, flags) + bunting([1060, -8], [1600, -4], 20, flags)),
    figure: picture(260, 260, rimmed(cookAtWork(256), '#fff', 3), { density: 1.5 }),
    art: picture(640, 660, shade(320, 600, 260) + icon('scroll', 320, 340, 480) + icon('graduation-cap', 320, 150, 260)),
    medal: picture(140, 160, icon('1st-place-medal', 70, 80, 140)),
};
