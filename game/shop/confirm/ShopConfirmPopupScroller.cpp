/*
 * Sizes the scroll area to its content on every show.
 */
#include "game/shop/confirm/ShopConfirmPopupScroller.h"

#include <algorithm>

#include "engine/ui/LayoutGroups.h"
#include "engine/ui/ScrollView.h"
#include "game/widgets/list/ScrollInitializer.h"

REGISTER(ShopConfirmPopupScroller);

void ShopConfirmPopupScroller::OnInitialization() { _initializer->Initialization(); }

void ShopConfirmPopupScroller::OnShow() {
  engine::Ref<engine::RectTransform> content = _scrollRect->Content();
  // Rebuilt before its height is read, so that the height includes what was just filled in.
  content->SceneObject()->Get<engine::LayoutGroup>()->Rebuild();
  // With a limit of 500, content of 300 gives 300, and content of 800 gives 500.
  RectTransform()->SetHeight(std::min(content->Rect().Height, _maxScrollerHeight));
  _scrollRect->SetVerticalPosition(1);
}
