/*
 * Names the scenes, the kinds of window, the template from which each kind is made and the titles
 * for the header. WindowKind is the centre: its enumerators, the list of names after it and the
 * first block of templates run in the same order and have to grow together. Scenes and titles are
 * separate sets that reuse many of the same words, so a Home or a Card means something different
 * in each namespace. Keep the namespace in front of such names when using them.
 */
#pragma once
#include "engine/reflect/Enum.h"

namespace Define {

namespace Scene {
inline constexpr const char* Title = "Title";
inline constexpr const char* Boot = "Boot";
inline constexpr const char* DebugTitle = "DebugTitle";
// The words are swapped between constant and value: the scene is called DebugEpisode. DebugTitle
// above has the same order in both.
inline constexpr const char* EpisodeDebug = "DebugEpisode";
inline constexpr const char* Home = "Home";
inline constexpr const char* Load = "Load";
inline constexpr const char* Battle = "Battle";
inline constexpr const char* Episode = "Episode";
}  // namespace Scene

namespace Window {

// No enumerator stands for "no window": Home is 0, so a value-initialised variable already means
// Home. Append new kinds at the end, and extend the list of names and the templates in step, as an
// insertion would renumber all that follow.
enum class WindowKind {
  Home,
  Room,
  QuestSelect,
  Battle,
  Card,
  CardCatalog,
  CardExchange,
  Deck,
  Item,
  Shop,
  MyProfile,
  Character,
  EpisodeSelect,
  EpisodeRelease,
  Gacha,
  Team,
  Result,
  // Spelled with a capital U here, but the template constant is PopupWindow and its path has
  // "popup" as one word.
  PopUp,
  Information,
  Chat,
  Help,
  ExchangeShop,
  Gift,
  // Three kinds deal with episodes, each with its own template: EpisodeSelect, EpisodeRelease and
  // this one.
  Episode,
  Title,
  Toast,
  Mission,
  RuneExchange,
  Sabbath,
  Movie,
  Other,
  Lottery,
  CardFirst,
  NymphEvent,
  RuneEvent,
  TowerEvent,
  TeamRaid,
  BoxGachaEvent,
  CardContainer,
  Inventory,
  RuneCraft
};
// Repeats the enumerators by hand in the order of the enum. A kind left out here would be missing
// from the names although the enum itself compiles.
ENUM_NAMES(WindowKind, Home, Room, QuestSelect, Battle, Card, CardCatalog, CardExchange, Deck, Item, Shop, MyProfile,
           Character, EpisodeSelect, EpisodeRelease, Gacha, Team, Result, PopUp, Information, Chat, Help, ExchangeShop,
           Gift, Episode, Title, Toast, Mission, RuneExchange, Sabbath, Movie, Other, Lottery, CardFirst, NymphEvent,
           RuneEvent, TowerEvent, TeamRaid, BoxGachaEvent, CardContainer, Inventory, RuneCraft)

// Templates of the kinds, in their order.
inline constexpr const char* WindowPath = "Prefab/";
// Each path below already contains the "Prefab/" of WindowPath, so prepending it again would give
// "Prefab/Prefab/home_window".
inline constexpr const char* HomeWindow = "Prefab/home_window";
inline constexpr const char* RoomWindow = "Prefab/room_window";
inline constexpr const char* QuestSelectWindow = "Prefab/quest_select_window";
inline constexpr const char* BattleWindow = "Prefab/battle_window";
inline constexpr const char* CardWindow = "Prefab/card_window";
// The paths follow a pattern: the kind in snake case, then "_window", so CardCatalog becomes
// "Prefab/card_catalog_window" and MyProfile becomes "Prefab/my_profile_window".
inline constexpr const char* CardCatalogWindow = "Prefab/card_catalog_window";
inline constexpr const char* CardExchangeWindow = "Prefab/card_exchange_window";
inline constexpr const char* DeckWindow = "Prefab/deck_window";
inline constexpr const char* ItemWindow = "Prefab/item_window";
inline constexpr const char* ShopWindow = "Prefab/shop_window";
inline constexpr const char* MyProfileWindow = "Prefab/my_profile_window";
inline constexpr const char* CharacterWindow = "Prefab/character_window";
inline constexpr const char* EpisodeSelectWindow = "Prefab/episode_select_window";
inline constexpr const char* EpisodeReleaseWindow = "Prefab/episode_release_window";
inline constexpr const char* GachaWindow = "Prefab/gacha_window";
inline constexpr const char* TeamWindow = "Prefab/team_window";
inline constexpr const char* ResultWindow = "Prefab/result_window";
// The exception to the pattern: PopUp would turn into "pop_up_window", but the template is
// "popup_window". Code that derives paths from the names of the kinds has to treat this one
// separately.
inline constexpr const char* PopupWindow = "Prefab/popup_window";
inline constexpr const char* InformationWindow = "Prefab/information_window";
inline constexpr const char* ChatWindow = "Prefab/chat_window";
inline constexpr const char* HelpWindow = "Prefab/help_window";
inline constexpr const char* ExchangeShopWindow = "Prefab/exchange_shop_window";
inline constexpr const char* GiftWindow = "Prefab/gift_window";
inline constexpr const char* EpisodeWindow = "Prefab/episode_window";
inline constexpr const char* TitleWindow = "Prefab/title_window";
inline constexpr const char* ToastWindow = "Prefab/toast_window";
inline constexpr const char* MissionWindow = "Prefab/mission_window";
inline constexpr const char* RuneExchangeWindow = "Prefab/rune_exchange_window";
inline constexpr const char* SabbathWindow = "Prefab/sabbath_window";
inline constexpr const char* MovieWindow = "Prefab/movie_window";
inline constexpr const char* OtherWindow = "Prefab/other_window";
inline constexpr const char* LotteryWindow = "Prefab/lottery_window";
inline constexpr const char* CardFirstWindow = "Prefab/card_first_window";
inline constexpr const char* NymphEventWindow = "Prefab/nymph_event_window";
inline constexpr const char* RuneEventWindow = "Prefab/rune_event_window";
inline constexpr const char* TowerEventWindow = "Prefab/tower_event_window";
inline constexpr const char* TeamRaidWindow = "Prefab/team_raid_window";
inline constexpr const char* BoxGachaEventWindow = "Prefab/box_gacha_event_window";
inline constexpr const char* CardContainerWindow = "Prefab/card_container_window";
inline constexpr const char* InventoryWindow = "Prefab/inventory_window";
inline constexpr const char* RuneCraftWindow = "Prefab/rune_craft_window";

// Templates of windows without a kind.
inline constexpr const char* BootWindow = "Prefab/boot_window";
inline constexpr const char* TooltipWindow = "Prefab/tooltip_window";
// This and the next two are three different loading windows with templates of their own. None has
// a WindowKind, so they can't be requested by kind and need their path.
inline constexpr const char* UpdateLoadingWindow = "Prefab/update_loading_window";
inline constexpr const char* TransitionLoadingWindow = "Prefab/transition_loading_window";
inline constexpr const char* LoadingWindow = "Prefab/loading_window";
inline constexpr const char* EdgeWindow = "Prefab/edge_window";

}  // namespace Window

// What the common header shows.
namespace WindowTitle {
// Titles are the finished Japanese texts, not keys for a text table, so they must not be sent
// through a lookup.
inline constexpr const char* Sabbath = "サバト";
inline constexpr const char* Quest = "クエスト";
inline constexpr const char* Episode = "ストーリー";
inline constexpr const char* Card = "ドレス";
inline constexpr const char* CardCatalog = "ドレスカタログ";
inline constexpr const char* Deck = "デッキ";
// Titles don't map one to one to window kinds. CardList, like OpponentList and RuneEventGenerate
// below, has a title but no kind of that name.
inline constexpr const char* CardList = "一覧・強化・限界突破";
inline constexpr const char* CardExchange = "ドレス分解";
inline constexpr const char* RuneExchange = "法珠分解";
inline constexpr const char* RuneCraft = "法珠工房";
inline constexpr const char* Gacha = "ガチャ";
inline constexpr const char* Character = "キャラクター";
inline constexpr const char* MyProfile = "マイプロフィール";
inline constexpr const char* Shop = "ショップ";
inline constexpr const char* Team = "チーム";
inline constexpr const char* TeamRaid = "darirevu";
// From here to UserSearch the titles belong to team screens; all but MemberSearch share their
// names with constants in Define::Team::Screen, which hold the screen ids instead.
inline constexpr const char* CaptainMenu = "キャプテンメニュー";
inline constexpr const char* ViceCaptainMenu = "副キャプテンメニュー";
inline constexpr const char* MemberSearch = "メンバーを探す";
inline constexpr const char* MemberCandidate = "メンバー候補";
inline constexpr const char* TeamSearch = "チームを探す";
inline constexpr const char* UserSearch = "ユーザーを探す";
inline constexpr const char* Other = "その他";
inline constexpr const char* Room = "ルーム";
inline constexpr const char* OpponentList = "対戦相手リスト";
// NymphEvent, RuneEvent and BoxGachaEvent show the same text, so a title can't tell which event is
// open. TowerEvent has a title of its own.
inline constexpr const char* NymphEvent = "イベントクエスト";
inline constexpr const char* RuneEvent = "イベントクエスト";
inline constexpr const char* BoxGachaEvent = "イベントクエスト";
inline constexpr const char* RuneEventGenerate = "法珠をつくる";
inline constexpr const char* TowerEvent = "zirazav";
}  // namespace WindowTitle

}  // namespace Define
