/*
 * Lets the player pick a card and send it as the profile's favourite. SetData remembers the
 * present favourite and draws it; OnShow then fetches the cards and draws the selected one. From
 * there the shared SelectingUserCardId drives the view, and the button sends the selection through
 * MyProfileController. The popup does not close itself on the click: the republished profile does
 * that.
 */
#include "game/team/profile/FavoriteCardSettingPopup.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/grid/CardThumbnailPanel.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/team/profile/MyProfileController.h"
#include "game/team/profile/MyProfileData.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(FavoriteCardSettingPopup);

void FavoriteCardSettingPopup::OnInitialization() {
  _data = RootWindow->GetData<MyProfileData>();
  SetParentAndRootAndInitializationUis(
      *this, {_cardThumbnailPanel, _skillDetailPanel, _cardParameterPanel, _setFavoriteButton});
  SetSubscribe();
}

void FavoriteCardSettingPopup::SetSubscribe() {
  _data->SelectingUserCardId.Changes().Subscribe(*this, [this] {
    // The data can change while the popup is closed, so both handlers check IsLive first.
    if (IsLive()) ShowSelectedCard();
  });
  _data->MyProfile.Changes().Subscribe(*this, [this] {
    if (IsLive()) Hide();
  });
  _setFavoriteButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ClickSetFavoriteButton(); });
  // Cancelling the card container popup fetches the card list again.
  _cardThumbnailPanel->OnCancelCardContainerPopupAsObservable().Subscribe(
      *this, [this] { CardHost::Controller(RootWindow)->GetCardList(); });
}

FavoriteCardSettingPopup& FavoriteCardSettingPopup::SetData() {
  // Kept for the whole opening, as the id that UpdateCardDetail and the click compare with.
  _favoriteUserCardId = _data->Profile()->FavoriteCard->UserCardId;
  UpdateCardDetail(_data->FindCard(_favoriteUserCardId));
  return *this;
}

void FavoriteCardSettingPopup::OnShow() {
  ShowUis({_skillDetailPanel, _cardParameterPanel, _cardThumbnailPanel, _setFavoriteButton});
  // The grid may select the same card as last time, which nothing announces.
  CardHost::Controller(RootWindow)->GetCardList().Finally(*this, [this] { ShowSelectedCard(); });
}

void FavoriteCardSettingPopup::ShowSelectedCard() {
  UpdateCardDetail(_data->FindCard(_data->SelectingUserCardId.Value()));
}

void FavoriteCardSettingPopup::UpdateCardDetail(const CardRecord& card) {
  // With favourite 7, selecting 9 enables the button, while selecting 7 again or finding no card
  // disables it. In the last case the panels keep the card drawn before.
  _setFavoriteButton->SetInteractable(card.Has() && card->UserCardId != _favoriteUserCardId);
  if (!card.Has()) return;
  _skillDetailPanel->SetSkillByCard(card);
  _cardParameterPanel->SetData(card);
  _art->Load("ui--card--art--" + std::to_string(card->CardId));
}

void FavoriteCardSettingPopup::ClickSetFavoriteButton() {
  CardRecord card = _data->FindCard(_data->SelectingUserCardId.Value());
  if (!card.Has()) return;
  if (card->UserCardId == _favoriteUserCardId)
    return Common::PopUp().ErrorWithKey(Define::MyProfile::TextKey::ButtonSetFavoriteCardError1).Show();
  // Keeps a second tap from sending the same request. Success hides the popup through the profile
  // change; failure works out the button's state anew from the selection.
  _setFavoriteButton->SetInteractable(false);
  RootWindow->GetController<MyProfileController>()->ExecuteSetFavoriteCard(card).OnFailed(
      *this, [this] { ShowSelectedCard(); });
}
