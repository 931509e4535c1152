/*
 * Connects the getters of MainCanvas with the window classes of the features. Each getter hands
 * WindowAt two things: the class as template argument, which fixes the type of the Ref that comes
 * back, and a path constant from Define::Window. The functions keep no state of their own and
 * don't call each other, so their order is free. A new window needs its header above, a path
 * constant, a declaration in MainCanvas and a definition here.
 */
#include "game/framework/window/MainCanvas.h"

#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/result/frame/ResultWindow.h"
#include "game/boot/TitleWindow.h"
#include "game/boot/download/UpdateLoadingWindow.h"
#include "game/card/catalog/CardCatalogWindow.h"
#include "game/card/deck/DeckWindow.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/card/list/CardFirstWindow.h"
#include "game/card/list/CardWindow.h"
#include "game/card/storage/CardContainerWindow.h"
#include "game/gacha/GachaWindow.h"
#include "game/home/HomeWindow.h"
#include "game/home/character/CharacterWindow.h"
#include "game/home/room/RoomWindow.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/raid/TeamRaidWindow.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/services/gift/GiftWindow.h"
#include "game/services/help/HelpWindow.h"
#include "game/services/inventory/InventoryWindow.h"
#include "game/services/item/ItemWindow.h"
#include "game/services/lottery/LotteryWindow.h"
#include "game/services/mission/MissionWindow.h"
#include "game/services/news/InformationWindow.h"
#include "game/services/other/OtherWindow.h"
#include "game/shop/ShopWindow.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/story/release/EpisodeReleaseWindow.h"
#include "game/story/select/EpisodeSelectWindow.h"
#include "game/team/TeamWindow.h"
#include "game/team/chat/ChatWindow.h"
#include "game/team/profile/MyProfileWindow.h"

// The framework knows no feature, so the getters of their windows stand here.

namespace Paths = Define::Window;

// The leading :: matters in the body: inside MainCanvas the name HomeWindow finds this member
// function before the class, and a function can't stand where a type is expected. The return type
// is read before MainCanvas:: opens that scope, so there the :: only keeps the spelling alike.
engine::Ref<::HomeWindow> MainCanvas::HomeWindow() { return WindowAt<::HomeWindow>(Paths::HomeWindow); }
engine::Ref<::RoomWindow> MainCanvas::RoomWindow() { return WindowAt<::RoomWindow>(Paths::RoomWindow); }
// Three things share the name QuestSelectWindow: the getter, the class and the path constant. The
// prefixes MainCanvas::, :: and Paths:: tell them apart.
engine::Ref<::QuestSelectWindow> MainCanvas::QuestSelectWindow() {
  return WindowAt<::QuestSelectWindow>(Paths::QuestSelectWindow);
}
engine::Ref<::BattleWindow> MainCanvas::BattleWindow() { return WindowAt<::BattleWindow>(Paths::BattleWindow); }
// The card windows have close names. Class and path are separate arguments, so a getter made by
// copying another must have both changed, or it would ask for one window's path with another's
// type.
engine::Ref<::CardWindow> MainCanvas::CardWindow() { return WindowAt<::CardWindow>(Paths::CardWindow); }
engine::Ref<::CardCatalogWindow> MainCanvas::CardCatalogWindow() {
  return WindowAt<::CardCatalogWindow>(Paths::CardCatalogWindow);
}
engine::Ref<::CardExchangeWindow> MainCanvas::CardExchangeWindow() {
  return WindowAt<::CardExchangeWindow>(Paths::CardExchangeWindow);
}
engine::Ref<::CardContainerWindow> MainCanvas::CardContainerWindow() {
  return WindowAt<::CardContainerWindow>(Paths::CardContainerWindow);
}
// Cards and runes have separate exchange windows, so this class and path must not be swapped with
// those of CardExchangeWindow.
engine::Ref<::RuneExchangeWindow> MainCanvas::RuneExchangeWindow() {
  return WindowAt<::RuneExchangeWindow>(Paths::RuneExchangeWindow);
}
engine::Ref<::DeckWindow> MainCanvas::DeckWindow() { return WindowAt<::DeckWindow>(Paths::DeckWindow); }
engine::Ref<::ItemWindow> MainCanvas::ItemWindow() { return WindowAt<::ItemWindow>(Paths::ItemWindow); }
engine::Ref<::ShopWindow> MainCanvas::ShopWindow() { return WindowAt<::ShopWindow>(Paths::ShopWindow); }
engine::Ref<::MyProfileWindow> MainCanvas::MyProfileWindow() {
  return WindowAt<::MyProfileWindow>(Paths::MyProfileWindow);
}
engine::Ref<::CharacterWindow> MainCanvas::CharacterWindow() {
  return WindowAt<::CharacterWindow>(Paths::CharacterWindow);
}
// Selecting and releasing episodes have windows of their own; the one that plays them is reached
// through EpisodeWindow further down.
engine::Ref<::EpisodeSelectWindow> MainCanvas::EpisodeSelectWindow() {
  return WindowAt<::EpisodeSelectWindow>(Paths::EpisodeSelectWindow);
}
engine::Ref<::EpisodeReleaseWindow> MainCanvas::EpisodeReleaseWindow() {
  return WindowAt<::EpisodeReleaseWindow>(Paths::EpisodeReleaseWindow);
}
engine::Ref<::GachaWindow> MainCanvas::GachaWindow() { return WindowAt<::GachaWindow>(Paths::GachaWindow); }
engine::Ref<::TeamWindow> MainCanvas::TeamWindow() { return WindowAt<::TeamWindow>(Paths::TeamWindow); }
engine::Ref<::TeamRaidWindow> MainCanvas::TeamRaidWindow() { return WindowAt<::TeamRaidWindow>(Paths::TeamRaidWindow); }
engine::Ref<::ResultWindow> MainCanvas::ResultWindow() { return WindowAt<::ResultWindow>(Paths::ResultWindow); }
engine::Ref<::InformationWindow> MainCanvas::InformationWindow() {
  return WindowAt<::InformationWindow>(Paths::InformationWindow);
}
engine::Ref<::ChatWindow> MainCanvas::ChatWindow() { return WindowAt<::ChatWindow>(Paths::ChatWindow); }
engine::Ref<::HelpWindow> MainCanvas::HelpWindow() { return WindowAt<::HelpWindow>(Paths::HelpWindow); }
engine::Ref<::MissionWindow> MainCanvas::MissionWindow() { return WindowAt<::MissionWindow>(Paths::MissionWindow); }
engine::Ref<::UpdateLoadingWindow> MainCanvas::UpdateLoadingWindow() {
  return WindowAt<::UpdateLoadingWindow>(Paths::UpdateLoadingWindow);
}
engine::Ref<::GiftWindow> MainCanvas::GiftWindow() { return WindowAt<::GiftWindow>(Paths::GiftWindow); }
engine::Ref<::EpisodeWindow> MainCanvas::EpisodeWindow() { return WindowAt<::EpisodeWindow>(Paths::EpisodeWindow); }
engine::Ref<::TitleWindow> MainCanvas::TitleWindow() { return WindowAt<::TitleWindow>(Paths::TitleWindow); }
engine::Ref<::InventoryWindow> MainCanvas::InventoryWindow() {
  return WindowAt<::InventoryWindow>(Paths::InventoryWindow);
}
// From here on the getters have shorter names than their classes: Other, Lottery, CardFirst and
// RuneCraft leave out the ending Window. The path constants keep it, so a search for the class
// name finds the definition but not the calls.
engine::Ref<::OtherWindow> MainCanvas::Other() { return WindowAt<::OtherWindow>(Paths::OtherWindow); }
engine::Ref<::LotteryWindow> MainCanvas::Lottery() { return WindowAt<::LotteryWindow>(Paths::LotteryWindow); }
engine::Ref<::CardFirstWindow> MainCanvas::CardFirst() { return WindowAt<::CardFirstWindow>(Paths::CardFirstWindow); }
engine::Ref<::RuneCraftWindow> MainCanvas::RuneCraft() { return WindowAt<::RuneCraftWindow>(Paths::RuneCraftWindow); }
