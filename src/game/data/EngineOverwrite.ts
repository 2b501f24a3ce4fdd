import { Template } from './Template';

/** What the start object adjusts before anything is loaded. */
export class EngineOverwrite {
  /** The tables that are asked most are found without a search. */
  static do(): void {
    Template.keepById('tb_item', 'tb_star_level', 'tb_star_advance', 'tb_star_fee', 'tb_xhyc');
  }
}
