/*
 * Declares the team icon popup, which turns picked indices into icon records.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/icon/IconSelectPopupBase.h"

class TeamIconSelectPopup : public IconSelectPopupBase {
public:
  TeamIconSelectPopup& SetData(const std::vector<engine::Rec<CorvaneServer::TeamIconResponse>>& iconList,
                               int selectedIconId);

private:
  void OnPicked(int index) override;
  void OnConfirmed(int index) override;

  /* In the same order as the names given to SetIcons, so one index fits both. */
  std::vector<engine::Rec<CorvaneServer::TeamIconResponse>> _icons;
  FIELDS_ON(IconSelectPopupBase)
};
