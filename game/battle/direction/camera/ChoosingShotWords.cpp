/*
 * Ties the words "choosing shots" to a run that plays the choosing camera's shots one after
 * another in the current battle, saves two pictures of each and checks where the gauges lie. The
 * public Take sets up the shots; the private one saves and checks a single picture. Faults are
 * gathered as text and thrown together at the end, so one bad shot does not keep the others from
 * being taken.
 */
#include "engine/testing/PaintedScreen.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

namespace {

using Kind = SidereonTimelineKind;
using engine::detail::PixelArea;

// All that the choosing camera may show in this battle, of each ally, with a picture of the beginning and the end of
// every shot. Fails where a gauge that should be read lies under a bar, beyond the screen or over another.
class ChoosingShots {
public:
  ChoosingShots(engine::Player& player, const std::string& name) : _player(player), _name(name) {}

  void Take() {
    if (!_window) throw engine::PlayerFault("no battle is going on");
    BattleQuery& query = *_window->Query();
    auto allies = query.GetActiveAllyPuppets(), rivals = query.GetActiveRivalPuppets();
    SidereonDynamicTimelineController& camera =
        *_window->BattleController()->BattlePlayer()->SidereonDynamicTimelineController();
    auto play = [&](Kind kind, int index, const engine::Ref<BattlePuppet>& chooser) {
      // Stopping also ends the random mode; otherwise SetCameraWork would ignore kind and index
      // and take any close-up.
      camera.Stop();
      camera.SetTimelineKind(kind).SetDirectionIndex(index).SetPosition(chooser->PositionNumber());
      camera.SetCameraWork(allies, rivals).Play();
      // The index counts from 0, the name from 1: the first close-up of the ally at position 2
      // ends in "_2_Single1".
      std::string shot = _name + "_" + std::to_string(chooser->PositionNumber()) + "_" +
                         std::string(engine::NameOf(kind)) + std::to_string(index + 1);
      // The private Take reads this, so it must be set before the first picture.
      _isCloseUp = kind == Kind::Single;
      Take(shot + "_begins.png", *chooser);
      _player.Pass(ShotLength);
      Take(shot + "_ends.png", *chooser);
    };
    for (const auto& ally : allies) {
      for (int index = 0; index < 3; index++) play(Kind::Single, index, ally);
    }
    // These frame the whole party whoever chooses, so one ally is enough. With four allies that
    // makes 12 + 2 + 1 + 1 = 16 shots and 32 pictures.
    for (int index = 0; index < 2; index++) play(Kind::Multiple, index, allies.front());
    play(Kind::Drake, 0, allies.front());
    play(Kind::None, 0, allies.front());
    camera.Stop();
    if (!_faults.empty()) throw engine::PlayerFault(_faults);
  }

private:
  static constexpr float ShotLength = 2.3f;  // seconds

  void Take(const std::string& picture, const BattlePuppet& chooser) {
    _player.Pass(0.05f);
    _player.SavePicture(picture);
    const std::vector<PixelArea> bars = Bars();
    std::vector<PixelArea> gauges;
    for (const BattlePawn& pawn : _window->Query()->GetAllPawns()) {
      // In a close-up the chooser's friends are sent away, so only her gauge and those of the
      // rivals are checked.
      if (pawn->IsDead.Value() || (_isCloseUp && pawn->IsAlly() && pawn->UnitId != chooser.UnitId())) continue;
      auto gauge = engine::detail::AreaOf(*pawn->UnitHudComponent->Base()->SceneObject());
      // A gauge without an area counts as off the screen. This test must come first, as the
      // branches below read the area.
      if (!gauge || !engine::detail::WholeScreen().Holds(*gauge)) {
        Note(picture, pawn->UnitName + " is off the screen");
      } else if (std::ranges::any_of(bars, [&](const PixelArea& bar) { return bar.Meets(*gauge); })) {
        Note(picture, pawn->UnitName + " is under a bar");
      } else if (std::ranges::any_of(gauges, [&](const PixelArea& other) { return other.Meets(*gauge); })) {
        Note(picture, pawn->UnitName + " touches another");
      }
      // Kept even after a fault, so that later gauges are still compared with it. An overlap is
      // noted for the later pawn only.
      if (gauge) gauges.push_back(*gauge);
    }
  }

  // Gathered anew for each picture from what is painted at that moment; hidden parts of header and
  // footer do not count.
  static std::vector<PixelArea> Bars() {
    std::vector<PixelArea> bars;
    for (const auto& painted : engine::detail::PaintedGraphics()) {
      const engine::SceneObject& object = painted.Object();
      if (painted.IsVisible() && (object.GetAbove<BattleHeaderScreen>() || object.GetAbove<BattleFooterScreen>()))
        bars.push_back(painted.Shown());
    }
    return bars;
  }

  void Note(const std::string& picture, const std::string& what) { _faults += picture + ": " + what + "\n"; }

  engine::Player& _player;
  std::string _name, _faults;
  bool _isCloseUp = false;  // without her friends
  // Looked up once, when the object is made; null without a battle, which the public Take turns
  // into a fault.
  engine::Ref<BattleWindow> _window = engine::FindFirst<BattleWindow>();
};

void TakeChoosingShots(engine::Player& player, const std::string& name) { ChoosingShots(player, name).Take(); }

const engine::RoadWords choosingShotWords{{"choosing shots", TakeChoosingShots}};

}  // namespace
