/*
 * Runs a limit break from the choice of a material to the raised card. SetBaseCard resets the
 * popup and asks for the card's table; the table arrives through the growth data and, like each
 * change of material, leads to ShowMaterial, which redraws estimate, price and buttons. A click on
 * the execute button goes through CurrentButtonState to Execute, which asks, then sends the
 * request. ExecuteAnimation plays the result, and its end or a skip meets in OnEndAnimation, which
 * makes the raised card the new base card and asks for its table. A card and items exclude each
 * other as material.
 */
#include "game/card/growth/arousal/ArousalPopup.h"

#include "engine/animation/Animator.h"
#include "engine/math/Numbers.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/arousal/ArousalAnimationController.h"
#include "game/card/growth/arousal/ArousalMaterialCardPanel.h"
#include "game/card/growth/arousal/ArousalMaterialItemPanel.h"
#include "game/card/growth/arousal/ArousalMaterialKindSelectPanel.h"
#include "game/card/growth/arousal/ArousalPopupCardPanel.h"
#include "game/card/growth/skill/SkillLevelupResultPopup.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/card/parts/CardText.h"
#include "game/core/define/Card.h"
#include "game/core/define/Text.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(ArousalPopup);

void ArousalPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {MaterialKindSelectPanel, MaterialCardPanel, MaterialItemPanel,
                                               BaseCardPanel, _bellInfoPanel, _executeButton, _skipButton});
  _bellInfoPanel->SetKind(ConsumeInfoPanel::CurrencyKind::Bell);
  _arousalAnimationController->Initialization();
  // Both stay off until PlayResult turns on the one that fits the material.
  for (auto& animation : {_cardUseAnimation, _itemUseAnimation}) animation->SceneObject()->SetActive(false);

  for (auto& button : {MaterialCardPanel->UnEquipButton, MaterialItemPanel->UnEquipButton}) {
    // Either button may do this, because an absent card clears the list of items as well.
    button->OnClickAsObservable().Subscribe(*this, [this] { SetMaterialCard({}); });
  }
  _executeButton->OnClickAsObservable().Subscribe(*this, [this] { OnClickExecute(); });
  _skipButton->OnClickAsObservable().Subscribe(*this, [this] { SkipAnimation(); });
  CardHost::GrowthData(RootWindow)->ArousalInfo.Changes().Subscribe(*this, [this](const auto& info) {
    // The table has to be in the panel before ShowMaterial, which reads both the estimate and the
    // price from it.
    BaseCardPanel->ArousalData = info;
    ShowMaterial();
  });
}

void ArousalPopup::SetBaseCard(const CardRecord& card) {
  ShowBaseCard(card);
  AskForMaterials();
}

void ArousalPopup::ShowBaseCard(const CardRecord& card) {
  // Stopping comes first, so that a result still playing cannot go on over the new card. When
  // PlayResult itself ends up here, it has no steps left.
  _animation.Stop();
  // Drops the wait for an earlier skill result, which would otherwise ask for materials again once
  // that popup closed.
  _skillResult.Clear();
  _clickBlocker->SetActive(false);
  _skipButton->Hide();
  // The copy must be taken before SetMaterialCard below: OnEndAnimation passes the panel's own
  // ResultCard by reference, and the redraw clears that.
  _baseCard = engine::DeepCopy(card);
  // The rows belong to the previous card. Without them the redraw makes no estimate until the new
  // ones arrive.
  BaseCardPanel->ArousalData = {};
  MaterialKindSelectPanel->SetBaseCard(_baseCard);
  SetMaterialCard({});
  MaterialKindSelectPanel->SetButtonsEnabled(false);  // until the items and prices are this card's
}

void ArousalPopup::AskForMaterials() {
  CardHost::Controller(RootWindow)
      ->GetArousalInfo(_baseCard->UserCardId)
      .OnFailed(*this, [this] { Hide(); })
      .Subscribe(*this, [this] { MaterialKindSelectPanel->SetBaseCard(_baseCard); });
}

void ArousalPopup::SetMaterialCard(const CardRecord& card) {
  _materialCard = card;
  _materialItemList.clear();
  ShowMaterial();
}

void ArousalPopup::SetMaterialItem(const ItemRecords& items) {
  // An empty list is ignored and leaves the present material in place; SetMaterialCard with an
  // absent card is the way to remove it.
  if (items.empty()) return;
  _materialCard = {};
  _materialItemList = items;
  ShowMaterial();
}

void ArousalPopup::ShowMaterial() {
  bool hasCard = _materialCard.Has(), hasItems = MaterialItemAmount() > 0;
  int price = 0;
  // Clears the previous estimate first. SetEstimatedParameter may find no row and return without
  // drawing, and then no old preview may remain.
  BaseCardPanel->SetData(_baseCard);
  if (hasCard) {
    MaterialCardPanel->SetData(_materialCard);
    // SetEstimatedParameter draws the preview and also returns the count that the price is looked
    // up by. With items the price stays 0.
    price = GetConsumeBellFromArousalInfo(BaseCardPanel->SetEstimatedParameter(_baseCard, _materialCard));
  } else if (hasItems) {
    MaterialItemPanel->SetData(_materialItemList);
    BaseCardPanel->SetEstimatedParameter(_baseCard, MaterialItemAmount());
  }
  MaterialKindSelectPanel->SetVisible(!hasCard && !hasItems);
  MaterialCardPanel->SetVisible(hasCard);
  MaterialItemPanel->SetVisible(hasItems);
  _bellInfoPanel->SetValue(price, Common::Data().User().Bell.Value());
  _bellInfoPanel->SetVisible(hasCard);
  _freeBellInfo->SetActive(hasItems);
  // The bell panel answers IsNotEnough from the values set above, so this check has to follow
  // SetValue.
  _executeButton->SetInteractable((hasCard || hasItems) && !_bellInfoPanel->IsNotEnough());
}

int ArousalPopup::MaterialItemAmount() const {
  int amount = 0;
  // Counts pieces, not entries: two entries with amounts 2 and 3 give 5 steps.
  for (const ItemRecord& item : _materialItemList) amount += item->Amount;
  return amount;
}

// Of the target count alone, however many steps lead there.
int ArousalPopup::GetConsumeBellFromArousalInfo(int count) const {
  for (auto& row : BaseCardPanel->ArousalData->ArousalCountInfoList) {
    // The count comes in uncapped. If the highest were 4, a target of 6 would be priced by the row
    // for 4.
    if (row->ArousalCount != engine::Clamp(count, 0, Define::Card::ArousalMax)) continue;
    // The first consumed item of the row is taken as the price. A row without one, or no fitting
    // row, gives 0.
    return row->BaseConsumeItemList.empty() ? 0 : row->BaseConsumeItemList.front()->Amount;
  }
  return 0;
}

ArousalPopup::ExecuteButtonState ArousalPopup::CurrentButtonState() const {
  using enum ExecuteButtonState;
  // The order decides which state wins: a card at its highest count is reported as such even with
  // a material chosen, and bells matter only for a card.
  if (_baseCard->ArousalCount == Define::Card::ArousalMax) return MaxArousalError;
  if (!_materialCard.Has()) return MaterialItemAmount() > 0 ? ExecuteWithItem : NoMaterialError;
  if (_bellInfoPanel->IsNotEnough()) return NoBell;
  // The copy itself is one step and brings its own steps along. If the highest were 4, a base of 2
  // with a copy of 1 would reach exactly 4, while a base of 3 would reach 5 and get the question
  // about the excess.
  return _baseCard->ArousalCount + _materialCard->ArousalCount + 1 > Define::Card::ArousalMax ? ExecuteWithOverArousal
                                                                                              : ExecuteWithCard;
}

void ArousalPopup::OnClickExecute() {
  namespace Key = Define::Card::TextKey::Arousal;
  auto ask = [this](const char* key) { engine::Start(*this, Execute(key)); };
  switch (CurrentButtonState()) {
    case ExecuteButtonState::MaxArousalError:
      return Common::PopUp().ErrorWithKey(Key::MaxArousalError).Show();
    case ExecuteButtonState::NoMaterialError:
      return Common::PopUp().ErrorWithKey(Key::NoMaterialError).Show();
    case ExecuteButtonState::ExecuteWithOverArousal:
      return ask(Key::MaterialOver);
    case ExecuteButtonState::ExecuteWithCard:
      return ask(Key::ConfirmWithCard);
    case ExecuteButtonState::ExecuteWithItem:
      return ask(Key::ConfirmWithItem);
    case ExecuteButtonState::NoBell:
      return;  // the price says so
  }
}

engine::Routine ArousalPopup::Execute(const char* questionKey) {
  // Holds the button until the routine ends, through questions and request, so that a second click
  // cannot start another one.
  Hold lock = Hold::Button(_executeButton);
  // Spans both questions and is released before the request.
  Hold dark = Common::PopUp().HoldDark();
  if (!co_await Common::PopUp().Select(CardText::Get(questionKey)).Ask()) co_return;
  // A copy that wears a rune needs a second yes, since it is about to be used up. A no to either
  // question ends the routine before anything is sent.
  if (!Define::IsEmpty(_materialCard->Rune)) {
    co_await engine::NextFrame();
    if (!co_await Common::PopUp()
             .Select("法珠が装着されているドレスを\n素材にしようとしています。\n本当に限界突破しますか？")
             .Ask())
      co_return;
  }
  dark.Release();
  CardController& controller = *CardHost::Controller(RootWindow);
  // Taken off here only if the request fails. After a success it stays on until ShowBaseCard
  // clears it at the end of the result.
  _clickBlocker->SetActive(true);
  auto call = _materialCard.Has() ? controller.ArousalByCard(_baseCard, _materialCard->UserCardId)
                                  : controller.ExecuteArousalByItem(_baseCard, _materialItemList);
  co_await call.OnFailed(*this, [this] { _clickBlocker->SetActive(false); });
  controller.GetResetCardList();  // there is something to give back now
}

void ArousalPopup::ExecuteAnimation(const CardRecord& resultCard) {
  // Must be set before the routine starts, because both PlayResult and a skip read it.
  _resultCard = resultCard;
  _animation.Stop();
  _animation = engine::Start(*this, PlayResult());
}

engine::Routine ArousalPopup::PlayResult() {
  _skipButton->Show();
  _executeButton->SetInteractable(false);
  // The estimate goes away, as the current values are about to change into it.
  BaseCardPanel->HideAfterComponents();
  // Lasts for the whole routine, whereas the animation below is shown for its inner block alone
  // and is gone before the icon flashes.
  Hold covered = Hold::Active(_usedMaterial);
  {
    engine::Ref<engine::Animator> use = _materialCard.Has() ? _cardUseAnimation : _itemUseAnimation;
    Hold shown = Hold::Active(use->SceneObject());
    use->Restart();
    co_await engine::Seconds(_cardUseAnimation->FirstClipLength());
  }
  BaseCardPanel->AarousalIcon()->FlashAndSet(_resultCard->ArousalCount);
  co_await engine::Seconds(0.8f);
  FlashThumbnail();
  // Here _baseCard is still the card before the break; ShowBaseCard replaces it in OnEndAnimation.
  BaseCardPanel->CountUpLevelText(_baseCard->Lv->MaxLv, _resultCard->Lv->MaxLv);
  co_await engine::Seconds(0.5f);
  co_await _arousalAnimationController->Play(_resultCard);
  OnEndAnimation();
}

void ArousalPopup::FlashThumbnail() { CommonFlash::PlayMiddle(*this, BaseCardPanel->CardThumbnailTransform()); }

void ArousalPopup::SkipAnimation() {
  FlashThumbnail();
  // The routine is stopped inside, through ShowBaseCard, so the remaining steps of PlayResult do
  // not follow.
  OnEndAnimation();
}

void ArousalPopup::OnEndAnimation() {
  // Read before ShowBaseCard overwrites _baseCard with the raised card; the skill popup needs the
  // old count.
  int before = _baseCard->ArousalCount;
  // The estimate is preferred; the server's card steps in when there was no row to estimate from.
  ShowBaseCard(BaseCardPanel->ResultCard.Has() ? BaseCardPanel->ResultCard : _resultCard);
  const SkillRecords& skills = _resultCard->SkillList;
  // Looked up in the server's card, which ShowBaseCard leaves alone. The first skill of this kind
  // is the one shown.
  auto raised = std::ranges::find(skills, CorvaneServer::SkillKind::Arousal,
                                  [](const SkillRecord& skill) { return skill->SkillKind; });
  if (raised == skills.end()) return AskForMaterials();
  // They are asked for when it has gone: a request would keep touches from it.
  auto& result = Common::PopUp()
                     .Custom(CardPopupScreen::Of(*this).SkillLevelupResultPopup)
                     .SetData(*raised, before)
                     .SetHeader("限界突破スキル強化");
  _skillResult.Subscribe(result.ShowAndWait(), *this, [this] { AskForMaterials(); });
}
