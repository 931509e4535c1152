/*
 * Shows an event's name and up to two effect descriptions for a card. Both lines go through one
 * lookup that gives an empty text past the end of the list, so a record with a single effect needs
 * no case of its own.
 */
#include "game/gacha/pickup/GachaSpecialEffectPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/SpecialEffectCardIcon.h"
#include "game/net/records/Cards.h"
#include "game/widgets/text/MarkText.h"

REGISTER(GachaSpecialEffectPanel);

void GachaSpecialEffectPanel::SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect) {
  auto description = [&](size_t index) {
    return index < effect->SpecialEffectList.size() ? effect->SpecialEffectList[index]->Description : "";
  };
  _container->SetActive(!description(0).empty());
  _icon->SetData(effect);
  _eventNameText->SetText(effect->EventName);
  bool isGolden = effect->SpecialEffectKind == CorvaneServer::CardSpecialEffectKind::Special3;
  // White is set for the other kinds too, or the gold of an earlier card would remain.
  _eventIconText->SetColor(isGolden ? _goldTextColor : engine::Color::White());
  ShowMarkText(_effect1Bg, _effect1Text, description(0));
  ShowMarkText(_effect2Bg, _effect2Text, description(1));
}
