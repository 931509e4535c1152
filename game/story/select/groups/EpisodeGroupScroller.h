#pragma once
#include "game/story/select/EpisodeSelectPart.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"
#include "game/widgets/list/RowScroller.h"

// A list of groups of which one is selected. A ToggleButtonGroup sits beside it. Its cell has a Toggle(), an
// OnClickDisposable, and SetData for a row, which it draws again when it is refreshed.
template <class TCell, class TRecord>
class EpisodeGroupScroller : public EpisodeSelectPart<RowScroller> {
public:
  void OnInitialization() override { ToggleGroup()->Initialization(); }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_rows.size()); }

protected:
  using Record = engine::Rec<TRecord>;

  // The chosen one is selected, whatever Admit would say, and comes into view.
  void SetRows(const std::vector<Record>& records, std::optional<int> chosen) {
    constexpr float jumpTime = 0.5f;  // seconds
    _rows.clear();
    for (const Record& record : records) _rows.push_back(std::make_shared<Row>(Row{record}));
    Scroller->ReloadDataWithNoResize();
    if (!chosen) return;
    Choose(*chosen);
    Scroller->JumpToDataIndex(*chosen, 0, 0, true, engine::ListTween::EaseInOutQuad, jumpTime);
  }

  // Of a tapped one. Who refuses says why.
  virtual bool Admit(const Record&) { return true; }
  virtual void Select(const Record& record) = 0;

private:
  using Row = typename TCell::Row;

  engine::Ref<ToggleButtonGroup> ToggleGroup() const { return SceneObject()->template Get<ToggleButtonGroup>(); }

  void FillCell(engine::ListCell& cell, int dataIndex) override {
    auto& view = static_cast<TCell&>(cell);
    view.SetData(_rows[dataIndex]);
    view.Toggle()->SetGroup(ToggleGroup());
    view.OnClickDisposable.Subscribe(view.Toggle()->OnClickAsObservable(), *this, [this, dataIndex] {
      if (Admit(_rows[dataIndex]->Response)) Choose(dataIndex);
    });
  }

  void Choose(int index) {
    for (auto& row : _rows) row->IsSelected = row == _rows[index];
    Scroller->RefreshActiveCellViews();
    Select(_rows[index]->Response);
  }

  std::vector<std::shared_ptr<Row>> _rows;
};
