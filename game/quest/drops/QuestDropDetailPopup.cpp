/*
 * Lists a chapter's possible drops once the server has named them. Show prepares the chapter line
 * and requests the rewards; the response fills the panel and raises FinishedSetDataSubject, which
 * leads to PopUp::Show.
 */
#include "game/quest/drops/QuestDropDetailPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/quest/drops/QuestRewardItemPanel.h"

REGISTER(QuestDropDetailPopup);

void QuestDropDetailPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_rewardItemPanel});
  FinishedSetDataObservable().Subscribe(*this, [this] { PopUp::Show(); });
  Data().QuestSelectorGetRewardListResponse.Changes().Subscribe(*this, [this](const auto& drops) {
    _rewardItemPanel->SetData(drops->RewardList);
    _rewardItemPanel->Show();
    FinishedSetDataSubject.Next();
  });
}

void QuestDropDetailPopup::Show() {
  // Clears the drops of an earlier chapter before the new ones are requested.
  _rewardItemPanel->SetDefault();
  const QuestChapterRecord& chapter = Data().CurrentChapterData.Value();
  auto event = Window().DropListChapter();
  _chapterInfoText->SceneObject()->SetActive(!event);
  if (event) {  // the popup is shorter by that line
    engine::RectTransform& list = *_rewardItemPanel->RectTransform();
    // With an offset of -40 the popup loses 40 in height, and the list then reaches the top edge.
    // On a later Show the offset is 0, so nothing shrinks twice.
    RectTransform()->SetSize(RectTransform()->Size() + engine::Vec2{0, list.OffsetMax().y});
    list.SetOffsetMax({0, 0});
  }
  _chapterInfoText->SetText("Chapter " + chapter->ChapterNumber + " " + chapter->ChapterName +
                            "  難易度:" + Define::DisplayName(Data().CurrentDifficulty.Value()));
  auto [kind, chapterId] =
      event.value_or(IQuestSelectWindow::EventChapter{Data().CurrentQuestKind.Value(), chapter->ChapterId});
  // It stands on the stack of popups already.
  Controller().GetRewardList(kind, chapterId).OnFailed(*this, [this] { ForceHide(); });
}
