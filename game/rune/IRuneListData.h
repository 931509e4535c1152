#pragma once
#include "game/net/records/Runes.h"

// The role of a data object that holds the player's runes.
class IRuneListData {
public:
  engine::Rx<engine::Rec<CorvaneServer::RuneGetUserRuneListResponse>> RuneList;  // absent until the first answer
  engine::Rx<int> SelectingUserRuneCount;                                        // of a multiple choice
  engine::Rx<int> SelectingUserRuneId;  // 0: none; -1: one that the shown list no longer holds

  virtual ~IRuneListData() = default;
};
