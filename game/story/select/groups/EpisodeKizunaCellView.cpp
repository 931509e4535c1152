/*
 * Fills one cell of the bond character grid from a character record and keeps its toggle button in
 * step with the selection. SetData stores the cell data before anything else, because SetSelected
 * later works from that stored copy, not from an argument.
 */
#include "game/story/select/groups/EpisodeKizunaCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/DisplayName.h"
#include "game/core/define/Menu.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeKizunaCellView);

void EpisodeKizunaCellView::OnInitialization() { SelectCharaButton->Initialization(); }

void EpisodeKizunaCellView::SetData(const EpisodeKizunaCellData& data) {
  CellData = data;
  const CorvaneServer::EpisodeCharacterResponse& character = *data.Response;
  // The kind's number picks the thumbnail: kind 12 puts "12" where the asset name has "{0}".
  _portrait->LoadToggleButtonImage(StringExtensions::Replace(
      Define::Episode::CharaThumbnailAssetName, "{0}", std::to_string(static_cast<int>(character.CharacterKind))));
  _nameText->SetText(Define::DisplayName(character.CharacterKind));
  _levelText->SetText(std::to_string(character.KizunaLevel));
  _maxLevelText->SetText("/" + std::to_string(character.MaxKizunaLevel));
  _unreadMark->SetActive(character.HasUnread);
  _hideObject->SetActive(character.IsAvailable);
  _lockObject->SetActive(!character.IsAvailable);
  // Comes last, since the button state is worked out from CellData, which the first line has just
  // replaced.
  SetSelected(data.IsSelected);
}

// Needs an earlier SetData: availability is read from the stored Response, so a locked character
// gets its own toggle state whichever flag is passed.
void EpisodeKizunaCellView::SetSelected(bool isSelected) {
  CellData.IsSelected = isSelected;
  SelectCharaButton->SetState(CellData.ToggleState(CellData.Response->IsAvailable));
}
