/*
 * Loads the first screen's menu into the window's shared data.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/other/OtherApi.h"

class OtherController : public ControllerBase {
public:
  void GetFirstScreenList();

private:
  OtherApi _api;
  FIELDS_ON(ControllerBase)
};
