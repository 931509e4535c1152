#pragma once
#include "game/team/profile/ProfilePanelBase.h"

// What the popup of another player shows. It frees the character when it goes.
class ProfilePanel : public ProfilePanelBase {
public:
  void OnHide() override;
  FIELDS_ON(ProfilePanelBase)
};
