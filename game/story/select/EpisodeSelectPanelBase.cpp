/*
 * Sets up the parts of a category panel and keeps its episodes in step with the window's data.
 * Show waits for the set-up tasks, then Open sets the title, shows the parts, asks for the groups
 * and follows the episode lists. Each list that arrives is drawn first and then signalled to the
 * screen.
 */
#include "game/story/select/EpisodeSelectPanelBase.h"

#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/story/select/EpisodeSelectScreen.h"
#include "game/story/select/episodes/EpisodeGroupHeading.h"
#include "game/story/select/episodes/EpisodeTitleScroller.h"

ComponentUiBase::Parts EpisodeSelectPanelBase::AllParts() const {
  Parts parts = OwnParts();
  parts.push_back(_titleScroller);
  return parts;
}

void EpisodeSelectPanelBase::OnInitialization() {
  for (const auto& part : AllParts()) {
    // Comes before Initialization, so that a part can already reach its window through its root.
    AddTask({*this, [this, part] { part->SetParentAndRoot(*this); }});
    AddTask({*this, [part] { part->Initialization(); }});
  }
}

void EpisodeSelectPanelBase::Show() {
  Finish().First().Subscribe(*this, [this] { Open(); });
}

void EpisodeSelectPanelBase::Open() {
  SimplePanel::Show();
  Common::MainCanvas().Edge()->SetTitle(_title).Show();
  ShowUis(AllParts());
  LoadGroups();
  EpisodeSelectData::Answers(Data().TitleList).Subscribe(*this, [this](const auto& list) {
    ShowEpisodes(*list);
    // Sent after drawing, so that the screen does not become ready with an empty panel. The parent
    // must be an EpisodeSelectScreen.
    engine::As<EpisodeSelectScreen>(Parent)->DataSetSubject.Next(true);
  });
}

void EpisodeSelectPanelBase::ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  _heading->SetEpisodes(list.EpisodeList);
  _titleScroller->SetTitleData(list);
}
