#pragma once
#include <array>

#include "game/framework/popup/PopUp.h"
#include "game/team/profile/fwd.h"

// Composes the epithet of three keywords. It edits a copy: nothing changes before the player saves.
class AkaSettingPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  AkaSettingPopup& SetData(const ProfileRecord& userProfile);

private:
  using Kind = CorvaneServer::UserProfileKeywordKind;
  struct PartView {
    engine::Ref<SimpleButton> Button;
    engine::Ref<engine::TextGraphic> Text;
  };

  // First, Second, Last
  std::array<PartView, 3> PartViews() const;
  void ClickKeywordButton(Kind kind);
  void DrawKeywords();
  // An absent or empty keyword leaves the part unset.
  void SetKeyword(Kind kind, const KeywordRecord& keyword);
  MyProfileData& Data() const;

  engine::Ref<SimpleButton> _firstKeywordButton, _secondKeywordButton, _lastKeywordButton;
  engine::Ref<engine::TextGraphic> _firstKeywordText, _secondKeywordText, _lastKeywordText;
  engine::Ref<SimpleButton> _randomKeywordButton, _saveButton;
  engine::Ref<ImageLoader> _userIconImage;
  engine::Ref<engine::TextGraphic> _previewText, _userNameText;
  KeywordRecords _akaList;  // by kind; an entry is replaced, never changed
  engine::Ref<AkaKeywordPopup> _akaKeywordPopup;
  Kind _openKeywordPopUpKind{};
  FIELDS_ON(PopUp, _firstKeywordButton, _secondKeywordButton, _lastKeywordButton, _firstKeywordText, _secondKeywordText,
            _lastKeywordText, _randomKeywordButton, _saveButton, _userIconImage, _previewText, _userNameText)
};
