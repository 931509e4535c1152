/*
 * Draws one background in the grid: its picture, a mask if the player lacks it, and the state of
 * its toggle. The cell is filled again and again with other entries, so SetData sets each of these
 * parts anew.
 */
#include "game/home/room/RoomBackgroundThumbnailColumnCell.h"

#include "engine/text/TextGraphic.h"
#include "game/home/room/RoomDefine.h"
#include "game/net/records/Rooms.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RoomBackgroundThumbnailColumnCell);

void RoomBackgroundThumbnailColumnCell::OnInitialization() {
  ComponentUiBase::InitializationUis({_toggleButton, _thumbnailImage});
  _disableInfoText->SetText(RoomDefine::DisableInfoText::DontHaveBackground2dText);
}

void RoomBackgroundThumbnailColumnCell::OnShow() { ComponentUiBase::ShowUis({_toggleButton, _thumbnailImage}); }

void RoomBackgroundThumbnailColumnCell::SetData(const RoomBackgroundThumbnailCellData* cellData) {
  using enum ToggleButton::ToggleButtonState;
  Initialization();
  Show();
  _container->SetActive(cellData != nullptr);
  if (!cellData) return;
  DataIndex = cellData->DataIndex;
  const std::string& thumbnail = cellData->Data->ThumbnailAssetName;
  // Without a name the default sprite replaces the picture of the entry shown before.
  thumbnail.empty() ? _thumbnailImage->SetSpriteDefault() : _thumbnailImage->Load(thumbnail);
  _glayMask->SetActive(!cellData->Enable);
  // Ownership goes first: an entry that is not owned is disabled even if Selected is set.
  _toggleButton->SetState(!cellData->Enable ? DefaultDisabled : cellData->Selected ? Selected : Default);
}
