#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/hud/select/TargetKinds.h"
#include "game/widgets/button/ScalableButton.h"
#include "game/widgets/fwd.h"

// Stands for a candidate of the chosen skill. A tap that it accepts is told as an enter and then as a click. A resting
// pointer does nothing here: the SkillTargetSelector lights up whom the mouse is over.
class SkillTargetButton : public ScalableButton {
public:
  int UnitId = 0;  // 0: nobody
  int PositionNumber = 1;
  bool IsForceHover = false;
  bool IsDead = false;
  TargetKinds::Kind TargetKind{};

  const engine::Ref<ImageLoader>& ButtonImage() const { return _buttonImage; }
  bool IsAvailableTarget() const { return TargetKinds::Accepts(TargetKind, IsDead); }
  bool IsSingleTarget() const { return TargetKinds::IsSingle(TargetKind); }

  void OnPointerEnter(const engine::PointerEvent*) override { SetMousePointer(PointerStatus::PointerHover); }
  void OnPointerExit(const engine::PointerEvent*) override { SetMousePointer(PointerStatus::PointerOuter); }
  void OnPointerClick(const engine::PointerEvent* eventData) override;

  SkillTargetButton& SetData(const BattlePawn& pawn, bool currentTurnAlive, TargetKinds::Kind targetKind);
  virtual SkillTargetButton& ForceOperation(bool isHover, bool muteOnce);
  SkillTargetButton& SetBaseColor(bool isHover);

private:
  // A layout has those that it needs.
  engine::Ref<ImageLoader> _buttonImage;
  engine::Ref<engine::Image> _buttonBase;
  engine::Color _baseColor, _hoverColor;
  engine::Ref<engine::Image> _maskImage;              // over the fallen
  engine::Ref<engine::SceneObject> _availableObject;  // seen while it accepts a tap
  engine::Ref<engine::SceneObject> _hoverObject;      // seen with the hover colour
  float _hoverScale = 1;                              // of the base
  FIELDS_ON(ScalableButton, _buttonImage, _buttonBase, _baseColor, _hoverColor, _maskImage, _availableObject,
            _hoverObject, _hoverScale)
};
