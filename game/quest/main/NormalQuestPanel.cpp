/*
 * Adds two buttons and a difficulty line to the quest lists. The buttons open the drop popup and
 * the difficulty popup, while the shared quest data drives what the panel shows: the current
 * chapter decides whether the buttons work, the current difficulty sets the text.
 */
#include "game/quest/main/NormalQuestPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/quest/drops/QuestDropDetailPopup.h"
#include "game/quest/main/QuestDifficultySelectPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(NormalQuestPanel);

void NormalQuestPanel::OnInitialization() {
  QuestListPanel::OnInitialization();
  InitializationUis({_dropDetailButton, _changeDifficultyButton});
  _changeDifficultyButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenDifficultyPopup(); });
  _dropDetailButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().Custom(Popups().QuestDropDetailPopup()).Show(); });
  Data().CurrentChapterData.Subscribe(*this, [this](const QuestChapterRecord& chapter) {
    // The difficulty popup reads the chapter's number and name, so it must not open without one.
    // The current chapter is also emptied when the request for its stages fails, which turns both
    // buttons off.
    for (auto& button : {_dropDetailButton, _changeDifficultyButton}) button->SetInteractable(chapter.Has());
  });
  Data().CurrentDifficulty.Subscribe(*this, [this](CorvaneServer::QuestDifficultyKind difficulty) {
    _difficultyText->SetText(std::string("難易度: ") + Define::DisplayName(difficulty));
  });
}

void NormalQuestPanel::OnShow() {
  QuestListPanel::OnShow();
  ShowUis({_dropDetailButton, _changeDifficultyButton});
}

// Both difficulty values are handed over before Show, because the popup sets its toggles from them
// when it appears. It keeps copies, so a later change of the data doesn't reach an open popup.
void NormalQuestPanel::OpenDifficultyPopup() {
  Common::PopUp()
      .Custom(Popups().QuestDifficultySelectPopup())
      .SetCurrentDifficulty(Data().CurrentDifficulty.Value())
      .SetSelectableDifficulty(Data().CurrentSelectableDifficulty.Value())
      .Show();
}
