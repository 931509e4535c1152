#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/team/profile/fwd.h"

// The owned keywords for one part of the epithet.
class AkaKeywordPopup : public PopUp {
public:
  // In the order of the box's options.
  enum class GiftSortKind { Japanese, New, Old };

  // Each choice but that of the keyword which the part has already; absent for none.
  engine::Subject<KeywordRecord> SelectKeyword;

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  AkaKeywordPopup& SetData(KeywordRecords keywordList, const KeywordRecord& selectAka,
                           CorvaneServer::UserProfileKeywordKind kind);

private:
  void SetTitle(CorvaneServer::UserProfileKeywordKind kind);
  void SortChangeExecute(GiftSortKind sortKind);
  void ClickKeyword(const KeywordRecord& keyword);

  engine::Ref<engine::TextGraphic> _popupTitleText;
  engine::Ref<CorvaneComboBox> _comboBox;
  engine::Ref<ToggleButton> _nonSettingButton;
  engine::Ref<AkaKeywordScroller> _akaKeywordScroller;
  KeywordRecords _keywordList;
  KeywordRecord _selectAka;
  FIELDS_ON(PopUp, _popupTitleText, _comboBox, _nonSettingButton, _akaKeywordScroller)
};
