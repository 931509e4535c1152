/*
 * Keeps one target button in step with its pawn: SetData settles who it stands for and whether it
 * shows as available, a click passes through only while it is, and ForceOperation plays the hover
 * from code.
 */
#include "game/battle/hud/select/SkillTargetButton.h"

#include "engine/ui/Image.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SkillTargetButton);

void SkillTargetButton::OnPointerClick(const engine::PointerEvent* eventData) {
  if (!IsAvailableTarget() || !IsPrimary(eventData)) return;
  SetBaseColor(true);
  ScalableButton::OnPointerEnter(eventData);
  ScalableButton::OnPointerClick(eventData);
}

SkillTargetButton& SkillTargetButton::SetData(const BattlePawn& pawn, bool currentTurnAlive,
                                              TargetKinds::Kind targetKind) {
  SetBaseColor(false);
  IsForceHover = false;
  UnitId = pawn ? pawn->UnitId : 0;
  if (!pawn) return *this;
  TargetKind = targetKind;
  // Either sign is enough: a unit that is out in the current turn counts as dead even if its pawn
  // is not yet marked so.
  IsDead = !currentTurnAlive || pawn->IsDead.Value();
  if (_maskImage) _maskImage->SceneObject()->SetActive(IsDead);
  if (_availableObject) _availableObject->SetActive(IsAvailableTarget());
  return *this;
}

SkillTargetButton& SkillTargetButton::ForceOperation(bool isHover, bool muteOnce) {
  IsForceHover = isHover;
  if (!isHover) {
    OnPointerExit(nullptr);
    return *this;
  }
  // The mute covers this one enter and is lifted straight after it.
  if (muteOnce) SetMute(true);
  OnPointerEnter(nullptr);
  SetMute(false);
  return *this;
}

SkillTargetButton& SkillTargetButton::SetBaseColor(bool isHover) {
  if (_hoverObject) _hoverObject->SetActive(isHover);
  if (!_buttonBase) return *this;
  _buttonBase->SetColor(isHover ? _hoverColor : _baseColor);
  const float scale = isHover ? _hoverScale : 1;
  _buttonBase->Transform()->SetLocalScale({scale, scale, 1});
  return *this;
}
