/*
 * Binds a reusable cell to its row and wires its buttons.
 */
#include "game/team/list/TeamCellViewBase.h"

#include "game/team/list/TeamCellData.h"
#include "game/widgets/button/SimpleButton.h"

void TeamCellViewBase::SetData(std::shared_ptr<TeamCellData> row) {
  // The old row is null the first time only, and the new one is already in place when
  // OnInitialization runs.
  if (!std::exchange(_row, std::move(row))) OnInitialization();
  Fill();
}

engine::Callback TeamCellViewBase::RowRemover() {
  return {*this, [this, index = _row->DataIndex] { _remover(index); }};
}

void TeamCellViewBase::OnClick(const engine::Ref<SimpleButton>& button, engine::Action action) {
  button->Initialization();
  button->Show();
  button->OnEnabledClickAsObservable().Subscribe(*this, std::move(action));
}
