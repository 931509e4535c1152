#pragma once
#include "game/battle/hud/numbers/BattleHudComponentBase.h"

// A floating text, with a picture where its template has one.
class BattleHudComponent : public BattleHudComponentBase {
public:
  // The one on its own object, unless the layout names another.
  engine::Ref<engine::RichText> TextLabel() const;

  BattleHudComponent& SetText(const std::string& text);
  BattleHudComponent& SetColor(engine::Color faceColor, engine::Color outlineColor);
  BattleHudComponent& SetVerticalColor(engine::Color colorTop, engine::Color colorBottom);
  // At its own size.
  BattleHudComponent& SetImage(const engine::Ref<engine::Sprite>& sprite, float scale);
  BattleHudComponent& SetImage(const engine::Ref<engine::Sprite>& sprite, engine::Vec2 size, float scale);
  BattleHudComponent& SetFontSize(float size);
  BattleHudComponent& SetOutline(engine::Color color, float width);
  // What lies around the text takes its size.
  BattleHudComponent& ApplyFitSize();
  BattleHudComponent& Clear();

private:
  engine::Ref<engine::Image> _imageHud;
  engine::Ref<engine::RichText> _textLabelComponent;
  engine::Ref<engine::RectTransform> _layoutRectTransform;
  FIELDS_ON(BattleHudComponentBase, _imageHud, _textLabelComponent, _layoutRectTransform)
};
