#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"

// A card's limit breaks as a row of icons. A count above the highest is logged and changes nothing.
class ArousalIcon : public ComponentUiBase {
public:
  void OnShow() override;
  void OnHide() override { HideIcons(); }

  void SetArousalCount(int count);
  // Marks the steps from the present count up to this one as coming.
  void SetAfterArousalCount(int after);
  void SetDisableState(bool isDisable);
  // Takes the count at the end of the flash.
  void FlashAndSet(int count);
  void ShowIcons();
  void HideIcons();

private:
  engine::Color ColorOfStep(int step) const;

  std::vector<engine::Ref<engine::Image>> _iconList;
  std::vector<engine::Color> _arousalIconColors;  // not gained, then each step; the last also for all of a full row
  engine::Color _afterColor;
  engine::Ref<engine::Image> _flashImage;
  int _arousalCount = 0;
  engine::SubscriptionSlot _disposable;
  FIELDS_ON(ComponentUiBase, _iconList, _arousalIconColors, _afterColor, _flashImage)
};
