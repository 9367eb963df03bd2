// The summer album's bay in the evening.
import { path, star } from '../../../../art/drawing/screens.mjs';
import { summerLooks } from '../drawings/looks.mjs';
import { bay, bayGround, bayHeader } from '../drawings/scenery.mjs';
import { albumWorld } from '../drawings/world.mjs';

export default albumWorld({
    name: 'summer', header: bayHeader, ground: bayGround, flags: ['#ff8a6a', '#ffd65a', '#fffaf0', '#7fe4ee'], backdrop: bay,
    motif: path(star(5, 20, 9, 4), '#fff'),
    looks: summerLooks,
});
