#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Puts the caret of the input field beside it to a fixed place whenever the field is selected.
class FixInputFieldCaret : public CorvaneBehaviour {
public:
  void OnInitialization() override;

private:
  void PlaceCaret();

  engine::Vec2 _caretAnchor;
  FIELDS_ON(CorvaneBehaviour, _caretAnchor)
};
