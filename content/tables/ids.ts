export * from '../../src/game/data/item';
