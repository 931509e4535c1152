#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/quest/fwd.h"

// What the damage pays, and what the bonus slots may hold.
class SoloRaidDropDetailPopup : public PopUp {
public:
  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::SoloRaidRewardInfoResponse>& info, const std::string& chapterName);

private:
  engine::Ref<QuestRewardItemPanel> _rewardItemPanel;
  engine::Ref<engine::TextGraphic> _chapterInfoText;
  engine::Ref<ImageLoader> _damageRewardItemThumbnail;
  FIELDS_ON(PopUp, _rewardItemPanel, _chapterInfoText, _damageRewardItemThumbnail)
};
