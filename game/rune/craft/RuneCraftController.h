#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/rune/RuneApi.h"
#include "game/rune/craft/RuneCraftApi.h"
#include "game/rune/fwd.h"

// The workshop's way to the server. It writes the answers into the window's data.
class RuneCraftController : public ControllerBase {
public:
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> GetRuneList();
  ApiCall<CorvaneServer::RuneCraftGetUserItemListResponse> GetUserItemList();
  void GetEnhanceMainInfo(int userRuneId);
  // One attempt and its show; then it asks for what has changed. A failed call ends it before the show.
  engine::Routine EnhanceMain(int userRuneId, engine::Rec<CorvaneServer::RuneCraftEnhanceMainItemResponse> material);

private:
  RuneCraftData& Data() const;

  RuneApi _runeApi;
  RuneCraftApi _runeCraftApi;
  FIELDS_ON(ControllerBase)
};
