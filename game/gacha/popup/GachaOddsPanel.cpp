/*
 * Fills a table of gacha odds from a server response. SetData writes the overall rates, then hands
 * each card to AddLine, which reuses the text lines that its rarity's section already has and
 * creates one when they run out. UsedLines links the two: it counts the lines taken for the
 * current table and afterwards decides what is visible.
 */
#include "game/gacha/popup/GachaOddsPanel.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"
#include "game/core/define/Basics.h"
#include "game/gacha/popup/GachaOddsText.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/list/ScrollInitializer.h"

REGISTER(GachaOddsPanel);

void GachaOddsPanel::OnInitialization() { _scrollInitializer->Initialization(); }

void GachaOddsPanel::OnShow() { _scrollRect->SetVerticalPosition(1); }

// The pointer goes into _sections and is null for a rarity without a section, so callers have to
// test it. With two sections of one rarity, the first wins.
GachaOddsPanel::Section* GachaOddsPanel::FindSection(CorvaneServer::RarityKind rarity) {
  auto found = std::ranges::find(_sections, rarity, &Section::Rarity);
  return found == _sections.end() ? nullptr : &*found;
}

void GachaOddsPanel::SetData(const CorvaneServer::GachaOddsResponse& data) {
  _cautionTextObject->SetActive(data.HasOdds);
  for (auto& rate : data.OddsOverall) {
    if (Section* section = FindSection(rate->Rarity)) section->OddsText->SetText(rate->Odds + Define::Percent);
  }
  // The counts must be back at zero before the first AddLine, or the new cards would go below
  // those of the previous table.
  for (Section& section : _sections) section.UsedLines = 0;
  // Two entries of the same rarity add up in one section, because the count goes on between them.
  for (auto& cards : data.OddsDetail) {
    Section* section = FindSection(cards->Rarity);
    if (!section) continue;
    for (auto& item : cards->OddsDetailList) AddLine(*section, *item);
  }
  for (Section& section : _sections) {
    section.Header->SetActive(section.UsedLines > 0);
    section.List->SceneObject()->SetActive(section.UsedLines > 0);
    for (size_t i = 0; i < section.Lines.size(); i++) section.Lines[i]->SetVisible(i < section.UsedLines);
  }
}

void GachaOddsPanel::AddLine(Section& section, const CorvaneServer::GachaOddsDetailItemResponse& item) {
  // UsedLines never exceeds the number of lines, so equality means that none is free: with 2 of 2
  // used, a third is made and taken as index 2.
  if (section.UsedLines == section.Lines.size()) {
    section.Lines.push_back(AddCorvaneBehaviour(_oddsTextPrefab, section.List));
  }
  GachaOddsText& line = *section.Lines[section.UsedLines++];
  line.CardNameText->SetText(item.CardName);
  // Written as it comes, whereas SetData appends a percent sign to the overall rates.
  line.OddsText->SetText(item.Odds);
}
