/*
 * Edits the three parts of a player's epithet with a live preview. The first fill, a choice in the
 * keyword popup and the random draw all go through SetKeyword, which keeps _akaList, the part's
 * text and the preview in step. The changes stay in _akaList until the save button hands it to the
 * controller.
 */
#include "game/team/profile/AkaSettingPopup.h"

#include "engine/math/Random.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/team/profile/AkaKeywordPopup.h"
#include "game/team/profile/MyProfileController.h"
#include "game/team/profile/MyProfileData.h"
#include "game/team/profile/MyProfilePopupScreen.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(AkaSettingPopup);

namespace {

// Put into a part whose MoukoKind is empty.
constexpr const char* EmptyKeywordMoukoKind = "keyword_101";
// Shown for a part without text, and in the preview when the whole epithet is empty.
constexpr const char* EmptyKeywordText = "(なし)";
constexpr CorvaneServer::UserProfileKeywordKind AkaKinds[] = {CorvaneServer::UserProfileKeywordKind::First,
                                                              CorvaneServer::UserProfileKeywordKind::Second,
                                                              CorvaneServer::UserProfileKeywordKind::Last};

// Relies on the kinds counting from 1: First gives place 0, Second 1 and Last 2. The same place
// indexes both PartViews and _akaList.
size_t PlaceInAka(CorvaneServer::UserProfileKeywordKind kind) { return static_cast<size_t>(kind) - 1; }

}  // namespace

// The order must match PlaceInAka, or a choice would appear under the wrong button.
std::array<AkaSettingPopup::PartView, 3> AkaSettingPopup::PartViews() const {
  return {{{_firstKeywordButton, _firstKeywordText},
           {_secondKeywordButton, _secondKeywordText},
           {_lastKeywordButton, _lastKeywordText}}};
}

MyProfileData& AkaSettingPopup::Data() const { return *RootWindow->GetData<MyProfileData>(); }

void AkaSettingPopup::OnInitialization() {
  InitializationUis({_firstKeywordButton, _secondKeywordButton, _lastKeywordButton, _randomKeywordButton, _saveButton});
  for (Kind kind : AkaKinds)
    PartViews()[PlaceInAka(kind)].Button->OnClickAsObservable().Subscribe(*this,
                                                                          [=, this] { ClickKeywordButton(kind); });
  _randomKeywordButton->OnClickAsObservable().Subscribe(*this, [this] { DrawKeywords(); });
  _saveButton->OnClickAsObservable().Subscribe(*this, [this] {
    RootWindow->GetController<MyProfileController>()->ExecuteSetAka(_akaList);
    Hide();
  });
  // The keyword popup belongs to the parent screen, so Parent has to be a MyProfilePopupScreen.
  _akaKeywordPopup = engine::As<MyProfilePopupScreen>(Parent)->AkaKeywordPopup;
  // One popup serves all three parts, so the part is looked up when the choice arrives, not when
  // subscribing.
  _akaKeywordPopup->SelectKeyword.Subscribe(
      *this, [this](const KeywordRecord& keyword) { SetKeyword(_openKeywordPopUpKind, keyword); });
}

void AkaSettingPopup::OnShow() {
  ShowUis({_firstKeywordButton, _secondKeywordButton, _lastKeywordButton, _randomKeywordButton, _saveButton});
}

AkaSettingPopup& AkaSettingPopup::SetData(const ProfileRecord& userProfile) {
  _userIconImage->Load(userProfile->UserIconAssetName);
  _userNameText->SetText(userProfile->UserName);
  // The three places must exist before the first SetKeyword, which writes by index.
  _akaList.resize(std::size(AkaKinds));
  for (Kind kind : AkaKinds) {
    // The profile may lack a part or hold the parts in another order, so each is searched by kind;
    // one not found becomes an empty record.
    auto held = std::ranges::find(userProfile->Aka, kind, [](const KeywordRecord& part) { return part->KeywordKind; });
    SetKeyword(kind, held != userProfile->Aka.end() ? *held : KeywordRecord());
  }
  return *this;
}

void AkaSettingPopup::SetKeyword(Kind kind, const KeywordRecord& keyword) {
  // Works on a copy, so the kind and MoukoKind set below do not alter the owned keyword's record.
  CorvaneServer::UserProfileKeywordResponse part = *keyword;
  part.KeywordKind = kind;
  if (part.MoukoKind.empty()) part.MoukoKind = EmptyKeywordMoukoKind;
  PartViews().at(PlaceInAka(kind)).Text->SetText(part.Text.empty() ? EmptyKeywordText : part.Text);
  _akaList[PlaceInAka(kind)] = KeywordRecord::New(std::move(part));
  // A temporary profile with just the epithet lets the preview use the same DisplayAka as the rows
  // of players.
  std::string aka = Define::DisplayAka(ProfileRecord::New({.Aka = _akaList}));
  _previewText->SetText(aka.empty() ? EmptyKeywordText : aka);
}

void AkaSettingPopup::ClickKeywordButton(Kind kind) {
  for (const auto& owned : Data().KeywordList.Value()) {
    if (owned->KeywordKind != kind) continue;
    // Has to be set before the popup shows, because an empty choice does not say which part it is
    // for.
    _openKeywordPopUpKind = kind;
    // The first group of this kind is used; if there is none, the tap opens nothing.
    return Common::PopUp().Custom(_akaKeywordPopup).SetData(owned->Keyword, _akaList[PlaceInAka(kind)], kind).Show();
  }
}

// No keyword is as likely as each of the owned ones.
void AkaSettingPopup::DrawKeywords() {
  // A kind without a group in KeywordList keeps its present keyword.
  for (const auto& owned : Data().KeywordList.Value()) {
    int count = static_cast<int>(owned->Keyword.size());
    // With 4 owned keywords, 0 to 3 pick one and 4 empties the part. With none owned, the part is
    // emptied.
    int drawn = engine::Random::Int(0, count + 1);
    SetKeyword(owned->KeywordKind, drawn < count ? owned->Keyword[drawn] : KeywordRecord());
  }
}
