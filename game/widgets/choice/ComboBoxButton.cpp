/*
 * Turns the arrow picture over through the sign of its vertical scale, and starts it in the closed
 * position.
 */
#include "game/widgets/choice/ComboBoxButton.h"

#include "game/widgets/button/SimpleButtonImage.h"

void ComboBoxButton::Initialization() {
  if (Initialized) return;
  ChoiceButton::Initialization();
  SetButtonImageWhenCloseList();
}

engine::Ref<engine::Transform> ComboBoxButton::ImageTransform() const {
  return _image ? _image->Transform() : engine::Ref<engine::Transform>();
}

void ComboBoxButton::SetArrow(float height) {
  // The horizontal scale is kept; without a picture nothing happens.
  if (auto arrow = ImageTransform()) arrow->SetLocalScale({arrow->LocalScale().x, height, 1});
}

REGISTER(ComboBoxButton);
