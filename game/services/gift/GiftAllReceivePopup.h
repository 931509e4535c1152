#pragma once
#include "game/battle/result/reward/ResultMoukoListPopup.h"

// What receiving all gifts has brought. It tells when cards had to stay behind.
class GiftAllReceivePopup : public ResultMoukoListPopup {
public:
  GiftAllReceivePopup& SetData(const CorvaneServer::GiftReceiveBatchResponse& receiveGiftBatch, bool isCard);

private:
  engine::Ref<engine::SceneObject> _maxCardCountInfo;
  FIELDS_ON(ResultMoukoListPopup, _maxCardCountInfo)
};
