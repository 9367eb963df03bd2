// The gems of all shapes, and their sockets on the door.
import { picture } from '../../../../art/drawing/screens.mjs';
import { gem, gems, shine, shineSize, sizeOf, socket } from '../drawings/gems.mjs';

export default Object.fromEntries(Object.keys(gems).flatMap(shape => [
    [`gem_${shape}`, picture(...sizeOf(shape), gem(shape), { density: 1.5 })],
    [`slot_${shape}`, picture(...sizeOf(shape), socket(shape), { density: 1 })],
    [`shine_${shape}`, picture(shineSize, shineSize, shine(shape), { density: 0.5 })],
]));
