/*
 * Fills one unit's place in the deck view and keeps the character on the stage in step with its
 * main card. The view sets UnitNumber, initializes the slot and then calls SetData for each deck
 * it shows. SetData hands the unit to the totals, skills and thumbnails and ends in ShowMainCard,
 * which asks the deck window for the team raid limit and the event effect.
 */
#include "game/quest/deck/QuestUnitSlot.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/UnitCardThumbnail.h"
#include "game/card/deck/unit/UnitEditParameterPanel.h"
#include "game/card/skill/UnitSlotSkillPanel.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/quest/deck/SpecialEffectCardIconPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(QuestUnitSlot);

void QuestUnitSlot::OnInitialization() {
  _deckWindow = engine::As<IDeckWindow>(RootWindow);
  SetParentAndRootAndInitializationUis(*this, {_unitParameter, _skillPanel, _specialEffectPanel, _editUnitButton});
  _teamRaidUsedText->SetActive(false);
  _specialEffectPanel->Hide();
  // Places count from 1, and each thumbnail starts with an empty unit until SetData brings one.
  for (int number = 1; auto& thumbnail : _cardThumbnailButtons) {
    thumbnail->SetParentAndRoot(*this);
    thumbnail->SlotNumber = number++;
    thumbnail->SetUnit({});
  }
  _editUnitButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { _deckWindow->DeckPopupScreen()->OpenUnit(UnitNumber); });
}

void QuestUnitSlot::OnShow() { ShowUis({_editUnitButton, _unitParameter, _skillPanel}); }

void QuestUnitSlot::SetData(const UnitRecord& unit) {
  _unitParameter->SetDefaultParameter(unit);
  _skillPanel->SetData(unit, false);
  for (auto& thumbnail : _cardThumbnailButtons) thumbnail->SetUnit(unit);
  ShowMainCard(DeckQuery::MainCard(unit));
}

void QuestUnitSlot::ShowMainCard(const CardRecord& card) {
  _teamRaidUsedText->SetActive(std::ranges::count(_deckWindow->DeckData()->TeamRaidLimitedCardIdList, card->CardId) >
                               0);
  SpecialEffectRecord effect = _deckWindow->FindSpecialEffect(card->CardId);
  _specialEffectPanel->SetVisible(effect.Has());
  _specialEffectPanel->SetData(effect);

  DeckController& controller = *_deckWindow->DeckController();
  // Without a main card the puppet has to go, or the character of an earlier unit could stay on
  // the stage.
  if (!DeckQuery::IsCard(card)) return controller.ClearPuppet(UnitNumber);
  controller.UpdatePuppet(UnitNumber, card->CharacterKind, card->Costume3dId, card->ArousalCount);
}
