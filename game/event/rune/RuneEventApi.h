/*
 * Declares the server calls behind RuneEventController. The class adds no state of its own, so its
 * methods are const.
 */
#pragma once
#include "game/net/ApiBase.h"

class RuneEventApi : public ApiBase {
public:
  ApiCall<CorvaneServer::RuneEventTopResponse> GetRuneEventTop() const;
  ApiCall<CorvaneServer::RuneEventGetRuneGenerateInfoResponse> GetRuneGenerateInfo() const;
  ApiCall<CorvaneServer::RuneEventGenerateRuneResponse> GenerateRune(
      const CorvaneServer::RuneEventGenerateRuneRequest& request) const;
};
