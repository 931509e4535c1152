/*
 * Shows the result of a draw of several cards and then announces new characters. SetData turns the
 * results into list cells, adds the card details and notes which cells get an accent; OnShow hands
 * those indices to the opening animation, so SetData has to run before the popup is shown. The
 * announcements run in a routine of their own.
 */
#include "game/gacha/popup/GachaResultPopup.h"

#include "engine/stream/Sources.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/gacha/popup/GachaResultCell.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/story/release/EpisodeReleaseManager.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(GachaResultPopup);

void GachaResultPopup::OnInitialization() {
  GachaResultPopupBase::OnInitialization();
  SetParentAndRootAndInitializationUis(*this, {_resultMoukoListPanel});
}

GachaResultPopup& GachaResultPopup::SetData(const std::vector<GachaResultRecord>& cardList,
                                            const GachaExchangeItemRecord& ownItemExt) {
  std::vector<ClientMouko> moukoList;
  // One item for each result in the same order, which lets the loop over the cells use a single
  // index for both.
  for (auto& result : cardList) moukoList.push_back(Define::ToMouko(result));
  _resultMoukoListPanel->SetMoukoList(moukoList);
  // The popup can be filled again, so the indices of the previous draw have to go.
  _accentCells.clear();
  for (int i = 0; auto& cell : _resultMoukoListPanel->Cells()) {
    // The list's cells must be GachaResultCell, and SetMoukoList must have filled them, since
    // SetCard reads the name from the cell.
    engine::As<GachaResultCell>(cell)->SetCard(cardList[i]->Item->CardDetail);
    // These are positions in the list: with UR cards in second and fourth place, the result is 1
    // and 3.
    if (cell->Mouko.Rarity == CorvaneServer::RarityKind::UR) _accentCells.push_back(i);
    i++;
  }
  Fill(cardList, ownItemExt);
  return *this;
}

void GachaResultPopup::OnShow() {
  GachaResultPopupBase::OnShow();
  _resultMoukoListPanel->ShowWithSecret();
  engine::Start(*this, _resultMoukoListPanel->PlayOpenAnimation(_accentCells));
  engine::Start(*this, PlayCharacterRelease());
}

engine::Routine GachaResultPopup::PlayCharacterRelease() {
  if (!Common::EpisodeRelease().HaveCharacterContents()) co_return;
  // Held in a local outside the loop, so the hold spans all the notices and ends with the routine.
  // The check above avoids taking it when there is nothing to tell.
  Hold dark = Common::PopUp().HoldDark();
  // The loop ends when no character content is left, so it relies on Play to use up the first one.
  while (Common::EpisodeRelease().HaveCharacterContents()) {
    // Fetched before Play, because the name and the figure are still needed after the wait.
    auto notice = std::static_pointer_cast<EpisodeReleaseCharaContent>(Common::EpisodeRelease().GetFirstContent());
    Common::EpisodeRelease().Play();
    co_await Common::EpisodeRelease().IsFinishedAsObservable();
    std::string message = StringExtensions::Replace(_releaseFormat, "{0}", notice->CharacterName);
    co_await Common::PopUp()
        .Info(message)
        .SetHeader(_releaseHeader)
        .SetWidth(_releaseWidth)
        .SetFigure(notice->FigureAssetName)
        .ShowAndWait();
  }
}
