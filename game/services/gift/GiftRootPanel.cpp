#include "game/services/gift/GiftRootPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/gift/GiftData.h"
#include "game/widgets/button/BadgeCountIcon.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(GiftRootPanel);

void GiftRootPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_itemPanel, _cardPanel, _runePanel, _tabGroup});
  for (const Badge& badge : _badges) {
    badge.Icon->Initialization();
    // All that wait there, also those whose pages have not been read yet.
    RootWindow->GetData<GiftData>()->Of(badge.Category).Gifts.Subscribe(*this, [icon = badge.Icon](const auto& gifts) {
      icon->SetBadgeCount(gifts->Pager->Count);
    });
  }
}

void GiftRootPanel::OnShow() {
  _tabGroup->Show();
  _tabGroup->ActivateTabIndex(0);
}
