#pragma once
#include "game/framework/component/ControllerBase.h"

// The player's status comes with the header of every answer, so there is nothing to ask the server for.
class PlayerStatusController : public ControllerBase {
public:
  void GetUserByUserId(const std::string& /*userId*/) {}
  FIELDS_ON(ControllerBase)
};
