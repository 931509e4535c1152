/*
 * Makes one portrait button for each possible position once, then fills, places and shows those of
 * the candidates whenever a skill is chosen. Clicks, enters and exits of the portraits leave
 * through three subjects that carry the button. CurrentTargetKind, set by ShowTargetSelector,
 * decides whether later calls mark one portrait or all. Marks have two sources: the mouse, tracked
 * in _litButton on each update, and forced operation by callers, which first releases all buttons.
 * The scale of the panel and the blinking of the frame each run on a subscription of their own.
 */
#include "game/battle/hud/select/SkillTargetSelector.h"

#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"
#include "game/battle/hud/HudTween.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SkillTargetSelector);

void SkillTargetSelector::OnInitialization() {
  for (int position = 1; position <= Define::Battle::Const::MaxTargets; position++) {
    // Position numbers start at 1 and the list at 0; ShowTarget relies on this order to find a
    // button by position.
    Button button = AddCorvaneBehaviour(_targetButtonTemplate, Transform());
    button->PositionNumber = position;
    button->OnClickAsObservable().Subscribe(*this, [=, this] { OnTargetClick.Next(button); });
    button->OnPointerEnterAsObservable().Subscribe(*this, [=, this] { OnTargetEnter.Next(button); });
    button->OnPointerExitAsObservable().Subscribe(*this, [=, this] { OnTargetExit.Next(button); });
    _targetButtonList.push_back(button);
  }
  _targetArea->SceneObject()->SetActive(true);
  _animRect->SceneObject()->SetActive(true);
  // Starts at scale 0, so that HideTargetSelector below finds the panel closed already and starts
  // no tween.
  _animRect->SetLocalScale({0, 0, 1});
  _animRect->SetAnchoredPosition(_selectorAnchorPosition);
  RectTransform()->SetSize({_selectorMinWidth, RowHeight()});
  _multiTargetFrame->SceneObject()->SetActive(false);
  HideTargetSelector();
}

void SkillTargetSelector::OnClose() {
  _animationDisposable.Dispose();
  StopMultiTargetBlinkAnimation();
  CloseUis({_targetButtonList.begin(), _targetButtonList.end()});
}

float SkillTargetSelector::GetSelectorMinWidth(int skillCount) const {
  // With two skills more than MinSelectorWidthBySkillCount it is two slots wider; with fewer the
  // difference is held at 0.
  return _selectorMinWidth + SlotStep() * std::max(skillCount - Define::Battle::Const::MinSelectorWidthBySkillCount, 0);
}

SkillTargetSelector& SkillTargetSelector::ShowTargetSelector(const std::vector<TargetInfo>& targets,
                                                             TargetKinds::Kind targetKind, int skillCount) {
  CurrentTargetKind = targetKind;
  // A margin before each portrait and one after the last: with a margin of 10, portraits 100 wide
  // and 3 targets, 10 + 110 * 3 = 340.
  float filled = _selectorMargin + SlotStep() * targets.size();
  float width = std::max(filled, GetSelectorMinWidth(skillCount));
  _multiTargetFrame->SceneObject()->SetActive(!IsSingleTarget());
  _multiTargetFrame->SetSize(IsSingleTarget() ? engine::Vec2{} : engine::Vec2{filled, RowHeight()});
  engine::Vec2 place{_selectorAnchorPosition.x, RectTransform()->AnchoredPosition().y};
  for (const auto& row : {_targetArea, RectTransform()}) {
    row->SetSize({width, RowHeight()});
    row->SetAnchoredPosition(place);
  }
  // Empties and hides all portraits first, so that a position without a candidate this time does
  // not stay up from the last skill.
  for (const Button& button : _targetButtonList) button->SetData(nullptr, false, {}).Hide();
  // Centres the portraits in a wider panel: with a width of 500 and 340 filled, they stand at 80,
  // 190 and 300.
  for (size_t i = 0; i < targets.size(); i++) ShowTarget(targets[i], (width - filled) / 2 + SlotStep() * i);
  PlayPanelAnimation(true);
  return *this;
}

void SkillTargetSelector::ShowTarget(const TargetInfo& target, float x) {
  // The pawn's position picks the button, while x comes from the order in the target list.
  int index = target.Pawn->PositionNumber - 1;
  // A pawn whose position has no button gets neither a portrait nor the area over the unit, though
  // its slot still counts in the width.
  if (index < 0 || index >= std::ssize(_targetButtonList)) return;
  SkillTargetButton& portrait = *_targetButtonList[index];
  portrait.RectTransform()->SetAnchoredPosition({x, 0});
  portrait.ButtonImage()->Load(target.AssetName);
  portrait.SetData(target.Pawn, target.CurrentTurnAlive, CurrentTargetKind).Show();
  if (const auto& hud = target.Pawn->UnitHudComponent; hud && hud->SkillTargetUnitButton()) {
    hud->SkillTargetUnitButton()->SetData(target.Pawn, target.CurrentTurnAlive, CurrentTargetKind).Show();
  }
}

SkillTargetSelector& SkillTargetSelector::HideTargetSelector() {
  for (const Button& button : _targetButtonList) button->Hide();
  _litButton = nullptr;  // who was chosen keeps her marks
  PlayPanelAnimation(false);
  return *this;
}

void SkillTargetSelector::PlayPanelAnimation(bool isVisible, engine::Callback callBack) {
  _animationDisposable.Dispose();
  float to = isVisible ? 1 : 0;
  auto resize = [=, this](float share) {
    // Opening runs from 0 to 1 and closing from 1 to 0, whatever the present scale: a close at 0.4
    // still starts from 1.
    float scale = std::lerp(1 - to, to, share);
    _animRect->SetLocalScale({scale, scale, 1});
  };
  // Close enough counts as done, and the rest is snapped: 0.995 becomes exactly 1.
  if (std::abs(_animRect->LocalScale().x - to) < 0.01f) return resize(1);
  _animationDisposable = HudTween{_animationDuration, _animationEasingType, HudTween::Clock::Frames}.Play(
      *this, resize, [callBack] { callBack(); });
}

SkillTargetSelector::Button SkillTargetSelector::FindButton(int unitId) const {
  // An id of 0 would match a portrait that stands for nobody, so callers pass a real one when they
  // want a candidate.
  auto found = std::ranges::find_if(_targetButtonList, [=](const Button& button) { return button->UnitId == unitId; });
  return found == _targetButtonList.end() ? nullptr : *found;
}

SkillTargetSelector::Button SkillTargetSelector::PortraitUnderMouse() const {
  engine::Ref<engine::SceneObject> hit = engine::EventSystem::UnderMouse();
  Button button = hit ? hit->GetAbove<SkillTargetButton>() : nullptr;
  if (!IsSingleTarget() || !button || !button->IsAvailableTarget()) return nullptr;
  // The hit may be the area over the unit instead of a portrait, so the way to the portrait goes
  // by the unit id.
  Button portrait = FindButton(button->UnitId);
  return portrait && portrait->IsLive() ? portrait : nullptr;
}

void SkillTargetSelector::FollowMouse() {
  Button lit = PortraitUnderMouse();
  // This runs on each update, but listeners hear only of changes.
  if (lit == _litButton) return;
  // _litButton changes before anyone is told, and the exit of the old one goes out before the
  // enter of the new one, so a listener that clears on exit does not wipe the new mark.
  if (Button before = std::exchange(_litButton, lit)) OnTargetExit.Next(before->SetBaseColor(false));
  if (lit) OnTargetEnter.Next(lit->SetBaseColor(true));
}

void SkillTargetSelector::ReleaseButtons() {
  // Forgetting the lit button lets the next FollowMouse light the portrait again, with a new
  // enter, if the mouse is still on it.
  _litButton = nullptr;
  for (const Button& button : _targetButtonList) {
    button->SetBaseColor(false).ForceOperation(/*isHover=*/false, /*muteOnce=*/false);
  }
}

void SkillTargetSelector::SetForceOperation(bool isHover, int targetUnitId) {
  // Releasing first keeps marks of an earlier call from adding up with the new ones.
  ReleaseButtons();
  if (!isHover) return StopMultiTargetBlinkAnimation();
  if (IsSingleTarget()) {
    if (Button button = FindButton(targetUnitId)) button->ForceOperation(/*isHover=*/true, /*muteOnce=*/false);
    return;
  }
  for (const Button& button : _targetButtonList) {
    if (button->UnitId <= 0) continue;
    // Here muteOnce goes with an enter sent by hand on the next line; the single case above passes
    // false and sends none itself.
    button->ForceOperation(/*isHover=*/true, /*muteOnce=*/true);
    OnTargetEnter.Next(button);
  }
  PlayMultiTargetBlinkAnimation(true);
}

SkillTargetSelector& SkillTargetSelector::SetRelationOperation(const BattlePawns& targets, bool isHover) {
  // Ends the previous marks and blinking; the id is not read when isHover is false.
  SetForceOperation(false, 0);
  if (!isHover) return *this;
  if (!IsSingleTarget()) {
    // A skill on many marks all occupied portraits, whatever targets holds, and needs no id.
    SetForceOperation(true, 0);
    return *this;
  }
  for (const BattlePawn& pawn : targets) {
    Button button = FindButton(pawn->UnitId);
    // Targets without a portrait in the row are passed over.
    if (!button) continue;
    button->ForceOperation(/*isHover=*/true, /*muteOnce=*/true);
    OnTargetEnter.Next(button);
  }
  PlayMultiTargetBlinkAnimation(true);
  return *this;
}

// One swing of the alpha, which starts the opposite one when it ends and so goes on until
// disposed. Fading out, a share of 0.25 gives an alpha of 0.75.
void SkillTargetSelector::PlayMultiTargetBlinkAnimation(bool blinkout) {
  auto paint = [=, this](float share) {
    _multiTargetImage->SetColor(_blinkColor.WithAlpha(blinkout ? 1 - share : share));
  };
  _multiTargetDisposable.Dispose();
  _multiTargetDisposable = HudTween{_blinkDuration, _blinkEasingKind}.Play(
      *this, paint, [=, this] { PlayMultiTargetBlinkAnimation(!blinkout); });
}

void SkillTargetSelector::StopMultiTargetBlinkAnimation() {
  _multiTargetDisposable.Dispose();
  _multiTargetImage->SetColor(_baseColor);
  for (const Button& button : _targetButtonList) {
    // The exits go out even if nothing was blinking, and skip empty portraits.
    if (button->UnitId > 0) OnTargetExit.Next(button);
  }
}
