#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/other/serial/SerialCodeApi.h"

class SerialCodeController : public ControllerBase {
public:
  // Whether the server has taken the code.
  engine::Stream<bool> Entry(const std::string& code);

private:
  SerialCodeApi _api;
  FIELDS_ON(ControllerBase)
};
