/*
 * Asks whether a rune should go on the selected card and then sends the request. SetBaseRune has
 * to run first with the rune worn now, because SetAfterRune reads it to choose the layout, the
 * question and the panel to fill. A tap on the execute button starts AskAndExecute, which asks
 * once more if a rune would be lost and then moves or equips the chosen one.
 */
#include "game/rune/equip/RuneSettingConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/core/define/Card.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneSettingConfirmPopup);

namespace {

// Two answers give four questions. A rune from another card gets a first line that says so and a
// last line about the bells, around the part that depends on overwriting.
std::string EquipQuestion(bool overwrites, bool isMoved) {
  if (!isMoved) {
    return overwrites ? "法珠を<color=#E12223>上書き</color>して保存します。\nよろしいですか？"
                      : "法珠を装着します。\nよろしいですか？";
  }
  return std::string("他のドレスに装着中の法珠を選択しています。\n") +
         (overwrites ? "選択した法珠を外し、現在の法珠に<color=#E12223>上書き</color>して保存しますか?"
                     : "選択した法珠を外し、現在のドレスに装着しますか?") +
         "\n法珠を外すにはベルを消費します。";
}

}  // namespace

void RuneSettingConfirmPopup::OnInitialization() {
  InitializationUis({_equipedRunePanel, _emptyAfterRunePanel, _equipedAfterRunePanel, _executeButton, _consumeInfo});
  _consumeInfo->SetKind(ConsumeInfoPanel::CurrencyKind::Bell);
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, AskAndExecute()); });
}

RuneSettingConfirmPopup& RuneSettingConfirmPopup::SetBaseRune(const RuneRecord& rune) {
  _baseRune = rune;
  bool isEmpty = Define::IsEmpty(rune);
  _equipedRunePanel->SetRuneData(rune);
  _emptyRoot->SetActive(isEmpty);
  _equipedRoot->SetActive(!isEmpty);
  _overwriteAlert->SetActive(!isEmpty);
  return *this;
}

RuneSettingConfirmPopup& RuneSettingConfirmPopup::SetAfterRune(const RuneRecord& rune) {
  _afterRune = rune;
  bool overwrites = !Define::IsEmpty(_baseRune), isMoved = RuneUtility::IsWorn(rune);
  (overwrites ? _equipedAfterRunePanel : _emptyAfterRunePanel)->SetRuneData(rune);
  // A moved rune needs more room, for a question of three lines instead of two and for the bell
  // panel. The default heights are 500 and 390.
  RectTransform()->SetHeight(isMoved ? _changeRuneHeight : _defaultHeight);
  _confirmText->SetText(EquipQuestion(overwrites, isMoved));
  _consumeInfo->SetValue(rune->UnequipBellCost, Common::Data().User().Bell.Value());
  _consumeInfo->SetVisible(isMoved);
  // Bells are spent only to take a rune off another card, so a shortage blocks only a moved rune.
  // At a cost of 500 with 300 bells, a worn rune turns the button off and a free one leaves it on.
  _executeButton->SetInteractable(!isMoved || !_consumeInfo->IsNotEnough());
  return *this;
}

engine::Routine RuneSettingConfirmPopup::AskAndExecute() {
  // Lives until the coroutine ends, so it spans the question and the call, and ends on the early
  // return too.
  Hold lock = Hold::Button(_executeButton);
  if (!Define::IsEmpty(_baseRune)) {
    const char* warning =
        "法珠を上書きしようとしています。\n本当に実行しますか?\n<size=16>"
        "\n※既に設定されている法珠は\n消失してしまいます</size>";
    // A refusal leaves here, before any request is made.
    if (!co_await Common::PopUp().Select(warning).Ask()) co_return;
  }
  engine::Ref<CardController> cards = CardHost::Controller(RootWindow);
  ApiCall<> call = RuneUtility::IsWorn(_afterRune) ? cards->ChangeRune(_afterRune) : cards->EquipRune(_afterRune);
  co_await call;
  // Stays off until the next SetAfterRune decides it again.
  _executeButton->SetInteractable(false);
}
