#pragma once
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/core/EasingUtility.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

class BattleDeltaGauge;
class SkillTargetUnitButton;

// What hangs over one unit: element, HP, action gauge and status effects, and while a skill is chosen its name and the
// area that makes it the target. The floating numbers hang on it too, so it stays when its unit falls.
class BattleUnitHudComponent : public ComponentUiBase {
public:
  using ElementKind = CorvaneServer::ElementKind;
  using RelativeKind = PlayableHudController::RelativeKind;
  enum class UnitHudKind { Default, Boss };

  struct HudParts {
    UnitHudKind HudKind{};
    engine::Ref<engine::Canvas> Canvas;
    engine::Ref<engine::CanvasGroup> CanvasGroup;
    engine::Ref<engine::RectTransform> BaseRectTransform;
    engine::Ref<engine::RectTransform> PanelHpGauge;
    engine::Ref<BattleDeltaGauge> HpGauge;
    engine::Ref<SimpleGauge> ActionGauge;
    engine::Ref<engine::Image> ElementImage, ElementBGimage, BodyBGimage;
    engine::Ref<engine::RectTransform> LayoutRectTransform;  // the row of status effects
    FIELDS(HudKind, Canvas, CanvasGroup, BaseRectTransform, PanelHpGauge, HpGauge, ActionGauge, ElementImage,
           ElementBGimage, BodyBGimage, LayoutRectTransform)
  };
  struct ElementSetting {
    ElementKind Kind{};
    engine::Ref<engine::Sprite> Sprite;
    engine::Color Color;
    FIELDS(Kind, Sprite, Color)
  };
  struct AdvantageBlinkColorSetting {
    ElementKind Kind{};
    engine::Color InvertColor;
    FIELDS(Kind, InvertColor)
  };

  int UnitId = 0;
  // They carry the unit id, and are made anew by TargetButtonInitialization.
  engine::Subject<int> OnTargetClick, OnTargetEnter, OnTargetExit;

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override;

  const engine::Ref<::SkillTargetUnitButton>& SkillTargetUnitButton() const { return _skillTargetUnitButton; }
  const engine::Ref<UiFollower>& Follower() const { return _follower; }
  UnitHudKind HudKind() const { return UiParts().HudKind; }
  // Those of the present kind.
  const HudParts& UiParts() const { return _hudParts.at(_partsIndex); }
  const engine::Ref<BattleDeltaGauge>& HpGauge() const { return UiParts().HpGauge; }
  const engine::Ref<SimpleGauge>& ActionGauge() const { return UiParts().ActionGauge; }
  const engine::Ref<engine::Canvas>& Canvas() const { return UiParts().Canvas; }
  const engine::Ref<engine::CanvasGroup>& CanvasGroup() const { return UiParts().CanvasGroup; }
  const engine::Ref<engine::RectTransform>& LayoutParent() const { return UiParts().LayoutRectTransform; }
  const engine::Ref<engine::RectTransform>& Base() const { return UiParts().BaseRectTransform; }
  int SortingOrder() const;
  // The player reads it just now, to choose.
  bool ShowsName() const;
  // What gauge, name and status effects take up, where it stands.
  engine::Rect Area() const;

  BattleUnitHudComponent& SetHudKind(UnitHudKind kind);
  BattleUnitHudComponent& SetHud(const BattlePawn& pawnData, UnitHudKind hudKind);
  BattleUnitHudComponent& SetAlive(bool alive);
  BattleUnitHudComponent& ShowUnitName();
  BattleUnitHudComponent& HideUnitName();
  BattleUnitHudComponent& SetLayerOrder(int sortingOrder);
  BattleUnitHudComponent& ImmediateEmptyApGauge();

  // Until it is stopped, at the same pace at every game speed.
  BattleUnitHudComponent& StartBlink(RelativeKind relativeKind);
  BattleUnitHudComponent& StopBlink();
  RelativeKind Blink() const { return _relativeKind; }

  void TargetButtonInitialization();
  BattleUnitHudComponent& ClearSubscribe();

private:
  void FitUnitName();
  // Each is one swing, and starts the way back.
  void PlayAdvantageBlink(bool blinkOn);
  void PlayUnfavorableBlink(bool blinkOn);
  void SetBackColor(engine::Color color);

  engine::Ref<UiFollower> _follower;
  engine::Ref<engine::RectTransform> _base;
  std::vector<HudParts> _hudParts;
  std::vector<ElementSetting> _elementSettings;
  engine::Color _elementBGdefaultColor;
  EasingUtility::EasingKind _advantageBlinkEasingKind{};
  float _advantageBlinkDuration = 0;
  std::vector<AdvantageBlinkColorSetting> _advantageBlinkColorSettings;
  EasingUtility::EasingKind _unfavorableBlinkEasingKind{};
  float _unfavorableBlinkDuration = 0;
  float _unfavorableAlphaMin = 0, _unfavorableAlphaMax = 1;
  engine::Ref<::SkillTargetUnitButton> _skillTargetUnitButton;
  engine::Ref<engine::RectTransform> _unitName;
  engine::Ref<engine::RectTransform> _bossRibbon;
  engine::Ref<engine::RichText> _unitNameText;
  float _unitNamePadding = 4;
  int _nameFontSize = 0;                        // as laid out
  engine::Ref<engine::Sprite> _rivalBarSprite;  // the allies' is that of the layout

  size_t _partsIndex = 0;
  engine::Subscription _blinkDisposable;
  engine::Subscriptions _targetButtonDisposable;
  RelativeKind _relativeKind = RelativeKind::None;
  std::optional<ElementSetting> _defaultSetting;  // of the unit's element
  FIELDS_ON(ComponentUiBase, _follower, _base, _hudParts, _elementSettings, _elementBGdefaultColor,
            _advantageBlinkEasingKind, _advantageBlinkDuration, _advantageBlinkColorSettings,
            _unfavorableBlinkEasingKind, _unfavorableBlinkDuration, _unfavorableAlphaMin, _unfavorableAlphaMax,
            _skillTargetUnitButton, _unitName, _bossRibbon, _unitNameText, _unitNamePadding, _rivalBarSprite)
};
ENUM_NAMES(BattleUnitHudComponent::UnitHudKind, Default, Boss)
