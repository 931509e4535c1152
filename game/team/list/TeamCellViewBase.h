#pragma once
#include "game/team/TeamWindow.h"
#include "game/team/list/TeamCellData.h"
#include "game/widgets/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

// A row of teams or of players. It listens to its controls once; a handler acts on the row that it shows by then, and
// keeps that row for as long as a question or request lasts.
class TeamCellViewBase : public CorvaneCellViewBase {
public:
  void SetData(std::shared_ptr<TeamCellData> row);
  // With the DataIndex of a row that is to leave its list.
  void SetRemover(engine::CallbackOf<int> remover) { _remover = std::move(remover); }

protected:
  // Before its first row.
  virtual void OnInitialization() {}
  // Shows the row; again after the row has changed.
  virtual void Fill() = 0;

  engine::Ref<TeamWindow> Window() const { return engine::As<TeamWindow>(_row->RootWindow); }
  const std::shared_ptr<TeamCellData>& AnyRow() const { return _row; }
  // Takes the present row out of the list, also when the cell shows another by then.
  engine::Callback RowRemover();
  // Initialises and shows the button, and listens to its enabled clicks.
  void OnClick(const engine::Ref<SimpleButton>& button, engine::Action action);

private:
  std::shared_ptr<TeamCellData> _row;
  engine::CallbackOf<int> _remover;
  FIELDS_ON(CorvaneCellViewBase)
};
