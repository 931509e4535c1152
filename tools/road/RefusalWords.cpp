#include "engine/input/Input.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"
#include "game/widgets/button/ToggleButton.h"
#include "server/GameServer.h"
#include "tools/road/RoadWorld.h"

namespace {

// Seconds. A switch for the sound rests after each change.
constexpr float AnswerTime = 1, LongestWayOn = 20, LongestRest = 2;

void SetFault(const std::string& fault) { RoadWorld::Current().Server().Control(R"({"FaultList": [)" + fault + "]}"); }

// The button of a message, "" without one.
std::string ReachableOk() {
  for (std::string ok : {"OK in front_popup", "OK in info_popup"}) {
    for (auto& button : engine::detail::VisibleObjectsCalled(ok)) {
      if (engine::detail::FreePlace(*button)) return ok;
    }
  }
  return "";
}

// Not for ever: a message may ask whether to try again.
void PassUntilAnswered(engine::Player& player) {
  float passed = 0;
  do {
    player.Pass(AnswerTime);
    passed += AnswerTime;
  } while (passed < LongestWayOn && (Server::Connecting() || Server::IsAwaited()));
}

// Lifts the finger that lies on a button while the server refuses the next calls. False when the player reads nothing
// of a refusal.
bool IsReleaseRefused(engine::Player& player, const std::string& code) {
  const std::string fault = R"({"ErrorCode": )" + code + "}";
  // The mark that a page was read is sent once, whatever becomes of it: it goes through.
  const std::string mark = R"({"Path": "SubContents/ReadSubContents"})";
  SetFault(mark + "," + fault + "," + fault + "," + fault);  // a call in the background may come first
  player.Release();
  PassUntilAnswered(player);
  player.Pass(AnswerTime);  // for the message
  SetFault("");
  std::string ok = ReachableOk();
  if (ok.empty()) return false;
  for (float passed = 0; passed < LongestWayOn; passed += AnswerTime, ok = ReachableOk()) {
    if (ok.empty() && !Common::Window().IsChanging()) break;
    if (!ok.empty()) player.Tap(ok);
    player.Pass(AnswerTime);
  }
  return true;
}

bool IsOn(const engine::Component& button) {
  auto toggle = button.SceneObject()->Get<ToggleButton>();
  return toggle && toggle->IsSelected();
}

// "10004 TARGET". What the server has refused can be tried again at once, with the same button if it is still there.
void TapRefused(engine::Player& player, const std::string& text) {
  size_t blank = text.find(' ');
  if (blank == text.npos) throw engine::PlayerFault("it needs a code and a target");
  std::string code = text.substr(0, blank);
  PassUntilAnswered(player);  // calls that others have made
  engine::PlayStep(player, "press" + text.substr(blank));
  std::optional<engine::UiHit> hit = engine::HitUi(engine::Input::PointerPosition());
  auto button = hit ? engine::detail::ButtonOf(*hit->Graphic->SceneObject()) : engine::Ref<engine::Component>();
  const bool asks = button && engine::detail::IsEnabled(*button) && !Common::Window().IsChanging();
  const engine::Ref<WindowBase> window = Common::Window().CurrentWindow();
  if (!IsReleaseRefused(player, code) || !asks || !button || Common::Window().CurrentWindow() != window) return;
  player.Pass(LongestRest);
  std::optional<engine::Vec2> place = engine::detail::FreePlace(*button->SceneObject());
  if (!button->SceneObject()->IsActive() || !place) return;
  std::string name = engine::detail::NameFor(*button->SceneObject());
  if (!engine::detail::IsEnabled(*button)) throw engine::PlayerFault(name + " is dead after a refusal");
  player.Press(engine::Player::PlaceOf(*place));
  const bool wasOn = IsOn(*button);
  if (IsReleaseRefused(player, code) || !button || IsOn(*button) != wasOn)
    return;  // a switch asks only when it is turned on
  throw engine::PlayerFault(name + " asks for nothing after a refusal");
}

const engine::RoadWords refusalWords{{"refused", TapRefused}};

}  // namespace
