#pragma once
#include "game/card/exchange/ExchangeConfirmPopupBase.h"
#include "game/rune/fwd.h"

// Shows what the picked runes would give, asks again for a UR, and sends them. Its button waits for the server's table.
class RuneExchangeConfirmPopup : public ExchangeConfirmPopupBase {
public:
  void OnInitialization() override;
  RuneExchangeConfirmPopup& SetSelectedRunes(RuneRecords runes);

  // Rune by rune. One without a row in the table gives none.
  static ItemRecords ItemsOf(const RuneRecords& runes, const CorvaneServer::RuneGetExchangeInfoResponse& table);

private:
  void ShowPreview();
  engine::Routine AskAndExecute();
  bool FlashesEmptyRarities() const override { return false; }
  void OnCompleted() override;

  engine::Ref<RuneExchangeData> _runeExchangeData;
  engine::Ref<RuneController> _runeController;
  RuneRecords _selectedRunes;
  FIELDS_ON(ExchangeConfirmPopupBase)
};
