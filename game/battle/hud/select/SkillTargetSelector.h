#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/hud/select/TargetKinds.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"

class SkillTargetButton;

// The row of the candidates' portraits. It also readies the areas over the candidates themselves.
class SkillTargetSelector : public ComponentUiBase {
public:
  using Button = engine::Ref<SkillTargetButton>;
  struct TargetInfo {
    BattlePawn Pawn;
    bool CurrentTurnAlive = false;
    std::string AssetName;  // of the portrait
  };

  engine::Subject<Button> OnTargetClick, OnTargetEnter, OnTargetExit;
  TargetKinds::Kind CurrentTargetKind{};

  void OnInitialization() override;
  void OnClose() override;
  void OnUpdate() override { FollowMouse(); }

  bool IsSingleTarget() const { return TargetKinds::IsSingle(CurrentTargetKind); }
  engine::Vec2 SelectorAnchorPosition() const { return _selectorAnchorPosition; }
  void SetSelectorAnchorPosition(engine::Vec2 position) { _selectorAnchorPosition = position; }
  // It grows with the number of skills beyond the usual few.
  float GetSelectorMinWidth(int skillCount) const;

  SkillTargetSelector& ShowTargetSelector(const std::vector<TargetInfo>& targets, TargetKinds::Kind targetKind,
                                          int skillCount);
  SkillTargetSelector& HideTargetSelector();
  // For a skill on many it marks all candidates, else the one with that id.
  void SetForceOperation(bool isHover, int targetUnitId);
  SkillTargetSelector& SetRelationOperation(const BattlePawns& targets, bool isHover);

  // Nothing, not even the callback, when it is open or closed already.
  void PlayPanelAnimation(bool isVisible, engine::Callback callBack = {});
  void PlayMultiTargetBlinkAnimation(bool blinkout);
  void StopMultiTargetBlinkAnimation();

private:
  float SlotStep() const { return _selectorMargin + _selectorBaseSize.x; }
  float RowHeight() const { return _selectorBaseSize.y + 2 * _selectorMargin; }
  void ShowTarget(const TargetInfo& target, float x);
  Button FindButton(int unitId) const;
  // Of the one whom a click would choose now, who stands under the mouse herself or by her portrait. None for a skill
  // on many: its candidates are all marked already.
  Button PortraitUnderMouse() const;
  void FollowMouse();
  void ReleaseButtons();

  engine::Vec2 _selectorAnchorPosition;
  float _selectorMinWidth = 0;
  engine::Vec2 _selectorBaseSize;
  float _selectorMargin = 0;
  Button _targetButtonTemplate;
  engine::Ref<engine::RectTransform> _targetArea;
  EasingUtility::EasingKind _animationEasingType = EasingUtility::EasingKind::EaseInQuad;
  float _animationDuration = 0.15f;
  engine::Ref<engine::RectTransform> _animRect;
  engine::Ref<engine::RectTransform> _multiTargetFrame;
  engine::Ref<engine::Image> _multiTargetImage;
  float _blinkDuration = 0;
  EasingUtility::EasingKind _blinkEasingKind{};
  engine::Color _baseColor, _blinkColor;

  std::vector<Button> _targetButtonList;
  Button _litButton;  // by the mouse
  engine::Subscription _animationDisposable, _multiTargetDisposable;
  FIELDS_ON(ComponentUiBase, _selectorAnchorPosition, _selectorMinWidth, _selectorBaseSize, _selectorMargin,
            _targetButtonTemplate, _targetArea, _animationEasingType, _animationDuration, _animRect, _multiTargetFrame,
            _multiTargetImage, _blinkDuration, _blinkEasingKind, _baseColor, _blinkColor)
};
