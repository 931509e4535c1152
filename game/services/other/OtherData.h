/*
 * Keeps the latest menu, from which buttons are built and the account link state is read.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Information.h"

class OtherData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::OtherFirstScreenResponse>> OtherFirstScreenResponse;
  FIELDS_ON(DataBase)
};
