/*
 * Fills the captain's card from a profile. OnInitialization prepares the pictures and the id
 * panel, and SetData then writes every part from the one record, including the rank nested in it.
 */
#include "game/team/detail/TeamCaptainInfoPanelBase.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "game/team/detail/TeamIdPanel.h"
#include "game/widgets/picture/ImageLoader.h"

void TeamCaptainInfoPanelBase::OnInitialization() {
  InitializationUis({_captainIcon, _sabbathRankIcon, _captainIdPanel});
}

void TeamCaptainInfoPanelBase::SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& captain) {
  // A profile without an id stands for no captain. The card is left as it was, so earlier contents
  // are not cleared.
  if (captain->UserId.empty()) return;
  _captainIcon->Load(captain->UserIconAssetName);
  _captainLevelText->SetText(std::to_string(captain->UserLv));
  _captainNameText->SetText(captain->UserName);
  _captainIdPanel->SetData(captain->UserId);
  _akaText->SetText(Define::DisplayAka(captain));
  _sabbathRankIcon->Load(captain->SabbathRank->SabbathRankAssetName);
  _sabbathScoreText->SetText(std::to_string(captain->SabbathRank->Score));
}
