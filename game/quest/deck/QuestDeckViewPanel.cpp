/*
 * Shows the current deck of the enclosing deck window and turns the player's choices into changes
 * of the shared DeckData. OnInitialization has to come first, as it fetches DeckData and
 * DeckController from the window. A loaded deck list comes in through SetDeckList, which fills the
 * slots, the power and the combo box. Edits are flagged by EditData.HasEdited, and that flag
 * decides whether a switch of decks goes straight on or first saves or asks.
 */
#include "game/quest/deck/QuestDeckViewPanel.h"

#include "engine/text/Label.h"
#include "game/card/core/CardController.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckFunctionButtons.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/DeckWorld.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Deck.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/quest/deck/QuestUnitSlot.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(QuestDeckViewPanel);

void QuestDeckViewPanel::OnInitialization() {
  auto window = engine::As<IDeckWindow>(RootWindow);
  _deckData = window->DeckData();
  _deckController = window->DeckController();

  // Numbers follow the order of the list from 1, and SetCurrentDeck finds each slot's unit by
  // them.
  for (int number = 1; auto& slot : _unitSlotList) {
    slot->UnitNumber = number++;
    SetParentAndRootAndInitializationUis(*this, {slot});
  }
  // Forced, so that the slots start at the remembered height without a slide.
  MoveSlotPanel(Common::PlayerPrefs().DeckParameterView(), true);
  // Button 1 swaps units 1 and 2, button 2 units 2 and 3, button 3 units 3 and 4. The number is
  // captured by value, so each button keeps its own pair while the counter moves on.
  for (int left = 1; auto& button : {_replaceUnitButton1, _replaceUnitButton2, _replaceUnitButton3}) {
    button->Initialization();
    button->OnEnabledClickAsObservable().Subscribe(*this, [=, this] { SwapUnitSlot(left, left + 1); });
    left++;
  }
  FollowScreen(*this, [this] { PlaceSwapButtons(); });
  // Values count from 1, so that a choice can serve as the deck number in ChangeDeck.
  _deckSelectComboBox->SetStartValue(1).Initialization();
  _deckSelectComboBox->OnValueChangedAsObservable().Subscribe(*this, [this] { ChooseDeck(); });
  SetParentAndRootAndInitializationUis(*this, {_functionButtons});
  SubscribeFunctionButtons();

  // The decks are drawn from DefaultDeckList and not from the response itself; an empty response
  // leaves the panel as it stands.
  _deckData->DeckGetDeckListResponse.Subscribe(*this, [this](const DeckListRecord& list) {
    if (!list->DeckList.empty()) SetDeckList(_deckData->DefaultDeckList->DeckList);
  });
  // The menu leads out of the window past its way back.
  _deckData->CloseObservable().Subscribe(*this, [this] { _deckController->SaveEdits(*_deckData); });
  window->CardController()->OnEquipRuneObservable().Subscribe(
      *this, [this] { _deckController->UpdateTempDataAndLocalDeckDataWithGetCardList(); });
}

void QuestDeckViewPanel::SubscribeFunctionButtons() {
  DeckFunctionButtons& buttons = *_functionButtons;
  buttons.OnEditDeckNameObservable().Subscribe(
      *this, [this](const std::string& name) { _deckController->ExecuteChangeDeckName(name); });
  buttons.OnExecuteDeckCopyObservable().Subscribe(*this,
                                                  [this](int original) { _deckController->ExecuteDeckCopy(original); });
  buttons.OnExecuteSetRecommendedObservable().Subscribe(*this, [this] { _deckController->GetRecommendedDeck(); });
  buttons.OnExecuteSaveObservable().Subscribe(*this, [this] { Save(); });
  buttons.OnParameterModeChangedObservable().Subscribe(*this, [this](bool isOn) {
    // A report of the mode already remembered must not start a slide or write the preference
    // again.
    if (isOn == Common::PlayerPrefs().DeckParameterView()) return;
    MoveSlotPanel(isOn, false);
    Common::PlayerPrefs().SetDeckParameterView(isOn);
  });
}

void QuestDeckViewPanel::Save() {
  // There may be no call to wait for, and then the button is not held.
  if (auto call = _deckController->SaveDeckWithGetList()) call->Holding(Hold::Button(_functionButtons->SaveButton()));
}

// They go up with the totals, but in a tall window they have their places between the two rows of units.
void QuestDeckViewPanel::PlaceSwapButtons() {
  // Here the count starts at 0, as an index into both lists: the first button hangs on the slot of
  // unit 1, or in a tall window on the first tall place.
  for (size_t left = 0; auto& button : {_replaceUnitButton1, _replaceUnitButton2, _replaceUnitButton3}) {
    button->Transform()->SetParent(IsTallWindow() ? _tallSwapPlaceList[left] : _unitSlotList[left]->Transform(), false);
    left++;
  }
}

void QuestDeckViewPanel::OnShow() {
  _deckController->DeckWorld()->SetUnitPlaces(_unitPlaceList);
  ShowUis({_replaceUnitButton1, _replaceUnitButton2, _replaceUnitButton3, _functionButtons});
  _deckSelectComboBox->SetVisible(!_deckData->IsSabbathDefenseDeck);
  for (auto& slot : _unitSlotList) slot->Show();
}

void QuestDeckViewPanel::OnHide() {
  for (auto& slot : _unitSlotList) slot->Hide();
}

QuestDeckViewPanel& QuestDeckViewPanel::SetUnitSelectButtonVisible(bool isVisible) {
  _functionButtons->SetUnitSelectButtonVisible(isVisible);
  return *this;
}

// The slots, the power and the function buttons are filled for every kind of deck. A sabbath
// defense deck stops there, since OnShow hides its combo box.
void QuestDeckViewPanel::SetDeckList(const DeckRecords& deckList) {
  using CorvaneServer::DeckKind;
  SetCurrentDeck(_deckData->CurrentDeck());
  _functionButtons->SetDeckList(deckList);
  if (_deckData->IsSabbathDefenseDeck) return;

  // One team raid deck makes the whole list a team raid list: then only decks of that kind are
  // offered, and otherwise only default ones.
  bool isTeamRaid =
      std::ranges::any_of(deckList, [](const DeckRecord& deck) { return deck->DeckKind == DeckKind::TeamRaid; });
  std::vector<ComboBoxItem> options;
  for (const DeckRecord& deck : deckList) {
    if (deck->DeckKind == (isTeamRaid ? DeckKind::TeamRaid : DeckKind::Default))
      options.push_back({DeckQuery::NumberedName(deck), _dropDownArrowSprite});
  }
  _deckSelectComboBox->SetOptionList(std::move(options));
  ShowCurrentChoice();
}

void QuestDeckViewPanel::ShowCurrentChoice() {
  DeckRecord deck = _deckData->CurrentDeck();
  // The displayed number counts from 1 and the origin value from 0, so the deck displayed as 3
  // gives 2. This also puts the box back when a switch is declined or its save fails.
  _deckSelectComboBox->UpdateOriginValue(Define::Deck::GetDisplayDeckNumber(deck->DeckNumber, deck->DeckKind) - 1);
}

void QuestDeckViewPanel::SetCurrentDeck(const DeckRecord& deck) {
  _functionButtons->SetBaseDeck(deck);
  for (auto& slot : _unitSlotList) slot->SetData(DeckQuery::FindUnit(deck, slot->UnitNumber));
  SetDeckPowerWithAnimation(deck);
  // No character will come to say so.
  if (deck.Has() && !_deckData->HasAnyMainCardInCurrentDeck()) RootWindow->SetIsReady(true);
}

// The box already shows the new choice here, while the panel still shows the old deck. Without
// edits the switch follows at once, before a battle the deck is saved first, and elsewhere the
// player is asked.
void QuestDeckViewPanel::ChooseDeck() {
  int value = _deckSelectComboBox->Value();
  if (!_deckData->EditData.HasEdited.Value()) return ChangeDeck(value);
  if (_deckData->CurrentDeckScreenKind == DeckData::DeckScreenKind::BeforeBattle) return SaveAndChangeDeck(value);
  Common::PopUp()
      .Select("編集中のデッキが保存されていません。\nデッキを切り替えますか？",
              {*this, [=, this] { ChangeDeck(value); }}, {*this, [this] { ShowCurrentChoice(); }})
      .Show();
}

// A start screen has no button to save with, and saves on every way out.
void QuestDeckViewPanel::SaveAndChangeDeck(int dropDownValue) {
  // The switch waits for the save, because ChangeDeck reverts the deck and would otherwise throw
  // away the very edits that are to be saved.
  auto save = _deckController->SaveDeck({*this, [=, this] { ChangeDeck(dropDownValue); }});
  if (save) save->OnFailed(*this, [this] { ShowCurrentChoice(); });
}

void QuestDeckViewPanel::ChangeDeck(int dropDownValue) {
  bool isTeamRaid = _deckData->CurrentDeck()->DeckKind == CorvaneServer::DeckKind::TeamRaid;
  _deckController->ClearAllPuppet();
  // This has to come before the number changes: RevertDeck works on the current deck, which would
  // by then be the new one, and the edits of the old one would remain.
  RevertDeck();
  // Choice 2 is deck number 2, or TeamRaidDeckNumberOffset + 2 among the team raid decks.
  _deckData->CurrentDeckNumber.SetForced(dropDownValue + (isTeamRaid ? Define::Deck::TeamRaidDeckNumberOffset : 0));
}

void QuestDeckViewPanel::RevertDeck() {
  DeckRecord deck = _deckData->CurrentDeck();
  DeckRecord loaded = DeckQuery::FindDeck(_deckData->DefaultDeckList->DeckList, deck->DeckNumber);
  // A deep copy keeps later edits of the current deck out of the loaded list, which the next
  // revert needs unchanged. A deck that is not in the loaded list keeps its units.
  if (loaded.Has()) deck.Edit().UnitList = engine::DeepCopy(loaded->UnitList);
  _deckData->EditData.HasEdited.Set(false);
}

void QuestDeckViewPanel::SwapUnitSlot(int leftUnitNumber, int rightUnitNumber) {
  UnitRecord left = DeckQuery::FindUnit(_deckData->CurrentDeck(), leftUnitNumber);
  UnitRecord right = DeckQuery::FindUnit(_deckData->CurrentDeck(), rightUnitNumber);
  if (!left.Has() || !right.Has()) return;
  // Only the cards change places; both units keep their numbers, by which the slots find them.
  std::swap(left.Edit().CardList, right.Edit().CardList);
  // Two units with the same card ids leave the flag alone. The flag is never cleared here, so
  // swapping back still counts as an edit.
  if (DeckQuery::UserCardIds(left) != DeckQuery::UserCardIds(right)) _deckData->EditData.HasEdited.Set(true);
  // Both units have a new main card to show, so both puppets are cleared before the list is
  // announced again.
  _deckController->ClearPuppet(rightUnitNumber);
  _deckController->ClearPuppet(leftUnitNumber);
  _deckData->NotifyDeckList();
}

void QuestDeckViewPanel::MoveSlotPanel(bool isUp, bool isForce, engine::Callback callback) {
  // With the default heights, going up runs from 156 to 276 and going down from 276 to 156.
  float from = isUp ? _slotHeight : _slotHeightWithParameters, to = isUp ? _slotHeightWithParameters : _slotHeight;
  auto finish = [=, this] {
    callback();
    SetSlotHeight(to);
  };
  // A slide still under way would go on setting heights against the new target, so it is dropped
  // before either path.
  _disposable.Clear();
  if (isForce) return finish();
  auto step = [=, this](float elapsed) {
    // Halfway up, at 0.1 of 0.2 seconds, the easing gives 216. The last step may fall short of the
    // end, so finish sets the exact height.
    SetSlotHeight(EasingUtility::EaseInOutQuad(from, to, elapsed / _slotMoveTime));
  };
  _disposable.Subscribe(ObservableUtility::StopWatch(_slotMoveTime), *this, step, {}, finish);
}

void QuestDeckViewPanel::SetSlotHeight(float height) {
  for (auto& slot : _unitSlotList) slot->RectTransform()->SetHeight(height);
}

void QuestDeckViewPanel::SetDeckPowerWithAnimation(const DeckRecord& deck) {
  // The count starts from the number on screen, not from the power of the former deck, so a change
  // in the middle of a count does not jump. From 1000 to 1600, 0.15 of 0.3 seconds shows 1300.
  int from = _shownPower, to = Define::Deck::GetDeckPower(deck);
  auto step = [=, this](float elapsed) {
    ShowDeckPower(static_cast<int>(EasingUtility::Linear(from, to, elapsed / _countUpTime)));
  };
  _deckPowerAnimationDisposable.Subscribe(ObservableUtility::StopWatch(_countUpTime), *this, step, {},
                                          [=, this] { ShowDeckPower(to); });
}

void QuestDeckViewPanel::ShowDeckPower(int power) {
  // Remembered at every step, as the start of the next count.
  _shownPower = power;
  _deckPowerText->SetText(std::to_string(power));
}
