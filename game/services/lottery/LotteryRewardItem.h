#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"

// A rank, its prize, and how many can win it.
class LotteryRewardItem : public ComponentUiBase {
public:
  void SetData(const CorvaneServer::LotteryRewardItemResponse& response);

private:
  engine::Ref<engine::TextGraphic> _rankText, _nameText, _winningNumberText;
  float _unlimitedSignSize = 1.4f;
  FIELDS_ON(ComponentUiBase, _rankText, _nameText, _winningNumberText, _unlimitedSignSize)
};
