/*
 * Builds a cell for each character in the bond list and keeps one selection across them. Both a
 * tap and the preselection end in Select, which marks the cells and sets SelectedKizunaId; the
 * subscription made in LoadGroups then asks for that character's titles. The episode list that
 * follows fills the heading.
 */
#include "game/story/select/groups/EpisodeSelectKizunaPanel.h"

#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/story/select/EpisodeTexts.h"
#include "game/story/select/episodes/EpisodeGroupHeading.h"
#include "game/story/select/groups/EpisodeKizunaCellView.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(EpisodeSelectKizunaPanel);

// The group id of a bond story is the character's number as text: kind 7 gives "7". Preselect and
// ShowEpisodes rely on the same form that LoadGroups sends in the title request.
static std::string BondGroupIdOf(const engine::Rec<CorvaneServer::EpisodeCharacterResponse>& character) {
  return std::to_string(static_cast<int>(character->CharacterKind));
}

ComponentUiBase::Parts EpisodeSelectKizunaPanel::OwnParts() const { return {_toggleButtonGroup}; }

void EpisodeSelectKizunaPanel::LoadGroups() {
  Controller().GetKizunaListResponse();
  Data().SelectedKizunaId.Subscribe(*this, [this](int kind) {
    // Zero or less counts as no selection and sends nothing.
    if (kind > 0) Controller().GetTitleListResponse(std::to_string(kind), CorvaneServer::EpisodeStoryKind::Kizuna);
  });
  EpisodeSelectData::Answers(Data().KizunaList).Subscribe(*this, [this](const auto& list) { SetPartData(*list); });
}

void EpisodeSelectKizunaPanel::SetPartData(const CorvaneServer::EpisodeGetCharacterListResponse& list) {
  // An empty list changes nothing: the present cells and the selection stay.
  if (list.CharacterList.empty()) return;
  // The exchange empties _cells before the first Close, so the member does not hold cells that are
  // being closed, and the loop below starts from an empty vector.
  for (auto& cell : std::exchange(_cells, {})) cell->Close();
  for (const auto& character : list.CharacterList) {
    auto cell = _cells.emplace_back(AddCorvaneBehaviour(_cellTemplate, _toggleButtonGroup->Transform()));
    cell->SelectCharaButton->SetGroup(_toggleButtonGroup);
    cell->SetData({character});
    // The record is captured by value, since the handler runs long after the loop variable is
    // gone.
    cell->SelectCharaButton->OnClickAsObservable().Subscribe(*cell, [this, character] { Tap(*character); });
  }
  auto isAvailable = [](const auto& character) { return character->IsAvailable; };
  // What comes back is an optional position in the list, so position 0 still passes the test.
  // Without a choice, no cell is selected here.
  if (auto chosen = Data().Preselect(list.CharacterList, BondGroupIdOf, isAvailable)) {
    Select(list.CharacterList[*chosen]->CharacterKind);
  }
}

// A locked character is never selected; the tap only opens a notice with the name and the release
// condition.
void EpisodeSelectKizunaPanel::Tap(const CorvaneServer::EpisodeCharacterResponse& character) {
  if (character.IsAvailable) return Select(character.CharacterKind);
  std::string name = Define::DisplayName(character.CharacterKind);
  Common::PopUp().Info(name + EpisodeText(Define::Episode::TextKey::KizunaReleaseCondition)).Show();
}

void EpisodeSelectKizunaPanel::Select(CorvaneServer::CharacterKind kind) {
  // Goes through all cells, so the former choice is unmarked in the same pass that marks the new
  // one.
  for (auto& cell : _cells) cell->SetSelected(cell->CellData.Response->CharacterKind == kind);
  Data().SelectedKizunaId.Set(static_cast<int>(kind));
}

void EpisodeSelectKizunaPanel::ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  EpisodeSelectPanelBase::ShowEpisodes(list);
  for (const auto& character : Data().KizunaList.Value()->CharacterList) {
    // Finds the character the episodes belong to. For ChapterId "7" that is kind 7, and the
    // picture becomes "ui--character--standing--7"; with no match the heading is not touched here.
    if (BondGroupIdOf(character) != list.ChapterId) continue;
    _heading->SetName("キズナ Lv." + std::to_string(character->KizunaLevel),
                      Define::DisplayName(character->CharacterKind));
    _heading->SetPicture("ui--character--standing--" + list.ChapterId);
  }
}
