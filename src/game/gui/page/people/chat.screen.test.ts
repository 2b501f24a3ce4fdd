import { expect, test } from 'vitest';
import { ChatItem } from '../../../object/ChatItem';
import { CHAT_TYPE_LOCAL, CHAT_TYPE_LOCAL_SYSTEM } from '../../../object/GlobalWorldMsgField';
import { ObjectPools } from '../../../../utils/ObjectPools';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { ChatLineView } from './ChatLineView';

const screen = GameScreen.use();

test('a line that is used again for a notice has the dark ground on which its bright letters can be read', () => {
  const line = ObjectPools.malloc(ChatLineView, [screen.app as never]);
  const say = (type: number): void => {
    const item = new ChatItem();
    item.init('', 'v_1,Ada', type, 1, 'Hello');
    line.init(item);
  };
  say(CHAT_TYPE_LOCAL);
  line.intoPool();
  line.outPool();
  say(CHAT_TYPE_LOCAL_SYSTEM);
  const { box_notice, img_notice } = (line as unknown as { view: { box_notice: { visible: boolean }; img_notice: { skin: string } } }).view;
  expect([box_notice.visible, img_notice.skin]).toEqual([true, 'ui/tongyong/kit_dark.png']);
  line.destroy();
});
