// Breakfast on the train: crêpes and coffee.
export default {
    kitchen: 'RidurovOzaze_1_1',
    equipment: 2,
    levels: [
        { guests: 9, coins: 140, pace: 2, menu: 'morning' },
        { seconds: 70, dishes: 9, pace: 2, menu: 'berries' },
        { guests: 10, likes: 5, pace: 2, menu: 'berries', never: 'Trash' },
        { guests: 11, coins: 260, pace: 3, menu: 'noon' },
        { guests: 13, coins: 370, pace: 3, menu: 'sunday', never: 'Burnt', hard: true },
    ],
};
