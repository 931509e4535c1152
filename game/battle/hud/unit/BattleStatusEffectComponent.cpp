/*
 * Fills the icon, duration, level and tooltip of one status effect, and shows the tooltip for a
 * limited time. ShowToolTip and HideToolTip share one timer subscription, so a new show starts the
 * time afresh and a hide ends it.
 */
#include "game/battle/hud/unit/BattleStatusEffectComponent.h"

#include "engine/math/Numbers.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(BattleStatusEffectComponent);

void BattleStatusEffectComponent::OnInitialization() {
  HideToolTip();
  _textDuration->SetColor(_colorDuration);
  _textLevel->SetColor(_colorLevel);
  _textDuration->SceneObject()->SetActive(false);
  _textLevel->SceneObject()->SetActive(false);
}

BattleStatusEffectComponent& BattleStatusEffectComponent::SetStatusEffect(
    const PlayableHudController::StatusEffectSetting& settings, const PlayableHudController::StatusEffectInfo& info) {
  _iconBase->SetSprite(settings.Sprite);
  _textDuration->SceneObject()->SetActive(settings.ShowDuration);
  _textDuration->SetText(std::to_string(info.Duration));
  _textLevel->SceneObject()->SetActive(settings.ShowLevel);
  _textLevel->SetText(std::to_string(info.Level));
  _toolTipText->SetText(settings.Description + (settings.ShowLevel ? "LV" + _textLevel->Text() : ""));
  // The size is measured from the text, so the text has to be set before.
  _toolTip->SetSize(_toolTipText->PreferredSize(_toolTipText->Text()) + engine::Vec2{_toolTipPadding, _toolTipPadding});
  return *this;
}

void BattleStatusEffectComponent::ShowToolTip() {
  _toolTip->SceneObject()->SetActive(true);
  KeepToolTipInSight();
  _disposable.Dispose();
  _disposable = BattleUtility::UnscaledDelayAction(
      _toolTipShowTime, [this] { HideToolTip(); }, *this, true);
}

// Units stand up to the edge of the screen, and a text is wider than its icon.
void BattleStatusEffectComponent::KeepToolTipInSight() {
  constexpr float margin = 6;
  const engine::RectTransform& screen = *_toolTip->SceneObject()->GetAbove<engine::Canvas>()->Root().RectTransform();
  // Takes back the shift of the last time, so that middle is measured from the unshifted place.
  _toolTip->SetAnchoredPosition({0, _toolTip->AnchoredPosition().y});
  const float middle = screen.ToLocal(_toolTip->Position()).x, reach = _toolTip->Rect().Width / 2 + margin;
  // With a right edge at 400, a tooltip 100 wide and its middle at 380, reach is 56 and place 344,
  // so it moves by -36.
  const float place = engine::Clamp(middle, screen.Rect().X + reach, screen.Rect().Right() - reach);
  _toolTip->SetAnchoredPosition({place - middle, _toolTip->AnchoredPosition().y});
}

void BattleStatusEffectComponent::HideToolTip() {
  _disposable.Dispose();
  _toolTip->SceneObject()->SetActive(false);
}
