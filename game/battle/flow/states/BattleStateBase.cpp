/*
 * Runs a phase of the battle as a routine tied to its state: it starts on entry, is stopped on
 * leaving, and can move the machine only while the state is current. Derived states override
 * Execute and finish it with a StateTransition or with NextState. Countdown, delays and
 * subscriptions hang on Disposer, so they end together with the routine. The accessors climb from
 * the state's scene object to the state controller, from there to the window and on to its parts;
 * they look these up on each call and keep nothing.
 */
#include "game/battle/flow/states/BattleStateBase.h"

#include "engine/app/Time.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/bars/BattleHeaderScreen.h"
#include "game/battle/hud/marks/UiFollower.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/framework/component/StateMachineSet.h"

void BattleStateBase::OnStateBegin() {
  // A closed state starts neither its countdown nor its routine, should the machine still enter
  // it.
  if (_isClosed) return;
  StartTime = engine::Time::UnscaledNow();
  LeftTime = Duration;
  BattleUtility::UnscaledEveryAction(
      Duration, [this](float timeLeft) { LeftTime = timeLeft; }, {}, Disposer, /*isGameSpeed=*/true);
  // Started last, so that the routine finds StartTime and LeftTime already set for this entry.
  _work = engine::Start(*this, Execute());
}

// Reached by leaving, removal and closing alike, so it has to bear being run more than once.
void BattleStateBase::Dispose() {
  _work.Stop();
  Disposer.Clear();
}

void BattleStateBase::Close() {
  // Set before all else, so that from here on IsCurrent denies every transition of this state.
  _isClosed = true;
  Dispose();
  engine::Destroy(engine::Ref<engine::Component>(*this));
}

// What a state without work of its own does: it merely passes on to the next one.
engine::Routine BattleStateBase::Execute() {
  NextState();
  co_return;
}

bool BattleStateBase::IsCurrent() const {
  // The machine's current state and this behaviour are told to be the same by the scene object
  // they share. A machine without a current state yields false.
  return !_isClosed && Machine()->Current() && Machine()->Current()->SceneObject() == SceneObject();
}

void BattleStateBase::NextState() {
  // The value of the event is not looked at. Since the subscription lies in Disposer, a state that
  // is left before the window is ready never takes its link.
  Disposer.Add(
      BattleWindow()->IsReadyAsObservable().Subscribe(*this, [this](bool) { StateTransition(NextStateLink); }));
}

void BattleStateBase::StateTransition(const engine::Link& stateLink) {
  // A call that comes late, from a state already left, is dropped without a word. The overload for
  // a named state does the same but goes through the controller.
  if (IsCurrent()) Machine()->Go(stateLink);
}

void BattleStateBase::StateTransition(StateName state) {
  if (IsCurrent()) BattleStateController()->Go(state);
}

// Unlike a transition this does not ask whether the state is current. It is declared as never
// returning, so the controller's Fail must not return either.
void BattleStateBase::Fail(const std::string& message) { BattleStateController()->Fail(message); }

engine::Stream<> BattleStateBase::StartDelay(float seconds, bool isGameSpeed) {
  // The callback holds a copy of the subject that the caller waits on. If Disposer is cleared
  // first, the callback does not run and the stream stays silent.
  engine::Subject<> over;
  BattleUtility::DelayAction(
      seconds, [over]() mutable { over.Next(); }, Disposer, isGameSpeed);
  return over;
}

engine::Stream<> BattleStateBase::UnscaledDelay(float seconds) {
  engine::Subject<> over;
  // Time standing still does not hold this one up, but the game speed still counts.
  BattleUtility::UnscaledDelayAction(
      seconds, [over]() mutable { over.Next(); }, Disposer, /*isGameSpeed=*/true);
  return over;
}

engine::Routine BattleStateBase::WaitUntil(std::function<bool()> isMet) {
  // A condition that is already met costs no frame, whereas a bare Until does.
  if (!isMet()) co_await engine::Until(isMet);
}

void BattleStateBase::AnnounceGameSpeed() {
  // Sets the speed to the value it already has; the point is the notification, which reaches the
  // listeners at once.
  BattleUtility::SetGameSpeed(BattleUtility::GameSpeed(), {.ImmediatelyNotify = true});
}

void BattleStateBase::SetInitializeWave() {
  BattleTimelinePlayer()->BattleStartTimelineController()->SetInitializeWave(
      Query()->GetTitle(), Query()->GetCurrentWaveNumber(), Query()->GetFinalWaveNumber());
}

void BattleStateBase::SetFixedPointCamera() {
  TimelineController()->SetFixedPointCameraGroup(
      Converter::CameraWork::GetFixedPointKind(Query()->GetStartCamera(), Query()->GetAllPuppets()));
}

void BattleStateBase::ShowHeaderAndUnitHuds() {
  Header()->Show();
  // The footer's event panel waits for the end of the wave animation, whose callback is bound to
  // this state.
  Header()->PlayWaveInfoAnimation(Query()->BattleKind(), /*isShow=*/true,
                                  {*this, [this] { Footer()->ShowEventPanel(); }});
  Header()->PlayElementDiagramAnimation(/*isShow=*/true);
  // The offsets are set before the HUDs are shown, so that they appear in the right place above
  // each puppet.
  for (auto& pawn : Query()->GetAllPawns()) pawn->UnitHudFollower->SetOffset(pawn->Puppet->GetVitalHudOffset());
  PlayableHudController()->ShowUnitHudComponentsOnAlive();
}

engine::Ref<::BattleStateController> BattleStateBase::BattleStateController() const {
  // The state has to lie somewhere beneath a StateMachineSet in the scene, as all the accessors
  // below start from here.
  return engine::As<::BattleStateController>(SceneObject()->GetAbove<StateMachineSet>()->StateController());
}

engine::Ref<::BattleWindow> BattleStateBase::BattleWindow() const { return BattleStateController()->BattleWindow(); }
engine::Ref<BattleQuery> BattleStateBase::Query() const { return BattleWindow()->Query(); }
engine::Ref<BattleApiController> BattleStateBase::Api() const { return BattleWindow()->BattleApiController(); }
engine::Ref<::BattleController> BattleStateBase::BattleController() const { return BattleWindow()->BattleController(); }

engine::Ref<::BattleTimelinePlayer> BattleStateBase::BattleTimelinePlayer() const {
  return BattleController()->BattlePlayer();
}

engine::Ref<::BattleSkillSelectController> BattleStateBase::BattleSkillSelectController() const {
  return BattleController()->SkillSelectController();
}

engine::Ref<::BattleHudController> BattleStateBase::BattleHudController() const {
  return BattleController()->BattleHudController();
}

engine::Ref<::PlayableHudController> BattleStateBase::PlayableHudController() const {
  return BattleController()->PlayableHudController();
}

engine::Ref<BattleTimeScaleController> BattleStateBase::TimeScale() const {
  return BattleController()->BattleTimeScaleController();
}
engine::Ref<::TimelineController> BattleStateBase::TimelineController() const {
  return BattleTimelinePlayer()->TimelineController();
}
engine::Ref<BattleHeaderScreen> BattleStateBase::Header() const { return BattleWindow()->BattleHeaderScreen(); }
engine::Ref<BattleFooterScreen> BattleStateBase::Footer() const { return BattleWindow()->BattleFooterScreen(); }
