/*
 * Holds the category panels behind tabs and lets badges follow the loaded gifts. A badge counts
 * what is loaded, not what the server holds: with 70 gifts waiting and one page of 20 loaded it
 * reads 20.
 */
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
    // The callback gets its own copy of the icon reference, so it does not depend on the entry in
    // _badges.
    RootWindow->GetData<GiftData>()->Of(badge.Category).Gifts.Subscribe(*this, [icon = badge.Icon](const auto& gifts) {
      size_t count = gifts->List.size();
      icon->SetBadgeCountText(count > 0 ? std::to_string(count) : "");
    });
  }
}

void GiftRootPanel::OnShow() {
  _tabGroup->Show();
  _tabGroup->ActivateTabIndex(0);
}
