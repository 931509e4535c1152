/*
 * Shows one reward band: rank icon and name, the lowest score, the range of places and the items.
 * A score of 1500 reads "1500以上", so the bound itself is included.
 */
#include "game/arena/records/SabbathRankRewardCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/arena/SabbathText.h"
#include "game/net/records/Arena.h"
#include "game/widgets/item/ClientMoukoListPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SabbathRankRewardCellView);

void SabbathRankRewardCellView::SetData(const engine::Rec<CorvaneServer::SabbathRankRewardResponse>& data) {
  _rankImageLoader->Load(data->SabbathRankAssetName);
  _nameText->SetText(data->SabbathRankName);
  _scoreText->SetText(std::to_string(data->Score) + "以上");
  _rankText->SetText(SabbathText::PlaceCondition(data->MinRanking, data->MaxRanking));
  // Set up anew on each fill, before the list goes in.
  _moukoListPanel->Initialization();
  _moukoListPanel->SetMoukoList(ToMoukoList(data->RewardList));
  _moukoListPanel->Show();
}
