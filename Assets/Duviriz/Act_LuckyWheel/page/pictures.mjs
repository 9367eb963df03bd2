// A wheel of fortune with lamps: Palette.dark="#4a0f3a" .main="#c2255c" .light="#ffe0b0" .accent="#ffb02e"
// `wheel_face` turns on `stand`, in `wheel_rim`, under `hub` and `pointer`. It has eight sectors; the first one is centred at the top.
import { cookAtWork } from '../../../../art/drawing/cook.mjs';
import { bulb, bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { at, disc, down, edge, faceOf, icon, line, materials, path, picture, polar, rimmed, solid, sideOf, times } from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';

const { gold, red, wood } = materials;
const paints = ['#ffd23e', '#fff0d0', '#9a55ee', '#fff0d0', '#ff5f7a', '#fff0d0', '#35b0e6', '#fff0d0'];
const sector = index => path(`M0 0L${polar(316, index * 45 - 22.5).join(' ')}A316 316 0 0 1 ${polar(316, index * 45 + 22.5).join(' ')}z`, paints[index], edge(gold.dark, 4));
const flags = ['#ffd23e', '#fff', '#ff6f9c'];

export default {
    backdrop: headerScenery(icon('slot-machine', 230, 190, 130) + icon('circus-tent', 1420, 180, 170) + bunting([0, -4], [540, -8], 20, flags) + bunting([1060, -8], [1600, -4], 20, flags)),
    figure: picture(260, 260, rimmed(cookAtWork(256), '#fff', 3), { density: 1.5 }),
    wheel_face: picture(640, 640, at(320, 320, times(8, sector))),
    wheel_rim: picture(760, 760, at(380, 380, disc(0, 0, 342, 'none', edge(gold.outline, 64)) + disc(0, 0, 342, 'none', edge(gold.base, 56)) + times(16, index => at(...polar(342, index * 22.5 + 11.25), bulb, 2)))),
    pointer: picture(90, 120, at(45, 40, solid('M0 74C-12 40-36 20-36-4a36 34 0 0 1 72 0C36 20 12 40 0 74z', red, 4) + disc(0, -4, 15, faceOf(gold), edge(gold.outline, 3)))),
    hub: picture(150, 150, at(75, 72, disc(0, 4, 66, gold.outline) + disc(0, 0, 66, faceOf(gold), edge(gold.outline, 4)) + at(0, 0, goldStar, 1.5))),
    stand: picture(420, 240, at(210, 0, solid('M-60 0h120l90 200h-300z', wood, 4, sideOf) + path('M-190 200h380l14 36h-408z', down(gold.light + ', ' + gold.dark), edge(gold.outline, 4)))),
};
