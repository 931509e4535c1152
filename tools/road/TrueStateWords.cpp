#include <set>

#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/card/core/ICardListData.h"
#include "game/card/storage/CardContainerPopup.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/component/DataBase.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"
#include "game/net/records/Common.h"
#include "game/rune/IRuneListData.h"
#include "game/services/gift/GiftData.h"
#include "game/services/gift/GiftPopup.h"
#include "server/GameServer.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Runes.h"
#include "tools/road/HeaderCheck.h"
#include "tools/road/RoadWorld.h"

namespace {

// What a player sees of each.
std::string TextOf(const CorvaneServer::CardUserCardResponse& card) {
  std::string text = "card " + std::to_string(card.UserCardId) + " " + card.Name + " level " +
                     std::to_string(card.Lv->Lv) + "/" + std::to_string(card.Lv->MaxLv) + " breaks " +
                     std::to_string(card.ArousalCount) + " rune " + std::to_string(card.Rune->UserRuneId) + " skills";
  for (const auto& skill : card.SkillList) text += " " + std::to_string(skill->Lv);
  return text + (card.IsProtected ? " protected" : "");
}
std::string TextOf(const CorvaneServer::RuneUserRuneResponse& rune) {
  return "rune " + std::to_string(rune.UserRuneId) + " " + rune.Name + " on " +
         std::to_string(rune.EquippedCard->UserCardId);
}

using Lines = std::set<std::string>;
struct {
  Lines Cards, Runes, Gifts;
} held;

void NoteState(server::Call& call, const bool&) {
  held = {};
  server::CardDescriber describe(call);
  for (const server::OwnedCard& card : call.Mine<server::CardBox>().Cards) {
    if (!card.IsStored) held.Cards.insert(TextOf(*describe(card)));
  }
  for (const server::OwnedRune& rune : call.Mine<server::RuneBox>().Runes) {
    held.Runes.insert(TextOf(*DescribeRune(call, rune)));
  }
  for (const server::Gift& gift : call.Mine<server::GiftBox>().Gifts) {
    held.Gifts.insert("gift " + std::to_string(gift.Id));
  }
}
const server::ControlOrder noteState("NoteState", NoteState);

std::string askingPlayer;  // who has asked last
const server::BeforeRule notePlayer([](server::Call& call) { askingPlayer = call.UserId(); });

std::string Missing(const Lines& from, const Lines& in, const std::string& what) {
  std::string faults;
  for (const std::string& line : from) {
    if (!in.contains(line)) faults += what + line + "\n";
  }
  return faults;
}
std::string Differences(const Lines& shown, const Lines& held) {
  return Missing(shown, held, "shown, not held: ") + Missing(held, shown, "held, not shown: ");
}

template <class Records>
Lines TextsOf(const Records& records) {
  Lines lines;
  for (const auto& record : records) lines.insert(TextOf(*record));
  return lines;
}

Lines ShownGifts(GiftData& data) {
  Lines lines;
  for (auto kind : {CorvaneServer::GiftCategoryKind::Item, CorvaneServer::GiftCategoryKind::Card,
                    CorvaneServer::GiftCategoryKind::Rune}) {
    const auto& gifts = data.Of(kind).Gifts.Value();
    if (!gifts.Has()) continue;
    for (const auto& gift : gifts->List) lines.insert("gift " + gift->UserGiftId);
  }
  return lines;
}

template <class T>
bool IsOpen() {
  return std::ranges::any_of(engine::FindAll<T>(), [](auto& popUp) { return popUp->SceneObject()->IsActive(); });
}

std::string CompareWithServer() {
  std::string faults = CheckHeader(askingPlayer).Faults;
  RoadWorld::Current().Server().Control(R"({"NoteState": true, "UserId": ")" + askingPlayer + "\"}");
  for (auto& data : engine::FindAll<DataBase>()) {
    if (auto* gifts = dynamic_cast<GiftData*>(data.Get()); gifts && IsOpen<GiftPopup>()) {
      faults += Missing(ShownGifts(*gifts), held.Gifts, "shown, not held: ");
    }
    if (data->RootWindow != Common::Window().CurrentWindow()) continue;
    auto* cards = dynamic_cast<ICardListData*>(data.Get());
    // Behind the storage the list stays as it was, and is loaded anew when that closes.
    if (cards && cards->CardList.Value().Has() && !IsOpen<CardContainerPopup>()) {
      faults += Differences(TextsOf(cards->CardList.Value()->UserCardList), held.Cards);
    }
    if (auto* runes = dynamic_cast<IRuneListData*>(data.Get()); runes && runes->RuneList.Value().Has()) {
      faults += Differences(TextsOf(runes->RuneList.Value()->UserRuneList), held.Runes);
    }
  }
  return faults;
}

bool HasPlayerEntered() {
  const std::string& scene = Common::SceneTransition().CurrentSceneName();
  return !askingPlayer.empty() && !scene.empty() && scene != Define::Scene::Title && scene != Define::Scene::Boot;
}

// Over all that the game shows. It goes on when somebody has read it.
bool IsMessageInFront() {
  return std::ranges::any_of(engine::FindAll<InfoPopUp>(), [](auto& popUp) {
    return popUp->SceneObject()->IsActive() && popUp->Transform()->IsBelow(*Common::Ui().Transform());
  });
}

// Answers may still be on their way, and what they bring may still be counted up.
void SeeTrueState(engine::Player& player) {
  constexpr float glance = 0.5f, longest = 40;  // seconds
  std::string faults = "the answers do not end\n";
  for (float passed = 0; passed < longest && HasPlayerEntered(); passed += glance) {
    player.Pass(glance);
    if (IsMessageInFront()) return;
    if (Server::Connecting() || Common::Window().IsChanging()) continue;
    faults = CompareWithServer();
    if (faults.empty()) return;
  }
  if (HasPlayerEntered()) throw engine::PlayerFault(faults + engine::Player::DescribeScreen());
}

const engine::RoadWords trueStateWords{{"see true state", SeeTrueState}};

}  // namespace
