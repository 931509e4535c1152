#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

namespace Corvane::Framework {

// A mark with a number, which is there only while that is above 0.
class BadgeCountIcon : public ComponentUiBase {
public:
  void Initialization() override;
  void OnShow() override;
  void OnHide() override;

  int BadgeCount() const { return _badgeCount.Value(); }
  // Draws it in any case.
  void SetBadgeCount(int count) { _badgeCount.SetForced(count); }
  // Any other text; none hides the mark.
  void SetBadgeCountText(const std::string& text);

private:
  void ShowCount(int count);

  engine::Ref<engine::SceneObject> _badgeObject;
  engine::Ref<engine::TextGraphic> _badgeText;
  engine::Rx<int> _badgeCount;
  FIELDS_ON(ComponentUiBase, _badgeObject, _badgeText)
};

}  // namespace Corvane::Framework
