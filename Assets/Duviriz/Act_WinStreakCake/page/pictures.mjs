// A pastry shop, pink and mint: Palette.dark="#7a1f56" .main="#f06ca2" .light="#ffe0ec" .accent="#ffb0d0"
// The cake: with pivot="0.5,0", place `cake_stand` at y, then `layer_1` to `layer_6` at y + 66, 144, 218, 288, 354 and 416. It is 620 high.
import { apron, arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, materials, path, picture } from '../../../../art/drawing/screens.mjs';
import { cakeStand, cream, mint, promisedCake, rose, tiers } from '../drawings/cake.mjs';
import { awning, counter, cupcake, dome, jar, macarons, shelf, smallCake } from '../drawings/shop.mjs';

const footRoom = 36; // below a tier's foot, in its picture
const layerHeights = [116, 112, 108, 104, 100, 186];
const layers = tiers.map(({ width, drawing }, index) => picture(width, layerHeights[index], at(width / 2, layerHeights[index] - footRoom, drawing),
    { density: 1.5 }));

const { yellow } = materials;

export default {
    pattern: patternOf(path('M0 17C-8 11-18 4-18-6c0-11 14-14 18-4 4-10 18-7 18 4C18 4 8 11 0 17z', '#fff')),
    backdrop: headerScenery(
        awning(1600, 34, ['#ff8fb8', '#fff4f8']) +
            at(180, 176, shelf(240, at(-70, 0, jar([rose, mint, yellow])) + at(6, 0, cupcake(rose, mint)) + at(76, 0, cupcake(cream, rose)))) +
            at(1420, 152, shelf(230, at(-60, 0, macarons) + at(20, 0, jar([mint, cream, rose], 7)) + at(84, 0, cupcake(mint, rose)))) +
            counter(1600, 236, 40) +
            at(110, 244, dome(smallCake(1))) + at(226, 244, macarons) + at(530, 244, cupcake(mint, rose)) +
            at(1080, 244, cupcake(rose, mint)) + at(1180, 244, dome(smallCake(0))) + at(1300, 244, jar([rose, yellow], 9)) + at(1400, 244, dome(smallCake(2))) +
            at(1510, 244, cupcake(cream, rose)),
    ),
    figure: headerFigure(
        cook({ mood: moods.joyful, lean: -3, clothes: jacket() + apron(rose) + neckerchief(rose),
            behind: left(arm([76, 122], [104, 84], hands.open, '', undefined, rose)) + arm([82, 122], [112, 64], hands.open, '', undefined, rose) +
                at(114, 36, cupcake(rose, mint), 1.05) }),
        { width: 320, x: 150 },
    ),
    cake_stand: picture(404, 138, at(202, 36, cakeStand), { density: 1.5 }),
    ...Object.fromEntries(layers.map((layer, index) => [`layer_${index + 1}`, layer])),
    // Without the last tier, which would reach over the header.
    promise: picture(352, 400, at(176, 400 - footRoom, promisedCake([1, 1, 1], 0.3, 5)), { density: 0.75 }),
};
