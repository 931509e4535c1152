/*
 * Plays out a confirmed level up or skill level up in a fixed order, then renews what the screen
 * shows. Both sequences take the popup from the window's CardPopupScreen and ask the window's
 * CardController for new lists only after the animation. The popup itself is filled from the
 * result record, so it need not wait for those lists.
 */
#include "game/card/growth/CardEnhancementController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/level/CardLevelUpPopup.h"
#include "game/card/growth/skill/SkillLevelUpPopup.h"
#include "game/core/define/Analytics.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/story/release/EpisodeReleaseManager.h"

REGISTER(CardEnhancementController);

engine::Routine CardEnhancementController::ExecuteLevelupSequence(CardRecord resultCard, ItemRecords rewardList) {
  // If the list no longer holds the card, the whole sequence is dropped, the refresh included.
  if (!CardHost::ListData(RootWindow)->FindCard(resultCard->UserCardId).Has()) co_return;
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Dress::Enhancement);
  co_await engine::NextFrame();
  co_await CardPopupScreen::Of(*this).CardLevelUpPopup->PlayEnhancementAnimation();
  // One release at a time: each must finish before the next is looked for, and rewards wait until
  // none is left.
  while (Common::EpisodeRelease().HaveDressContents()) {
    Common::EpisodeRelease().Play();
    co_await Common::EpisodeRelease().IsFinishedAsObservable();
  }
  if (!rewardList.empty()) co_await Common::PopUp().Mouko(rewardList, "LV80達成報酬").ShowAndWait();
  RefreshCardDataAndUi(resultCard);
}

void CardEnhancementController::RefreshCardDataAndUi(const CardRecord& resultCard) {
  CardController& controller = *CardHost::Controller(RootWindow);
  controller.GetCardList();
  controller.GetRuneList();
  controller.GetResetCardList();  // there is something to give back now
  CardPopupScreen::Of(*this).CardLevelUpPopup->RefreshUi(resultCard);
}

engine::Routine CardEnhancementController::ExecuteSkillLevelupSequence(CardRecord resultCard, SkillRecord resultSkill) {
  engine::Ref<SkillLevelUpPopup> popup = CardPopupScreen::Of(*this).SkillLevelUpPopup;
  co_await popup->PlayEnhancementAnimation(resultSkill);
  // Unlike a level up, this renews neither the card list nor the rune list.
  CardHost::Controller(RootWindow)->GetResetCardList();
  popup->SetData(resultCard);
}
