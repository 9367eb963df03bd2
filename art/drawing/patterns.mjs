// White tiles for an event's `body/pattern`, which tints them. A motif stands in the middle and, halved, at the corners.
import { at, each, picture } from './screens.mjs';

export function patternOf(motif, size = 120, turn = 14) {
    const places = [[size / 2, size / 2, -turn], [0, 0, turn], [size, 0, turn], [0, size, turn], [size, size, turn]];
    return picture(size, size, each(places, ([x, y, angle]) => at(x, y, motif, 1, angle)), { density: 1 });
}
