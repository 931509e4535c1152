/*
 * Holds the first screen and the current lottery, whose kind and id LotteryController sends with a
 * detail or draw request.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Campaigns.h"

class LotteryData : public DataBase {
public:
  // The button of the Other menu.
  engine::Rx<engine::Rec<CorvaneServer::LotteryFirstScreenResponse>> LotteryFirstScreenResponse;
  std::string CurrentLotteryId;
  int CurrentLotteryKind = 0;
  FIELDS_ON(DataBase)
};
