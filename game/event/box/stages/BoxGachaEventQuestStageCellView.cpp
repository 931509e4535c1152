/*
 * Fills one row of the event's stage list. SetData lets the inner quest row draw the common part,
 * then adds the plays left, the opening time and, for a boss, its hit points and defeats. The
 * button handlers are subscribed on the first SetData alone and read _stage and _window at the
 * click, so they follow the row when it is given another stage.
 */
#include "game/event/box/stages/BoxGachaEventQuestStageCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/event/box/BoxGachaEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"
#include "game/quest/lists/QuestStageCellView.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/picture/ImageLoader.h"
#include "game/widgets/text/MarkText.h"

REGISTER(BoxGachaEventQuestStageCellView);

void BoxGachaEventQuestStageCellView::SetData(const BoxStageRecord& stage,
                                              const engine::Ref<BoxGachaEventWindow>& window) {
  // Must be read before _stage is overwritten: an empty _stage marks the first call, and
  // subscribing again on later ones would make one tap act several times.
  bool isNew = !_stage.Has();
  _stage = stage;
  _window = window;
  _row->SetData({stage->Stage, CorvaneServer::QuestKind::BoxGacha, window});
  if (isNew) SubscribeButtons();
  // The count is text, and only an empty one means no limit: "0" still counts as limited and gives
  // "本日あと0回".
  bool isBoss = stage->Stage->IsBossBattle, isLimited = stage->Stage->IsBattle && !stage->RemainPlayCount.empty();
  ShowMarkText(_leftCountContainer, _leftCountText,
               isLimited ? "本日あと" + stage->RemainPlayCount + (isBoss ? "体" : "回") : "");
  ShowStartDate();
  // The gauge stands for the whole boss part of the layout; ShowBoss uses those fields unchecked,
  // so it must not run without them.
  if (isBoss && _bossHpGauge) ShowBoss();
}

// The row itself leads to the unit screen.
void BoxGachaEventQuestStageCellView::SubscribeButtons() {
  _row->EpisodeCell.Button->OnEnabledClickAsObservable().Subscribe(*this, [this] { GoToEpisode(); });
  _row->BattleCell.Button->OnDisabledClickAsObservable().Subscribe(*this, [this] {
    // A button disabled for another cause brings no popup from here.
    if (_stage->RemainPlayCount == "0")
      Common::PopUp().Info("本日はこれ以上挑戦できません。\nまた明日挑戦しよう！").Show();
  });
}

void BoxGachaEventQuestStageCellView::ShowBoss() {
  const CorvaneServer::BoxGachaEventStageResponse& boss = *_stage;
  const QuestStageCellView::BattleStageCell& row = _row->BattleCell;
  row.KindText->SetText(boss.DifficultyText);
  // The shared row's two stamina texts carry the ticket cost for a boss.
  for (auto& text : {row.StaminaText, row.NextStaminaText}) text->SetText(std::to_string(boss.ConsumeBossTicketCount));
  if (auto ticket = BoxGachaEventData::Ticket(Define::BoxGachaEvent::EventItemMoukoKind::BossTicket); ticket.Has()) {
    for (auto& icon : _ticketIcons) Currency::LoadSmallIcon(*icon, ticket->IconAssetName);
  }
  // The last enemy supplies the picture; back() on an empty list would be undefined.
  if (!boss.Stage->EnemyInfoList.empty()) _bossIcon->Load(boss.Stage->EnemyInfoList.back()->ThumbnailAssetName);

  // Both ends are excluded: 300 of 1000 gives "300 / 1000" and a gauge at 0.3, while 0 or 1000
  // gives just "1000" and no gauge.
  bool isHurt = boss.CurrentHp > 0 && boss.CurrentHp < boss.TotalHp;
  _bossHpText->SetText((isHurt ? std::to_string(boss.CurrentHp) + " / " : "") + std::to_string(boss.TotalHp));
  _bossHpGaugeContainer->SetActive(isHurt);
  _bossHpGauge->TotalValue.Set(1);
  _bossHpGauge->Initialization();
  // The total was set to 1, so the position is a share. Without the casts an integer division
  // would give 0, as CurrentHp is below TotalHp here.
  if (isHurt) _bossHpGauge->StopAt(static_cast<float>(boss.CurrentHp) / static_cast<float>(boss.TotalHp));
  bool wasDefeated = boss.DefeatedCount >= 1 && boss.Stage->HasCleared;
  ShowMarkText(_defeatedBossCountContainer, _defeatedBossCountText,
               wasDefeated ? std::to_string(boss.DefeatedCount) : "");
}

void BoxGachaEventQuestStageCellView::ShowStartDate() {
  auto start = engine::DateTime::Parse(_stage->StageStartDateTime);
  // If the date cannot be parsed, or the stage is already released, no opening time is shown.
  bool isToCome = start && Common::Data().Now() < *start && !_stage->Stage->HasReleased;
  ShowMarkText(_startDateContainer, _startDateText, isToCome ? start->Format("MM/dd HH:mm") + " より解放可能" : "");
}

void BoxGachaEventQuestStageCellView::GoToEpisode() {
  const QuestStageRecord& stage = _stage->Stage;
  // A stage not yet cleared goes the unread way with its episode id; a cleared one is played
  // without that id.
  if (!stage->HasCleared) return _window->PlayUnreadEpisode(stage->EpisodeAssetName, stage->EpisodeId);
  _window->PlayEpisode(stage->EpisodeAssetName, {_window->BoxGachaEventData()->QuestId, "episode"});
}
