/*
 * Leads from the choice of a material to the outcome of the attempt. SetData stores the rune,
 * empties the slots and asks for the terms, which come back through the window's data into
 * ShowInfo. A toggle's change leads to RefreshExecuteButtonState, which enables the button or
 * notes the reason why not. Execute asks the player and awaits the controller, which by way of the
 * animation controller calls PlayEnhancementAnimation and then RefreshUi on this same popup.
 */
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Common.h"
#include "game/rune/craft/RuneCraftController.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftMainEnhanceAnimationPanel.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RuneCraftMainEnhancePopup);

// Also takes an absent material, whose fields read as defaults; that is how a slot is emptied.
void RuneCraftMainEnhancePopup::EnhanceItemHolder::SetMaterial(const Material& material) {
  EnhanceItem = material;
  SetItem(material->Item);
  NoteText->SetText(Item->Description);
  // Owned over needed: 12 owned and 5 needed give 12 and a smaller /5. Item is the one that
  // SetItem has just set, so that call has to come first.
  CountText->SetText(MetricPrefixUtility::Convert(Item->Amount) + "<size=12>/" +
                     std::to_string(material->ConsumeAmount) + "</size>");
  // The first test is for the empty slot, where both amounts are 0 and the second alone would
  // pass.
  bool isEnough = Item->Amount > 0 && Item->Amount >= material->ConsumeAmount;
  // An empty slot is not enough either, but it gets no mask.
  GrayMask->SetActive(material.Has() && !isEnough);
  Toggle->SetState(isEnough ? ToggleButtonState::Default : ToggleButtonState::DefaultDisabled);
}

void RuneCraftMainEnhancePopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_executeButton, _runeInfoPanel, _consumeInfoPanel, _animationPanel});
  _animationPanel->Hide();
  _consumeInfoPanel->SetKind(ConsumeInfoPanel::CurrencyKind::Bell);
  for (EnhanceItemHolder& holder : _itemHolders) {
    holder.Initialization();
    holder.Toggle->Initialization();
  }
  // A loop of its own, so that no change is heard before all holders are initialised:
  // RefreshExecuteButtonState looks through every one of them.
  for (EnhanceItemHolder& holder : _itemHolders)
    holder.Toggle->OnStateChangedAsObservable().Subscribe(*this, [this] { RefreshExecuteButtonState(); });
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Execute()); });
  _executeButton->OnDisabledClickAsObservable().Subscribe(*this, [this] { ExplainDisabled(); });
  RuneCraftWindow::Of(*this).RuneCraftData()->EnhanceMainInfo.Changes().Subscribe(
      *this, [this](const auto& info) { ShowInfo(info); });
}

RuneCraftMainEnhancePopup& RuneCraftMainEnhancePopup::SetData(const RuneRecord& userRune) {
  // Without a rune there is no id to ask for, and the popup keeps what it had.
  if (!userRune.Has()) return *this;
  _baseRuneData = userRune;
  _runeInfoPanel->SetRuneData(userRune);
  ShowInfo({});  // that of the last rune
  RuneCraftWindow::Of(*this).RuneCraftController()->GetEnhanceMainInfo(userRune->UserRuneId);
  return *this;
}

void RuneCraftMainEnhancePopup::ShowInfo(const engine::Rec<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse>& info) {
  // Set before the slots, because a change of their toggles works out the button's state from it.
  // Absent info reads as not at the maximum and without materials, so both texts go off and the
  // slots are emptied.
  _isMax = info->IsMax;
  _confirmText->SetActive(info.Has() && !_isMax);
  _maxAlertText->SetActive(_isMax);
  std::vector<Material> sorted = info->ConsumeItemList;
  // Makes a material's slot independent of the order in the answer. The sort works on a copy, so
  // the stored answer keeps its own order.
  std::ranges::stable_sort(sorted, {}, [](const Material& material) { return material->Item->MoukoId; });
  // The holder's Id is its place in the sorted list: with two materials, Ids 0 and 1 get them and
  // Id 2 is emptied.
  for (EnhanceItemHolder& holder : _itemHolders)
    holder.SetMaterial(holder.Id < std::ssize(sorted) ? sorted[holder.Id] : Material());
}

// Absent when no toggle is selected, which the button's state relies on to tell NoItemsSelected.
RuneCraftMainEnhancePopup::Material RuneCraftMainEnhancePopup::SelectedMaterial() const {
  for (const EnhanceItemHolder& holder : _itemHolders) {
    if (holder.Toggle->IsSelected()) return holder.EnhanceItem;
  }
  return {};
}

void RuneCraftMainEnhancePopup::RefreshExecuteButtonState() {
  using enum ExecuteButtonState;
  Material material = SelectedMaterial();
  // Has to come before IsNotEnough below, which judges by these two values. With no material the
  // price reads as 0.
  _consumeInfoPanel->SetValue(material->ConsumeBellAmount, Common::Data().User().Bell.Value());
  // The first reason that holds wins: a rune at its maximum is reported as such even when Bell is
  // short too.
  _currentButtonState = _isMax                             ? MaxParameter
                        : _consumeInfoPanel->IsNotEnough() ? NoBell
                        : !material.Has()                  ? NoItemsSelected
                                                           : Default;
  _executeButton->SetInteractable(_currentButtonState == Default);
}

void RuneCraftMainEnhancePopup::ExplainDisabled() {
  switch (_currentButtonState) {
    case ExecuteButtonState::Default:
      return;
    case ExecuteButtonState::MaxParameter:
      return Common::PopUp().Info("最大値のためこれ以上強化できません。").Show();
    case ExecuteButtonState::NoItemsSelected:
      return Common::PopUp().Info("強化に使用する素材を選択してください。").Show();
    case ExecuteButtonState::NoBell:
      return Common::PopUp().Info("ベルが足りません。").Show();
  }
}

engine::Routine RuneCraftMainEnhancePopup::Execute() {
  // Kept until the routine ends, through the question and the attempt, so that a second press
  // cannot start another.
  Hold lock = Hold::Button(_executeButton);
  // Taken before the question, so the attempt uses what was chosen at the press.
  Material material = SelectedMaterial();
  if (!co_await Common::PopUp().Select("選択した強化素材を消費して強化を実行します。\n強化しますか？").Ask()) co_return;
  // Raised only after a yes, and kept through the call, the animation and the refresh, which all
  // lie within the awaited routine.
  Hold blocked = Hold::Active(_blocker);
  co_await RuneCraftWindow::Of(*this).RuneCraftController()->EnhanceMain(_baseRuneData->UserRuneId, material);
}

engine::Routine RuneCraftMainEnhancePopup::PlayEnhancementAnimation(Result resultData) {
  _animationPanel->Show();
  // _baseRuneData is still the rune from before the attempt; RefreshUi replaces it only
  // afterwards, so the panel can show both values.
  co_await _animationPanel->PlayAllSequence(_baseRuneData, resultData);
  _animationPanel->Hide();
}

void RuneCraftMainEnhancePopup::RefreshUi(const Result& result) {
  if (result->ResultKind != CorvaneServer::RuneCraftResultKind::Failure) _baseRuneData = result->Rune->RuneDetail;
  _runeInfoPanel->SetRuneData(_baseRuneData);
  // Giving each slot its own material again drops the choice. The new stocks come later, with the
  // controller's next request for the terms.
  for (EnhanceItemHolder& holder : _itemHolders) holder.SetMaterial(holder.EnhanceItem);
}
