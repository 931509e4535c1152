#pragma once
#include "engine/animation/StateMachine.h"
#include "engine/stream/Routine.h"
#include "game/battle/flow/fwd.h"
#include "game/core/define/Battle.h"

class BattleFooterScreen;
class BattleHeaderScreen;
class BattleHudController;
class BattleSkillSelectController;
class BattleTimelinePlayer;
class PlayableHudController;
class TimelineController;

// A phase of the battle. Its work is one routine, Execute. That and all in its Disposer end when the state is left, by
// its own doing or by a jump, so a state that is not the current one never moves the machine.
class BattleStateBase : public engine::StateBehaviour {
public:
  using StateName = Define::Battle::StateLink::BattleStateName;

  float Duration = 0;    // seconds at the game speed, for who wants to tell the time; nothing ends with them
  float LeftTime = 0;    // of the duration
  double StartTime = 0;  // real seconds
  engine::Link NextStateLink;

  void OnStateBegin() override;
  void OnStateEnd() override { Dispose(); }
  void OnRemove() override { Dispose(); }
  virtual void Close();

protected:
  virtual engine::Routine Execute();
  // Takes NextStateLink as soon as the window is ready.
  void NextState();
  void StateTransition(const engine::Link& stateLink);
  void StateTransition(StateName state);
  // The battle cannot go on: the message is logged, the player is taken home, and the routine ends.
  [[noreturn]] void Fail(const std::string& message);

  // All three rest while time stands, but for the unscaled one.
  engine::Stream<> Delay(float seconds) { return StartDelay(seconds, /*isGameSpeed=*/true); }
  engine::Stream<> DelayAtNormalSpeed(float seconds) { return StartDelay(seconds, /*isGameSpeed=*/false); }
  engine::Stream<> UnscaledDelay(float seconds);
  // Tested at once, then in each frame.
  engine::Routine WaitUntil(std::function<bool()> isMet);
  // Remembers the first value from now on, for a routine that starts something before it waits for its end.
  template <class... T>
  engine::Stream<bool> Expect(const engine::Stream<T...>& event) {
    engine::ResultSubject<bool> happened;
    Disposer.Add(event.First().Subscribe(*this, [happened](const T&...) mutable { happened.Set(true); }));
    return happened;
  }
  // The opening plays at normal speed, and a change during the choice of a skill is not told at once.
  static void AnnounceGameSpeed();
  // What the opening and a battle that begins lost have in common.
  void SetInitializeWave();
  void SetFixedPointCamera();
  void ShowHeaderAndUnitHuds();

  engine::Ref<::BattleStateController> BattleStateController() const;
  engine::Ref<::BattleWindow> BattleWindow() const;
  engine::Ref<BattleQuery> Query() const;
  engine::Ref<BattleApiController> Api() const;
  engine::Ref<::BattleController> BattleController() const;
  engine::Ref<::BattleTimelinePlayer> BattleTimelinePlayer() const;
  engine::Ref<::BattleSkillSelectController> BattleSkillSelectController() const;
  engine::Ref<::BattleHudController> BattleHudController() const;
  engine::Ref<::PlayableHudController> PlayableHudController() const;
  engine::Ref<BattleTimeScaleController> TimeScale() const;
  engine::Ref<::TimelineController> TimelineController() const;
  engine::Ref<BattleHeaderScreen> Header() const;
  engine::Ref<BattleFooterScreen> Footer() const;

  engine::Subscriptions Disposer;

private:
  void Dispose();
  bool IsCurrent() const;
  engine::Stream<> StartDelay(float seconds, bool isGameSpeed);

  engine::Run _work;
  bool _isClosed = false;
  FIELDS(Duration, NextStateLink)
};
