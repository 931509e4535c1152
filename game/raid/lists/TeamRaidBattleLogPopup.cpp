/*
 * Shows one battle with its cards ranked by damage. The rows are a fixed set, so SetData fits the
 * reports to them instead of making cells: it drops reports without a card name, sorts the rest
 * and hides spare rows.
 */
#include "game/raid/lists/TeamRaidBattleLogPopup.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/card/grid/SimpleThumbnailComponent.h"
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/Cards.h"
#include "game/net/records/TeamRaid.h"
#include "game/widgets/picture/ImageLoader.h"

class TeamRaidDamageLogCardPanel : public SimplePanel {
public:
  void OnInitialization() override { _thumbnailComponent->Initialization(); }

  void SetData(int index, int maxDamage, const CorvaneServer::TeamRaidDamageReportResponse& report) {
    _thumbnailComponent->SetSummary(index, *report.Card);
    _thumbnailComponent->Show();
    _textDressName->SetText(report.Card->Name);
    _textDamage->SetText(std::to_string(report.Damage));
    // maxDamage is the battle's total, not the best card's damage, so the bar shows a share: 500
    // of 1000 fills half. The cast avoids whole-number division, and a total of 0 leaves the bar
    // empty.
    _imageDamage->SetFill(maxDamage > 0 ? static_cast<float>(report.Damage) / maxDamage : 0);
  }

private:
  engine::Ref<SimpleThumbnailComponent> _thumbnailComponent;
  engine::Ref<engine::TextGraphic> _textDressName, _textDamage;
  engine::Ref<engine::Image> _imageDamage;
  FIELDS_ON(SimplePanel, _thumbnailComponent, _textDressName, _textDamage, _imageDamage)
};

REGISTER(TeamRaidDamageLogCardPanel);
REGISTER(TeamRaidBattleLogPopup);

void TeamRaidBattleLogPopup::OnInitialization() {
  InitializationUis({_userIcon, _sabbathRankIcon, _bossIcon});
  for (const auto& card : _cardList) SetParentAndRootAndInitializationUis(*this, {card});
}

TeamRaidBattleLogPopup& TeamRaidBattleLogPopup::SetData(const CorvaneServer::TeamRaidBattleLogResponse& log) {
  _userIcon->Load(log.UserIconAssetName);
  _sabbathRankIcon->Load(log.SabbathRankAssetName);
  _userNameText->SetText(log.UserName);
  _userLvText->SetText("LV." + std::to_string(log.UserLevel));
  _totalDamageText->SetText(std::to_string(log.TotalDamage));
  _bossIcon->Load(log.Boss->IconAssetName);
  _bossNameText->SetText(log.Boss->Name);
  _bossLevelText->SetText("LV " + std::to_string(log.Boss->Level));

  // A copy, because the log is const and its own list keeps its order.
  auto reports = log.DamageReportList;
  std::erase_if(reports, [](const auto& report) { return report->Card->Name.empty(); });
  // Strongest first; cards with equal damage stay in the order of the log.
  std::ranges::stable_sort(reports, std::greater(), [](const auto& report) { return report->Damage; });
  for (int i = 0; i < std::ssize(_cardList); i++) {
    // With 5 rows and 3 reports, rows 3 and 4 are hidden and the reports are not indexed past
    // their end.
    _cardList[i]->SetVisible(i < std::ssize(reports));
    if (i < std::ssize(reports)) _cardList[i]->SetData(i, log.TotalDamage, *reports[i]);
  }
  return *this;
}
