/*
 * Shows the team's rank, lap and event period, and opens the ranking and member popups. A click
 * starts a routine that holds its button, awaits the controller's answer and only then shows the
 * popup. The lap text can show an older count until its animation or RestoreData brings back the
 * one from SetData.
 */
#include "game/raid/top/TeamRaidTopInfoPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/TeamRaid.h"
#include "game/raid/TeamRaidController.h"
#include "game/raid/TeamRaidPopupScreen.h"
#include "game/raid/lists/TeamRaidRankingPopup.h"
#include "game/raid/lists/TeamRaidTeamMemberInfoPopup.h"
#include "game/raid/top/TeamRaidTopCountUpText.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamRaidTopInfoPanel);

void TeamRaidTopInfoPanel::OnInitialization() {
  InitializationUis({_rankingPopupButton, _teamMemberInfoPopupButton, _lapText});
  _rankingPopupButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, OpenRanking()); });
  _teamMemberInfoPopupButton->OnEnabledClickAsObservable().Subscribe(*this,
                                                                     [this] { engine::Start(*this, OpenMembers()); });
}

void TeamRaidTopInfoPanel::SetData(const CorvaneServer::TeamRaidResponse& data) {
  // Rank 0 stands for no rank and is shown as a dash.
  _rankingText->SetText(data.TeamRank == 0 ? "-" : std::to_string(data.TeamRank));
  _lapText->SetText(data.CurrentLapCount);
  // Without an end time the period text stays as it was; rank and lap are already set by then.
  if (data.EventEndTime.empty()) return;
  // Any schedule kind other than InPeriod gets the label for the display of results.
  const bool isInPeriod = data.ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
  _eventPeriodText->SetText((isInPeriod ? "イベント期間:" : "結果表示期間:") + DeadlineText::Until(data.EventEndTime));
}

void TeamRaidTopInfoPanel::SetTempData(int lapCount) { _lapText->SetTempText(lapCount); }
void TeamRaidTopInfoPanel::RestoreData() { _lapText->RestoreText(); }
void TeamRaidTopInfoPanel::PlayLapCountUpAnimation(float delaySec) { _lapText->PlayAnimationOnce(delaySec); }

engine::Routine TeamRaidTopInfoPanel::OpenRanking() {
  // The hold lives in the routine's frame, so it lasts across the wait until the popup is shown,
  // and is also released if the request throws.
  Hold lock = Hold::Button(_rankingPopupButton);
  co_await Controller().GetTeamRanking();
  Common::PopUp().Custom(Popups().TeamRaidRankingPopup).Show();
}

engine::Routine TeamRaidTopInfoPanel::OpenMembers() {
  Hold lock = Hold::Button(_teamMemberInfoPopupButton);
  auto members = co_await Controller().GetTeamMemberList();
  Common::PopUp().Custom(Popups().TeamRaidTeamMemberInfoPopup).SetData(*members).Show();
}
