#pragma once
#include "game/team/icon/IconSelectPopupBase.h"
#include "game/team/profile/fwd.h"

// The icons that the player owns, to pick the one that others see.
class SelectUserIconPopup : public IconSelectPopupBase {
public:
  SelectUserIconPopup& SetData(std::vector<UserIconRecord> iconList, const std::string& userIconAssetName);

private:
  void OnConfirmed(int index) override;

  std::vector<UserIconRecord> _iconList;
  FIELDS_ON(IconSelectPopupBase)
};
