#pragma once
#include "game/net/records/fwd.h"

// The classes of this folder; see game/framework/fwd.h.
class BattleApiController;
class BattleController;
class BattleControllerBase;
class BattleQuery;
class BattleStateBase;
class BattleStateController;
class BattleStatus;
class BattleTimeScaleController;
class BattleWindow;
