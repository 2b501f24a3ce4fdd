import { GuidObject } from '../../core/obj/GuidObject';

/** The quests of a player. It has no fields: quests stand in the player's own object. @public */
export class QuestField extends GuidObject {}
