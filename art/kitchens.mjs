// Generates a kitchen's tables and its level template from its kitchen.mjs, which has these fields:
//
// music      the name of its tune, an .abc file in its Sound folder; without one it plays the default level music
// fit        overrides of the screen fit, by the field names in ZQ_FightLvMonoAdapter.cpp: { 'pad-scene-scale': 1 }
// devices    the devices on the counter, from left to right
//   look       its sprite. A level uses its own where there is one: pan_1.svg, pan_2.svg
//   places     its number of slots at the levels 1, 2 and 3
//   empty      the sprite of a slot without food
//   holds      the position of the food, in pixels from the slot's centre
//   makes      the food that a tap produces; with `byItself` it needs no tap
//   unlockedAt the level of the kitchen that unlocks it
// foods      all foods. Customers order those that have a `dish` name
//   look       its sprite, or layers with their depths, from back to front: [['bun', 0], ['patty', 2]]
//   of         the parts of a merged dish
//   price      in coins, at the levels 1, 2 and 3
//   icon       its sprite in order bubbles, where that differs
//   burnsTo    the food that it becomes when it burns
//   at         the position of its sprite, in pixels from the plate's centre
//   sound      the sound played when it appears
//   effect     the effect shown on it
// steps      recipes: what a food becomes on a device, and after how many seconds at each level of the device
// upgrades   a device, and the foods whose level rises with it
// paces      difficulty presets: seconds of patience, seconds until food burns, seconds between customers
// menus      pools of orders, each dish by its name, drawn in random order: 'crepe, crepe coffee'
// levels     one entry each. A value that differs between the three stars is a list
//   guests, seconds       the mode: what ends the level
//   coins, likes, dishes  the goal
//   hard                  marks a hard level
//   never                 the lose condition: an Angry customer, or food that is Burnt or in the Trash
//   tips                  the upgrades recommended before it, each with the level that is too low: '30_1;40_1'
//   shows                 the devices and foods that the new-dish guide points at, in order
//   ready, seated, left   the preset foods and customers of its first star, and the patience that they have left
import { dirname, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { report } from './files.mjs';
import { drawLevel } from './kitchen_looks.mjs';
import { writeTables } from './kitchen_tables.mjs';

export async function makeKitchens(sources, output) {
    for (const file of sources.filter(file => file.endsWith('/kitchen.mjs')))
        try {
            const { default: kitchen } = await import(pathToFileURL(resolve(file)));
            const folder = dirname(file);
            for (const [name, rows] of Object.entries(writeTables(kitchen)))
                output.writeTable(`${folder}/CD/${name}.json`, rows);
            output.write(`${folder}/GameLv.prefab`, drawLevel(kitchen, folder, sources));
        } catch (error) {
            report(file, error.message);
        }
}
