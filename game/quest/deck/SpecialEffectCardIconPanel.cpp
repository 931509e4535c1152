/*
 * Shows a card's event bonus as an icon, and its descriptions in a tooltip or text where the
 * layout has them. Both overloads of SetData end in the same drawing code, as the detail record is
 * first cut down to the plain one.
 */
#include "game/quest/deck/SpecialEffectCardIconPanel.h"

#include "engine/text/Label.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/parts/SpecialEffectCardIcon.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Cards.h"

REGISTER(SpecialEffectCardIconPanel);

void SpecialEffectCardIconPanel::OnInitialization() { InitializationUis({_toolTip, _icon}); }

void SpecialEffectCardIconPanel::OnShow() { ShowUis({_toolTip, _icon}); }

void SpecialEffectCardIconPanel::SetData(
    const engine::Rec<CorvaneServer::CardSpecialEffectCardDetailResponse>& detail) {
  SetData(
      engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>::New({.CardId = detail->Card->CardId,
                                                                      .SpecialEffectList = detail->SpecialEffectList,
                                                                      .SpecialEffectKind = detail->SpecialEffectKind}));
}

void SpecialEffectCardIconPanel::SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect) {
  _icon->SetData(effect);
  bool isGolden = effect->SpecialEffectKind == CorvaneServer::CardSpecialEffectKind::Special3;
  // White is set explicitly, because an earlier card may have left the text gold.
  if (_eventIconText) _eventIconText->SetColor(isGolden ? _goldTextColor : engine::Color{1, 1, 1, 1});

  std::string text;
  for (const auto& entry : effect->SpecialEffectList) text += entry->Description + "\n";
  // Each entry adds a line break and the last is taken off, so two entries make two lines. An
  // empty text has nothing to remove.
  if (!text.empty()) text.pop_back();
  if (_toolTip) _toolTip->SetData(effect->EventName, text);
  OptionalParts::SetText(_effectText, text);
}
