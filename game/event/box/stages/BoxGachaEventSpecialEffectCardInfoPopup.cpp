/*
 * Fills a fixed set of rows with the event's bonus cards. The popup creates no cells: it
 * initializes those it has, fills as many as there are cards and hides the rest. Each cell shows
 * its card through the common item cell, so the card is first turned into an item of kind Card.
 * SetData returns the popup, which lets the caller go straight on to Show.
 */
#include "game/event/box/stages/BoxGachaEventSpecialEffectCardInfoPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Cards.h"
#include "game/quest/deck/SpecialEffectCardIconPanel.h"
#include "game/widgets/item/ClientMoukoCell.h"

class BoxGachaSpecialCardInfoCell : public CorvaneBehaviour {
public:
  void OnInitialization() override {
    _moukoCell->Initialization();
    _specialEffectPanel->Initialization();
  }

  void OnShow() override {
    _moukoCell->Show();
    _specialEffectPanel->Show();
  }

  void SetData(const BoxBonusCardRecord& data) {
    const CorvaneServer::CardUserCardResponse& card = *data->Card;
    _moukoCell->SetMouko({.MoukoKind = Define::Mouko::Kind::Card,
                          .MoukoId = std::to_string(card.CardId),
                          .AssetName = card.ThumbnailAssetName,
                          .Amount = 1,
                          .Name = card.Name,
                          .CardId = card.CardId,
                          .Rarity = card.Rarity});
    // The amount of 1 completes the item, but a row for a card does not need it as text.
    _moukoCell->SetDisableAmountText(true);
    _cardNameText->SetText(card.Name);
    _specialEffectPanel->SetData(data);
  }

private:
  engine::Ref<ClientMoukoCell> _moukoCell;
  engine::Ref<engine::TextGraphic> _cardNameText;
  engine::Ref<SpecialEffectCardIconPanel> _specialEffectPanel;

  FIELDS_ON(CorvaneBehaviour, _moukoCell, _cardNameText, _specialEffectPanel)
};

REGISTER(BoxGachaSpecialCardInfoCell);
REGISTER(BoxGachaEventSpecialEffectCardInfoPopup);

void BoxGachaEventSpecialEffectCardInfoPopup::OnInitialization() {
  for (auto& cell : _cardInfoCellList) cell->Initialization();
}

BoxGachaEventSpecialEffectCardInfoPopup& BoxGachaEventSpecialEffectCardInfoPopup::SetData(
    const std::vector<BoxBonusCardRecord>& data) {
  for (size_t i = 0; i < _cardInfoCellList.size(); i++) {
    // With 3 cards and 5 rows, rows 0 to 2 are filled and the last two hidden; with 7 cards the
    // last two cards are not shown.
    if (i < data.size()) _cardInfoCellList[i]->SetData(data[i]);
    // Set for each row, so one hidden by a short list comes back with a longer one.
    _cardInfoCellList[i]->SetVisible(i < data.size());
  }
  return *this;
}
