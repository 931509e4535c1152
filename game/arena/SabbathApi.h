#pragma once
#include "game/net/ApiBase.h"

// The arena. So far only what the boot asks of an unfinished battle.
class SabbathApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SabbathGetNotFinishedResponse> GetNotFinished() const;
  ApiCall<> SabbathBattleRetire() const;
};
