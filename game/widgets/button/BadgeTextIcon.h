#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// A mark with a short text.
class BadgeTextIcon : public ComponentUiBase {
public:
  void SetBadgeText(const std::string& text);

private:
  engine::Ref<engine::TextGraphic> _badgeText;
  FIELDS_ON(ComponentUiBase, _badgeText)
};

}  // namespace Corvane::Framework
