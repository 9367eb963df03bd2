// The ten places before they are furnished: `NAME_old`, and `NAME_clean` once they have been tidied.
import { slots } from '../drawings/fair.mjs';
import { standing } from '../drawings/tents.mjs';

const sizes = {
    gate: [464, 340],
    ticket_booth: [212, 284],
    carousel: [380, 420],
    popcorn: [252, 300],
    ring_toss: [292, 276],
    fountain: [316, 296],
    theatre: [396, 340],
    swing_boat: [396, 380],
    ferris_wheel: [396, 500],
    lanterns: [516, 384],
};
const looks = (name, [width, height]) => ['old', 'clean'].map(look => [`${name}_${look}`, standing(width, height, slots[name][look], { density: 1 })]);

export default Object.fromEntries(Object.entries(sizes).flatMap(([name, size]) => looks(name, size)));
