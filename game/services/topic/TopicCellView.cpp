/*
 * Shows a title on a toggle button and reports its taps. The list calls both methods again when it
 * fills the cell.
 */
#include "game/services/topic/TopicCellView.h"

#include "engine/text/TextGraphic.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(TopicCellView);

void TopicCellView::SetTitle(const std::string& title) { _titleText->SetText(title); }

void TopicCellView::SetChoice(const engine::Ref<ToggleButtonGroup>& group, bool isSelected, engine::Callback onClick) {
  using enum ToggleButton::ToggleButtonState;
  _toggleButton->Initialization();
  _toggleButton->Show();
  _toggleButton->SetGroup(group);
  // Set in both cases, since a reused cell may still look chosen from its former row.
  _toggleButton->SetState(isSelected ? Selected : Default);
  _onClickDisposable.Subscribe(_toggleButton->OnClickAsObservable(), *this, [onClick] { onClick(); });
}
