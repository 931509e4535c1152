#pragma once
#include <vector>

#include "game/framework/popup/PopUp.h"
#include "game/raid/fwd.h"

class TeamRaidDamageLogCardPanel;

// One battle: the member, the boss, and as many of the strongest cards as it has rows.
class TeamRaidBattleLogPopup : public PopUp {
public:
  void OnInitialization() override;
  TeamRaidBattleLogPopup& SetData(const CorvaneServer::TeamRaidBattleLogResponse& log);

private:
  engine::Ref<ImageLoader> _userIcon, _sabbathRankIcon, _bossIcon;
  engine::Ref<engine::TextGraphic> _userNameText, _userLvText, _totalDamageText, _bossNameText, _bossLevelText;
  std::vector<engine::Ref<TeamRaidDamageLogCardPanel>> _cardList;
  FIELDS_ON(PopUp, _userIcon, _sabbathRankIcon, _bossIcon, _userNameText, _userLvText, _totalDamageText, _bossNameText,
            _bossLevelText, _cardList)
};
