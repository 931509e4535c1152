#pragma once
#include <string>

#include "engine/object/Ref.h"
#include "engine/reflect/Fields.h"
#include "game/widgets/fwd.h"

// A part of popups: how much one has now, how much after, and the difference.
class MoukoAmountOfChange {
public:
  void Show();
  void Hide();
  void SetData(const std::string& assetName, int beforeValue, int afterValue);

private:
  engine::Ref<engine::SceneObject> _body;
  engine::Ref<ImageLoader> _icon;
  engine::Ref<engine::TextGraphic> _beforeText;
  engine::Ref<engine::TextGraphic> _afterText;
  FIELDS(_body, _icon, _beforeText, _afterText)
};
