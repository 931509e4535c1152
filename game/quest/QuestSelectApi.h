#pragma once
#include "game/net/ApiBase.h"

// The choice of a quest. So far only what the boot asks of an unfinished battle.
class QuestSelectApi : public ApiBase {
public:
  engine::Stream<ApiResult<>> GetNotFinished() const;
  engine::Stream<ApiResult<>> QuestBattleRetire() const;
};
