/*
 * Lists the other copies of the base card and hands the chosen one to the ArousalPopup.
 * SetBaseCard must come before the popup is shown, since OnShow filters the window's card list by
 * that card. GetErrorText decides both how a cell's button looks and whether a tap is accepted.
 */
#include "game/card/growth/arousal/ArousalMaterialCardSelectPopup.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/arousal/ArousalPopup.h"
#include "game/card/growth/arousal/CardCellWithSkill.h"
#include "game/core/define/Card.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(ArousalMaterialCardSelectPopup);

std::vector<std::string> ArousalMaterialCardSelectPopup::GetErrorText(const CardRecord& baseCard,
                                                                      const CardRecord& materialCard) {
  namespace Key = Define::Card::TextKey::Arousal;
  // The reasons are gathered, not cut off at the first, so a copy that is both protected and in a
  // unit names both.
  std::vector<std::string> keys;
  if (baseCard->ArousalCount == Define::Card::ArousalMax) keys.push_back(Key::MaxArousalError);
  if (materialCard->ArousalCount == Define::Card::ArousalMax) keys.push_back(Key::MaterialCardMaxArousalError);
  if (materialCard->IsProtected) keys.push_back(Key::MaterialCardProtectedError);
  if (materialCard->InUnit) keys.push_back(Key::MaterialCardInUnitError);
  if (materialCard->InFavorite) keys.push_back(Key::MaterialCardFavoriteError);
  return keys;
}

void ArousalMaterialCardSelectPopup::OnInitialization() { _scroller->SetDelegate(*this); }

ArousalMaterialCardSelectPopup& ArousalMaterialCardSelectPopup::SetBaseCard(const CardRecord& card) {
  _baseCard = card;
  return *this;
}

void ArousalMaterialCardSelectPopup::OnShow() {
  _copies = CardHost::ListData(RootWindow)->CardList.Value()->UserCardList;
  // CardId tells the kind, UserCardId the single copy. For a base with CardId 5 and UserCardId 10,
  // a card 5/11 stays, while 5/10 and 6/12 go.
  std::erase_if(_copies, [this](const CardRecord& card) {
    return card->CardId != _baseCard->CardId || card->UserCardId == _baseCard->UserCardId;
  });
  _noMaterialCardNotice->SetActive(_copies.empty());
  _scroller->ReloadData();
}

engine::Ref<engine::ListCell> ArousalMaterialCardSelectPopup::GetCellView(engine::ListView& list, int dataIndex, int) {
  auto cell = engine::As<CardCellWithSkill>(list.TakeCell(_cellPrefab));
  CardRecord card = _copies[dataIndex];
  cell->SetData(card);
  cell->ChangeButton->SetInteractable(GetErrorText(_baseCard, card).empty());
  // Bound to OnClickAsObservable although the button may be disabled, so that Choose can give the
  // reasons. The card is captured by value, as the tap comes long after this call.
  cell->OnClickDisposable.Subscribe(cell->ChangeButton->OnClickAsObservable(), *this, [=, this] { Choose(card); });
  return cell;
}

void ArousalMaterialCardSelectPopup::Choose(const CardRecord& card) {
  std::vector<std::string> reasons = GetErrorText(_baseCard, card);
  if (!reasons.empty()) return Common::PopUp().ErrorWithKeys(reasons).Show();
  CardPopupScreen::Of(*this).ArousalPopup->SetMaterialCard(card);
  Hide();
}
