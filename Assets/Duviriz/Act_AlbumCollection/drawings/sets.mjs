// A set on the main page: its emblem, the ribbon for its name, and the cells of the two phases.
import {
    at, blur, clip, down, edge, faceOf, faint, gleam, group, line, material, materials, path, picture, placed, radial, rect, rimmed, round, solid, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';

const { gold } = materials;

// The set's things before its scene, which they leave at the top. `things` stand on 0,0.
const emblem = (scene, things, cloth) => {
    const inside = clip(rect(-79, -43, 158, 106, 17, '#000'));
    return picture(180, 150, at(90, 75,
        rect(-84, -45, 168, 118, 22, '#5a2a3a', faint(0.35)) + rect(-85, -49, 170, 118, 22, faceOf(cloth), edge(cloth.outline, 2.6)) +
            group(at(0, 14, group(at(0, 0, scene, 1.06), blur(1.2, 5))), inside) + rect(-79, -43, 158, 106, 17, radial('#ffffff70, #ffffff00 .6, #4a0c4040', 0.5, 0.45, 0.75), edge('#fff', 2.6)) +
            group(at(0, 60, rimmed(things, '#fffdf6', 2.4), 1.12), clip(path('M-90-75H90V54Q90 63 79 63H-79Q-90 63-90 54z', '#000'))) + twinkles([[-66, -30, 0.7], [68, -14, 0.6]])), { density: 2 });
};

const label = cloth =>
    picture(230, 56, at(115, 27,
        round(solid('M-112-14-78-18V22L-112 18-100 2zM112-14 78-18V22L112 18 100 2z', material(cloth.base, cloth.dark, cloth.outline, cloth.outline), 2.4), 3, cloth.outline) +
            round(solid('M-96-22Q0-30 96-22V18Q0 10-96 18z', cloth, 2.6), 4, cloth.outline, 0.45) + line('M-88-15Q0-22 88-15M-88 11Q0 4 88 11', '#fff', 1.8, faint(0.55))), { density: 2 });

const cell = (paper, border, dressing = '') =>
    picture(250, 270, at(125, 135,
        rect(-114, -118, 232, 248, 28, '#3a1a3a', faint(0.28)) + round(rect(-116, -126, 232, 248, 28, faceOf(border), edge(border.outline, 3)), 5, border.outline, 0.4) +
            rect(-104, -114, 208, 224, 19, down(`#fff, ${paper.light} .5, ${paper.base}`), edge(border.dark, 2)) + rect(-97, -107, 194, 210, 14, 'none', edge(paper.dark, 2), 'stroke-dasharray="8 7"', faint(0.7)) +
            gleam('M-108-92q0-22 22-24', 4, 0.8) + dressing), { density: 2 });
const studs = placed(at(0, 0, goldStar, 0.5), [[-104, -112, 1, -20], [104, -112, 1, 20], [-104, 110, 1, -20], [104, 110, 1, 20]]);

// `sets` are [scene, things, colour] each; `tint` is the album's own.
export const setPictures = (sets, tint) => ({
    ...Object.fromEntries(sets.flatMap(([scene, things, cloth], index) => [[`${index + 1}_icon`, emblem(scene, things, cloth)], [`${index + 1}_label`, label(cloth)]])),
    sc_frame_1: cell(material('#fffaf0', '#ffe9cc', '#f0c48c', '#a86a30'), tint),
    sc_frame_2: cell(material('#fff8e0', '#ffe6a8', '#eebc4c', '#a86a10'), gold, studs),
});
