/** What the town's own groups are called, by the order in which they are founded. Each has at most eight letters. */
export const GROUP_NAMES: readonly string[] = [
  '长河影业', '金麦穗集团', '大红幕集团', '九街联盟', '晨星制片', '老胶片俱乐部', '蓝鲸娱乐', '灯塔工作室', '飞毯影业', '橘子汽水', '夜猫子集团', '小板凳影社',
  '大锅饭剧组', '弹簧床影业', '云朵工厂', '三脚架联盟', '不眠街集团', '降落伞影业', '汽水罐工作室', '一条过集团', '爆米花大队', '打板声联盟', '红气球影社', '追光者集团',
];

/** What stands on their notice boards. */
export const GROUP_NOTICES: readonly string[] = [
  '欢迎新导演！每天投资一次，任务做起来，周二周四周六一起打集团战！', '咱们集团不卷，但是票房要卷一卷~', '缺合同的尽管开口，大家互相赠送！', '晚上八点前记得报名，别让董事长一个人上！',
];
