/*
 * Hosts the card list and the popups in which a card is raised, and passes cards on to them. The
 * level up and skill popups open themselves, while the arousal popup gets its card first and is
 * then shown through the popup manager. PlayArousal runs its animation on that same popup.
 */
#include "game/card/list/CardWindow.h"

#include "game/card/core/CardController.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/arousal/ArousalPopup.h"
#include "game/card/growth/level/CardLevelUpPopup.h"
#include "game/card/growth/skill/SkillLevelUpPopup.h"
#include "game/card/list/CardNavigation.h"
#include "game/card/list/CardScreen.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/edge/WindowTitle.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/rune/RuneSettingPopupBase.h"

REGISTER(CardWindow);

void CardWindow::OnInitialization() {
  // The popup screen is fetched at each event and not captured, so the window is all the callback
  // holds.
  CardController()->OnEquipRuneObservable().Subscribe(*this, [this] { CardPopupScreen()->RefreshRuneSettingPopup(); });
  std::vector<engine::Stream<bool>> screens{GetScreen<CardScreen>()->IsReadyAsObservable(),
                                            CardPopupScreen()->IsReadyAsObservable()};
  // Waits for both screens, so that no popup is asked for before its screen is ready.
  engine::WhenAll(screens).Subscribe(*this, [this] { SetIsReady(true); });
  // Shown already here, because OnShow puts up only the frame.
  CardPopupScreen()->Show();
  SetReturn();
}

void CardWindow::OnShow() { CardNavigation::ShowEdge(Define::WindowTitle::CardList, Define::GuidePass::Card); }

void CardWindow::Return() { CardNavigation::ReturnToHub(); }

engine::Ref<CardPopupScreen> CardWindow::CardPopupScreen() { return GetScreen<::CardPopupScreen>(); }

engine::Ref<RuneSettingPopupBase> CardWindow::RuneSettingPopup() { return CardPopupScreen()->RuneSettingPopup; }

void CardWindow::OpenLevelUp(const CardRecord& card) { CardPopupScreen()->CardLevelUpPopup->Open(card); }

void CardWindow::OpenSkillLevelUp(const CardRecord& card) { CardPopupScreen()->SkillLevelUpPopup->Open(card); }

void CardWindow::OpenArousal(const CardRecord& card) {
  CardPopupScreen()->ArousalPopup->SetBaseCard(card);
  Common::PopUp().Custom(CardPopupScreen()->ArousalPopup).Show();
}

void CardWindow::PlayArousal(const CardRecord& resultCard) {
  CardPopupScreen()->ArousalPopup->ExecuteAnimation(resultCard);
}
