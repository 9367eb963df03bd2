// Lunch on the train: burgers to go.
export default {
    kitchen: 'RidurovOzaze_1_2',
    equipment: 2,
    levels: [
        { guests: 10, coins: 170, pace: 2, menu: 'lunch' },
        { guests: 11, dishes: 13, pace: 2, menu: 'green' },
        { seconds: 80, coins: 210, pace: 2, menu: 'green', never: 'Burnt' },
        { guests: 12, likes: 7, pace: 2, menu: 'fries' },
        { guests: 14, coins: 435, pace: 3, menu: 'beach', hard: true },
    ],
};
