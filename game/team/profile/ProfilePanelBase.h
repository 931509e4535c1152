#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/profile/fwd.h"
#include "game/widgets/fwd.h"

class PuppetViewer;

// A profile's details beside the character of its favourite card.
class ProfilePanelBase : public SimplePanel {
public:
  // A subclass calls these two first.
  void OnInitialization() override;
  void OnShow() override;

  // Without the own profile there is no scouting.
  void SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted);
  ProfileDetailPanel& DetailPanel() const { return *_profileDetailPanel; }

protected:
  engine::Ref<PuppetViewer> _firstPuppetView;  // takes one of the viewers' worlds with its first character

private:
  void ShowFavoriteCard(const CorvaneServer::CardUserCardNoDetailResponse& card);

  engine::Ref<ProfileDetailPanel> _profileDetailPanel;
  engine::Ref<RarityIcon> _rarityIcon;
  engine::Ref<engine::TextGraphic> _cardNameText;
  FIELDS_ON(SimplePanel, _profileDetailPanel, _firstPuppetView, _rarityIcon, _cardNameText)
};
