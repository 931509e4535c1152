/*
 * Copies one reward of a campaign into its cell: the number of friends, the name and the icon.
 */
#include "game/services/other/invite/InviteRewardItemCell.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Campaigns.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(InviteRewardItemCell);

void InviteRewardItemCell::SetData(const CorvaneServer::InviteCampaignRewardItemResponse& entry) {
  // Already text in the record, so it needs no conversion.
  _numberText->SetText(entry.InviteNum);
  _rewardNameText->SetText(entry.Name);
  _rewardIconImageLoader->Load(entry.IconAssetName);
}
