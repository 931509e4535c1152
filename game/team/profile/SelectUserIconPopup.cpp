/*
 * Turns the player's icons into the list of asset names that the base popup shows, and turns the
 * confirmed index back into a record. Both lists must keep the same order.
 */
#include "game/team/profile/SelectUserIconPopup.h"

#include "game/framework/window/WindowBase.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/MyProfileController.h"

REGISTER(SelectUserIconPopup);

SelectUserIconPopup& SelectUserIconPopup::SetData(std::vector<UserIconRecord> iconList,
                                                  const std::string& userIconAssetName) {
  _iconList = std::move(iconList);
  std::vector<std::string> assetNames;
  int inUse = None;
  for (const UserIconRecord& icon : _iconList) {
    // The size before the push is the index of this icon: with a, b, c and b in use, it is 1. If
    // no name matches, None stays.
    if (icon->UserIconAssetName == userIconAssetName) inUse = static_cast<int>(assetNames.size());
    assetNames.push_back(icon->UserIconAssetName);
  }
  SetIcons(std::move(assetNames), inUse);
  return *this;
}

void SelectUserIconPopup::OnConfirmed(int index) {
  // The window that holds this popup must have a MyProfileController.
  RootWindow->GetController<MyProfileController>()->ExecuteSetProfileIcon(_iconList[index]);
}
