/*
 * Gives test roads the words that fight a battle by taps or just watch one. Each word makes a
 * BattlePilot, whose Play loop waits for a battle and then repeats: tap if it is time, pass a
 * frame, check the fallen and the gauges, until the word's goal holds. Changes of state reach Note
 * by subscription, which compares HP at the end of a turn and leaves a fault for the loop to
 * throw. What goes wrong ends in a PlayerFault with the state and a description of the screen.
 */
#include <map>
#include <random>

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/menu/BattleMenuHomePanel.h"
#include "game/battle/hud/menu/BattleMenuWithdrawPanel.h"
#include "game/battle/hud/select/BattleSkillSelectButton.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/battle/hud/select/SkillTargetButton.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"

namespace {

using StateName = BattleStateController::StateName;

// Plays a battle by touches, and fails one that stands still or shows other HP than its log.
class BattlePilot {
public:
  struct Manner {
    // When this is off and the manner is not wild, the pilot taps nothing and just watches.
    bool Chooses = true;
    // Frames of any length, and now and then a tap on whatever is in reach: speed, auto, the menu.
    bool IsWild = false;
    unsigned Seed = 1;  // with every third it may also withdraw
  };

  BattlePilot(engine::Player& player, Manner manner) : _player(player), _manner(manner), _dice(manner.Seed) {}
  // The subscription calls into this pilot, while the state controller it listens to may live on.
  ~BattlePilot() { _changes.Dispose(); }

  // Until the battle is in that state, also one that lasts no frame.
  void PlayUntil(StateName goal) {
    _goal = engine::LabelOf(goal);
    // Note sets the flag even for a state that comes and goes within one frame. It is not reset,
    // so a pilot serves for one such goal.
    Play([&] { return _hasReachedGoal || _state == _goal; });
  }
  void PlayOneChoice() {
    // A skipped turn can pass through SkillSelect as well, but has no choice to make.
    Play([&] { return _states->IsIn(StateName::SkillSelect) && !_query->CurrentTurnLog->IsSkipTurn; });
    PlayUntil(StateName::BeforeCommand);
  }
  void PlayUntilDrawIsOffered() {
    Play([&] { return _query->BeforeTurnLog->CanRequestDraw && _states->IsIn(StateName::SkillSelect); });
  }
  void PlayToResult() {
    Play([] { return Common::MainCanvas().WindowShelf.Hanger.Contains(Define::Window::ResultWindow); });
    if (engine::Time::Scale() != 1) Fail("the time scale is left at " + engine::ToText(engine::Time::Scale()));
  }

private:
  // Seconds.
  static constexpr float LongestState = 30, LongestBattle = 900, LongestFall = 6, LongestSight = 1, LongestSkill = 6;
  static constexpr float TimeBetweenTaps = 0.5f, TimeBetweenWhims = 3;

  template <class F>
  void Play(F isDone) {
    // Comes before the first isDone, as the conditions read _states and _query.
    if (!_states) Board();
    for (double start = Now(); !isDone();) {
      if (!_fault.empty()) Fail(_fault);
      // A popup can hold up the battle, and in a wild run it closes by a chance tap. That time is
      // no standstill, though it still counts towards LongestBattle.
      if (Common::PopUp().IsOpen() && _manner.IsWild) _changedAt = Now();
      if (Now() - _changedAt > LongestState) Fail("the battle stands still");
      if (Now() - start > LongestBattle) Fail("the battle does not end");
      Touch();
      PassFrame();
      // The frame may have taken the battle away, and the checks below read from it.
      if (!_states) Fail("the battle has been left");
      CheckFallen();
      CheckGauges();
    }
  }

  void Board() {
    for (double start = Now(); !engine::FindFirst<BattleWindow>() || Common::SceneTransition().IsChanging();) {
      if (Now() - start > LongestState) Fail("no battle begins");
      engine::App::Step();
    }
    _states = engine::FindFirst<BattleWindow>()->BattleStateController();
    _query = _states->Query();
    _state = _states->CurrentState();
    _changedAt = Now();
    _changes =
        _states->OnChangeStateAsObservable().Subscribe(*_states, [this](const std::string& state) { Note(state); });
  }

  void Note(const std::string& state) {
    // _state is still the one being left here. The log of the ended turn has moved to
    // BeforeTurnLog if ActionSequence follows, and is CurrentTurnLog otherwise. A change to Draw
    // and a requested withdrawal are not compared.
    bool hasEndedTurn = _state == engine::LabelOf(StateName::TurnEnd) && !_query->IsRequestedWithdraw;
    bool isNextTurn = state == engine::LabelOf(StateName::ActionSequence);
    if (hasEndedTurn && state != engine::LabelOf(StateName::Draw)) {
      CheckHp(isNextTurn ? _query->BeforeTurnLog : _query->CurrentTurnLog);
    }
    _hasReachedGoal |= state == _goal;
    _state = state;
    _changedAt = Now();
  }

  void CheckHp(const BattleRecords::TurnLog& turn) {
    for (auto& unit : turn->Units) {
      auto shown = _query->GetUnitParameter(unit->Id);
      if (shown->OldHp == unit->CurrentHp) continue;
      // Stored and not thrown, as this runs inside the notification of a state change; the loop in
      // Play throws it. With several wrong units the last one is named.
      _fault = "unit " + std::to_string(unit->Id) + " shows " + std::to_string(shown->OldHp) + " HP in place of " +
               std::to_string(unit->CurrentHp);
    }
  }

  static bool IsSeen(const BattlePuppet& puppet) { return puppet.IsShown() && puppet.Alpha() > 0; }

  // Who has no HP leaves the field for good, and who has some comes back, each in its time.
  void CheckFallen() {
    for (auto& pawn : _query->GetAllPawns()) {
      bool isFelled = _query->GetUnitParameter(pawn->UnitId)->Hp.Value() < 1, isDead = pawn->IsDead.Value();
      // HP and IsDead may contradict each other for 6 seconds, and a dead pawn may stay visible
      // for 1. Both limits share one clock that restarts when everything agrees, so a pawn whose
      // death comes more than a second after its HP ran out must be out of sight by then.
      bool agrees = !pawn->Puppet || (isFelled == isDead && !(isFelled && IsSeen(*pawn->Puppet)));
      // The first look at a unit starts its clock now, later ones keep the stored time. It is the
      // scaled time, so a paused battle does not use up the limits.
      double& since = _agreedAt.try_emplace(pawn->UnitId, engine::Time::Now()).first->second;
      if (agrees || _query->IsRequestedWithdraw) since = engine::Time::Now();
      double seconds = engine::Time::Now() - since;
      if (isFelled && isDead && seconds > LongestSight) Fail(pawn->UnitName + " has fallen and stands there again");
      if (seconds > LongestFall) Fail(pawn->UnitName + " neither falls nor gets up");
    }
  }

  // Those that give way to a close-up come back after it.
  void CheckGauges() {
    for (auto& pawn : _query->GetAllPawns()) {
      auto hud = pawn->UnitHudComponent;  // none between waves
      // A missing HUD and a dead pawn count as seen, so the 6 seconds run just for a living pawn
      // whose gauge is there but fully transparent.
      bool isSeen = !hud || pawn->IsDead.Value() || hud->CanvasGroup()->Alpha() > 0;
      double& last = _gaugeSeenAt.try_emplace(pawn->UnitId, engine::Time::Now()).first->second;
      if (isSeen || _query->IsRequestedWithdraw) last = engine::Time::Now();
      if (engine::Time::Now() - last > LongestSkill) Fail(pawn->UnitName + " has lost the gauge");
    }
  }

  void PassFrame() {
    // Draws the length of a frame, not the rate: 1/60 to 1/10 of a second, so 60 down to 10 frames
    // a second, with a mean length near 0.058 seconds.
    if (_manner.IsWild) _player.SetFrameRate(1 / std::uniform_real_distribution(1 / 60.f, 1 / 10.f)(_dice));
    // Just one, however long the road has made them.
    int64_t last = engine::Time::FrameCount();
    // At a low rate a short wait may hold no frame, so it is repeated, 1/60 of a second longer
    // each time, until the frame count moves.
    for (float seconds = 1 / 60.f; engine::Time::FrameCount() == last; seconds += 1 / 60.f) _player.Pass(seconds);
  }

  void Touch() {
    if (Now() - _tappedAt < TimeBetweenTaps) return;
    // The chance grows with the length of the frame, so whims are as frequent at any rate: 1/60 of
    // a second gives 1/180, on average one in three seconds while taps are allowed.
    bool hasWhim =
        _manner.IsWild && std::bernoulli_distribution(engine::Time::UnscaledDelta() / TimeBetweenWhims)(_dice);
    // With a popup open a wild pilot does not wait for a whim, but tries a tap twice a second.
    if (hasWhim || (_manner.IsWild && Common::PopUp().IsOpen())) {
      TapAny({[this](engine::SceneObject& object) {
        // Seeds such as 3 and 6 may tap in the withdraw panel. The home panel is barred to all
        // seeds.
        bool mayWithdraw = _manner.Seed % 3 == 0;
        return !object.GetAbove<BattleMenuHomePanel>() && (mayWithdraw || !object.GetAbove<BattleMenuWithdrawPanel>());
      }});
    } else if (_manner.Chooses && _states && _states->IsIn(StateName::SkillSelect)) {
      Choose();
    }
  }

  // A target where one is offered, by its portrait or on the field; else an attack, or when wild any skill.
  void Choose() {
    auto isTarget = [](engine::SceneObject& object) {
      auto button = object.Get<SkillTargetButton>();
      return button && button->IsAvailableTarget();
    };
    auto isSkill = [](engine::SceneObject& object) {
      auto button = object.Get<BattleSkillSelectButton>();
      return button && button->CanCast();
    };
    // In a wild run nothing counts as an attack, so the search goes on to isSkill and picks among
    // all that can be cast.
    auto isAttack = [&](engine::SceneObject& object) {
      return !_manner.IsWild && isSkill(object) &&
             object.Get<BattleSkillSelectButton>()->GetData()->SkillInfo.TargetSelect.starts_with("damage");
    };
    // The order is the priority: an offered target goes before a skill.
    if (_states->BattleController()->SkillSelectController()->CurrentPawn) TapAny({isTarget, isAttack, isSkill});
  }

  // One of the first sort that is in reach.
  void TapAny(std::initializer_list<std::function<bool(engine::SceneObject&)>> sorts) {
    // Set before the search, so one that finds nothing also waits half a second for the next.
    _tappedAt = Now();
    const std::vector<engine::detail::Control> controls = engine::detail::ReachableControls();
    for (const auto& isWanted : sorts) {
      auto wanted = RecordSearch::All(controls, [&](auto& control) {
        return engine::detail::IsEnabled(*control.Component) && isWanted(*control.Component->SceneObject());
      });
      // The first sort with an enabled control in reach gets the single tap, and the dice choose
      // among several: a roll of 7 with three wanted takes index 1.
      if (!wanted.empty()) return _player.Tap(engine::Player::PlaceOf(wanted[_dice() % wanted.size()].Place));
    }
  }

  static double Now() { return engine::Time::UnscaledNow(); }
  [[noreturn]] void Fail(const std::string& what) const {
    throw engine::PlayerFault(what + " in the state \"" + _state + "\"\n" + engine::Player::DescribeScreen());
  }

  engine::Player& _player;
  Manner _manner;
  std::mt19937 _dice;
  engine::Ref<BattleStateController> _states;
  engine::Ref<BattleQuery> _query;
  engine::Subscription _changes;
  std::string _state, _goal, _fault;
  std::map<int, double> _agreedAt, _gaugeSeenAt;  // by unit
  bool _hasReachedGoal = false;
  double _changedAt = 0, _tappedAt = 0;
};

StateName StateCalled(const std::string& name) {
  if (auto state = engine::ParseEnum<StateName>(name)) return *state;
  throw engine::PlayerFault("battles have no state " + name);
}

// "SkillSelect", or "SkillSelect within 3.5" where the time counts.
void WatchUntil(engine::Player& player, const std::string& rest) {
  constexpr std::string_view within = " within ";
  size_t split = rest.find(within);
  // Taken before the pilot boards, so waiting for the battle to appear counts too.
  double start = engine::Time::Now();
  BattlePilot(player, {.Chooses = false}).PlayUntil(StateCalled(rest.substr(0, split)));
  double seconds = engine::Time::Now() - start;
  // In "SkillSelect within 3.5" the split is at 11, and the number starts 8 characters on. Without
  // a limit the split is npos: the whole text is the state, and any time will do.
  std::optional<float> longest =
      split == rest.npos ? HUGE_VALF : engine::ParseFloat(rest.substr(split + within.size()));
  if (!longest) throw engine::PlayerFault("no number follows \"within\"");
  if (seconds > *longest) throw engine::PlayerFault("it took " + engine::ToText(seconds) + " seconds");
}

void ChooseOnce(engine::Player& player) { BattlePilot(player, {}).PlayOneChoice(); }

void FightUntil(engine::Player& player, const std::string& state) {
  BattlePilot(player, {}).PlayUntil(StateCalled(state));
}

void FightUntilDraw(engine::Player& player) { BattlePilot(player, {}).PlayUntilDrawIsOffered(); }

void FightToResult(engine::Player& player) { BattlePilot(player, {}).PlayToResult(); }

void FightWildly(engine::Player& player, const std::string& seed) {
  BattlePilot(player, {.IsWild = true, .Seed = static_cast<unsigned>(engine::ParseInt(seed).value())}).PlayToResult();
  // The wild run leaves its last random rate behind, which the words after it should not inherit.
  player.SetFrameRate(60);
}

const engine::RoadWords pilotWords{{"until", WatchUntil},       {"choose", ChooseOnce},
                                   {"fight until", FightUntil}, {"fight until draw", FightUntilDraw},
                                   {"fight", FightToResult},    {"fight wildly", FightWildly}};

}  // namespace
