/*
 * Declares one entry of the reward table. InviteCampaignPopup holds a list of these, initializes
 * them once and refills them with each campaign.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// How many friends earn which reward.
class InviteRewardItemCell : public ComponentUiBase {
public:
  void SetData(const CorvaneServer::InviteCampaignRewardItemResponse& entry);

private:
  engine::Ref<engine::TextGraphic> _numberText, _rewardNameText;
  engine::Ref<ImageLoader> _rewardIconImageLoader;
  FIELDS_ON(ComponentUiBase, _numberText, _rewardNameText, _rewardIconImageLoader)
};
