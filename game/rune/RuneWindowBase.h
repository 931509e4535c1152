#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/net/ApiCall.h"
#include "game/rune/fwd.h"

// A window behind the hub of cards that lists the player's runes.
class RuneWindowBase : public WindowBase {
public:
  void OnInitialization() override;
  void Return() override;

  virtual engine::Ref<IRuneListData> RuneListData() = 0;

protected:
  // The window is ready when this is over, in whatever way.
  virtual ApiCall<CorvaneServer::RuneGetUserRuneListResponse> FetchRunes() = 0;
  static void ShowEdge(const std::string& title, const std::string& guide);

  FIELDS_ON(WindowBase)
};
