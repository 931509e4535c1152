#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class LoginBonusRewardAnimation;

// The slot of one day.
class LoginBonusRewardItem : public ComponentUiBase {
public:
  void OnInitialization() override;

  void SetData(const CorvaneServer::LoginBonusItemResponse& response);
  void SetItemState(bool isReceived) { _gotMark->SetActive(isReceived); }
  // It is today's: it lies above the other slots, and the flash marks it.
  void SetAnimation(const engine::Ref<LoginBonusRewardAnimation>& rewardAnimation);

private:
  engine::Ref<engine::TextGraphic> _amountText;
  engine::Ref<ImageLoader> _rewardImage;
  engine::Ref<engine::SceneObject> _gotMark;
  engine::Ref<engine::Transform> _animationRoot;
  engine::SubscriptionSlot _flash;
  FIELDS_ON(ComponentUiBase, _amountText, _rewardImage, _gotMark, _animationRoot)
};
