#pragma once
#include "engine/fwd.h"
#include "engine/object/Component.h"
#include "engine/text/TextGraphic.h"
#include "game/debug/panel/DebugEntry.h"

// The controls of one entry; each kind has a layout with those that it needs. Its object bears the entry's name.
class DebugEntryView : public engine::Component {
public:
  void SetEntry(DebugEntry entry);
  // The game may change a value too.
  void OnUpdate() override;

private:
  void SetNumber(double value);

  engine::Ref<engine::TextGraphic> _nameText, _valueText;
  engine::Ref<engine::Button> _button, _minusButton, _plusButton;
  engine::Ref<engine::SceneObject> _onObject;
  engine::Ref<engine::Slider> _slider;
  DebugEntry _entry;
  bool _isFollowing = false;  // the slider is moved by the value, not by a hand
  FIELDS(_nameText, _valueText, _button, _minusButton, _plusButton, _onObject, _slider)
};
