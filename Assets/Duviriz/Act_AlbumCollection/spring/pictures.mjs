// The spring album's orchard.
import { at, disc, oval, times } from '../../../../art/drawing/screens.mjs';
import { springLooks } from '../drawings/looks.mjs';
import { orchard, orchardGround, orchardHeader } from '../drawings/scenery.mjs';
import { albumWorld } from '../drawings/world.mjs';

export default albumWorld({
    name: 'spring', header: orchardHeader, ground: orchardGround, flags: ['#ffd0e4', '#fff6fa', '#c8eca0', '#ffe9a8'], backdrop: orchard,
    motif: times(5, index => at(0, 0, oval(0, -12, 8, 10.5, '#fff'), 1, index * 72)) + disc(0, 0, 5, '#fff'),
    looks: springLooks,
});
