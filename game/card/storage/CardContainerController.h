#pragma once
#include "game/card/fwd.h"
#include "game/card/storage/CardContainerApi.h"
#include "game/framework/component/ControllerBase.h"

class CardContainerGroupData;

// Each answer replaces both lists of the storage; a move also takes the ticks off its side.
class CardContainerController : public ControllerBase {
public:
  ApiCall<CorvaneServer::CardContainerGetListResponse> GetUserContainerCardList();
  ApiCall<CorvaneServer::CardContainerPushResponse> ContainerPush(const std::vector<int>& userCardIds);
  ApiCall<CorvaneServer::CardContainerPullResponse> ContainerPull(const std::vector<int>& userCardIds);

private:
  CardContainerGroupData& Data() const;
  void TakeLists(const CardRecords& owned, const CardRecords& stored);

  CardContainerApi _cardContainerApi;
  FIELDS_ON(ControllerBase)
};
