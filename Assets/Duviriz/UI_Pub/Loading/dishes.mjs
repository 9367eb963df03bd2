// What the kitchens serve, at its best: each dish lies around 0,0, and is about 110 across.
import { foods as crepes } from '../../RidurovOzaze_1_1/drawings/foods.mjs';
import { foods as burgers } from '../../RidurovOzaze_1_2/drawings/foods.mjs';
import { foods as pizzas } from '../../RidurovOzaze_1_3/drawings/foods.mjs';
import { foods as noodles } from '../../RidurovOzaze_1_4/drawings/foods.mjs';

const best = (foods, ...layers) => layers.map(name => foods[name][2]).join('');

export const burger = best(burgers, 'bun_bottom', 'lettuce', 'patty', 'tomato', 'bun_top');
export const fries = best(burgers, 'fries', 'carton');
export const coffee = best(crepes, 'coffee');
export const pizza = best(pizzas, 'pizza', 'salami', 'olives', 'basil');
export const lemonade = best(pizzas, 'lemonade');
export const sushi = noodles.rice + best(noodles, 'salmon_topping', 'avocado');
