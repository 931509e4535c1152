/*
 * Adds place, medal and own-row highlight to the user row.
 */
#include "game/arena/records/SabbathRankingCellView.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"

REGISTER(SabbathRankingCellView);

void SabbathRankingCellView::SetData(const SabbathUserRecord& user, bool isMyData) {
  ShowUser(user->UserInfo, CorvaneServer::SabbathUserKind::User);
  int place = user->UserInfo->SabbathRank->Ranking;
  _rankingText->SetText(std::to_string(place));
  _rankingText->SetColor(isMyData ? _myRankingColor : engine::Color::White());
  // Place 1 takes sprite 0. With four sprites, place 10 gives min(9, 3), so the last one.
  _medalImage->SetSprite(_medalSprites[std::min<size_t>(place - 1, _medalSprites.size() - 1)]);
  _myRowObject->SetActive(isMyData);
}
