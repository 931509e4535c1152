/*
 * Draws one mission row from its record and connects its two buttons to the actions it is given.
 * Two flags, IsClear and IsGotReward, decide the look, the button's text and whether it can be
 * pressed. A row may be filled again for another mission, so SetData sets every part anew and
 * drops the old clicks.
 */
#include "game/services/mission/MissionItemCellView.h"

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Missions.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(MissionItemCellView);

void MissionItemCellView::SetData(const CorvaneServer::MissionResponse& mission, const Actions& actions) {
  constexpr int receiveInterval = 1000;  // milliseconds
  ComponentUiBase::InitializationUis({_detailButton, _receiveButton, _progressGauge});
  _descriptionText->SetText(mission.Description);
  _missionIcon->Replace(mission.IconAssetName);
  _clearIcon->SetActive(mission.IsClear);
  // An unfinished mission gets the open look, a finished one the clear look until its reward is
  // taken, and then the got look.
  SetLook(!mission.IsClear ? _openLook : mission.IsGotReward ? _gotLook : _clearLook);
  SetProgress(mission.AchievedCount, mission.GoalCount);
  UpdateReward(mission.RewardList, mission.IsGotReward);
  // Pressable only between finishing the mission and taking its reward.
  _receiveButton->SetInteractable(mission.IsClear && !mission.IsGotReward);
  _receiveButtonText->SetText(mission.IsGotReward ? "受け取り済み" : mission.IsClear ? "受け取る" : "未達成");

  // Without this, a refilled row would still run the actions of the mission it showed before.
  _clicks.Clear();
  // The actions are captured by value, since the reference passed in need not outlive this call.
  _clicks.Add(_receiveButton->OnEnabledClickAsObservable(receiveInterval).Subscribe(*this, [=] { actions.Receive(); }));
  _clicks.Add(_detailButton->OnClickAsObservable().Subscribe(*this, [=] { actions.ShowDetail(); }));
}

void MissionItemCellView::SetLook(const Look& look) {
  _face->SetSprite(look.Face);
  _medal->SetSprite(look.Medal);
  _progressGauge->Image()->SetSprite(look.Bar);
  _descriptionText->SetColor(look.DescriptionColor);
  _achievedCountText->SetColor(look.CountColor);
}

void MissionItemCellView::SetProgress(int achieved, int goal) {
  // The casts keep the fraction, so 3 of 5 gives 0.6 where integer division would give 0. A goal
  // of 0 gives an empty gauge instead of a division by zero.
  _progressGauge->SetNextValue(goal > 0 ? static_cast<float>(achieved) / static_cast<float>(goal) : 0);
  _achievedCountText->SetText(std::to_string(achieved));
  _goalCountText->SetText(std::to_string(goal));
}

void MissionItemCellView::UpdateReward(
    const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& rewardResponseList, bool isGotReward) {
  // Goes by the cells, not the rewards: with three cells and two rewards the third cell is hidden,
  // and rewards beyond the last cell are not shown.
  for (size_t i = 0; i < _rewardCells.size(); i++) {
    bool hasReward = i < rewardResponseList.size();
    _rewardCells[i]->Initialization();
    _rewardCells[i]->SetVisible(hasReward);
    if (hasReward) _rewardCells[i]->SetMouko(Define::ToMouko(rewardResponseList[i]));
    // Throws if there are fewer icons than reward cells.
    _gotIcons.at(i)->SetActive(hasReward && isGotReward);
  }
}
