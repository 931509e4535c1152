/*
 * Shows one past record: rank icon, success rates in attack and defence, place and score. Missing
 * values become hyphens.
 */
#include "game/arena/records/SabbathRecordHistoryCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/net/records/Arena.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(SabbathRecordHistoryCell);

void SabbathRecordHistoryCell::OnInitialization() { _rankImageLoader->Initialization(); }

void SabbathRecordHistoryCell::SetData(const engine::Rec<CorvaneServer::SabbathRecordResponse>& record) {
  _rankImageLoader->Load(record->SabbathRankAssetName);
  // Without an asset name there is no icon to show.
  _rankImageLoader->SetVisible(!record->SabbathRankAssetName.empty());
  auto percent = [](const std::string& rate) { return rate.empty() ? Define::Hyphen : rate + Define::Percent; };
  _attackRateText->SetText(percent(record->WinRate));
  _defenceRateText->SetText(percent(record->DefenseRate));
  // One rate is enough: with only a defence rate of "40", the attack rate is a hyphen, but place
  // and score appear.
  bool hasFought = !record->WinRate.empty() || !record->DefenseRate.empty();
  _rankText->SetText(hasFought ? std::to_string(record->Ranking) + "位" : Define::Hyphen);
  _scoreText->SetText(hasFought ? std::to_string(record->Score) : Define::Hyphen);
}
