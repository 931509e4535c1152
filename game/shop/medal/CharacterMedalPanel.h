#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// One character to choose, with the number of her medals.
class CharacterMedalPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Before its initialisation.
  void SetCharacterKind(CorvaneServer::CharacterKind kind) { _characterKind = kind; }
  const engine::Ref<ToggleButton>& Toggle() const { return _button; }

private:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<ToggleButton> _button;
  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<engine::Image> _backgroundImage;  // dims all but the chosen one
  CorvaneServer::CharacterKind _characterKind{};
  FIELDS_ON(SimplePanel, _text, _button, _thumbnail, _backgroundImage)
};
