/*
 * Declares a button that serves only as a hover area for a status effect: entering opens the
 * tooltip, leaving closes it, and presses and clicks are swallowed. SetStatusEffect supplies the
 * content before the tooltip is of use.
 */
#pragma once
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/widgets/button/ScalableButton.h"
#include "game/widgets/fwd.h"

// The icon of one status effect. It says what that does while the pointer rests on it.
class BattleStatusEffectComponent : public ScalableButton {
public:
  void OnInitialization() override;
  // An icon can vanish under a resting pointer, so the tooltip and its timer end here without
  // waiting for an exit.
  void OnHide() override { HideToolTip(); }
  // Drops the timer, whose callback would otherwise reach into a closed component.
  void OnClose() override { _disposable.Dispose(); }

  void OnPointerEnter(const engine::PointerEvent*) override { ShowToolTip(); }
  void OnPointerExit(const engine::PointerEvent*) override { HideToolTip(); }
  // These empty overrides keep the base button's own handling of presses and clicks from running.
  void OnPointerUp(const engine::PointerEvent*) override {}
  void OnPointerDown(const engine::PointerEvent*) override {}
  void OnPointerClick(const engine::PointerEvent*) override {}

  BattleStatusEffectComponent& SetStatusEffect(const PlayableHudController::StatusEffectSetting& settings,
                                               const PlayableHudController::StatusEffectInfo& info);
  void ShowToolTip();
  void HideToolTip();

private:
  void KeepToolTipInSight();

  engine::Ref<engine::Image> _iconBase;
  engine::Ref<engine::TextGraphic> _textDuration;
  engine::Color _colorDuration;
  engine::Ref<engine::TextGraphic> _textLevel;
  engine::Color _colorLevel;
  engine::Ref<engine::RectTransform> _toolTip;
  engine::Ref<engine::RichText> _toolTipText;
  float _toolTipPadding = 4;
  float _toolTipShowTime = 6;  // seconds at the normal game speed
  engine::Subscription _disposable;
  FIELDS_ON(ScalableButton, _iconBase, _textDuration, _colorDuration, _textLevel, _colorLevel, _toolTip, _toolTipText,
            _toolTipPadding, _toolTipShowTime)
};
