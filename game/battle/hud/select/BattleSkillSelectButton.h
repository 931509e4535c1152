#pragma once
#include "game/battle/hud/select/BattleSkillSelectPanel.h"
#include "game/widgets/button/ScalableButton.h"
#include "game/widgets/fwd.h"

class ArousalIcon;
class BattleSkillToolTip;

// One skill of the row. Only one that can be cast answers a press; the tool tip tells of all.
class BattleSkillSelectButton : public ScalableButton, public engine::DragTarget {
public:
  using Skill = BattleSkillSelectPanel::Skill;

  engine::Subject<engine::Ref<BattleSkillSelectButton>> PointerClick;
  engine::Rx<bool> IsSelecting;

  void OnInitialization() override;
  void OnClose() override;

  bool IsSwitch() const override { return true; }
  void OnPointerEnter(const engine::PointerEvent*) override {}
  void OnPointerExit(const engine::PointerEvent*) override {}
  void OnPointerClick(const engine::PointerEvent*) override {}
  void OnPointerDown(const engine::PointerEvent* eventData) override;
  void OnPointerUp(const engine::PointerEvent* eventData) override;
  void OnDrag(const engine::PointerEvent* eventData) override;

  const Skill& GetData() const { return _skillData; }
  engine::Vec2 DefaultPosition() const { return _defaultPosition; }
  bool IsPassive() const;
  bool IsActiveArousal() const;
  bool CanCast() const;
  float AnimationDuration() const { return AnimDuration; }

  BattleSkillSelectButton& SetData(const Skill& skillData) { return SetData(skillData, _defaultPosition); }
  BattleSkillSelectButton& SetData(const Skill& skillData, engine::Vec2 defaultPosition);
  // The seal takes the place of the cool-down's fill.
  void SetFullMask(bool isAvailable);

  void PlayAnimation(float delay, bool isShow);
  // The button waits until that many neighbours have begun. Gives the seconds that it waits.
  float PlayShowAnimation(int sequenceNumber);
  float PlayHideAnimation(int sequenceNumber);
  // The shine passes over the button without end.
  void PlayBgEffectAnimation();

private:
  void DrawRecast();
  void DrawKind();
  bool IsPressedUnder(const engine::PointerEvent* eventData) const;
  void SetOutline(bool isLit);

  engine::Ref<ImageLoader> _skillIcon;
  engine::Ref<engine::Image> _fillMask, _fullMask;
  engine::Ref<engine::RichText> _recastTurnText, _skillNameText, _skillLevelText;
  engine::Ref<ArousalIcon> _arousalIcon;
  engine::Ref<engine::SceneObject> _passiveObject;  // says that it works by itself
  engine::Ref<engine::SceneObject> _arousalObject;  // bears the icon
  engine::Ref<BattleSkillToolTip> _toolTip;
  engine::Ref<engine::Image> _bgImage;  // the outline
  engine::Color _outlineActiveColor;
  engine::Ref<engine::Canvas> _canvas;
  int _defaultOrder = 0, _hoverOrder = 0;
  float AnimStartScale = 1, AnimEndScale = 1, AnimStartPositionY = 0, AnimEndPositionY = 0;
  float AnimDuration = 0, AnimStartDelay = 0;
  EasingUtility::EasingKind AnimEasingKind{};
  engine::Ref<engine::RectTransform> BgEffectRect;  // the shine of a skill that works by itself
  engine::Vec2 BgEffectStartPosition, BgEffectEndPosition;
  float BgEffectDuration = 0;
  EasingUtility::EasingKind BgEffectEasingKind{};
  engine::Ref<engine::SceneObject> Container;

  Skill _skillData;
  engine::Vec2 _defaultPosition;
  engine::Subscription AnimDisposable, BgEffectAnimDisposable;
  engine::SubscriptionSlot _maskDisposable;
  FIELDS_ON(ScalableButton, _skillIcon, _fillMask, _fullMask, _recastTurnText, _skillNameText, _skillLevelText,
            _arousalIcon, _passiveObject, _arousalObject, _toolTip, _bgImage, _outlineActiveColor, _canvas,
            _defaultOrder, _hoverOrder, AnimStartScale, AnimEndScale, AnimStartPositionY, AnimEndPositionY,
            AnimDuration, AnimStartDelay, AnimEasingKind, BgEffectRect, BgEffectStartPosition, BgEffectEndPosition,
            BgEffectDuration, BgEffectEasingKind, Container)
};
