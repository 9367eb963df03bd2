// The crêperie: batter goes into a pan, the crêpe on a plate, and cream and berries on top. Coffee makes itself.
export default {
    world: 1,
    kitchen: 1,

    devices: [
        { id: 3040, look: 'batter', makes: 4020 },
        { id: 3020, look: 'pan', places: [2, 2, 3], holds: [-5, 8] },
        { id: 3030, look: 'plate', places: [2, 2, 3], holds: [0, 6] },
        { id: 3010, look: 'coaster', places: [1, 2, 2], holds: [2, 18], makes: 4005, byItself: true },
        { id: 3070, look: 'cream_bowl', makes: 4060, unlockedAt: 2 },
        { id: 3080, look: 'berry_bowl', makes: 4070, unlockedAt: 8 },
    ],

    foods: [
        { id: 4020, look: 'crepe_raw', sound: 'FryEgg' },
        { id: 4030, look: 'crepe_golden', burnsTo: 4040, effect: 'eff_steam' },
        { id: 4040, look: 'crepe_burnt', effect: 'eff_smoke' },
        { id: 4050, look: 'crepe', price: [10, 13, 16], dish: 'crepe' },
        { id: 4060, look: [['cream', 1]], at: [0, 26], price: [5, 7, 9] },
        { id: 4070, look: [['berries', 2]], at: [0, -6], price: [6, 8, 10] },
        { id: 4120, of: [4050, 4060], dish: 'cream' },
        { id: 4130, of: [4050, 4070], dish: 'berries' },
        { id: 4140, of: [4050, 4060, 4070], dish: 'both' },
        { id: 4005, look: 'cup', sound: 'MakeCoffee' },
        { id: 4010, look: 'coffee', price: [5, 7, 9], dish: 'coffee' },
    ],

    steps: [
        { food: 4020, on: 3020, gives: 4030, seconds: [5, 4, 3] },
        { food: 4030, on: 3030, gives: 4050 },
        { food: 4005, on: 3010, gives: 4010, seconds: [6, 5, 4] },
    ],

    upgrades: [
        { id: 30, name: 9321130, device: 3020, cost: [150, 350] },
        { id: 40, name: 9321140, device: 3030, cost: [100, 300] },
        { id: 50, name: 9321150, device: 3040, foods: [4050], cost: [120, 320] },
        { id: 60, name: 9321160, device: 3010, foods: [4005, 4010], cost: [110, 280] },
        { id: 70, name: 9321170, device: 3070, foods: [4060], cost: [130, 320] },
        { id: 80, name: 9321180, device: 3080, foods: [4070], cost: [140, 340] },
    ],

    paces: [
        { patience: 60, burns: 20, between: [5, 7] },
        { patience: 45, burns: 15, between: [4, 6] },
        { patience: 40, burns: 12, between: [3, 5] },
        { patience: 36, burns: 12, between: [3, 4] },
        { patience: 32, burns: 10, between: [2, 4] },
    ],

    levels: [
        { guests: 6, coins: [50, 60, 70], pace: 1, first: 'crepe, crepe coffee', then: 'crepe, crepe, crepe coffee, coffee', seated: [{ seat: 2, patience: 60, order: 'crepe coffee' }] },
        { guests: 6, coins: [60, 70, 80], pace: 1, first: 'cream', then: 'crepe, cream coffee, crepe coffee, cream', seated: [{ seat: 2, patience: 60, order: 'cream' }] },
    ],
};
