/*
 * Offers the team's icons and sends the confirmed one to the server. While the player chooses, the
 * pick is published in the window's TeamData.
 */
#include "game/team/icon/TeamIconSelectPopup.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/TeamWindow.h"

REGISTER(TeamIconSelectPopup);

TeamIconSelectPopup& TeamIconSelectPopup::SetData(
    const std::vector<engine::Rec<CorvaneServer::TeamIconResponse>>& iconList, int selectedIconId) {
  _icons = iconList;
  std::vector<std::string> assetNames;
  int inUse = None;
  for (auto& icon : _icons) {
    // The size before the push is this icon's place, so the third icon gets 2. An id that is not
    // in the list leaves None.
    if (icon->IconId == selectedIconId) inUse = static_cast<int>(assetNames.size());
    assetNames.push_back(icon->IconAssetName);
  }
  SetIcons(std::move(assetNames), inUse);
  return *this;
}

void TeamIconSelectPopup::OnPicked(int index) {
  // None is -1 and must not reach the vector.
  TeamWindow::Of(*this)->TeamData()->SelectingTeamIconId.Set(
      index == None ? engine::Rec<CorvaneServer::TeamIconResponse>() : _icons[index]);
}

void TeamIconSelectPopup::OnConfirmed(int index) {
  engine::Ref<TeamWindow> window = TeamWindow::Of(*this);
  window->TeamController()->SetIcon(_icons[index]->IconId, window->OnError());
}
