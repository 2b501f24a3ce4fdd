import { MathU } from '../../../../utils/MathU';
import { Template } from '../../../data/Template';

/** Somebody who stands for a rival's team. The first row is the extra. */
export const anyStar = (): number => Template.data.tb_star[MathU.randomRange(1, Template.data.tb_star.length - 1)].id;
