/*
 * Joins the details of one card with two character viewers, a voice and the growth buttons. In a
 * window with list data, a new list or selection leads through ShowSelectedCard to SetData, which
 * stores the card and refreshes the parts. The view mode runs separately: the toggle sets
 * Is3DViewMode, and its subscription calls SetViewMode. Readiness comes from the small viewer's
 * load or from an empty list.
 */
#include "game/card/detail/CardRichDetailPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/audio/SoundManager.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardGrowthWindow.h"
#include "game/card/core/ICardListData.h"
#include "game/card/detail/CardDetailParameterPanel.h"
#include "game/card/detail/CardStatePanelBase.h"
#include "game/card/parts/OptionalParts.h"
#include "game/card/skill/SkillDetailPanel.h"
#include "game/core/define/Card.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(CardRichDetailPanel);

void CardRichDetailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(
      *this, {_cardDetailPanel, _skillDetailPanel, _exchangeStatePanel, _puppetViewSmall, _puppetViewLarge});
  InitializationUis({_3DViewModeToggle, _voiceButton, _cardLevelUpButton, _arousalButton, _skillLevelupButton});
  // These start hidden, and OnShow reveals those that suit the kind of window.
  HideUis({_exchangeStatePanel, _cardLevelUpButton, _arousalButton, _skillLevelupButton});
  SetEnableDragRotation(true);
  SubscribeButtons();
  Is3DViewMode.Subscribe(*this, [this](bool is3D) { SetViewMode(is3D); });
  _cardData = CardHost::ListData(RootWindow);
  if (_cardData) SubscribeData();
}

void CardRichDetailPanel::SubscribeButtons() {
  // The toggle only sets the observable. Code that sets Is3DViewMode directly therefore reaches
  // SetViewMode by the same path.
  _3DViewModeToggle->OnStateChangedAsObservable().Subscribe(
      *this, [this](ToggleButtonState state) { Is3DViewMode.Set(state == ToggleButtonState::Selected); });
  if (_voiceButton) _voiceButton->OnClickAsObservable().Subscribe(*this, [this] { Speak(); });
  auto window = engine::As<ICardGrowthWindow>(RootWindow);
  // Windows that are not an ICardGrowthWindow have nothing to open, so their growth buttons get no
  // handlers.
  if (!window) return;
  auto opens = [&](const engine::Ref<SimpleButton>& button, void (ICardGrowthWindow::*open)(const CardRecord&)) {
    // The handler outlives this method, so it copies the window and the member pointer. The card
    // is read through this at the click, which passes on the one shown then, not the one shown at
    // subscription.
    if (button) button->OnEnabledClickAsObservable().Subscribe(*this, [=, this] { ((*window).*open)(_baseCard); });
  };
  opens(_cardLevelUpButton, &ICardGrowthWindow::OpenLevelUp);
  opens(_arousalButton, &ICardGrowthWindow::OpenArousal);
  opens(_skillLevelupButton, &ICardGrowthWindow::OpenSkillLevelUp);
}

void CardRichDetailPanel::SubscribeData() {
  // A new list and a new selection both look the card up again, so the panel does not hold on to a
  // record from a replaced list.
  _cardData->CardList.Subscribe(*this, [this] { ShowSelectedCard(); });
  _cardData->SelectingUserCardId.Changes().Subscribe(*this, [this] { ShowSelectedCard(); });
  _cardData->CurrentCardProtection.Changes().Subscribe(*this, [this] {
    // The state panel receives the same card again, so that it can take the changed protection
    // into account.
    if (_exchangeStatePanel && _baseCard.Has()) _exchangeStatePanel->SetData(_baseCard);
  });
  CardHost::Controller(RootWindow)->IsReadyAsObservable().Subscribe(*this, [this] {
    // With an empty list there is no card, and SetData returns before it loads a character.
    // Without this line the viewer's callback would never come, and those who wait for readiness
    // would go on waiting.
    if (_cardData->CardList.Value()->UserCardList.empty()) _readiness.SetIsReady(true);
  });
}

void CardRichDetailPanel::ShowSelectedCard() { SetData(_cardData->FindCard(_cardData->SelectingUserCardId.Value())); }

void CardRichDetailPanel::OnShow() {
  OptionalParts::SetVisible(_exchangeStatePanel,
                            CardHost::IsKind(RootWindow, Define::Window::WindowKind::CardExchange));
  if (CardHost::IsCardList(RootWindow)) ShowUis({_skillLevelupButton, _arousalButton, _cardLevelUpButton});
  // Applies the mode again at each show, so that the parts match Is3DViewMode whatever their
  // visibility was before.
  SetViewMode(Is3DViewMode.Value());
}

// The darkening concerns the characters of all viewers.
void CardRichDetailPanel::OnClose() { SetUnlockedUi(true); }

void CardRichDetailPanel::SetData(const CardRecord& card) {
  // Stored first, because SetButtonState and LoadPuppets read the member and not the argument.
  _baseCard = card;
  OptionalParts::SetActive(_emptyObject, !card.Has());
  _cardDetailPanel->SetData(card);
  _skillDetailPanel->SetSkillByCard(card);
  _flavorText->SetText(card->Voice->Text);
  const std::string& voiceSheet = card->Voice->CueSheetAssetName;
  OptionalParts::SetVisible(_voiceButton, !voiceSheet.empty());
  SetButtonState();
  // An empty card has passed through the steps above, so that texts and buttons of the former card
  // do not linger. Only the state panel and the loading of character and voice are left out.
  if (!card.Has()) return;
  if (_exchangeStatePanel) _exchangeStatePanel->SetData(card);
  LoadPuppets();
  if (!voiceSheet.empty()) Common::Sound().LoadVoice(voiceSheet);
}

void CardRichDetailPanel::LoadPuppets() {
  PuppetViewer::Request request{.Character = _baseCard->CharacterKind,
                                .CostumeId = _baseCard->Costume3dId,
                                .View = PuppetViewer::ViewKind::Far,
                                .Arousal = _baseCard->ArousalCount};
  // Only the small viewer reports readiness. The large one loads the same character with the
  // nearer view, and nobody waits for it.
  _puppetViewSmall->LoadPuppet(request, {*this, [this] { _readiness.SetIsReady(true); }});
  request.View = PuppetViewer::ViewKind::Near;
  _puppetViewLarge->LoadPuppet(request);
}

void CardRichDetailPanel::SetButtonState() {
  // Level 39 of 40 can still be raised, 40 of 40 cannot.
  if (_cardLevelUpButton) _cardLevelUpButton->SetInteractable(_baseCard->Lv->Lv < _baseCard->Lv->MaxLv);
  if (_arousalButton)
    _arousalButton->SetInteractable(_baseCard.Has() && _baseCard->ArousalCount < Define::Card::ArousalMax);
  if (_skillLevelupButton) _skillLevelupButton->SetInteractable(_baseCard.Has());
}

// The large viewer is the only part shown in 3D mode. The small one and both detail panels give
// way to it.
void CardRichDetailPanel::SetViewMode(bool is3D) {
  _cardDetailPanel->SetVisible(!is3D);
  _skillDetailPanel->SetVisible(!is3D);
  if (_exchangeStatePanel) _exchangeStatePanel->SetViewMode(is3D);
  _puppetViewSmall->SetVisible(!is3D);
  _puppetViewLarge->SetVisible(is3D);
  OptionalParts::SetActive(_hiddenObjectWhen3dView, !is3D);
}

void CardRichDetailPanel::Speak() {
  const auto& voice = _baseCard->Voice;
  // A card without a cue name stays silent. Otherwise the viewer that is visible in the present
  // mode speaks.
  if (voice->CueName.empty()) return;
  (Is3DViewMode.Value() ? _puppetViewLarge : _puppetViewSmall)->SpeakPuppet(voice->CueSheetAssetName, voice->CueName);
}

// Call it before SetData, which is where the parameter panel picks its level display.
CardRichDetailPanel& CardRichDetailPanel::SetIsCatalog(bool isCatalog) {
  _cardDetailPanel->SetIsCatalog(isCatalog);
  return *this;
}

void CardRichDetailPanel::SetEnableDragRotation(bool isEnabled) {
  _puppetViewSmall->SetDragRotation(isEnabled);
  _puppetViewLarge->SetDragRotation(isEnabled);
}

// In the card list OnShow shows this button again, so a call that hides it has to come after the
// show.
void CardRichDetailPanel::SetSkillEnhanceButton(bool isVisible) {
  OptionalParts::SetVisible(_skillLevelupButton, isVisible);
}

void CardRichDetailPanel::SetUnlockedUi(bool isUnlocked) {
  _3DViewModeToggle->SetVisible(isUnlocked);
  _puppetViewSmall->SetPuppetEnabled(isUnlocked);
  _puppetViewLarge->SetPuppetEnabled(isUnlocked);
  // Once hidden, the toggle could not be used to leave the large view, so it returns to its
  // default state.
  if (!isUnlocked) _3DViewModeToggle->SetState(ToggleButtonState::Default);
}
