/*
 * Fills a popup with the bonus rewards, the icon of the damage reward and a heading.
 */
#include "game/quest/solo_raid/SoloRaidDropDetailPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"
#include "game/quest/drops/QuestRewardItemPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SoloRaidDropDetailPopup);

void SoloRaidDropDetailPopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_rewardItemPanel}); }

// Both info and its DamageReward must be present, as they are read unchecked. The solo raid screen
// calls this just when there is reward info, and passes the boss's name as chapterName.
void SoloRaidDropDetailPopup::SetData(const engine::Rec<CorvaneServer::SoloRaidRewardInfoResponse>& info,
                                      const std::string& chapterName) {
  _rewardItemPanel->SetData(info->BonusRewardList);
  _rewardItemPanel->Show();
  _damageRewardItemThumbnail->SetAnimation(false).Load(info->DamageReward->IconAssetName);
  _chapterInfoText->SetText(chapterName);
}
