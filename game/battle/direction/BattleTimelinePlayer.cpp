/*
 * Builds the controllers of the battle's timelines and plays skills through them. StartUp makes
 * the controllers one after another and reports ready at the end. The three Execute variants for
 * command, counter and passive skills each fill an Order, and the shared Execute turns it into
 * targets, camera mode and effects before it calls Play. For a command skill with the dynamic
 * camera, bystanders are hidden and later shown again; _hiddenPuppets and _hiddenPawns remember
 * them between the two calls.
 */
#include "game/battle/direction/BattleTimelinePlayer.h"

#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/battle/direction/SkillDirectionStore.h"
#include "game/battle/direction/camera/CameraEffectPlayer.h"
#include "game/battle/direction/camera/ClearView.h"
#include "game/battle/direction/camera/SidereonDynamicTimelineController.h"
#include "game/battle/direction/camera/SpecialPickupTimelineController.h"
#include "game/battle/direction/end/BattleDefeatDirectionController.h"
#include "game/battle/direction/end/BattleVictoryTimelineController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/direction/start/BattleStartMetamorphosisController.h"
#include "game/battle/direction/start/BattleStartTimelineController.h"
#include "game/battle/direction/start/PvPStartDirectionController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/stage/CameraManager.h"

REGISTER(BattleTimelinePlayer);

namespace {

// Its effects also fall on the one who acts.
constexpr const char* DirectionWithTrigger = "1_1_646_1";

engine::Rec<SkillDirectionMaster> DirectionRow(const std::string& id) {
  return Common::Master().SkillDirection->GetSkillDirection(id);
}

}  // namespace

void BattleTimelinePlayer::OnInitialization() {
  SetUpCamera();
  // Runs on over many frames after this method has returned; the controllers can be used only once
  // the player reports ready.
  _startUp = engine::Start(*this, StartUp());
}

void BattleTimelinePlayer::SetUpCamera() {
  engine::Ref<engine::Camera> uiCamera = Common::Camera().GetCamera(Define::Name::Camera::BattleUi);
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(Define::Name::Camera::Battle);
  camera->Transform()->SetPosition(_cameraPosition);
  camera->Transform()->SetEuler(_cameraRotation);
  camera->SetFieldOfView(_cameraFieldOfView);
  camera->SetBackground({0, 0, 0, 1});
  // The lines of a critical hit: without a camera they would lie over every popup.
  for (const auto& canvas : camera->SceneObject()->GetBelow<engine::Canvas>(true)) canvas->SetCamera(uiCamera);
  // Without a main canvas the battle camera is still set up; only the handing over of the two
  // cameras is left out.
  if (!Common::HasMainCanvas()) return;
  Common::MainCanvas().SetMainCamera(camera);
  Common::MainCanvas().SetUiCamera(uiCamera);
}

template <class T>
engine::Routine BattleTimelinePlayer::Add(engine::Ref<T>* controller, engine::Ref<T> source) {
  // Gives each controller a frame of its own, so that the cost of making them doesn't fall into a
  // single frame.
  co_await engine::NextFrame();
  if (source) {
    *controller = AddCorvaneBehaviour(source, Transform());
    _corvaneBehaviours.push_back(*controller);
  } else {
    // Stops the outer routine that waits for this one, so a missing source means that no further
    // controller is made and ready is not reported.
    _startUp.Stop();
    _failed.Set(std::string(engine::SimpleName<T>()) + "が存在しない");
  }
}

engine::Routine BattleTimelinePlayer::StartUp() {
  namespace Path = Define::Timeline;
  using engine::Resources::Load;
  // Goes into the list by hand because it exists already and doesn't pass through Add. The others
  // are made only after it is ready.
  _corvaneBehaviours.push_back(TimelineController());
  TimelineController()->SetParentAndRoot(*this);
  TimelineController()->Initialization();
  co_await TimelineController()->IsReadyAsObservable();
  co_await Add(&_made.PvPStartDirectionController, _holder.PvPStartDirectionController);
  co_await Add(&_metamorphosis, Load<::BattleStartMetamorphosisController>(Path::StartMetamorphosisTimeline));
  co_await Add(&_start, Load<::BattleStartTimelineController>(Path::StartDirectionTimeline));
  co_await Add(&_pickup, Load<::SpecialPickupTimelineController>(Path::SpecialPickupTimeline));
  co_await Add(&_sidereon, Load<::SidereonDynamicTimelineController>(Path::SidereonDynamicTimeline));
  co_await Add(&_victory, Load<::BattleVictoryTimelineController>(Path::VictoryTimeline));
  co_await Add(&_made.BattleDefeatDirectionController, _holder.BattleDefeatDirectionController);
  co_await Add(&_made.BattleDrawDirectionController, _holder.BattleDrawDirectionController);
  co_await Add(&_made.BattleResultDirectionController, _holder.BattleResultDirectionController);
  // Has to follow the last Add: the list must be complete for every controller to be registered.
  BattleUtility::RegistGameSpeedNotify(_corvaneBehaviours);
  // Whatever became of the camera work, nobody stays hidden after a skill.
  TimelineController()->OnFinishedAsObserverable().Subscribe(*this, [this] { PlayFadeinAction(); });
  SetIsReady(true);
}

void BattleTimelinePlayer::OnShow() {
  for (const auto& controller : _corvaneBehaviours) controller->Show();
}

void BattleTimelinePlayer::OnClose() {
  // Comes before the list is emptied, so that the routine can't add a controller that nobody would
  // close.
  _startUp.Stop();
  // The member is empty before the first Close runs, so a second OnClose finds nothing left to
  // close.
  for (const auto& controller : std::exchange(_corvaneBehaviours, {})) {
    if (controller) controller->Close();
  }
}

engine::Ref<BattleWindow> BattleTimelinePlayer::BattleWindow() const { return engine::As<::BattleWindow>(RootWindow); }

BattleQuery& BattleTimelinePlayer::Query() const { return *BattleWindow()->Query(); }

engine::Ref<CameraEffectPlayer> BattleTimelinePlayer::CameraEffectPlayer() const {
  return TimelineController()->CameraEffectPlayer();
}

// Skills

float BattleTimelinePlayer::ExecuteSkill(const BattlePawn& pawn) {
  using Define::Battle::TargetKind;
  constexpr StepKind step = StepKind::CommandSkill;
  const auto& skillLogs = Query().GetTurnStepLog(step)->SkillLogs;
  std::string directionId = Query().GetSkillDirection(step);
  Order order{.Pawn = pawn,
              .SkillId = skillLogs.empty() ? 0 : skillLogs.front()->SkillId,
              .Direction = DirectionRow(directionId),
              .Kind = BattleQuery::GetSkillKind(directionId),
              .NoTargetWarning = "メイン効果のターゲットがない. userid:",
              .IsCommand = true,
              .HasBreak = Query().HasCurrentTurnAttackBreak()};
  TargetKind targetKind = Query().GetTargetKind(order.SkillId);
  // Arts against a single target aim at the priority target. The same target kind with another
  // skill kind falls through to the branches below.
  if (targetKind == TargetKind::DamageTargetOne && order.Kind == Define::Timeline::DirectionSkillKind::Arts) {
    order.TargetUnits = Query().GetPriorityTarget(step, pawn->UnitId);
  } else if (targetKind <= TargetKind::DamageTargetAll) {
    // Asks for the targets of this pawn's attack, whereas the last branch takes those of the whole
    // step.
    order.TargetUnits = Query().GetAttackTargetUnits(step, pawn);
  } else {
    order.TargetUnits = Query().GetTargetUnits(step);
  }
  return Execute(order);
}

float BattleTimelinePlayer::ExecuteCounterSkill(const BattlePawn& pawn, const BattlePawn&, int skillId) {
  engine::Rec<SkillDirectionMaster> direction = DirectionRow(Query().GetSkillMasterData(skillId)->SkillDirectionId);
  // IsCounter rules out the dynamic camera in Execute. A direction without a scene counts as Arts;
  // otherwise the kind comes from its id.
  return Execute({.Pawn = pawn,
                  .SkillId = skillId,
                  .Direction = direction,
                  .Kind = direction->SceneId.empty() ? Define::Timeline::DirectionSkillKind::Arts
                                                     : BattleQuery::GetSkillKind(direction->Id),
                  .TargetUnits = Query().GetAttackTargetUnits(StepKind::AfterCommandSkill, pawn),
                  .NoTargetWarning = "カウンター発動のターゲットがない. 発動者Unitid:",
                  .IsCounter = true,
                  .HasBreak = Query().HasCurrentTurnAttackBreak()});
}

float BattleTimelinePlayer::ExecuteDirectionPassiveSkill(const BattlePawn& pawn,
                                                         const BattleRecords::SkillMaster& skillInfo,
                                                         const engine::Rec<SkillDirectionMaster>& skillDirection,
                                                         const std::vector<int>& targetUnits) {
  // The caller has chosen the targets already. As IsCommand stays unset, bystanders are not
  // hidden, though the camera may still be dynamic.
  return Execute({.Pawn = pawn,
                  .SkillId = skillInfo->Id,
                  .Direction = skillDirection,
                  .Kind = BattleQuery::GetSkillKind(skillDirection->Id),
                  .TargetUnits = targetUnits,
                  .NoTargetWarning = "パッシブターゲットがない. userid:"});
}

float BattleTimelinePlayer::Execute(const Order& order) {
  const BattlePawn& pawn = order.Pawn;
  Puppets targets;
  for (const BattlePawn& target : CreateTargetList(order.TargetUnits)) GenericUtility::AddSafe(targets, target->Puppet);
  // With nobody to aim at, no timeline is set up: the controller is told to skip and the caller
  // gets 0 in place of the result of Play.
  if (targets.empty()) {
    LogUtility::LogWarning(order.NoTargetWarning + std::to_string(pawn->UnitId));
    TimelineController()->ForceSkipNotifier();
    return 0;
  }
  // All three must hold: a counter or a fixed-point preset keeps the dynamic camera off even when
  // the battle is set to it.
  bool isDynamic = !order.IsCounter &&
                   order.Direction->CameraPreset != Define::Timeline::CameraPreset::FixedPointCamera &&
                   BattleUtility::CameraMode() == Define::Battle::CameraMode::Dynamic;
  if (!isDynamic) _pickup->Release();
  SetTimeline({.Trigger = pawn->Puppet,
               .Targets = targets,
               .Kind = order.Kind,
               .IsAvailableCameraMode = isDynamic,
               .IsCounter = order.IsCounter,
               .Optional = order.Direction->SceneId,
               .Number = SkillNumberOf(pawn, order.SkillId)});
  if (order.IsCommand && isDynamic) {
    // The fade-out runs later, when the Order may be gone, so the lambda keeps its own pawn rather
    // than a reference.
    SetPuppetFadeAction({*this, [this, pawn] { PlayFadeoutAction(pawn, StepKind::CommandSkill); }},
                        {*this, [this] { PlayFadeinAction(); }}, {*this, [this] { CallOthersBack(); }});
  }
  // Added only after SetTimeline has received the targets, so the one who acts is hit by the
  // effects without being a target of the timeline.
  if (order.IsCommand && order.Direction->Id == DirectionWithTrigger) GenericUtility::AddUnique(targets, pawn->Puppet);
  SetImpactEffect(*order.Direction, targets, pawn->Puppet);
  SetPraiseVoice(Query().GetActiveAllyPuppets(), order.HasBreak);
  SetPlayableHud(pawn);
  SetBackgroundFader(BattleWindow()->BattleController()->BackgroundController());
  return Play();
}

BattlePawns BattleTimelinePlayer::CreateTargetList(const std::vector<int>& unitIds) const {
  BattlePawns pawns;
  for (int unitId : unitIds) GenericUtility::AddUniqueSafe(pawns, Query().GetPawnData(unitId));
  return pawns;
}

int BattleTimelinePlayer::SkillNumberOf(const BattlePawn& pawn, int skillId) const {
  auto skills = Query().GetUnitSkills(pawn->UnitId);
  auto found = std::ranges::find(skills, skillId, [](const auto& skill) { return skill->Id; });
  // Counts from one, with 0 for a skill the unit doesn't have: among the ids 11, 12, 13 the skill
  // 12 is number 2.
  return found == skills.end() ? 0 : static_cast<int>(found - skills.begin()) + 1;
}

void BattleTimelinePlayer::StopAll() {
  // Needs a finished StartUp, since the controllers are used without a check.
  _metamorphosis->Stop();
  _start->Stop();
  _pickup->Stop();
  _pickup->Release();
  TimelineController()->BreakOff();
}

// Bystanders

void BattleTimelinePlayer::PlayFadeoutAction(const BattlePawn& currentPawn, StepKind stepKind) {
  PuppetFadeParam fade = TimelineController()->PuppetFadeParam();
  // Puppets and pawns are kept separately: the first list hides the bodies, the second fades the
  // vital displays. PlayFadeinAction undoes just what is listed here.
  _hiddenPuppets = Query().GetHideTargetPuppets(currentPawn, stepKind);
  _hiddenPawns = Query().GetHideTargetPawns(currentPawn, stepKind);
  // Camera work that begins with a cut gives them no time: one of them would fill its first pictures.
  bool isCut = fade.OutDuration < engine::Time::FixedDelta();
  for (const Puppet& puppet : _hiddenPuppets) isCut ? puppet->Hide() : puppet->Hide(fade.OutEasing, fade.OutDuration);
  // Must follow the filling of _hiddenPawns, because FadeVitalHud works on a copy taken at the
  // call.
  FadeVitalHud(Define::Battle::Const::MaxAlpha, Define::Battle::Const::MinAlpha, fade.OutEasing, fade.OutDuration);
  SendOthersAway(currentPawn);
}

void BattleTimelinePlayer::PlayFadeinAction() {
  // Stands before the early return, so the others are called back even when no puppet or pawn was
  // hidden.
  CallOthersBack();
  // A skill can bring this call twice, from its own fade-in action and from the end of the
  // timeline. The second finds both lists empty and starts no new fade.
  if (_hiddenPuppets.empty() && _hiddenPawns.empty()) return;
  PuppetFadeParam fade = TimelineController()->PuppetFadeParam();
  for (const Puppet& puppet : std::exchange(_hiddenPuppets, {})) {
    // The puppet may be gone by now, and one whose unit has fallen meanwhile stays hidden.
    if (puppet && !HasFallen(*puppet)) puppet->Show(fade.InEasing, fade.InDuration);
  }
  FadeVitalHud(Define::Battle::Const::MinAlpha, Define::Battle::Const::MaxAlpha, fade.InEasing, fade.InDuration);
  // Clearing doesn't disturb the fade just started, which has its own copy of the pawns.
  _hiddenPawns.clear();
}

// Perhaps while she was hidden: the blow may be older than the skill.
bool BattleTimelinePlayer::HasFallen(const BattlePuppet& puppet) const {
  BattlePawn pawn = Query().GetPawnData(puppet.UnitId());
  // A unit without pawn data counts as not fallen, so its puppet is shown again.
  return pawn && pawn->IsBreak.Value();
}

void BattleTimelinePlayer::FadeVitalHud(float from, float to, EasingUtility::EasingKind easing, float duration) {
  auto setAlpha = [pawns = _hiddenPawns](float alpha) {
    for (const BattlePawn& pawn : pawns) SetHudAlpha(pawn, alpha);
  };
  auto step = [=](float left) { setAlpha(BattleUtility::GetEasingValue(easing, duration, left, from, to)); };
  // Ends a fade that still runs; otherwise two of them could write different alphas to the same
  // display.
  _hudFade.Dispose();
  // The closing action sets the target alpha itself, so the result doesn't depend on where the
  // last step landed.
  _hudFade = BattleUtility::EveryAction(
      duration, step, [=] { setAlpha(to); }, *this, /*isGameSpeed=*/true);
}
