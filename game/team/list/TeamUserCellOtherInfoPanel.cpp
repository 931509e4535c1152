/*
 * Copies a player's secondary figures from the profile record into an icon and three texts. It
 * keeps nothing of the record, so each refill of the row must call SetData again.
 */
#include "game/team/list/TeamUserCellOtherInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "game/team/TeamText.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamUserCellOtherInfoPanel);

void TeamUserCellOtherInfoPanel::OnInitialization() { _sabbathIcon->Initialization(); }

void TeamUserCellOtherInfoPanel::SetData(const CorvaneServer::UserProfileResponse& user) {
  _sabbathIcon->Load(user.SabbathRank->SabbathRankAssetName);
  _sabbathPointText->SetText(std::to_string(user.SabbathRank->Score));
  _lastLoginText->SetText(user.LastLoginTime);
  // Zero days leaves the text blank, while 12 is passed as "12" to the EnrollmentDates text.
  int days = user.Team->EnrollmentDates;
  _enrollmentDatesText->SetText(days == 0 ? "" : TeamText("EnrollmentDates", std::to_string(days)));
}
