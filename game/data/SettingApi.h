/*
 * Declares the server calls that SettingController uses for settings.
 */
#pragma once
#include "game/net/ApiBase.h"

class SettingApi : public ApiBase {
public:
  ApiCall<CorvaneServer::SettingResponse> SettingGet();
  ApiCall<> SettingSet(const CorvaneServer::SettingSetRequest& request);
};
