#pragma once
#include "game/net/ApiBase.h"

// The arena. So far only what the boot asks of an unfinished battle.
class SabbathApi : public ApiBase {
public:
  engine::Stream<ApiResult<>> GetNotFinished() const;
  engine::Stream<ApiResult<>> SabbathBattleRetire() const;
};
