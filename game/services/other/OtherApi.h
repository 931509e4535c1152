/*
 * Declares the server call that supplies the first screen's menu.
 */
#pragma once
#include "game/net/ApiBase.h"

class OtherApi : public ApiBase {
public:
  ApiCall<CorvaneServer::OtherFirstScreenResponse> GetOtherFirstScreenList() const;
};
