/*
 * Offers the options of a choice and waits until a click puts one into SelectedData. Set the list
 * before Open, and read SelectedData before Close, which resets both.
 */
#include "game/episode/ui/UiSelectionWindow.h"

#include "engine/ui/QuickTaps.h"
#include "game/story/play/EpisodeSelectionCell.h"
#include "game/widgets/button/SimpleButton.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiSelectionWindow);
REGISTER(UiSelectionItem);

void UiSelectionWindow::Open() {
  // Close drops the list, so opening again without a new one does nothing.
  if (!_selectionList) return;
  UIWindow::Open();
  engine::QuickTaps::HasCome(SceneObject());
  for (const SelectionData& option : *_selectionList) {
    engine::Ref<EpisodeSelectionCell> cell = ItemList.emplace_back(engine::Clone(_selectionCellTemplate, Transform()));
    cell->SetText(option.Text);
    cell->Button->Initialization();
    cell->Button->Show();
    // The option is captured by value and so doesn't depend on the list. A second click before
    // Close overwrites the first choice.
    cell->Button->OnClickAsObservable().Subscribe(*cell, [this, option] { SelectedData = option; });
  }
}

void UiSelectionWindow::Close() {
  UIWindow::Close();
  for (const auto& cell : std::exchange(ItemList, {})) engine::Destroy(cell->SceneObject());
  _selectionList = nullptr;
  SelectedData.reset();
}

engine::Routine UiSelectionWindow::WaitForComplete() {
  co_await engine::Until([this] { return SelectedData.has_value(); });
}

}  // namespace Corvane::EpisodeEngine
