/*
 * One call for the birthday skits, made through ApiBase's server.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/records/fwd.h"

class SkitApi : public ApiBase {
public:
  ApiCall<CorvaneServer::BirthdayGetBirthdaySkitResponse> GetBirthdaySkit() const;
};
