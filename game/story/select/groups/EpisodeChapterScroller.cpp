/*
 * Fills the chapter list, guards taps on locked chapters and publishes the selected chapter's id.
 */
#include "game/story/select/groups/EpisodeChapterScroller.h"

#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/story/select/EpisodeTexts.h"

REGISTER(EpisodeChapterScroller);

void EpisodeChapterScroller::SetChapterData(const CorvaneServer::EpisodeGetChapterListResponse& list) {
  if (list.ChapterList.empty()) return;
  auto groupIdOf = [](const Record& chapter) { return chapter->ChapterId; };
  // Lets Preselect pass over locked chapters when it falls back to a default.
  auto isOpen = [](const Record& chapter) { return chapter->IsAvailable; };
  SetRows(list.ChapterList, Data().Preselect(list.ChapterList, groupIdOf, isOpen));
}

// Only taps come through here; SetRows selects its chosen chapter without asking. A refusal leaves
// the selection as it was.
bool EpisodeChapterScroller::Admit(const Record& chapter) {
  if (!chapter->IsAvailable)
    Common::PopUp().Info(EpisodeText(Define::Episode::TextKey::ChapterReleaseCondition)).Show();
  return chapter->IsAvailable;
}

void EpisodeChapterScroller::Select(const Record& chapter) { Data().SelectedChapterId.Set(chapter->ChapterId); }
