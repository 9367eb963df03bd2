// Breakfast in morning light: Palette.dark="#8a3a1c" .main="#ff9d4a" .light="#fff0c0" .accent="#ffd257"
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { cloudBank, headerScenery, hills } from '../../../../art/drawing/festive.mjs';
import { at, edge, faceOf, faint, icon, materials, oval, picture, rect, rimmed, shade } from '../../../../art/drawing/screens.mjs';

const { pine, red, steel } = materials;

export default {
    backdrop: headerScenery(icon('sun', 1400, 130, 190) + at(250, 90, cloudBank(), 1.1) + at(1240, 70, cloudBank(), 0.8) + hills(1600, 250, 272, '#8ac860')),
    figure: picture(260, 260, rimmed(cookAtWork(256), '#fff', 3), { density: 1.5 }),
    art: picture(640, 660, shade(320, 560, 280) + oval(320, 500, 290, 90, faceOf(pine), edge(pine.outline, 5)) + icon('pancakes', 240, 400, 260) + icon('hot-beverage', 440, 400, 200) + icon('croissant', 400, 500, 170)),
    day_cover: picture(150, 110, at(75, 90, oval(0, 0, 70, 14, faceOf(steel), edge(steel.outline, 2.5)) + '<path d="M-58-4a58 62 0 0 1 116 0z" fill="' + faceOf(steel) + '" stroke="' + steel.outline + '" stroke-width="2.5"/>' + oval(0, -72, 9, 8, faceOf(steel), edge(steel.outline, 2.5)))),
    calendar: picture(1180, 620, rect(4, 4, 1172, 612, 36, '#fff4dc', edge(pine.outline, 5)) + rect(4, 4, 1172, 90, 36, faceOf(red), edge(red.outline, 5)), { density: 0.75 }),
};
