/*
 * Shares the latest list and article between controller and views, which subscribe to them, along
 * with the id the window should open on.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/Information.h"

class InformationData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::InformationGetInformationListResponse>> InformationList;
  engine::Rx<engine::Rec<CorvaneServer::InformationGetInformationDescriptionByIdResponse>> DescriptionById;
  int TransitionInformationId = 0;  // the article to open on; 0: the first
  FIELDS_ON(DataBase)
};
