/*
 * Gathers the strings by which code asks for scene objects, tables, tunes, icons and asset tags,
 * so that each is spelled in one place. The compiler checks the identifier but not the text behind
 * it, so a value has to change together with the object or asset that bears it. Identifier and
 * value don't follow one scheme: some groups use snake_case, others camelCase or PascalCase, and a
 * few values use another word than their identifier. Look the value up instead of deriving it.
 */
#pragma once
#include <string>
#include <vector>

namespace Define {

// Names of scene objects, tables, tunes and icons.
namespace Name {

inline constexpr const char* Manager = "manager";
inline constexpr const char* EventSystem = "EventSystem";
inline constexpr const char* MainCanvas = "main_canvas";
inline constexpr const char* CsvExtension = ".csv";

namespace Master {

// This name and the next carry their folder, unlike the bare table names below. The same text
// stands in Path::CorvaneSettingPath, so the two must change together.
inline constexpr const char* CorvaneSetting = "ScriptableObject/CorvaneSetting";
inline constexpr const char* Sound = "ScriptableObject/SoundMaster";
// From here on the names have neither folder nor extension; the folders are in Path.h, and a path
// is put together from both.
inline constexpr const char* NgWordCsv = "ng_word_list";
inline constexpr const char* HomeCharacterCsv = "home_character";
inline constexpr const char* CommandSkillDirectionCsv = "command_skill_direction";
inline constexpr const char* PassiveSkillDirectionCsv = "passive_skill_direction";
inline constexpr const char* ArousalSkillDirectionCsv = "arousal_skill_direction";
inline constexpr const char* BattleMotion = "motion";
inline constexpr const char* CardBattleMotion = "card_battle_motion";
inline constexpr const char* BattleMotionGroup = "motion_group";
inline constexpr const char* OutgameMotion = "outgame_motion";
inline constexpr const char* CardGachaIdleMotion = "card_gacha_idle_motion";
inline constexpr const char* BattleText = "battle";
// Equal to Mouko::CardPrefix in text alone: this names a table, that one begins a kind. Changing
// one gives no reason to change the other.
inline constexpr const char* CardText = "card";
inline constexpr const char* DeckText = "deck";
inline constexpr const char* EpisodeText = "episode";
inline constexpr const char* ErrorText = "error";
inline constexpr const char* GiftText = "gift";
inline constexpr const char* MyProfileText = "my_profile";
// Define::Shop::GetLimitAlertMessage passes this to TextManager::Get as the table, along with the
// key of the text.
inline constexpr const char* ShopText = "shop";
inline constexpr const char* TeamText = "team";

// The icon of a character in the character filters: prefix, character id, suffix.
namespace Filter {
// For character id 3 the whole name is "ui--character--chara_list--3_kizuna". The prefix already
// ends with its dashes and the suffix begins with its underscore, so the id goes in bare.
inline constexpr const char* Prefix = "ui--character--chara_list--";
inline constexpr const char* Suffix = "_kizuna";
}  // namespace Filter

}  // namespace Master

namespace Camera {
// Written in PascalCase, unlike the cameras below, and LightStore is written the same way.
inline constexpr const char* CameraStore = "CameraStore";
inline constexpr const char* Main = "main_camera";
inline constexpr const char* UI = "ui_camera";
inline constexpr const char* Ability = "abilityboard_camera";
inline constexpr const char* Battle = "battle_camera";
inline constexpr const char* BattleUi = "battle_ui_camera";
inline constexpr const char* TowerBgUi = "tower_bg_ui_camera";
inline constexpr const char* TeamRaidTop = "team_raid_top_camera";
inline constexpr const char* TeamRaidBossDetail = "team_raid_boss_detail_camera";
}  // namespace Camera

namespace Light {
inline constexpr const char* LightStore = "LightStore";
inline constexpr const char* Home = "home_light";
inline constexpr const char* Episode = "episode_light";
inline constexpr const char* Battle = "battle_light";
// The value says room where the identifier says focus, while the tune Bgm::Focus is "focus".
// Neither can be worked out from the other.
inline constexpr const char* Focus = "room_light";
inline constexpr const char* PvPStart = "pvp_start_light";
inline constexpr const char* PuppetView = "puppet_view_light";
}  // namespace Light

namespace Animation {
inline constexpr const char* LargeFlash = "common_flash_large";
inline constexpr const char* MiddleFlash = "common_flash_middium";
}  // namespace Animation

namespace Axis {
// The space is part of the name.
inline constexpr const char* MouseWheel = "Mouse ScrollWheel";
}  // namespace Axis

namespace Bgm {
inline constexpr const char* Global = "global";
inline constexpr const char* Title = "titleNormal";
inline constexpr const char* Home = "home";
inline constexpr const char* Focus = "focus";
inline constexpr const char* GachaMenu = "gachaMenu";
inline constexpr const char* GachaEffect = "gachaEffect";
inline constexpr const char* QuestTop = "questTop";
inline constexpr const char* NymphEvent = "nymphEvent";
inline constexpr const char* RuneEvent = "runeEvent";
inline constexpr const char* TowerEvent = "towerEvent";
inline constexpr const char* TeamRaid = "teamRaid";
inline constexpr const char* BoxGachaEvent = "boxGachaEvent";
inline constexpr const char* BattleQuestNormal = "battleQuestNormal";
inline constexpr const char* BattleQuestBoss = "battleQuestBoss";
// The Adult names are not formed by one rule: the word replaces Normal here but follows Boss in
// the next one. Appending "Adult" to "battleQuestNormal" would give a name that is not in this
// list.
inline constexpr const char* BattleQuestAdult = "battleQuestAdult";
inline constexpr const char* BattleQuestBossAdult = "battleQuestBossAdult";
inline constexpr const char* BattleQuestResultWin = "battleQuestResultWin";
inline constexpr const char* BattleQuestResultLose = "battleQuestResultLose";
inline constexpr const char* BattleSabbathResultWin = "battleSabbathResultWin";
inline constexpr const char* BattleSabbathResultLose = "battleSabbathResultLose";
}  // namespace Bgm

namespace IconAssetName {
inline constexpr const char* Root = "ui--mouko";
inline constexpr const char* SmallIconExtension = "--small";
// Icon names of this form are Root, the kind and the id, joined by double dashes: "ui--mouko",
// "item_101" and "1" here. The kind is the text of Mouko::Kind::Jewel, so a changed kind needs a
// changed icon name.
inline constexpr const char* Jewel = "ui--mouko--item_101--1";
// The plain jewel icon with "_payment" after it. Payment::GetUserJewelIcon picks it when a price
// takes paid jewels only.
inline constexpr const char* PaymentJewel = "ui--mouko--item_101--1_payment";
inline constexpr const char* Bell = "ui--mouko--item_102--1";
// The kind inside is item_103, which Mouko::Kind calls ArenaPoint.
inline constexpr const char* SabbathP = "ui--mouko--item_103--1";
// The kind inside is item_116, which Mouko::Kind calls Tear.
inline constexpr const char* EventScore = "ui--mouko--item_116--1";
inline constexpr const char* SabbathDailyBonus = "ui--sabbath--bonus--daily_bonus";
inline constexpr const char* SabbathStatusBoost = "ui--sabbath--bonus--status_boost";
}  // namespace IconAssetName

}  // namespace Name

// Tags of downloaded assets.
namespace Tag {

namespace Effect {
// A vector of strings can't be a constexpr constant like the names above, so it is built during
// start-up; other static initializers should not count on it being filled. The inline keyword
// keeps it one object for all sources that include the header.
inline const std::vector<std::string> Battle = {"effect", "3d"};
}  // namespace Effect

namespace PuppetCore {
inline const std::vector<std::string> TagName = {"3d"};
}  // namespace PuppetCore

}  // namespace Tag

namespace Mobile {
inline constexpr const char* AppId = "google";  // the platform word of this build
}  // namespace Mobile

}  // namespace Define
