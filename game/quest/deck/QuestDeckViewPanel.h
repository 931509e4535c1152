#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/component/SimplePanel.h"

class QuestUnitSlot;

// The current deck of a window that edits decks: four units before their characters, the choice of the deck, its power
// and all that can be done to it. It follows the window's DeckData; its owner has the decks loaded.
class QuestDeckViewPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // Of the save button, whose corner is the owner's without it.
  QuestDeckViewPanel& SetUnitSelectButtonVisible(bool isVisible);
  void SetDeckList(const DeckRecords& deckList);
  void SetCurrentDeck(const DeckRecord& deck);
  void SwapUnitSlot(int leftUnitNumber, int rightUnitNumber);
  // Drops what is not saved of the deck that is left. The value counts from 1.
  void ChangeDeck(int dropDownValue);
  void RevertDeck();
  // Up, they show their totals.
  void MoveSlotPanel(bool isUp, bool isForce, engine::Callback callback = {});
  void SetDeckPowerWithAnimation(const DeckRecord& deck);

private:
  void SubscribeFunctionButtons();
  void ChooseDeck();
  void SaveAndChangeDeck(int dropDownValue);
  void ShowCurrentChoice();
  void Save();
  void PlaceSwapButtons();
  void SetSlotHeight(float height);
  void ShowDeckPower(int power);

  std::vector<engine::Ref<QuestUnitSlot>> _unitSlotList;
  std::vector<engine::Ref<engine::RectTransform>> _unitPlaceList, _tallSwapPlaceList;
  engine::Ref<CorvaneComboBox> _deckSelectComboBox;
  engine::Ref<engine::Sprite> _dropDownArrowSprite;
  engine::Ref<DeckFunctionButtons> _functionButtons;
  engine::Ref<SimpleButton> _replaceUnitButton1, _replaceUnitButton2, _replaceUnitButton3;
  engine::Ref<engine::TextGraphic> _deckPowerText;
  float _slotHeight = 156, _slotHeightWithParameters = 276;
  float _slotMoveTime = 0.2f, _countUpTime = 0.3f;  // seconds

  engine::Ref<DeckData> _deckData;
  engine::Ref<DeckController> _deckController;
  int _shownPower = 0;
  engine::SubscriptionSlot _disposable, _deckPowerAnimationDisposable;
  FIELDS_ON(SimplePanel, _unitSlotList, _unitPlaceList, _tallSwapPlaceList, _deckSelectComboBox, _dropDownArrowSprite,
            _functionButtons, _replaceUnitButton1, _replaceUnitButton2, _replaceUnitButton3, _deckPowerText,
            _slotHeight, _slotHeightWithParameters, _slotMoveTime, _countUpTime)
};
