/*
 * Turns the battle's data on a skill into the content of its tooltip and decides where the tooltip
 * opens. With the mouse in use and portraits in sight, it moves beside their row before the base
 * class plays its show animation. Otherwise the base class alone settles its place.
 */
#include "game/battle/hud/select/BattleSkillToolTip.h"

#include "engine/render/Camera.h"
#include "engine/ui/EventSystem.h"
#include "game/battle/hud/select/BattleSkillSelectScreen.h"
#include "game/card/skill/SkillDetailToolTipComponent.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleSkillToolTip);

void BattleSkillToolTip::SetData(const BattleSkillSelectPanel::SkillData& skillData) {
  const BattleStatus::ActiveSkill& info = skillData.SkillInfo;
  auto data = std::make_shared<SkillDetailToolTipComponent::SkillDetailToolTipData>();
  data->IsBattle = true;
  data->SkillKind = info.SkillKind;
  data->SkillId = info.SkillId;
  data->Level = info.SkillLevel;
  data->Name = info.Name;
  // The full recast of the skill, not the turns still left of it.
  data->RecastTurnCount = info.MaxRecastTurn;
  data->MainEffectComment = info.Description;
  SetToolTipData(data);
}

void BattleSkillToolTip::PlayShowAnimation() {
  auto screen = SceneObject()->GetAbove<BattleSkillSelectScreen>();
  auto portraits = screen ? screen->PortraitsInSight() : nullptr;
  if (portraits && engine::EventSystem::UnderMouse()) PlaceBeside(*portraits);
  ToolTipBase::PlayShowAnimation();
}

// To their right, where it hides no rival. In a tall window there is room for it below the skills.
void BattleSkillToolTip::PlaceBeside(const engine::RectTransform& portraits) {
  constexpr float gap = 8;
  auto camera = Common::Camera().GetCamera(Define::Name::Camera::BattleUi);
  // The portraits are measured through the battle UI camera and the tooltip is set through
  // UiCamera(), so the two meet in screen pixels.
  auto pixels = [&](const engine::RectTransform& rect, engine::Vec2 place) {
    return camera->WorldToScreen(rect.ToWorld(engine::Vec3(place))).XY();
  };
  const engine::Rect& row = portraits.Rect();
  engine::Vec2 corner = pixels(portraits, {row.Right() + gap, row.Y});
  if (IsTallWindow()) {
    corner.x = pixels(portraits, row.Center()).x;
    corner.y = pixels(*RectTransform(), {0, RectTransform()->Rect().Y - gap}).y;
  }
  PointerDisposer.Clear();
  // The pivot picks the corner that is pinned: in a wide window the lower left, so the text grows
  // upwards, in a tall one the upper left, so it hangs down.
  Component->RectTransform()->SetPivot({0, IsTallWindow() ? 1.0f : 0.0f});
  if (auto place = MainCanvasRectTransform()->ScreenToWorld(corner, UiCamera())) Component->SetPosition(*place);
}
