/*
 * Lets the player choose one keyword, or none, for one part of the epithet. SetData stores the
 * owned keywords and the present one and fills the scroller; a change of the combo box sorts them
 * again. A choice goes out through SelectKeyword, and then the popup hides.
 */
#include "game/team/profile/AkaKeywordPopup.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"
#include "game/net/records/Profiles.h"
#include "game/team/profile/AkaKeywordScroller.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(AkaKeywordPopup);

void AkaKeywordPopup::OnInitialization() {
  InitializationUis({_akaKeywordScroller, _comboBox, _nonSettingButton});
  _akaKeywordScroller->OnClickKeywordAsObservable().Subscribe(
      *this, [this](const KeywordRecord& keyword) { ClickKeyword(keyword); });
  _nonSettingButton->OnClickAsObservable().Subscribe(*this, [this] {
    // The empty record stands for no keyword, and it is sent even if the part was empty before.
    SelectKeyword.Next({});
    Hide();
  });
  _comboBox->OnValueChangedAsObservable().Subscribe(
      *this, [this](int option) { SortChangeExecute(static_cast<GiftSortKind>(option)); });
}

void AkaKeywordPopup::OnShow() { ShowUis({_akaKeywordScroller, _comboBox, _nonSettingButton}); }

void AkaKeywordPopup::OnHide() { _akaKeywordScroller->Scroller->ClearAll(); }

AkaKeywordPopup& AkaKeywordPopup::SetData(KeywordRecords keywordList, const KeywordRecord& selectAka,
                                          CorvaneServer::UserProfileKeywordKind kind) {
  using State = ToggleButton::ToggleButtonState;
  _keywordList = std::move(keywordList);
  _selectAka = selectAka;
  SetTitle(kind);
  // An empty id means that the part has no keyword yet, so the button for none is the selected
  // one.
  _nonSettingButton->SetState(selectAka->KeywordId.empty() ? State::Selected : State::Default);
  // Box and list are both put back to the Japanese order, so they agree whatever order was chosen
  // the last time.
  _comboBox->UpdateOriginValue(static_cast<int>(GiftSortKind::Japanese));
  SortChangeExecute(GiftSortKind::Japanese);
  return *this;
}

void AkaKeywordPopup::SetTitle(CorvaneServer::UserProfileKeywordKind kind) {
  using enum CorvaneServer::UserProfileKeywordKind;
  using namespace Define::MyProfile::TextKey;
  const char* key = kind == First    ? AkaKeywordPopUpTitle1
                    : kind == Second ? AkaKeywordPopUpTitle2
                                     : AkaKeywordPopUpTitle3;
  _popupTitleText->SetText(TextManager::Get(Define::Name::Master::MyProfileText, key).value_or(""));
}

void AkaKeywordPopup::SortChangeExecute(GiftSortKind sortKind) {
  // Sorting a copy leaves _keywordList in the order in which it came; as the sort is stable,
  // entries with equal keys keep that order.
  KeywordRecords sorted = _keywordList;
  std::ranges::stable_sort(sorted, [sortKind](const KeywordRecord& a, const KeywordRecord& b) {
    // Compares the kana reading, not the displayed Text.
    if (sortKind == GiftSortKind::Japanese) return a->KanaText < b->KanaText;
    // The ids are compared as strings: New puts "b2" before "b1", and Old does the reverse.
    return sortKind == GiftSortKind::New ? a->KeywordId > b->KeywordId : a->KeywordId < b->KeywordId;
  });
  _akaKeywordScroller->SetData(std::move(sorted), _selectAka->KeywordId);
}

void AkaKeywordPopup::ClickKeyword(const KeywordRecord& keyword) {
  // A tap on the keyword that the part already has just closes the popup.
  if (keyword->KeywordId != _selectAka->KeywordId) SelectKeyword.Next(keyword);
  Hide();
}
