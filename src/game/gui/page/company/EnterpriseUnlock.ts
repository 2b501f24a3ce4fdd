import type { QiYe_JSFJUI } from '../../../../ui';
import { atlas, Page } from '../../base/Page';

/** Says that a room of the company is open. */
export class EnterpriseUnlock extends Page<QiYe_JSFJUI> {
  protected override scene = 'QiYe_JSFJUI' as const;
  protected override _asset = [atlas('qiye')];
}
