/*
 * Fills the identity part of a player's row and opens the profile popup from the icon. The click
 * handler captures the panel, not a player, and reads _user at the tap, so it opens whoever
 * SetData was given last.
 */
#include "game/team/list/TeamUserCellProfileInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Teams.h"
#include "game/team/profile/UserProfilePopup.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamUserCellProfileInfoPanel);

void TeamUserCellProfileInfoPanel::OnInitialization() {
  InitializationUis({_userIconButton, _userIcon});
  _userIconButton->Show();
  _userIconButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().UserProfile(_user).SetScoutButton({.IsShown = false}).Show(); });
}

void TeamUserCellProfileInfoPanel::SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& user) {
  using CorvaneServer::TeamRoleKind;
  _user = user;
  _userIcon->Load(user->UserIconAssetName);
  _levelText->SetText(std::to_string(user->UserLv));
  _userNameText->SetText(user->UserName);
  _akaText->SetText(Define::DisplayAka(user));
  // An epithet that is empty or has nothing but spaces hides its object, since the search then
  // finds no other character and returns npos.
  _akaObject->SetActive(_akaText->Text().find_first_not_of(' ') != std::string::npos);
  // An empty TeamId means the player has no team; the role then counts as Member, which shows
  // neither icon.
  TeamRoleKind role = user->Team->TeamId.empty() ? TeamRoleKind::Member : user->Team->Role;
  _captainIcon->SetActive(role == TeamRoleKind::Captain);
  _viceCaptainIcon->SetActive(role == TeamRoleKind::ViceCaptain);
}
