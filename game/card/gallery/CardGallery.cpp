/*
 * Runs the window's cards through the card filters and puts the first one that passes into the
 * detail panel, thumbnail, status, skill parts and favourite button. A second chain runs over the
 * skills of the cards left, just to count them. OnShow sets off both; a change in a skill filter
 * repeats the count alone, on the _cards kept from the last run.
 */
#include "game/card/gallery/CardGallery.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckBackgroundScreen.h"
#include "game/card/detail/CardDetailPanel.h"
#include "game/card/detail/CommonCardDetailBigPopup.h"
#include "game/card/filter/CardFilterBase.h"
#include "game/card/filter/IFilter.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/SimpleThumbnailComponent.h"
#include "game/card/growth/arousal/ArousalParameterAnimation.h"
#include "game/card/skill/UnitSkillCell.h"
#include "game/card/skill/UnitSkillCellData.h"
#include "game/framework/Common.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/team/profile/FavoriteCardButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CardGallery);

void CardGallery::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_detailPanel, _skillIconEffect, _comparison, _bigPopupButton, _favoriteButton, _deckBackground});
  SetParentAndRootAndInitializationUis(*this, _skillFilters);
  for (auto& filter : _cardFilters) {
    SetParentAndRootAndInitializationUis(*this, {filter});
    AddFilter(filter);
  }
  for (auto& filter : _skillFilters) {
    // The field holds these filters as plain components, so the cast is what reaches their change
    // stream.
    engine::As<IFilter<UnitSkillCellDataList>>(filter)->FilterChangedAsObservable().Subscribe(
        *this, [this] { CountSkills(); });
  }
  // The field turns from template into live popup here, so a second run would take the live popup
  // for the template.
  _bigPopup = AddCorvaneBehaviour(_bigPopup, RootWindow->Transform());
  // The handler reads _cards at the click, not now, and front() needs a card: ApplyAllFilter
  // switches the button off while the list is empty.
  _bigPopupButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(_bigPopup).SetPopupData(_cards.front()).Show(); });
}

void CardGallery::OnShow() {
  ShowUis({_detailPanel, _skillIconEffect, _deckBackground});
  ApplyAllFilter();
}

void CardGallery::ApplyAllFilter() {
  _cards = RunFilters(CardHost::ListData(RootWindow)->CardList.Value()->UserCardList);
  _cardCountText->SetText(std::to_string(_cards.size()));
  _bigPopupButton->SetInteractable(!_cards.empty());
  // ShowCard calls front() and back(), which are undefined on an empty list, so an empty result
  // must not get there.
  _cards.empty() ? _status.Clear() : ShowCard();
  CountSkills();
}

void CardGallery::ShowCard() {
  const CardRecord& card = _cards.front();
  _detailPanel->SetData(card);
  _thumbnail->SetData(0, NewCardCellData({.UserCard = card}));
  _favoriteButton->SetData(card);
  _status.SetData(card);
  _status.SetArousalCountWithAnimation(*this, card->ArousalCount);
  // With skills A, B and C the icon shows A and the cell below shows C; with a single skill both
  // show it. The list must hold at least one.
  _skillIcon.SetData(card->SkillList.front());
  _skillIcon.Icon->Load(card->SkillList.front()->IconAssetName);
  _skillCell->SetData(std::make_shared<UnitSkillCellData>(UnitSkillCellData{card->SkillList.back()}));
  _comparison->SetData(_cards.back(), card).ShowWithAnimation();
}

void CardGallery::CountSkills() {
  UnitSkillCellDataList skills;
  for (const CardRecord& card : _cards) {
    for (const SkillRecord& skill : card->SkillList)
      skills.push_back(std::make_shared<UnitSkillCellData>(UnitSkillCellData{skill}));
  }
  // The filters work in a chain: if the first leaves 3 of 5 skills, the second judges those 3.
  for (auto& filter : _skillFilters) skills = engine::As<IFilter<UnitSkillCellDataList>>(filter)->Execute(skills);
  _skillCountText->SetText(std::to_string(skills.size()));
}
