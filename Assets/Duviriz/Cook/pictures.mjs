// The parts of the cook who moves: beside a win, a loss, and on the start screen. They have pages of their own, so that the start
// screen needs no others. Each lies around its joint, which its template names as the pivot.
import { cocoa, spoon } from '../../../art/drawing/cook.mjs';
import { cookParts as parts } from '../../../art/drawing/cook_parts.mjs';
import { at, faint, line, picture } from '../../../art/drawing/screens.mjs';

const part = (width, height, pivotX, pivotY, drawing, options) =>
    picture(width, height, at(width * pivotX, height * (1 - pivotY), drawing), options);
const soft = { density: 1.5 }; // what is large and has no fine lines

export default {
    hair: part(184, 160, 0.5, 0.175, parts.hair, soft),
    leg: part(50, 52, 0.34, 0.95, parts.leg),
    jacket: part(98, 80, 0.5, 0.05, parts.jacket, soft),
    apron: part(126, 64, 0.5, 0.9, parts.apron, soft),
    scarf: part(74, 48, 0.5, 0.8, parts.scarf),
    upper_arm: part(32, 72, 0.5, 0.75, parts.upperArm),
    forearm: part(36, 56, 0.5, 0.75, parts.forearm),
    fist: part(36, 32, 0.5, 0.95, parts.fist),
    hand: part(50, 44, 0.5, 0.95, parts.open),
    spoon: part(38, 120, 0.5, 0.3, spoon, soft),
    cocoa: part(72, 76, 0.4, 0.3, cocoa),
    steam: part(30, 56, 0.5, 0.1, line('M-2 0c-12-13 10-18-1-34q-4-8 1-12', '#fff', 4.5, faint(0.75))),
    face: part(150, 140, 0.5, 0.07, parts.face),
    eyes: part(98, 36, 0.5, 0.6, parts.eyes),
    eyes_laughing: part(98, 36, 0.5, 0.6, parts.laughingEyes),
    eyes_closed: part(98, 36, 0.5, 0.6, parts.closedEyes),
    brows: part(86, 20, 0.5, 0.5, at(0, 22, parts.brows)),
    brows_kind: part(86, 20, 0.5, 0.5, at(0, 22, parts.kindBrows)),
    mouth: part(48, 40, 0.5, 0.5, at(0, -37, parts.smile)),
    mouth_laughing: part(48, 40, 0.5, 0.5, at(0, -37, parts.laugh)),
    mouth_amazed: part(48, 40, 0.5, 0.5, at(0, -37, parts.amazed)),
    mouth_kind: part(48, 40, 0.5, 0.5, at(0, -37, parts.gentleSmile)),
    hat: part(164, 110, 0.5, 0.08, parts.hat, soft),
};
