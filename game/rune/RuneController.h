#pragma once
#include "game/card/core/CardApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/rune/RuneApi.h"
#include "game/rune/fwd.h"

// The server's actions for the exchange window, and the one rune that the shared popup shows.
class RuneController : public ControllerBase {
public:
  // In any window.
  ApiCall<CorvaneServer::RuneGetRuneByUserRuneIdResponse> GetRuneByUserRuneId(int userRuneId);

  // In the exchange window only.
  ApiCall<CorvaneServer::RuneGetUserRuneListResponse> GetRuneList();
  ApiCall<CorvaneServer::RuneGetExchangeInfoResponse> GetExchangeInfo();
  ApiCall<> ExecuteExchange(const CorvaneServer::RuneExchangeRequest& request);
  // Takes it off whichever card wears it, and reloads the list.
  engine::Routine UnEquipRune(RuneRecord rune);
  // After that, when the list is new.
  engine::Stream<> OnUnEquipRuneObservable() const { return _onUnEquipRune; }

private:
  RuneExchangeData& Data() const;

  RuneApi _runeApi;
  CardApi _cardApi;
  engine::Subject<> _onUnEquipRune;
  FIELDS_ON(ControllerBase)
};
