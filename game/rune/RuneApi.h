/*
 * Declares the rune calls to the server, with the answer's type fixed by each method's return
 * type. The methods are const and the class adds no state of its own.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/ApiCall.h"

class RuneApi : public ApiBase {
public:
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> GetUserRuneList() const;
  ApiCall<CorvaneServer::RuneGetRuneByMoukoResponse> GetRuneByMouko(
      const CorvaneServer::RuneGetRuneByMoukoRequest& request) const;
  ApiCall<CorvaneServer::RuneGetRuneByUserRuneIdResponse> GetRuneByUserRuneId(
      const CorvaneServer::RuneGetRuneByUserRuneIdRequest& request) const;
  ApiCall<CorvaneServer::RuneGetExchangeInfoResponse> GetExchangeInfo() const;
  ApiCall<> Exchange(const CorvaneServer::RuneExchangeRequest& request) const;
};
