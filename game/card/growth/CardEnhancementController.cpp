#include "game/card/growth/CardEnhancementController.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/level/CardLevelUpPopup.h"
#include "game/card/growth/skill/SkillLevelUpPopup.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/story/release/EpisodeReleaseManager.h"

REGISTER(CardEnhancementController);

void CardEnhancementController::ExecuteLevelupSequence(const CardRecord& resultCard, const ItemRecords& rewardList) {
  engine::Start(*this, PlayLevelUp(resultCard, rewardList));
}

engine::Routine CardEnhancementController::PlayLevelUp(CardRecord resultCard, ItemRecords rewardList) {
  co_await engine::NextFrame();
  co_await CardPopupScreen::Of(*this).CardLevelUpPopup->PlayEnhancementAnimation();
  while (Common::EpisodeRelease().HaveDressContents()) {
    Common::EpisodeRelease().Play();
    co_await Common::EpisodeRelease().IsFinishedAsObservable();
    co_await engine::NextFrame();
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

void CardEnhancementController::ExecuteSkillLevelupSequence(const CardRecord& resultCard,
                                                            const SkillRecord& resultSkill) {
  engine::Start(*this, PlaySkillLevelUp(resultCard, resultSkill));
}

engine::Routine CardEnhancementController::PlaySkillLevelUp(CardRecord resultCard, SkillRecord resultSkill) {
  engine::Ref<SkillLevelUpPopup> popup = CardPopupScreen::Of(*this).SkillLevelUpPopup;
  co_await popup->PlayEnhancementAnimation(resultSkill);
  CardHost::Controller(RootWindow)->GetResetCardList();
  popup->SetData(resultCard);
}
