#pragma once
#include "game/card/core/ICardListData.h"
#include "game/framework/component/DataBase.h"

// The cards of a window, and what the server has told about raising one of them.
class CardData : public DataBase, public ICardListData {
public:
  engine::Rx<engine::Rec<CorvaneServer::CardGetResetCardListResponse>> ResetCardListResponse;
  engine::Rx<engine::Rec<CorvaneServer::CardConfirmResetResponse>> CardConfirmResetResponse;
  engine::Rx<engine::Rec<CorvaneServer::CardGetEnhanceInfoResponse>> EnhancementCardInfo;
  engine::Rx<engine::Rec<CorvaneServer::CardGetSkillEnhanceInfoResponse>> EnhancementSkillInfo;
  engine::Rx<engine::Rec<CorvaneServer::CardGetArousalInfoResponse>> ArousalInfo;
  int SelectingSkillSlot = 0;  // stays from card to card

  FIELDS_ON(DataBase)
};
