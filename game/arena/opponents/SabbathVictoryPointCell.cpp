/*
 * Shows the victory reward of one rank as icon, name and item. The reward cell is initialized once
 * in OnInitialization, and SetData then converts the server's reward for it.
 */
#include "game/arena/opponents/SabbathVictoryPointCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Arena.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SabbathVictoryPointCell);

void SabbathVictoryPointCell::OnInitialization() { _rewardCell->Initialization(); }

void SabbathVictoryPointCell::SetData(const engine::Rec<CorvaneServer::SabbathVictoryRewardResponse>& data) {
  _rankImageLoader->Load(data->SabbathRankAssetName);
  _nameText->SetText(data->SabbathRankName);
  _rewardCell->SetMouko(Define::ToMouko(data->Reward));
}
