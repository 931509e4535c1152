/*
 * Puts a HUD over a unit, keeps it in place and apart from others as the camera moves, and fills
 * it with status icons. SetHudComponent stores the new HUD both in _components and on its pawn:
 * camera moves work through the list, while showing, hiding and blinking go through the pawns.
 * Icons are rented from the pool that OnInitialization makes, are noted in StatusEffectDict by
 * unit id, and are given back from there. A pawn therefore needs its HUD before it gets an icon,
 * and without a pool adding one does nothing.
 */
#include "game/battle/hud/unit/PlayableHudController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/hud/marks/UiFollower.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/battle/hud/unit/BattleDeltaGauge.h"
#include "game/battle/hud/unit/BattleStatusEffectComponent.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/HudSpacing.h"
#include "game/battle/hud/unit/UnitFigure.h"
#include "game/core/define/Name.h"
#include "game/core/define/Timeline.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(PlayableHudController);

void PlayableHudController::OnInitialization() {
  using Icon = engine::Ref<BattleStatusEffectComponent>;
  StatusEffectHudPool =
      std::make_shared<ComponentPool<BattleStatusEffectComponent>>(Transform(), _statusEffectComponent);
  // A pooled icon may have served another unit before, so its scale and position are reset on each
  // rent.
  StatusEffectHudPool->BeforeRent.Subscribe(*this, [](const Icon& icon) {
    icon->Initialization();
    icon->Transform()->SetLocalScale({1, 1, 1});
    icon->Transform()->SetLocalPosition({});
  });
  // Moving the icon back under the controller takes it out of the unit's row; otherwise it would
  // still lie below that HUD while unused.
  StatusEffectHudPool->BeforeReturn.Subscribe(*this, [this](const Icon& icon) {
    icon->Hide();
    icon->Transform()->SetParent(Transform(), false);
  });
  StatusEffectHudPool->PreloadAsync(Define::Battle::Const::MinPool, Define::Battle::Const::MaxPool)
      .Subscribe(*this, [] {});
}

void PlayableHudController::OnClose() { Clear().Dispose(); }

void PlayableHudController::SetHudComponent(const BattlePawn& pawn, Define::Battle::PlayerKind playerKind) {
  using UnitHudKind = BattleUnitHudComponent::UnitHudKind;
  engine::Ref<BattleUnitHudComponent> hud = AddCorvaneBehaviour(_unitHudComponentTemplate, Transform());
  // The order of this list also settles ties in KeepApart.
  _components.push_back(hud);
  pawn->UnitHudComponent = hud;
  hud->UnitId = pawn->UnitId;
  int order = hud->SortingOrder() - static_cast<int>(playerKind);  // the allies' lie in front
  hud->SetHud(pawn, Query()->GetIsBossHud(pawn) ? UnitHudKind::Boss : UnitHudKind::Default).SetLayerOrder(order).Show();

  auto unit = Query()->GetUnitParameter(pawn->UnitId);
  hud->HpGauge()->SetInitialValue(unit->Mhp.Value(), unit->Hp.Value());
  SimpleGauge& actionGauge = *hud->ActionGauge();
  actionGauge.TotalValue.Set(Define::Battle::Const::MaxActionPoint);
  actionGauge.NextValue.Set(unit->ActionGauge.Value());
  actionGauge.StopAt(unit->ActionGauge.Value());
  // Follow reads the HUD from the pawn, so it must come after the assignment above.
  Follow(pawn);
}

void PlayableHudController::Follow(const BattlePawn& pawn) {
  pawn->UnitHudFollower = pawn->UnitHudComponent->Follower();
  UiFollower& follower = *pawn->UnitHudFollower;
  follower.SetRoot(*this);
  follower.Initialization();
  engine::Ref<engine::Camera> camera = Common::Camera().GetCamera(Define::Name::Camera::Battle);
  follower.SetCurrentCamera(camera);
  // A pawn without a puppet gets no target here, which is why KeepApart and FitTouchArea check
  // TargetObject before they use it.
  if (pawn->Puppet) follower.SetTarget(pawn->Puppet->Transform(), pawn->Puppet->GetVitalHudOffset());
  follower.Show();
  // Behind all followers, who hear of it first.
  _cameraMoves.Subscribe(camera->SceneObject()->Get<engine::CameraBrain>()->Moved(), *this, [this] {
    // Lifting comes before fitting, because the touch areas are measured from where the HUDs
    // stand.
    KeepApart();
    for (const auto& hud : _components) FitTouchArea(*hud);
  });
}

// While the player chooses, those of units who stand farther back give way upwards. In a skill they would drag the
// numbers along that float over them.
void PlayableHudController::KeepApart() const {
  struct Neighbour {
    float Height;  // as the resting camera sees them, so that no other camera changes their order
    UiFollower* Follower;
    engine::Rect Area;
  };
  std::vector<Neighbour> neighbours;
  for (const auto& hud : _components) {
    UiFollower& follower = *hud->Follower();
    // The old lift is taken off before anything is skipped or measured. A HUD that drops out thus
    // doesn't stay raised, and LiftsOf, which adds the lifts itself, gets areas without them.
    follower.SetLift(0);
    if (!hud->ShowsName() || !follower.TargetObject()) continue;
    engine::Vec3 head = follower.TargetObject()->ToWorld(follower.Offset());
    // A head at height 2 and z 5 counts as 2 - 0.2 * 5 = 1 and comes before one at height 2 and z
    // 0, which counts as 2. The second then gives way to the first.
    neighbours.push_back({head.y - 0.2f * head.z, &follower, hud->Area()});
  }
  // Being stable, the sort leaves HUDs of equal height in their order of creation, so they don't
  // change places between two camera moves.
  std::ranges::stable_sort(neighbours, {}, &Neighbour::Height);
  std::vector<engine::Rect> areas;
  for (const Neighbour& neighbour : neighbours) areas.push_back(neighbour.Area);
  std::vector<float> lifts = LiftsOf(areas);
  // The lifts come back in the order of the areas, which is that of the sorted neighbours, so one
  // index serves all three lists.
  for (size_t i = 0; i < lifts.size(); i++) neighbours[i].Follower->SetLift(lifts[i]);
}

// A target can be tapped wherever it is seen, from its gauge to its feet.
void PlayableHudController::FitTouchArea(const BattleUnitHudComponent& hud) const {
  engine::RectTransform& area = *hud.SkillTargetUnitButton()->RectTransform();
  const engine::Ref<engine::Transform>& unit = hud.Follower()->TargetObject();
  if (!area.SceneObject()->IsActive() || !unit) return;
  const std::optional<engine::Rect> figure = FigureOf(unit->SceneObject()->Get<BattlePuppet>(), *RectTransform());
  // With no figure to measure, the area keeps its last size.
  if (!figure) return;
  // The HUD is a child of this controller, so its local position plus the area's offset gives the
  // upper edge in the same units as the figure.
  const float top = hud.Transform()->LocalPosition().y + area.AnchoredPosition().y;
  // With the edge at 300 and the feet at 120 the area becomes 180 high. A figure 60 wide still
  // gets the least width, 88 unless the layout sets another.
  area.SetSize({std::max(figure->Width, _leastTouchWidth), top - figure->Y});
}

void PlayableHudController::HideUnitHudComponents() {
  // This goes by the pawns and not by _components, so it still reaches the HUDs after Clear has
  // emptied that list.
  for (const BattlePawn& pawn : Query()->GetAllPawns()) {
    if (pawn->UnitHudComponent) pawn->UnitHudComponent->Hide();
  }
}

void PlayableHudController::ShowUnitHudComponentsOnAlive() {
  for (const BattlePawn& pawn : Query()->GetAllPawns()) {
    if (!pawn->UnitHudComponent) continue;
    pawn->UnitHudComponent->Show();
    // The dead are shown as well, and marked after Show, so that their state is the last thing
    // set.
    if (pawn->IsDead.Value()) pawn->UnitHudComponent->SetAlive(false);
  }
}

void PlayableHudController::PlayEffect(const engine::Ref<BattleUnitHudComponent>& playableHudComponent,
                                       HudKind hudKind) {
  using Define::Timeline::EventState;
  // A HUD whose unit the battle no longer knows sends no event.
  if (!Query()->GetPawnData(playableHudComponent->UnitId)) return;
  // The names of the two sides don't match: Counter is passed on as AfterHit and CounterHit as
  // BeforeFinish. A kind without a row here is passed over in silence.
  constexpr std::pair<HudKind, EventState> Events[] = {{HudKind::Main, EventState::Begin},
                                                       {HudKind::Sub, EventState::Finish},
                                                       {HudKind::Hit, EventState::Hit},
                                                       {HudKind::Counter, EventState::AfterHit},
                                                       {HudKind::CounterHit, EventState::BeforeFinish}};
  for (auto [kind, state] : Events) {
    if (kind == hudKind) TimelineController()->NotifierSkillTimelineEvent(state);
  }
}

engine::Ref<TimelineController> PlayableHudController::TimelineController() const {
  return BattleController()->BattlePlayer()->TimelineController();
}

PlayableHudController& PlayableHudController::AddStatusEffect(const BattlePawn& pawn, int duration, int level,
                                                              StatusKind kind) {
  // A kind without a visible row gets neither an icon nor an entry in StatusEffectDict. Nothing
  // looks for an icon of the same kind, so adding one twice shows two.
  auto setting = std::ranges::find_if(_statusEffectList,
                                      [=](const StatusEffectSetting& row) { return row.Kind == kind && row.Visible; });
  if (setting == _statusEffectList.end() || !StatusEffectHudPool) return *this;
  engine::Ref<BattleStatusEffectComponent> icon = StatusEffectHudPool->Rent();
  StatusEffectInfo info{kind, duration, level, icon};
  // The entry holds the icon too; through it ClearStatusEffect and ReleasePool find what to give
  // back.
  StatusEffectDict[pawn->UnitId].push_back(info);
  icon->SetStatusEffect(*setting, info).Transform()->SetParent(pawn->UnitHudComponent->LayoutParent(), false);
  icon->Show();
  return *this;
}

PlayableHudController& PlayableHudController::ClearStatusEffect(const BattlePawn& pawn) {
  // Extracting takes the unit's list out of the map, so a second call finds nothing and can't
  // return the same icons again.
  auto shown = StatusEffectDict.extract(pawn->UnitId);
  if (!shown) return *this;
  for (const StatusEffectInfo& info : shown.mapped()) StatusEffectHudPool->Return(info.Component);
  return *this;
}

PlayableHudController::RelativeKind PlayableHudController::GetRelativeKind(ElementKind triggerElement,
                                                                           ElementKind targetElement) const {
  if (triggerElement == ElementKind::Neutral || targetElement == ElementKind::Neutral) return RelativeKind::None;
  // With a row of Fire, Thunder, Water, a fire skill gets Advantage on thunder, Unfavorable on
  // water and None on the rest. An element without a row gets None throughout.
  auto row = std::ranges::find(_elementAdvantages, triggerElement, &ElementAdvantageSetting::Trigger);
  if (row == _elementAdvantages.end()) return RelativeKind::None;
  if (targetElement == row->Advantage) return RelativeKind::Advantage;
  return targetElement == row->Unfavorable ? RelativeKind::Unfavorable : RelativeKind::None;
}

PlayableHudController& PlayableHudController::StartRelativeBlink(const BattlePawns& targetPawns,
                                                                 ElementKind triggerElement) {
  // All pawns stop first, since a unit that blinked for the last choice may not be among the new
  // targets.
  StopRelativeBlink();
  for (const BattlePawn& pawn : targetPawns) {
    if (!pawn->UnitHudComponent || pawn->IsDead.Value()) continue;
    pawn->UnitHudComponent->StartBlink(GetRelativeKind(triggerElement, pawn->Element));
  }
  return *this;
}

PlayableHudController& PlayableHudController::StopRelativeBlink() {
  for (const BattlePawn& pawn : Query()->GetAllPawns()) {
    if (pawn->UnitHudComponent) pawn->UnitHudComponent->StopBlink();
  }
  return *this;
}

PlayableHudController& PlayableHudController::Clear() {
  StatusEffectDict.clear();
  _components.clear();
  return *this;
}

PlayableHudController& PlayableHudController::Dispose() {
  // The pool is null until OnInitialization has run.
  if (StatusEffectHudPool) StatusEffectHudPool->Dispose();
  ComponentUiBase::CloseUis({_components.begin(), _components.end()});
  return *this;
}

PlayableHudController& PlayableHudController::ReleasePool() {
  for (auto& [unitId, icons] : StatusEffectDict) {
    // The exchange leaves an empty component in the entry, which itself stays. A later
    // ClearStatusEffect then doesn't hand the same icon back a second time.
    for (StatusEffectInfo& info : icons) StatusEffectHudPool->Return(std::exchange(info.Component, {}));
  }
  return *this;
}
