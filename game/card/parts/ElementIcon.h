#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Kinds.h"

class ElementIcon : public ComponentUiBase {
public:
  // It hides for All. The picture stays for an element without one.
  void SetElement(CorvaneServer::ElementKind element);

private:
  engine::Ref<engine::Image> _icon;
  std::vector<engine::Ref<engine::Sprite>> _sprites;  // from Neutral on
  FIELDS_ON(ComponentUiBase, _icon, _sprites)
};
