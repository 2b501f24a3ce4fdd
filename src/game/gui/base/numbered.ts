/** What stands before the numbers in the names of controls: 'txt_attr' for txt_attr0, txt_attr1 … */
type Series<View> = { [Name in keyof View]: Name extends `${infer Begin}0` ? Begin : Name extends `${infer Begin}1` ? Begin : never }[keyof View];
type Member<View, Begin extends string> = { [Name in keyof View]: Name extends `${Begin}${number}` ? View[Name] : never }[keyof View];

/** The controls of a view whose names differ by their numbers, from 0 or else from 1 on: `numbered(view, 'txt_attr')` for txt_attr0, txt_attr1 … */
export function numbered<View extends object, Begin extends Series<View> & string>(view: View, begin: Begin): NonNullable<Member<View, Begin>>[] {
  const controls = view as unknown as Record<string, NonNullable<Member<View, Begin>> | undefined>;
  const members = [];
  let number = controls[`${begin}0`] ? 0 : 1;
  for (let next = controls[begin + number]; next; next = controls[begin + ++number]) members.push(next);
  return members;
}
