/*
 * Shows one day's reward and marks it as received, either directly through SetItemState or when
 * the flash handed over by SetAnimation lands.
 */
#include "game/services/login/LoginBonusRewardItem.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Campaigns.h"
#include "game/services/login/LoginBonusRewardAnimation.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(LoginBonusRewardItem);

void LoginBonusRewardItem::OnInitialization() {
  _rewardImage->Initialization();
  SetItemState(false);
}

void LoginBonusRewardItem::SetData(const CorvaneServer::LoginBonusItemResponse& response) {
  _amountText->SetText("x" + std::to_string(response.Amount));
  // An amount of 0 shows the picture alone.
  _amountText->SceneObject()->SetActive(response.Amount != 0);
  _rewardImage->Load(response.IconAssetName);
}

void LoginBonusRewardItem::SetAnimation(const engine::Ref<LoginBonusRewardAnimation>& rewardAnimation) {
  // Changes the order in the scene but not in the panel's _rewardItems, which stay sorted by day.
  Transform()->MoveLast();
  rewardAnimation->Transform()->SetParent(_animationRoot, false);
  rewardAnimation->Transform()->SetLocalPosition({0, 0, 0});
  _flash.Subscribe(rewardAnimation->OnItemFlashed.AsStream(), *this, [this](bool hasFlashed) {
    // The false at the start of a run leaves an existing mark alone, as on day 10 of 7.
    if (hasFlashed) SetItemState(true);
  });
}
