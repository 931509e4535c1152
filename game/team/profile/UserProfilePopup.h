#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/team/profile/fwd.h"

// Another player's profile, on any screen. Open it with PopUpManager::UserProfile.
class UserProfilePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // Without the own profile there is no scouting.
  UserProfilePopup& SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted);
  UserProfilePopup& SetScoutButton(const ScoutOffer& offer);

private:
  friend class PopUpManager;
  engine::Routine ShowOnArrival(std::string userId);

  engine::Ref<ProfilePanel> _profilePanel;
  engine::Run _arrival;
  FIELDS_ON(PopUp, _profilePanel)
};
