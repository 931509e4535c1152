/*
 * Lists the chapters of the main story and asks for the titles of the selected one. The chapter
 * list feeds the scroller and is read again when episodes arrive, to name the heading.
 */
#include "game/story/select/groups/EpisodeSelectMainPanel.h"

#include "game/story/select/episodes/EpisodeGroupHeading.h"
#include "game/story/select/groups/EpisodeChapterScroller.h"

REGISTER(EpisodeSelectMainPanel);

ComponentUiBase::Parts EpisodeSelectMainPanel::OwnParts() const { return {_chapterScroller}; }

void EpisodeSelectMainPanel::LoadGroups() {
  Controller().EpisodeGetChapterListResponse();
  Data().SelectedChapterId.Subscribe(*this, [this](const std::string& chapterId) {
    // An empty id means that no chapter is selected yet, so there is nothing to ask for.
    if (!chapterId.empty()) Controller().GetTitleListResponse(chapterId, CorvaneServer::EpisodeStoryKind::Story);
  });
  EpisodeSelectData::Answers(Data().ChapterList).Subscribe(*this, [this](const auto& list) {
    _chapterScroller->SetChapterData(*list);
  });
}

void EpisodeSelectMainPanel::ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  EpisodeSelectPanelBase::ShowEpisodes(list);
  for (const auto& chapter : Data().ChapterList.Value()->ChapterList) {
    // Episodes carry only the chapter's id, so its number and name are looked up in the chapter
    // list; number 3 reads "第3章".
    if (chapter->ChapterId != list.ChapterId) continue;
    _heading->SetName("第" + chapter->Number + "章", chapter->Name);
    _heading->SetScene(EpisodeChapterCellView::PictureOf(chapter->ChapterId));
  }
}
