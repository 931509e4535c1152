#pragma once
#include "game/widgets/choice/ChoiceButton.h"

// Its picture is an arrow that stands on its head while the list is open.
class ComboBoxButton : public ChoiceButton {
public:
  void Initialization() override;

  void SetButtonImageWhenOpenList() { SetArrow(-1); }
  void SetButtonImageWhenCloseList() { SetArrow(1); }
  // None without a picture.
  engine::Ref<engine::Transform> ImageTransform() const;

private:
  void SetArrow(float height);
  FIELDS_ON(ChoiceButton)
};
