/*
 * Puts the event's stages and episodes behind two tabs. SetData fills both lists whichever tab is
 * to be shown, then chooses the tab from the period and activateStory. Changes of tab are written
 * back to ActivateStory in the window's data.
 */
#include "game/event/nymph/NymphEventListPanel.h"

#include "game/event/EventQuestListScrollerPanel.h"
#include "game/event/nymph/NymphEventData.h"
#include "game/event/nymph/NymphEventEpisodeTitleScroller.h"
#include "game/event/nymph/NymphEventWindow.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(NymphEventListPanel);

namespace {

constexpr int NymphStageTab = 0, NymphEpisodeTab = 1;

}  // namespace

void NymphEventListPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_tab, _questScrollerPanel, _episodeListScroller});
  _tab->OnChangedTabIndex().Subscribe(
      *this, [this](int index) { Window().NymphEventData()->ActivateStory = index == NymphEpisodeTab; });
}

void NymphEventListPanel::OnShow() { _tab->Show(); }

void NymphEventListPanel::SetData(const CorvaneServer::NymphEventTopResponse& top, bool activateStory) {
  _questScrollerPanel->SetStageList(top.StageList);
  _episodeListScroller->SetTitleData(top.EpisodeList);
  bool isInPeriod = top.ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
  if (isInPeriod) _tab->EnableTabIndex(NymphStageTab);  // a new week may begin on the open screen
  // Outside the period this is the episode tab, whatever activateStory says. The switch comes
  // before the stage tab is disabled, so that it is not disabled while still the chosen one.
  _tab->ActivateTabIndex(activateStory || !isInPeriod ? NymphEpisodeTab : NymphStageTab);
  if (!isInPeriod) _tab->DisableTabIndex(NymphStageTab);
  _restObject->SetActive(!isInPeriod);
}
