/*
 * Sends the profile window's requests and writes the results into MyProfileData, whose listeners
 * then redraw or open a popup. Reads store the answer, or its list, in one field. Changes go
 * through Republish, which waits for the answer before it touches the held profile. The two free
 * texts take a step before that: an inspection call supplies the text id and text to send.
 */
#include "game/team/profile/MyProfileController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/shop/VexaApiManager.h"
#include "game/team/profile/MyProfileData.h"

REGISTER(MyProfileController);

MyProfileData& MyProfileController::Data() const { return *RootWindow->GetData<MyProfileData>(); }

// Returns the call so that the caller can wait for its end, as MyProfileScreen does. The two list
// reads below subscribe here instead, because their listeners act on the data alone.
ApiCall<CorvaneServer::UserProfileGetResponse> MyProfileController::GetMyProfile() {
  return _api.GetMyProfile().OnAnswer(*this, [this](const auto& answer) { Data().MyProfile.Set(answer); });
}

void MyProfileController::GetKeywordList() {
  _api.GetKeywordList().Subscribe(*this, [this](const auto& answer) { Data().KeywordList.Set(answer->KeywordList); });
}

void MyProfileController::GetMyProfileIconList() {
  _api.GetMyProfileIconList().Subscribe(*this, [this](const auto& answer) { Data().MyProfileIcon.Set(answer); });
}

// Applies a change to the held profile after the server has answered. The profile must have been
// loaded by then, as the change edits the record in MyProfile.
ApiCall<> MyProfileController::Republish(const ApiCall<>& call, Change change) {
  return call.OnAnswer(*this, [this, change = std::move(change)] {
    auto held = Data().MyProfile.Value();
    change(held.Edit().UserProfile.Edit());
    // The record was edited in place, so the set is forced to make the listeners hear of it.
    Data().MyProfile.SetForced(held);
  });
}

void MyProfileController::ExecuteSetAka(const KeywordRecords& akaList) {
  CorvaneServer::UserProfileExecuteSetAkaRequest request;
  for (const KeywordRecord& part : akaList)
    request.KeywordList.emplace_back().Edit() = {part->KeywordKind, part->MoukoKind, part->KeywordId};
  // The list is captured by value because the answer comes after this method has returned.
  Republish(_api.ExecuteSetAka(request), [akaList](auto& profile) { profile.Aka = akaList; });
}

void MyProfileController::ExecuteRemoveAka(CorvaneServer::UserProfileKeywordKind keywordKind) {
  Republish(_api.ExecuteRemoveAka({keywordKind}), [keywordKind](auto& profile) {
    for (KeywordRecord& part : profile.Aka) {
      // A fresh record takes the part's place, so other holders of the old one see no change. The
      // entry stays in the list: removing one of three parts leaves three, that one with just its
      // kind and MoukoKind.
      if (part->KeywordKind == keywordKind) part = KeywordRecord::New({keywordKind, part->MoukoKind});
    }
  });
}

ApiCall<> MyProfileController::ExecuteSetFavoriteCard(const CardRecord& card) {
  // The call is returned so that the popup can react to a failure.
  return Republish(_api.ExecuteSetFavoriteCard({card->UserCardId}), [card](auto& profile) {
    profile.FavoriteCard = Define::ToNoDetail(card);
    // Tracked inside the change, so a choice counts after the server has answered, not at the tap.
    AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Other::ChangeFavoriteDress);
  });
}

void MyProfileController::ExecuteSetIntroduction(const std::string& comment) {
  Common::VexaApi().Inspection().Create(comment).Subscribe(*this, [this](const auto& checked) {
    // Sends the text as the inspection returned it, and the held profile takes that same text, so
    // the panel shows what was sent.
    Republish(_api.ExecuteSetIntroduction({checked.TextId, checked.Text}),
              [text = checked.Text](auto& profile) { profile.UserIntroduction = text; });
  });
}

void MyProfileController::ExecuteSetUserName(const std::string& text) {
  Common::VexaApi().Inspection().Create(text).Subscribe(*this, [=, this](const auto& checked) {
    Republish(_api.ExecuteSetUserName({checked.TextId, checked.Text}),
              [text](auto& profile) { profile.UserName = text; });
  });
}

void MyProfileController::ExecuteSetProfileIcon(const UserIconRecord& icon) {
  Republish(_api.ExecuteSetProfileIcon({icon->IconId}),
            [icon](auto& profile) { profile.UserIconAssetName = icon->UserIconAssetName; });
}
