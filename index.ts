// Two clients stand in this code base. A build holds one of them, and nothing of the other.
if (process.env.EXPO_PUBLIC_CLIENT === 'older') require('./src/older/entry');
else require('./src/app/entry');
