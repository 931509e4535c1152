/*
 * Asks for a rune by its id and shows it in a popup once the answer is there. The popup owns the
 * subscription and is filled before it is shown.
 */
#include "game/rune/info/RuneInfoPopup.h"

#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneController.h"
#include "game/rune/info/RuneInfoPanel.h"

REGISTER(RuneInfoPopup);

void RuneInfoPopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_runeInfoPanel}); }

RuneInfoPopup& RuneInfoPopup::SetData(const RuneRecord& rune) {
  _runeInfoPanel->SetRuneData(rune).Show();
  return *this;
}

void PopUpManager::RuneInfo(int runeId) {
  engine::Ref<RuneInfoPopup> popUp = CommonPopUp()->RuneInfoPopup;
  RuneController()->GetRuneByUserRuneId(runeId).Subscribe(*popUp, [=, this](const auto& answer) {
    // A rune that is gone comes back without a name, and the player gets the error instead of an
    // empty panel.
    if (answer->Rune->Name.empty()) return Error("すでに分解済みの法珠です。").Show();
    SetLayer(popUp).SetData(answer->Rune).Show();
  });
}
