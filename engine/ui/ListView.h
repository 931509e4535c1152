#pragma once
#include <deque>
#include <map>

#include "engine/stream/Routine.h"
#include "engine/stream/Stream.h"
#include "engine/ui/ScrollView.h"

namespace engine {

class ListView;

// A row of a list. The list keeps only those in view and fills them anew each time they scroll in.
class ListCell : public Component {
public:
  static constexpr bool IsRectangular = true;

  int DataIndex() const { return _index; }
  // The place in the list; the same as the data index.
  int CellIndex() const { return _index; }
  bool IsShown() const { return _isShown; }
  virtual void RefreshCellView() {}
  FIELDS()

private:
  friend class ListView;
  Ref<ListCell> _template;
  int _index = 0;
  bool _isShown = false;
};

struct ListSource {
  virtual ~ListSource() = default;
  virtual int GetNumberOfCells(ListView& list) = 0;
  // Along the list, in units.
  virtual float GetCellViewSize(ListView& list, int dataIndex) = 0;
  // Takes a cell from the list and fills it; none leaves a gap.
  virtual Ref<ListCell> GetCellView(ListView& list, int dataIndex, int cellIndex) = 0;
};

enum class ListTween { Immediate, EaseOutQuad, EaseInOutQuad, EaseInOutSine, EaseOutExpo };
ENUM_NAMES(ListTween, Immediate, EaseOutQuad, EaseInOutQuad, EaseInOutSine, EaseOutExpo)
// Which way round a list that repeats itself goes; with an end on both sides there is but one.
enum class LoopDirection { Closest, Up, Down };

// A long list beside a ScrollView, whose content it fills. Tweens run on unscaled time.
class ListView : public Component {
public:
  static constexpr bool IsRectangular = true;

  Ref<engine::ScrollView> ScrollView() const { return _scrollView; }
  float Spacing() const { return _spacing; }
  void SetSpacing(float spacing) { _spacing = spacing; }
  // Units from the start of the content to that of the view.
  float ScrollPosition() const;
  void SetScrollPosition(float position);
  // Content − view, never below 0.
  float ScrollSize() const;
  // 0 at the first cell, 1 at the last; 0 when nothing scrolls.
  float NormalizedScrollPosition() const;
  int FirstVisibleIndex() const;
  bool IsTweening() const { return _tweens > 0; }

  // Any time, also before there is data. The cells come with the next reload, at the latest in the next frame.
  void SetSource(const Ref<ListSource>& source);
  // One slot: called when a cell has come into view or gone.
  void SetCellVisibilityChanged(CallbackOf<ListCell&> changed) { _visibilityChanged = std::move(changed); }
  // An idle cell of that template, or a new one.
  Ref<ListCell> TakeCell(const Ref<ListCell>& cellTemplate);

  // Asks for all cells again and stands at that share of the scroll size. An inactive list does it once, when it
  // becomes active.
  void ReloadData(float factor = 0);
  // The same with the present place kept.
  void Rebuild();
  // Only tells the visible cells.
  void RefreshActiveCellViews();
  // Removes all cells.
  void ClearAll();

  // Brings the place `cellOffset` of the cell (0 its start, 1 its end) to the place `scrollerOffset` of the view, as
  // far as the list reaches. `done` always comes, unless a newer jump replaces this one.
  void JumpToDataIndex(int dataIndex, float scrollerOffset = 0, float cellOffset = 0, bool useSpacing = true,
                       ListTween tween = ListTween::Immediate, float seconds = 0, Callback done = {},
                       LoopDirection direction = LoopDirection::Closest);
  // A finger on the list ends it early.
  Routine TweenTo(float position, ListTween tween, float seconds);

  void OnCreate() override;
  void OnActivate() override;
  void OnUpdate() override;
  FIELDS(AS(Spacing, _spacing), AS(Horizontal, _isHorizontal))

private:
  class Tweening;
  enum class ReloadKind { None, ToShare, InPlace };

  int Count() const { return static_cast<int>(_ends.size()); }
  float ViewSize() const;
  float StartOf(int index) const { return index == 0 ? 0 : _ends[index - 1] + _spacing; }
  int IndexAt(float position) const;
  void Request(ReloadKind kind, float share = 0);
  void CatchUp();
  void Resize();
  void StayAtEnd();
  void Place(engine::RectTransform& rectangle, float start, float length);
  void ShowCells();
  Ref<ListCell> FillCell(int index);
  void HideCell(const Ref<ListCell>& cell);
  Routine Jump(float position, ListTween tween, float seconds, Callback done);

  Ref<engine::ScrollView> _scrollView;
  Ref<ListSource> _source;
  CallbackOf<ListCell&> _visibilityChanged;
  float _spacing = 0;
  bool _isHorizontal = false;

  std::vector<float> _ends;          // of each cell, from the start of the content
  std::deque<Ref<ListCell>> _shown;  // neighbours, from _firstShown on; none in a gap
  int _firstShown = 0;
  std::map<int, std::deque<Ref<ListCell>>> _idle;  // by the id of their template
  float _viewSize = 0;                             // in the last frame
  int _fillingIndex = 0;
  bool _isFilling = false;

  ReloadKind _reload = ReloadKind::None;  // what still has to be done
  float _reloadShare = 0;
  Run _jump;
  int _jumps = 0;
  int _tweens = 0;
};

}  // namespace engine
