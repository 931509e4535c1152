/*
 * Lets the player pick a difficulty from a group of toggles and sends the choice to the
 * controller. The caller first sets the current and the selectable difficulties; OnShow then
 * writes the text and gives the toggles their states. A toggle's change goes to Select, which
 * keeps the choice and decides whether the execute button works, and Execute sends it and closes
 * the popup.
 */
#include "game/quest/main/QuestDifficultySelectPopup.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/core/define/DisplayName.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(QuestDifficultySelectPopup);

void QuestDifficultySelectPopup::OnInitialization() {
  InitializationUis({_executeButton, _toggleGroup});
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Execute(); });
  for (auto& [body, kind] : _difficultyToggles) {
    body->Initialization();
    body->OnChangedSelectedAsObservable().Subscribe(*this, [this, kind] { Select(kind); });
    body->OnDisabledClickAsObservable().Subscribe(*this, [kind] {
      // Names the kind one number lower as the one to clear: a tap on the disabled kind 3 names
      // kind 2. This needs kinds that are numbered by rising difficulty without gaps.
      std::string below = Define::DisplayName(static_cast<Difficulty>(static_cast<int>(kind) - 1));
      Common::PopUp().Info("難易度:" + below + "を\nクリアすると選択できるようになります").Show();
    });
  }
}

void QuestDifficultySelectPopup::OnShow() {
  _executeButton->Show();
  // There must be a current chapter by now; NormalQuestPanel keeps its button off while there is
  // none.
  const QuestChapterRecord& chapter = Data().CurrentChapterData.Value();
  _infoText->SetText("Chapter " + chapter->ChapterNumber + " " + chapter->ChapterName +
                     "\n現在の難易度:" + Define::DisplayName(_currentDifficulty));
  for (auto& toggle : _difficultyToggles) RefreshToggle(toggle);
}

QuestDifficultySelectPopup& QuestDifficultySelectPopup::SetCurrentDifficulty(Difficulty difficulty) {
  _currentDifficulty = difficulty;
  // Starts the choice at the current difficulty, which drops a choice left from an earlier opening
  // and turns the execute button off.
  Select(difficulty);
  return *this;
}

QuestDifficultySelectPopup& QuestDifficultySelectPopup::SetSelectableDifficulty(
    const std::vector<Difficulty>& difficulties) {
  _selectableDifficultyList = difficulties;
  return *this;
}

void QuestDifficultySelectPopup::Select(Difficulty difficulty) {
  _selectedDifficulty = difficulty;
  // Choosing what is already set would change nothing, so the button works just for a different
  // difficulty.
  _executeButton->SetInteractable(difficulty != _currentDifficulty);
}

void QuestDifficultySelectPopup::RefreshToggle(const DifficultyToggle& toggle) {
  // Tested before the list, so the current difficulty shows as selected even if the selectable
  // ones don't include it.
  if (toggle.Kind == _currentDifficulty) return toggle.Body->SetState(ToggleButtonState::Selected);
  bool isSelectable = std::ranges::count(_selectableDifficultyList, toggle.Kind) > 0;
  toggle.Body->SetState(isSelectable ? ToggleButtonState::Default : ToggleButtonState::DefaultDisabled);
}

void QuestDifficultySelectPopup::Execute() {
  Controller().ChangeDifficultyKind(_selectedDifficulty, Data().CurrentChapterId(), Data().CurrentQuestKind.Value());
  // Turned off before hiding, so that a second tap can't send the change again.
  _executeButton->SetInteractable(false);
  Hide();
}
