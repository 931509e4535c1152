/*
 * Shows the result of drawing one card. SetData prepares the cell and passes a list of one result
 * to the base class; OnShow starts a pending character notice.
 */
#include "game/gacha/popup/GachaResultSinglePopup.h"

#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/gacha/popup/GachaResultCell.h"
#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/story/release/EpisodeReleaseManager.h"

REGISTER(GachaResultSinglePopup);

GachaResultSinglePopup& GachaResultSinglePopup::SetData(const GachaResultRecord& data,
                                                        const GachaExchangeItemRecord& ownItemExt) {
  // Done here because this class has no OnInitialization of its own.
  _clientMoukoCell->Initialization();
  _clientMoukoCell->SetMouko(Define::ToMouko(data));
  // After SetMouko, since SetCard takes the name from the cell's Mouko.
  _clientMoukoCell->SetCard(data->Item->CardDetail);
  _clientMoukoCell->Show();
  // With one result in the list, the button that draws again offers a single draw.
  Fill({data}, ownItemExt);
  return *this;
}

void GachaResultSinglePopup::OnShow() {
  GachaResultPopupBase::OnShow();
  if (Common::EpisodeRelease().HaveCharacterContents()) Common::EpisodeRelease().Play();
}
