/*
 * Lists template names for the screens, controllers and data of the quest selection, including
 * deck, card and episode templates that it uses. The ending tells the group: "_screen",
 * "_controller" or "_data".
 */
#pragma once

// Templates of the quest selection.
namespace Define::Quest {

namespace Screen {
inline constexpr const char* QuestSelectHeader = "quest_select_header_screen";
inline constexpr const char* QuestSelectKind = "quest_select_kind_screen";
inline constexpr const char* QuestSelectNormal = "quest_select_normal_screen";
inline constexpr const char* QuestSelectDayOfWeek = "quest_select_day_of_week_screen";
inline constexpr const char* QuestSelectChallenge = "quest_select_challenge_screen";
inline constexpr const char* QuestSelectSoloRaid = "quest_select_solo_raid_screen";
inline constexpr const char* QuestSelectUnit = "quest_select_unit_screen";
inline constexpr const char* QuestSelectPopup = "quest_select_popup_screen";
// Starts with "quest_unit", not "quest_select" as the screens above do, so a search by that
// beginning misses it.
inline constexpr const char* QuestUnitEdit = "quest_unit_edit_screen";
inline constexpr const char* DeckPopup = "deck_popup_screen";
}  // namespace Screen

namespace Controller {
inline constexpr const char* QuestSelectController = "quest_select_controller";
// DeckController and DeckData share the stem "deck", as the card and quest selection pairs do;
// EpisodePlayController has no data template in this list.
inline constexpr const char* DeckController = "deck_controller";
inline constexpr const char* CardController = "card_controller";
inline constexpr const char* EpisodePlayController = "episode_play_controller";
}  // namespace Controller

namespace Data {
inline constexpr const char* QuestSelectData = "quest_select_data";
inline constexpr const char* DeckData = "deck_data";
inline constexpr const char* CardData = "card_data";
}  // namespace Data

}  // namespace Define::Quest
