#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// The details of goods: as high as they are, up to a limit from which on they scroll.
class ShopConfirmPopupScroller : public ComponentUiBase {
public:
  void OnInitialization() override;
  // Fits itself to what it has been filled with, and stands at the top.
  void OnShow() override;

private:
  float _maxScrollerHeight = 0;
  engine::Ref<ScrollInitializer> _initializer;
  engine::Ref<engine::ScrollView> _scrollRect;
  FIELDS_ON(ComponentUiBase, _maxScrollerHeight, _initializer, _scrollRect)
};
