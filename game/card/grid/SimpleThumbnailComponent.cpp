#include "game/card/grid/SimpleThumbnailComponent.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(SimpleThumbnailComponent);

void SimpleThumbnailComponent::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  if (!Toggle) return;
  Toggle->FreezeInteraction = true;
  ButtonDisposable.Subscribe(Toggle->OnClickAsObservable(), *this, [this] {
    if (UserCardData.Has()) Common::PopUp().Card(UserCardData, true).Show();
  });
}

void SimpleThumbnailComponent::OnDeactivate() {
  if (Toggle && Toggle->Initialized) SetSelectedState(false);
}

void SimpleThumbnailComponent::SetSummary(int dataIndex, const CorvaneServer::CardUserCardNoDetailResponse& card) {
  CardRecord shown;
  auto& copy = shown.Edit();
  copy.UserCardId = card.UserCardId;
  copy.CardId = card.CardId;
  copy.Lv = card.Lv;
  copy.Name = card.Name;
  copy.CharacterKind = card.CharacterKind;
  copy.Rarity = card.Rarity;
  copy.Element = card.Element;
  copy.Role = card.Role;
  copy.ArousalCount = card.ArousalCount;
  copy.ThumbnailAssetName = card.ThumbnailAssetName;
  SetData(dataIndex, NewCardCellData({.UserCard = shown}));
}
