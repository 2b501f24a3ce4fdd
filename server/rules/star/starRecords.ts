import { BuildAttrKind, companyBonus } from '../../../src/game/data/company/companyRules';
import { carGains, skillGain } from '../../../src/game/data/car/carRules';
import { EXTRA } from '../../../src/game/data/film/filmCast';
import { ATTRIBUTES, attributesOf, badgeOf, likabilityBonus, scienceBonus } from '../../../src/game/data/star/starRules';
import { pairsOf } from '../../../src/game/data/pairs';
import { Template, type Row } from '../../../src/game/data/Template';
import { STAR_INT_STAR_ATTR_SCENE, MAX_STAR_INI, STATE_TYPE_HIDE } from '../../../src/game/object/slots/star';
import type { Player } from '../../Player';
import { later } from '../days';
import type { Actor } from '../film/filmMaking';
import { reach } from '../quest/progress';

/* The records of a player's stars. Record i belongs to star i + 1. */

export const RECORDS = 100;
/** The town speaks of stars with so many marks. */
const GREATEST = 6;
/** Seconds until it does: the player shall hear it first. */
const HELD = 30;

const rowOf = (id: number): Row<'tb_star'> => {
  const row = Template.getStarTempById(id);
  if (!row) throw new Error(`There is no star ${id}.`);
  return row;
};

/** The signed stars of a player: all, or those who are not on the shelf. */
export function signedStars({ star }: Player, working = false): number[] {
  return Array.from({ length: RECORDS }, (_, record) => record + 1).filter(
    (id) => id > 1 && star.GetStarId(id - 1) === id && !(working && star.GetStarState(id - 1) === STATE_TYPE_HIDE),
  );
}

/** How far each star who works for a player has come. */
export const teamOf = (player: Player): { starLv: number; starStage: number }[] =>
  signedStars(player, true).map((id) => ({ starLv: player.star.GetStarLv(id - 1), starStage: player.star.GetStarStage(id - 1) }));

export const isSigned = ({ star }: Player, id: number): boolean => id > 1 && id <= RECORDS && star.GetStarId(id - 1) === id;

/** Signs a new star, who begins at level 1 but keeps the contract pages that are left. */
export function signStar(player: Player, id: number): void {
  const { star } = player;
  const record = id - 1;
  const { name, stars } = rowOf(id);
  star.SetStarId(record, id);
  star.SetStarLv(record, 1);
  star.SetStarName(record, name);
  setAttributes(player, id);
  reach(player, 'stars', signedStars(player).length);
  if (stars === GREATEST) later(player.world, HELD, 'signed', { director: player.data.GetName(), star: name });
}

/** What a star's car adds to each of the five; nothing without one. */
function carOf({ star }: Player, row: Row<'tb_star'>): number[] {
  const record = row.id - 1;
  const gains = new Array<number>(ATTRIBUTES).fill(0);
  const level = star.GetStarMountLevelId(record);
  if (!level) return gains;
  const skins = Template.data.tb_skin.flatMap(({ id }) => (star.GetStarMountSkinFlag(record, id - 1) ? [id] : []));
  const pairs = carGains(row, { level, stage: star.GetStarMountStage(record), skins, skin: star.GetStarUseMountSkin(record) });
  for (const [type, value] of pairsOf(pairs)) gains[type] += value;
  return gains;
}

/** Works a signed star's attributes out anew: whatever changes a star ends here. Returns what has been gained, as pairs of attribute and value. */
export function setAttributes(player: Player, id: number): number[] {
  const { data, star } = player;
  const record = id - 1;
  const row = rowOf(id);
  const badge = badgeOf(star.GetStarBadgeLv(record));
  const car = carOf(player, row);
  star.SetStarMountAttr(record, sum(car));
  const plus = car.map((value, type) => value + data.GetGatherStarAttr(type) + badge.total_add);
  const forAll = companyBonus(data, BuildAttrKind.STARS) + badge.all_add;
  const percent = car.map((_, type) => forAll + likabilityBonus(row, star.GetStarFriendlyLv(record), type));
  const gains = attributesOf(id, { level: star.GetStarLv(record), stage: star.GetStarStage(record), plus, percent }).flatMap((value, type) => {
    const slot = MAX_STAR_INI * record + STAR_INT_STAR_ATTR_SCENE + type;
    const gain = value - star.GetFloat(slot);
    if (gain) star.SetFloat(slot, value);
    return gain ? [type, gain] : [];
  });
  if (gains.length || !data.GetMaxStrongStar()) noteStrongest(player);
  return gains;
}

/** Notes the strongest star with their attributes: the town hears of them. */
export function noteStrongest(player: Player): void {
  const { data, star } = player;
  const valuesOf = (id: number): number[] =>
    Array.from({ length: ATTRIBUTES }, (_, type) => star.GetFloat(MAX_STAR_INI * (id - 1) + STAR_INT_STAR_ATTR_SCENE + type));
  const [best] = signedStars(player)
    .map((id) => ({ name: star.GetStarName(id - 1), values: valuesOf(id) }))
    .sort((one, other) => sum(other.values) - sum(one.values));
  data.SetMaxStrongStar(JSON.stringify({ name: best.name, attr: best.values.flatMap((value, type) => [type, value]) }));
}

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** A player's star as the rules of films and duels see them; the extra has nothing to offer. */
export function actorOf({ data, star }: Player, id: number): Actor {
  const record = id - 1;
  const attributes = [
    star.GetStarAttrScene(record),
    star.GetStarAttrPlot(record),
    star.GetStarAttrPlay(record),
    star.GetStarAttrArt(record),
    star.GetStarAttrLaugh(record),
  ];
  return {
    starId: id,
    starLv: star.GetStarLv(record),
    starStage: star.GetStarStage(record),
    skillLevel: star.GetStarSpell1(record),
    skillGain: skillGain(star.GetStarMountStage(record)),
    starAttrByType: (type) => (id === EXTRA ? 0 : Math.floor(attributes[type]) + scienceBonus(type, data.GetJiTuanSkillLv(type))),
  };
}
