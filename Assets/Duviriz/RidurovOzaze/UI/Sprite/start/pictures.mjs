// The ornaments of the level popups. They aren't tinted, so they must suit all three themes.
import { spoon } from '../../../../../../art/drawing/cook.mjs';
import { at, down, edge, faceOf, faint, materials, picture, rect, rimmed, rod } from '../../../../../../art/drawing/screens.mjs';
import { chilli, thumbUp } from '../../../../../../art/drawing/tokens.mjs';

const { gold, red, steel } = materials;

const whisk =
    rod('M0-26C-34-70-14-84 0-84S34-70 0-26C-14-66-7-84 0-84S14-66 0-26', steel.light, steel.outline, 1.6) +
    rect(-5, -30, 10, 56, 4, faceOf(red), edge(red.outline, 2)) + rect(-6, -33, 12, 8, 2, faceOf(gold), edge(gold.outline, 1.6));

// Its word is a text.
const hard = rect(16, 7, 186, 42, 21, red.outline) + rect(19, 9, 180, 36, 18, down('#ff7b6a, #e2392f')) + rect(50, 12, 134, 9, 4.5, '#fff', faint(0.25)) + at(32, 27, rimmed(chilli, '#fff', 4.5), 0.56, -8);

export default {
    level_hard: picture(210, 56, hard),
    recommend_mark: picture(54, 58, '<shape name="disc" light="#7fd8ff" dark="#2f7ad8" edge="#1c5fb0"/>' + at(39, 36, thumbUp, 0.46), { viewBox: '0 0 76 82' }),
    theme_whisk: picture(130, 100, at(104, 78, whisk, 1.15, -58)),
    theme_spoon: picture(130, 100, at(26, 78, spoon, 1.2, 58)),
};
