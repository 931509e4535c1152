/*
 * Checks what a player meets on arriving at home, and in which order. Each case sets up a server
 * situation, loads the home scene and lets Arrive tap the middle of the screen until the menu is
 * idle. Meanwhile a watcher on late frames turns the visible state into a word through Moment, and
 * the words collected must equal the trace of the case.
 */
#include "engine/render/SkinnedRenderer.h"
#include "engine/ui/EventSystem.h"
#include "game/framework/toast/ToastManager.h"
#include "game/home/HomeData.h"
#include "game/home/HomeTest.h"
#include "game/services/login/LoginBonusData.h"

namespace {

struct ArrivalCase {
  std::string Name, Situation, Control;
  std::vector<std::string> Trace;
  // If false, home is loaded without a transition code, and no guide starts.
  bool HasCode = true;
};

class HomeArrivalTest : public HomeTest, public testing::WithParamInterface<ArrivalCase> {
protected:
  static bool AreCharactersShown() {
    return std::ranges::any_of(engine::FindAll<engine::SkinnedRenderer>(), [](auto& part) { return part->IsLive(); });
  }

  // What the player meets just now.
  static std::string Moment() {
    if (Common::Ui().PlayingGuide.Value()) return "guide";
    if (Common::Ui().PlayingSkit.Value()) return "skit";
    if (IsIdle()) return "menu";
    bool isAtBoard = engine::Find("board_view") != nullptr;
    // Disabled input is read as a turning camera: towards the board if its view is there,
    // otherwise back.
    if (!UiManager::EventSystem()->Enabled()) return isAtBoard ? "to the board" : "back";
    if (!isAtBoard) return "";
    if (!Home()->LoginBonusData()->IsFinishedLoginBonus.Value()) return "bonus";
    return Home()->HomeData()->IsFinishedBannerApeal.Value() ? "" : "banners";
  }

  // Taps through all.
  std::vector<std::string> Arrive() {
    std::vector<std::string> trace;
    auto watching = engine::EveryLateFrame().Subscribe(engine::App::Owner(), [&] {
      // An empty moment is not recorded, which leaves out everything before home is ready and
      // while the scene changes.
      std::string moment = Home() && Home()->IsReady() && !Common::SceneTransition().IsChanging() ? Moment() : "";
      // Compares with the last recorded word and not with the last frame, so many frames of
      // "bonus" give one entry, even with empty moments between them.
      if (moment.empty() || (!trace.empty() && trace.back() == moment)) return;
      trace.push_back(moment);
      bool isIdle = moment == "menu", isSpeaking = moment == "guide" || moment == "skit";
      EXPECT_EQ(engine::Find("destinations") != nullptr, isIdle) << moment;
      EXPECT_EQ(Common::Toast().Playable, isIdle) << moment;
      EXPECT_EQ(AreCharactersShown(), isIdle || isSpeaking) << moment;
    });
    // The limit of 150 taps, 0.3 seconds apart, ends a stuck arrival after 45 seconds of play, and
    // the trace then fails to match.
    for (int taps = 0; taps < 150 && !IsIdle(); taps++) {
      player.Tap(engine::Player::LayoutSize / 2);
      player.Pass(0.3f);
    }
    // One more frame lets the watcher record the idle menu before it is disposed of. It must not
    // outlive this method, since it refers to the local trace.
    Step();
    watching.Dispose();
    return trace;
  }
};

TEST_P(HomeArrivalTest, ShowsWhatIsDueInItsOrder) {
  const ArrivalCase& arrival = GetParam();
  Begin(arrival.Situation);
  _server->Control(arrival.Control);
  std::optional<TransitionCode> code;
  if (arrival.HasCode) code.emplace("home");
  Common::SceneTransition().LoadScene(Define::Scene::Home, code);
  EXPECT_EQ(Arrive(), arrival.Trace);
}

const std::string nextDay = R"({"Pass":86400})", herBirthday = R"({"Time":"2030-01-10 12:00:00"})";
// "Bonus" has no "to the board" because without a message the camera starts there. After a skit it
// has to turn first. In the last case the data still ask for a guide, so the sequence begins at
// the characters and turns as well.
const ArrivalCase arrivals[] = {
    {"Nothing", "settled", "{}", {"menu"}},
    {"Bonus", "settled", nextDay, {"bonus", "back", "menu"}},
    {"Skit", "birthday", "{}", {"skit", "menu"}},
    {"SkitAndBonus", "settled", herBirthday, {"skit", "to the board", "bonus", "back", "menu"}},
    {"GuideWinsOverSkit", "beginner", herBirthday, {"guide", "to the board", "bonus", "banners", "back", "menu"}},
    {"GuideThatNobodyStarts", "beginner", "{}", {"to the board", "bonus", "banners", "back", "menu"}, false},
};
INSTANTIATE_TEST_SUITE_P(Due, HomeArrivalTest, testing::ValuesIn(arrivals),
                         [](const auto& info) { return info.param.Name; });

}  // namespace
