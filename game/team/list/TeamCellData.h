#pragma once
#include "game/framework/fwd.h"
#include "game/net/records/fwd.h"

// A row outlives the cells that show it, so its cell notes there what the player has done.
struct TeamCellData {
  virtual ~TeamCellData() = default;

  engine::Ref<WindowBase> RootWindow;
  int DataIndex = 0;  // its place when the list was built: who it is, not where it stands
};

struct TeamTeamCellData : TeamCellData {
  engine::Rec<CorvaneServer::TeamProfileResponse> Data;
  bool HasSendJoinOffer = false;
};

struct TeamUserCellData : TeamCellData {
  engine::Rec<CorvaneServer::UserProfileResponse> Data;
  bool HasScouted = false;
};
