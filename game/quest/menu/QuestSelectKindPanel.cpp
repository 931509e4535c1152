/*
 * Asks for the quest list at initialization and turns its entries into buttons. Regular entries
 * fill the buttons of the layout in order, banner entries get new ones made from a template.
 * DataSetSubject reports the end, also after a failure, so that a waiting screen can go on.
 */
#include "game/quest/menu/QuestSelectKindPanel.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/quest/menu/QuestFirstScreenButton.h"

REGISTER(QuestSelectKindPanel);

namespace {

// Values of an entry's ListKind; an entry with another value gets no button.
constexpr int RegularListKind = 1, BannerListKind = 2;

}  // namespace

void QuestSelectKindPanel::OnInitialization() {
  QuestSelectData::Filled(Data().QuestSelectorGetQuestListResponse).Subscribe(*this, [this](const auto& answer) {
    SetButtonListData(answer);
  });
  Controller().GetQuestList().OnFailed(*this, [this] { DataSetSubject.Next(true); });
}

void QuestSelectKindPanel::OnHide() {
  for (auto& button : _regularQuestButtons) button->Show();
}

void QuestSelectKindPanel::SetButtonListData(
    const engine::Rec<CorvaneServer::QuestSelectorGetQuestListResponse>& answer) {
  // Banners of the former answer are closed first, or a second answer would add its own to them.
  for (auto& button : std::exchange(_bannerButtons, {})) button->Close();
  size_t regularCount = 0;
  for (auto& entry : answer->QuestInformationList) {
    engine::Ref<QuestFirstScreenButton> button;
    // With three buttons in the layout, a fourth regular entry is left out.
    if (entry->ListKind == RegularListKind && regularCount < _regularQuestButtons.size()) {
      button = _regularQuestButtons[regularCount++];
      button->SetParentAndRoot(*this);
      button->Initialization();
    } else if (entry->ListKind == BannerListKind && !Common::Data().IsReview) {
      button = _bannerButtons.emplace_back(AddCorvaneBehaviour(_bannerButtonTemplate, _bannerButtonRoot));
    }
    if (!button) continue;
    button->SetData(entry);
    button->Show();
  }
  // Counts the banners made, not the entries sent, so it is also right when banners are held back
  // for a review.
  _noBannerObject->SetActive(_bannerButtons.empty());
  DataSetSubject.Next(true);
}
