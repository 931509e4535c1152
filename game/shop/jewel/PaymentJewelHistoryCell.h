#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/fwd.h"

// One purchase: when, and how many of its jewels are left.
class PaymentJewelHistoryCell : public CorvaneBehaviour {
public:
  void SetData(const engine::Rec<CorvaneServer::ItemJewelDetailResponse>& entry);

private:
  engine::Ref<engine::TextGraphic> _dateText;
  engine::Ref<engine::TextGraphic> _amountText;
  FIELDS_ON(CorvaneBehaviour, _dateText, _amountText)
};
