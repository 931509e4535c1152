/*
 * Runs the rune calls for the exchange window and writes their answers into that window's data,
 * from which the rest of the window can read them. An exchange or an unequip is followed by a
 * fresh GetRuneList, since neither call brings the new list itself. GetRuneByUserRuneId leaves the
 * window's data alone, which is why it works elsewhere too.
 */
#include "game/rune/RuneController.h"

#include "game/audio/SoundManager.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/net/records/Cards.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/exchange/RuneExchangeConfirmPopup.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangePopupScreen.h"
#include "game/rune/exchange/RuneExchangeWindow.h"

REGISTER(RuneController);

RuneExchangeData& RuneController::Data() const { return *RuneExchangeWindow::Of(*this).RuneExchangeData(); }

ApiCall<CorvaneServer::RuneGetRuneByUserRuneIdResponse> RuneController::GetRuneByUserRuneId(int userRuneId) {
  return _runeApi.GetRuneByUserRuneId({userRuneId});
}

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> RuneController::GetRuneList() {
  return _runeApi.GetUserRuneList().OnAnswer(*this, [this](const auto& answer) { Data().RuneList.Set(answer); });
}

ApiCall<CorvaneServer::RuneGetExchangeInfoResponse> RuneController::GetExchangeInfo() {
  return _runeApi.GetExchangeInfo().OnAnswer(*this, [this](const auto& answer) { Data().ConversionInfo.Set(answer); });
}

ApiCall<> RuneController::ExecuteExchange(const CorvaneServer::RuneExchangeRequest& request) {
  return _runeApi.Exchange(request).OnAnswer(*this, [this] {
    // The chosen runes are gone on the server now, so their ids must not stay in the choice for a
    // next request.
    Data().SelectingExchangeUserRuneIdList.clear();
    Common::Sound().PlaySe(Define::Se::Animation::CardExchangeStart);
    GetRuneList();
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::RuneExchange::Execute);
    engine::NextFrame().Subscribe(*this, [this] {
      RuneExchangeWindow::Of(*this).RuneExchangePopupScreen()->RuneExchangeConfirmPopup->CompleteExecute();
    });
  });
}

engine::Routine RuneController::UnEquipRune(RuneRecord rune) {
  // For a rune that no card wears there is nothing to take off: the list is reloaded and
  // _onUnEquipRune stays silent.
  if (!RuneUtility::IsWorn(rune)) {
    GetRuneList();
    co_return;
  }
  co_await _cardApi.UnequipRune({rune->EquippedCard->UserCardId});
  // Clears the card in the list already held, so the rune counts as free before the reload
  // answers.
  RuneUtility::Change(Data(), rune->UserRuneId, [](auto& taken) { taken.EquippedCard.Reset(); });
  co_await GetRuneList().IsAccepted();
  _onUnEquipRune.Next();
}
