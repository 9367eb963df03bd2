// She runs the factory: the game's cook with an engineer's goggles.
import { apron, arm, cook, hands, jacket, left, moods, neckerchief, toque } from '../../../../art/drawing/cook.mjs';
import { at, disc, down, edge, faceOf, gleam, line, materials, mirrored } from '../../../../art/drawing/screens.mjs';
import { candyPink, lollipops, mint, sweet } from './sweets.mjs';

const { copper } = materials;

const goggles = line('M-55-66Q0-84 55-66', '#5a2a20', 11) + line('M-54-68Q0-86 54-68', '#8a4a34', 6) + line('M-6-78h12', copper.outline, 8) +
    mirrored(disc(23, -76, 20, faceOf(copper), edge(copper.outline, 3)) + disc(23, -76, 13.5, down('#e4fffb, #6fe0e0 .6, #2a9cb0'), edge(copper.outline, 2.4)) + gleam('M15-80q3-6 9-6', 3, 0.95));

export const confectioner = cook({
    mood: moods.glad, lean: 3, hat: toque + goggles, clothes: jacket() + apron(candyPink) + neckerchief(mint),
    behind: left(arm([80, 126], [106, 92], hands.open, '', undefined, mint) + at(116, 50, sweet, 0.86, 16)) + arm([86, 124], [112, 74], hands.fist, at(0, 34, lollipops[0], 1.12), undefined, mint),
});
