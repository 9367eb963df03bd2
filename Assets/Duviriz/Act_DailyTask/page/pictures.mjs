// A cork board in a bright kitchen: Palette.dark="#1f5a3c" .main="#4cae6e" .light="#e8f8c8" .accent="#ffcf6a"
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { at, disc, edge, faceOf, icon, line, materials, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';

const { green, wood } = materials;

export default {
    backdrop: headerScenery(rect(0, 236, 1600, 36, 0, faceOf(wood)) + icon('potted-plant', 220, 176, 130) + icon('teapot', 350, 190, 100) + icon('clipboard', 1290, 176, 130) + icon('basket', 1430, 190, 110)),
    figure: picture(260, 260, rimmed(cookAtWork(256), '#fff', 3), { density: 1.5 }),
    board: picture(1180, 420, rect(4, 4, 1172, 412, 24, faceOf(wood), edge(wood.outline, 4)) + rect(24, 24, 1132, 372, 12, '#e2b070', edge(wood.outline, 3)), { density: 0.75 }),
    stamp_done: picture(120, 120, at(60, 60, disc(0, 0, 50, 'none', edge(green.base, 7)) + line('M-24 0-6 20 26-20', green.base, 13), 1, -10)),
};
