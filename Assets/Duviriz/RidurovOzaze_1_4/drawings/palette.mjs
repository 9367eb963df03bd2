// The materials of the sushi bar.
import { material } from '../../../../art/drawing/index.mjs';

export const hinoki = material('#fff0cf', '#f7d9a2', '#d9a964', '#96622c');
export const walnut = material('#94603f', '#70432e', '#4d2b22', '#2c1718');
export const vermilion = material('#ff8560', '#e8432e', '#b32620', '#6e1416');
export const lacquer = material('#6a5868', '#3b2f40', '#241b2c', '#140e1a');
export const indigo = material('#7c93e0', '#4259b0', '#2b3880', '#1a2052');
export const bamboo = material('#d9ef92', '#9ccb52', '#62993a', '#386423');
export const celadon = material('#e0f8ea', '#a5dcc6', '#68ae9c', '#38756c');
export const blossom = material('#fff0f5', '#ffb9d2', '#f07fae', '#b84878');
