/*
 * Plays the result of a team raid in three stages, parted by taps: the damage with the boss's
 * remaining health, the rewards if there are some, and the cards ordered by the damage they dealt.
 * SetData fills all three stages beforehand, and PlaySequence awaits one routine after another.
 * Each card's entry is itself a panel whose own sequence the main panel runs.
 */
#include "engine/ui/Image.h"
#include "game/battle/result/reward/ResultRewardPanel.h"
#include "game/card/grid/SimpleThumbnailComponent.h"
#include "game/core/define/Ui.h"
#include "game/net/records/Cards.h"
#include "game/net/records/TeamRaid.h"

// One card's share of the damage.
class BattleResultTumbnail : public BattleResultPanelBase {
public:
  // Fills one entry. It initializes itself and its thumbnail first, then sets the contents; the
  // bar is measured against the damage of the whole raid, not against the strongest card.
  void SetReport(int index, int totalDamage, const CorvaneServer::TeamRaidDamageReportResponse& report) {
    const auto& card = *report.Card;
    Initialization();
    _thumbnailComponent->Initialization();
    _thumbnailComponent->SetSummary(index, card);
    _thumbnailComponent->Show();
    _textDressName->SetText(card.Name);
    _textDamage->SetText(std::to_string(report.Damage));
    _imageDamage->SetFill(ShareOf(report.Damage, totalDamage));
  }

private:
  engine::Ref<SimpleThumbnailComponent> _thumbnailComponent;
  engine::Ref<engine::TextGraphic> _textDressName, _textDamage;
  engine::Ref<engine::Image> _imageDamage;
  FIELDS_ON(BattleResultPanelBase, _thumbnailComponent, _textDressName, _textDamage, _imageDamage)
};
REGISTER(BattleResultTumbnail);

// The damage and what is left of the boss; then the rewards for it; then who dealt it.
class ResultTeamRaidRewardPanel : public ResultRewardRowsPanel {
  void SetData() override {
    const auto& raid = *Response().TeamRaidBattleResult;
    _bossLevelText->SetText(Stage().StageName + " " +
                            (Controller().IsDemo() ? Define::Battle::Const::TeamRaid::DemoBattleText : ""));
    _imageHpBar->SetFill(ShareOf(raid.BossRemainHp, raid.BossMaxHp));
    _textRemainHp->SetText(std::to_string(raid.BossRemainHp));
    _textMaxHp->SetText(std::to_string(raid.BossMaxHp));
    // A copy, because the response is const here and should keep its own order.
    auto reports = raid.DamageReportList;
    // Highest damage first, and equal damage keeps the order of the response: 50, 80, 50 becomes
    // 80, then the first 50, then the second.
    std::ranges::stable_sort(reports, std::greater(), [](const auto& report) { return report->Damage; });
    // The list can shrink but not grow, so there is no empty entry to fill: five entries and three
    // reports leave three. With more reports than entries the weakest fall away, which is why the
    // sort comes first.
    _reports.resize(std::min(_reports.size(), reports.size()));
    for (size_t i = 0; i < _reports.size(); i++)
      _reports[i]->SetReport(static_cast<int>(i), raid.TotalDamage, *reports[i]);
    SetRewards(raid.DamageRewardList);
  }

  engine::Routine PlaySequence() override {
    co_await FirstAnimation();
    EnableClick = true;
    LeaveOnScreen(*_bossLevelText);
    co_await PlayDamage();
    // Without rewards the damage stage leads straight to the reports, with no extra tap.
    if (HasRewards()) {
      co_await RevealRewards(Define::Battle::TextContent::DamageRewardLabel);
      co_await ClickWait();
      RemoveRewards();
      co_await WaitForSecondsByTimeRate(0.3f);
      // Clears the tap that closed the rewards, so that the ClickWait in PlayReports waits for a
      // new one.
      ClickReset();
    }
    co_await PlayReports();
    co_await FinishAnimation();
  }

  // Counts up the damage, waits for a tap and then clears the stage for what follows. The health
  // bar moves off and fades, while the label and the number shrink to 0.65 and 0.35 and stay
  // visible. These animations start together and last 0.3 seconds, well within the final wait.
  engine::Routine PlayDamage() {
    PlayCountUpAnimation(*_textDamageResult, 0, Response().TeamRaidBattleResult->TotalDamage, 0.8f);
    PlayDrumRoll();
    co_await WaitForSecondsByTimeRate(1);
    PlayGlowFadeAnimation(*_textDamageResult, 0.2f, 0, 1, _faceColorYellow);
    co_await WaitForSecondsByTimeRate(0.3f);
    co_await ClickWait();
    ClickReset();
    PlayMove(0.3f, {-Define::Ui::CorvaneWidth, 0}, *_hpBarTransform);
    PlayScaleFadeAnimation(*_hpBarTransform, 0.3f, 1, 1, 1, 0);
    PlayMove(0.3f, {-95, 125}, *_totalDamageLabelTransform);
    PlayScaleAnimation(*_totalDamageLabelTransform, 0.3f, 1, 0.65f);
    PlayMove(0.3f, {100, 197}, *_textDamageResult);
    PlayScaleAnimation(*_textDamageResult, 0.3f, 1, 0.35f);
    co_await WaitForSecondsByTimeRate(1);
  }

  engine::Routine PlayReports() {
    _textReportLabel->SceneObject()->SetActive(true);
    PlayMove(0.3f, {Define::Ui::CorvaneWidth, 0}, *_textReportLabel);
    co_await WaitForSecondsByTimeRate(0.3f);
    PlayColorFadeAnimation(*_textDamageResult, 0.3f, engine::Color::White(), _faceColorYellow);
    for (const auto& report : _reports) {
      report->Show();
      // Awaiting the entry's own sequence makes the cards appear one by one, the strongest first.
      co_await report->PlaySequence();
      co_await WaitForSecondsByTimeRate(0.05f);
    }
    co_await ClickWait();
  }

  engine::Ref<engine::RichText> _textDamageResult;
  engine::Ref<engine::Transform> _totalDamageLabelTransform, _hpBarTransform, _textReportLabel;
  engine::Ref<engine::TextGraphic> _bossLevelText, _textRemainHp, _textMaxHp;
  engine::Ref<engine::Image> _imageHpBar;
  engine::Color _faceColorYellow;
  std::vector<engine::Ref<BattleResultTumbnail>> _reports;
  FIELDS_ON(ResultRewardRowsPanel, _textDamageResult, _totalDamageLabelTransform, _hpBarTransform, _textReportLabel,
            _bossLevelText, _textRemainHp, _textMaxHp, _imageHpBar, _faceColorYellow, _reports)
};
REGISTER(ResultTeamRaidRewardPanel);
