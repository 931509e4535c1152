#pragma once
#include "game/event/rune/RuneEventApi.h"
#include "game/framework/component/ControllerBase.h"

class RuneEventData;

class RuneEventController : public ControllerBase {
public:
  ApiCall<CorvaneServer::RuneEventTopResponse> GetRuneEventTop();
  // Its answer empties the slots.
  ApiCall<CorvaneServer::RuneEventGetRuneGenerateInfoResponse> GetRuneEventGenerateInfo();
  // Asks, twice with the drug, then generates and starts the show.
  engine::Routine GenerateWithConfirm();

private:
  engine::Routine GenerateRune();
  RuneEventData& Data() const;

  RuneEventApi _api;

  FIELDS_ON(ControllerBase)
};
