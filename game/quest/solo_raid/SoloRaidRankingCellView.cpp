/*
 * Fills one row of the ranking with the player, the score, the place, a medal and the units used.
 * The place and the medal both come from the row's index, the rest from the record.
 */
#include "game/quest/solo_raid/SoloRaidRankingCellView.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Quests.h"
#include "game/quest/enemy/QuestRecommendedThumbnailCell.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SoloRaidRankingCellView);

void SoloRaidRankingCellView::SetData(const SoloRaidRankingCellData& data) {
  ShowUser(data.RankingData->UserInfo);
  _scoreText->SetText(std::to_string(data.RankingData->MaxScore));
  _rankingText->SetText(std::to_string(data.DataIndex + 1));
  // With four sprites, indexes 0 to 2 get their own and 3 and above share the last. There must be
  // at least one sprite, since size() - 1 would wrap round for an empty list.
  _medalImage->SetSprite(_medalSprites[std::min<size_t>(data.DataIndex, _medalSprites.size() - 1)]);
  QuestRecommendedThumbnailCell::ShowUnits(_dressCellList, data.RankingData->UnitList);
  _noUnitDataText->SetActive(data.RankingData->UnitList.empty());
}

void SoloRaidRankingCellView::ShowUser(const engine::Rec<CorvaneServer::UserProfileResponse>& user) {
  _userIcon->SetAnimation(false).Load(user->UserIconAssetName);
  _lvText->SetText(std::to_string(user->UserLv));
  _nameText->SetText(user->UserName);
  _akaText->SetText(Define::DisplayAka(user));
  _userIconButton->Initialization();
  // A player without an icon name has no button, and so no way to the profile from here.
  _userIconButton->SetVisible(!user->UserIconAssetName.empty());
  // A cell can be filled again for another player, so the click is held in a slot and not added as
  // one more subscription.
  _clickUserIconDisposable.Subscribe(_userIconButton->OnEnabledClickAsObservable(), *this,
                                     [user] { Common::PopUp().UserProfile(user->UserId); });
}
