#pragma once
#include "game/card/core/CardApi.h"
#include "game/framework/component/ControllerBase.h"

// Fetches a card for the popup that all screens share. The request leaves at once; the stream speaks when the answer
// holds the card that was asked for.
class CardPopupController : public ControllerBase {
public:
  engine::Stream<CardRecord> GetCardByMouko(const std::string& moukoId, int arousal, int lv);
  engine::Stream<CardRecord> GetCardByUserCardId(int userCardId);

private:
  CardApi _cardApi;
  FIELDS_ON(ControllerBase)
};
