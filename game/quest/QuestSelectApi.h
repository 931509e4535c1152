#pragma once
#include "game/net/ApiBase.h"

// The choice of a quest. So far only what the boot asks of an unfinished battle.
class QuestSelectApi : public ApiBase {
public:
  ApiCall<CorvaneServer::QuestSelectorGetNotFinishedResponse> GetNotFinished() const;
  ApiCall<> QuestBattleRetire() const;
};
