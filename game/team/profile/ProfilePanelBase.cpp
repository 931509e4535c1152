/*
 * Shows a profile as a details panel beside the character of the player's favourite card. SetData
 * feeds both halves, but OnShow shows only the details, because the character is shown or hidden
 * as soon as its card is known. Freeing the character is left to subclasses.
 */
#include "game/team/profile/ProfilePanelBase.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Profiles.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/team/profile/ProfileDetailPanel.h"
#include "game/widgets/item/RarityIcon.h"

void ProfilePanelBase::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_profileDetailPanel, _rarityIcon});
  _firstPuppetView->SetParentAndRoot(*this);
}

void ProfilePanelBase::OnShow() { _profileDetailPanel->Show(); }

void ProfilePanelBase::SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted) {
  _profileDetailPanel->SetData(user, myProfile, hasScouted);
  ShowFavoriteCard(*user->FavoriteCard);
}

void ProfilePanelBase::ShowFavoriteCard(const CorvaneServer::CardUserCardNoDetailResponse& card) {
  // A CardId of 0 means that no favourite card is set.
  bool hasCard = card.CardId != 0;
  _cardNameText->SetText(card.Name);
  _rarityIcon->SetVisible(hasCard);
  // Both the icon and the character must be hidden here, since the panel can be filled again and
  // would otherwise keep those of the player before.
  if (!hasCard) return _firstPuppetView->Hide();
  _rarityIcon->SetRarity(card.Rarity);
  _firstPuppetView->LoadPuppet({.Character = card.CharacterKind,
                                .CostumeId = card.Costume3dId,
                                .View = PuppetViewer::ViewKind::Middle,
                                .Arousal = card.ArousalCount});
  _firstPuppetView->Show();
}
