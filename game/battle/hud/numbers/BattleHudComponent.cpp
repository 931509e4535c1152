/*
 * Dresses a floating piece through setters that can be chained. Picture and layout rectangle are
 * optional, and their setters do nothing without them, but the text label must exist. Clear resets
 * text, picture, colours and opacity; font size, outline width and gradient stay as they were, so
 * whoever reuses a piece sets those again.
 */
#include "game/battle/hud/numbers/BattleHudComponent.h"

#include "engine/math/Numbers.h"
#include "engine/render/Material.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/core/define/Battle.h"

REGISTER(BattleHudComponent);

engine::Ref<engine::RichText> BattleHudComponent::TextLabel() const {
  return _textLabelComponent ? _textLabelComponent : SceneObject()->Get<engine::RichText>();
}

BattleHudComponent& BattleHudComponent::SetText(const std::string& text) {
  TextLabel()->SetText(text);
  return *this;
}

BattleHudComponent& BattleHudComponent::SetColor(engine::Color faceColor, engine::Color outlineColor) {
  engine::RichText& label = *TextLabel();
  label.SetColor(faceColor);
  label.SetOutlineColor(outlineColor);
  label.OwnMaterial()->SetColor("_GlowColor", outlineColor);  // the shared one is that of all rich texts
  label.RefreshMargins();
  return *this;
}

BattleHudComponent& BattleHudComponent::SetVerticalColor(engine::Color colorTop, engine::Color colorBottom) {
  // The first two corners are the upper ones, the last two the lower ones.
  TextLabel()->SetGradient({colorTop, colorTop, colorBottom, colorBottom});
  return *this;
}

BattleHudComponent& BattleHudComponent::SetImage(const engine::Ref<engine::Sprite>& sprite, float scale) {
  if (!_imageHud) return *this;
  _imageHud->SetSprite(sprite);
  // Without a sprite the image is switched off, and its size is left alone.
  _imageHud->SetEnabled(sprite != nullptr);
  if (sprite) _imageHud->UseNativeSize();
  _imageHud->Transform()->SetLocalScale({scale, scale, scale});
  return *this;
}

BattleHudComponent& BattleHudComponent::SetImage(const engine::Ref<engine::Sprite>& sprite, engine::Vec2 size,
                                                 float scale) {
  // Has to come first, since it sets the sprite's native size. The scale still applies on top: a
  // size of 40 by 40 at scale 0.5 is seen as 20 by 20.
  SetImage(sprite, scale);
  if (_imageHud) _imageHud->RectTransform()->SetSize(size);
  return *this;
}

BattleHudComponent& BattleHudComponent::SetFontSize(float size) {
  TextLabel()->SetFontSize(engine::ToInt(size));
  return *this;
}

BattleHudComponent& BattleHudComponent::SetOutline(engine::Color color, float width) {
  TextLabel()->SetOutlineColor(color);
  TextLabel()->SetOutlineWidth(width);
  return *this;
}

BattleHudComponent& BattleHudComponent::ApplyFitSize() {
  // Measures the text as it stands, so text and font size have to be set before.
  if (_layoutRectTransform) _layoutRectTransform->SetSize(TextLabel()->PreferredSize(TextLabel()->Text()));
  return *this;
}

BattleHudComponent& BattleHudComponent::Clear() {
  SetText("").SetImage({}, 1).SetColor(engine::Color::White(), engine::Color::Black());
  // A fade may have left the piece transparent when it was last used.
  CanvasGroup()->SetAlpha(Define::Battle::Const::MaxAlpha);
  return *this;
}
