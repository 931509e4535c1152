/*
 * Writes a rune's main effect and sub effects into the fixed rows of the layout. SetData and
 * SetEmpty both go through SetEffect, which hides a row for an absent effect.
 */
#include "game/rune/info/RuneParameterPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/ElementIcon.h"
#include "game/core/define/Card.h"
#include "game/net/records/Runes.h"
#include "game/widgets/item/RarityIcon.h"

REGISTER(RuneParameterPanel);

void RuneParameterPanel::RuneEffect::SetEffect(const engine::Rec<CorvaneServer::RuneEffectResponse>& effect) {
  Body->SetActive(effect.Has());
  if (!effect.Has()) return;
  // A sub effect with elements shows the general element label, and the icons tell which elements
  // they are.
  EffectText->SetText(IsMainEffect || effect->SubElementList.empty()
                          ? effect->ValueText
                          : Define::Card::GetParameterString(Define::Card::ParameterString::Element));
  if (RarityIcon) {
    RarityIcon->Initialization();
    RarityIcon->SetRarity(effect->Rarity);
  }
  SetSubElement(effect->SubElementList);
}

void RuneParameterPanel::RuneEffect::SetSubElement(const std::vector<CorvaneServer::ElementKind>& elements) {
  // i also advances past an icon that the layout lacks, so SubElement2 still stands for the second
  // element.
  for (size_t i = 0; auto& icon : {SubElement1, SubElement2}) {
    if (icon) i < elements.size() ? icon->SetElement(elements[i]) : icon->Hide();
    i++;
  }
}

void RuneParameterPanel::SetData(const RuneRecord& rune) {
  if (Define::IsEmpty(rune)) return SetEmpty();
  _mainEffect.SetEffect(rune->MainEffect);
  // With 4 rows and 2 sub effects, rows 0 and 1 are filled and rows 2 and 3 hidden; effects beyond
  // the last row are dropped.
  for (size_t i = 0; RuneEffect & row : _subEffects) {
    i < rune->SubEffectList.size() ? row.SetEffect(rune->SubEffectList[i]) : row.SetEffect({});
    i++;
  }
}

void RuneParameterPanel::SetEmpty() {
  _mainEffect.SetEffect({});
  for (RuneEffect& row : _subEffects) row.SetEffect({});
}
