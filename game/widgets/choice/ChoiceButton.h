#pragma once
#include "game/widgets/button/SimpleButton.h"

// A button that shows what has been chosen from its list.
class ChoiceButton : public SimpleButton {
public:
  // Without a sprite the picture stays.
  void ChangeView(const std::string& text, const engine::Ref<engine::Sprite>& sprite);

protected:
  engine::Ref<engine::TextGraphic> _text;
  engine::Ref<SimpleButtonImage> _image;
  FIELDS_ON(SimpleButton, _text, _image)
};
