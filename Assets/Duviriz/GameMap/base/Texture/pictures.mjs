import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, disc, down, edge, faint, line, materials, oval, path, picture, placed, rect, rimmed, seededRandom, star, times } from '../../../../../art/drawing/screens.mjs';
import { horizon, ripple } from '../../../../../art/world_ground.mjs';
import { stone } from '../drawings/masonry.mjs';
import { cloud, pebble, rocks, tuft } from '../drawings/nature.mjs';
import { lounge } from '../drawings/props.mjs';

const { orange, red, teal } = materials;

// What lies around the map: the sea beyond its ends, and on almost square screens the sky above it and a beach below.
// A phone sees only the middle 720 pixels of its height. The sky and the sea are those at the worlds' outer edges.
function surroundings() {
    const random = seededRandom(3);
    const [right, bottom, quay] = [900, 720, 360];
    const strip = (top, height, paint, ...more) => rect(-right, top, 2 * right, height, 0, paint, ...more);
    const strewn = (count, back, front, draw) => times(count, () => at(random(-right, right), random(back, front), draw(), random(0.7, 1.5)));
    const starfish = ({ base, outline }) => path(star(5, 17, 8, 5), base, edge(outline, 2)) + disc(0, 0, 3, '#fff', faint(0.5));
    return (
        strip(-bottom, bottom + horizon, down('#3f9eea, #5cb6f4 .4, #aeddfb .81, #bfe6fc')) +
        placed(cloud(), [[-560, -470, 2], [-130, -560, 1.4], [330, -440, 2.3], [760, -590, 1.6]]) +
        strip(horizon, quay - horizon, down('#89c7f2, #3aa4ea .09, #3aa4ea')) + strewn(80, horizon + 20, quay - 20, () => ripple) +
        strip(quay, bottom - quay, down('#fbe4b0, #f4d698 .5, #e8c47c')) +
        strewn(60, quay + 70, bottom, () => line('M-26 0q13-7 26 0t26 0', '#fff4d0', 2.6, faint(0.7))) +
        strewn(130, quay + 60, bottom, () => pebble(random() < 0.5 ? '#d8b070' : '#fffaea')) +
        strewn(14, quay + 70, bottom, () => tuft('#a8b458')) +
        strip(quay + 34, 26, down('#9a703c70, #9a703c00')) + strip(quay, 36, stone.base) + strip(quay + 32, 4, stone.dark) +
        times(41, index => line(`M${index * 45 - 900} ${quay + 14}v18`, stone.dark, 2.5)) +
        strip(quay, 14, stone.light) + strip(quay + 13, 2.5, stone.dark) + times(20, index => line(`M${index * 92 - 880} ${quay}v12`, stone.dark, 2)) +
        placed(oval(20, 2, 62, 15, '#b0803c', faint(0.35)) + lounge(red, '#4aa8f2'), [[-250, 540, 1.9]]) +
        placed(oval(20, 2, 62, 15, '#b0803c', faint(0.35)) + lounge(teal, '#ff9aaa'), [[60, 570, 1.9]]) +
        placed(rocks(), [[330, 470, 1.5], [-430, 640, 1.7]]) +
        at(-60, 650, starfish(orange)) + at(270, 620, starfish(red)) + at(-330, 470, starfish(orange))
    );
}

export default {
    map_hand: picture(84, 84, at(33, 7, rimmed(pointer, '#fff', 3), 0.64, 20)),
    map_surroundings: picture(1800, 1440, at(900, 720, surroundings()), { density: 0.5 }),
};
