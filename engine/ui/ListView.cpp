/*
 * Shows a long list with cells for just the rows in view and uses them again while scrolling. A
 * reload is noted in _reload and carried out by CatchUp: Resize asks the source for the number and
 * sizes of rows and stores where each ends in _ends, then ShowCells hides the cells that left the
 * view and has FillCell ask the source for new ones. The source can get those from TakeCell, which
 * prefers idle cells to clones. _isFilling keeps calls that come back from the source or the
 * scroll view out of a running pass.
 */
#include "engine/ui/ListView.h"

#include "engine/app/Time.h"

namespace engine {

REGISTER(ListCell);
REGISTER(ListView);

namespace {

float Ease(ListTween tween, float t) {
  float rest = 1 - t;
  switch (tween) {
    case ListTween::EaseOutQuad:
      return 1 - rest * rest;
    case ListTween::EaseInOutQuad:
      return t < 0.5f ? 2 * t * t : 1 - 2 * rest * rest;
    case ListTween::EaseInOutSine:
      return (1 - std::cos(Pi * t)) / 2;
    case ListTween::EaseOutExpo:
      // At 1 the formula would give about 0.999, so the end is set exactly.
      return t < 1 ? 1 - std::exp2(-10 * t) : 1;
    default:
      return 1;
  }
}

// Set while it lives.
class Flag {
public:
  // Clears the flag even when the source throws. Flags must not be nested, as the inner one would
  // clear it too early; callers test it first.
  explicit Flag(bool& flag) : _flag(flag) { _flag = true; }
  ~Flag() { _flag = false; }

private:
  bool& _flag;
};

}  // namespace

// Counts a running tween, whichever way it ends.
class ListView::Tweening {
public:
  explicit Tweening(ListView& list) : _list(list) { _list._tweens++; }
  ~Tweening() { _list._tweens--; }

private:
  ListView& _list;
};

void ListView::OnCreate() {
  _scrollView = SceneObject()->Get<engine::ScrollView>();
  if (!_scrollView || !_scrollView->Content()) {
    Log::Error("a list needs a ScrollView with a content beside it: " + SceneObject()->Name());
    // The other methods test this reference, so a list without a usable view does nothing.
    _scrollView = {};
    return;
  }
  _scrollView->OnMoved().Subscribe(*this, [this] { ShowCells(); });
}

void ListView::OnActivate() { CatchUp(); }

void ListView::OnUpdate() {
  // First, so that the steps below work with the ends of the current rows.
  CatchUp();
  StayAtEnd();
  ShowCells();  // the view may have another size
}

// Whoever reads the last cells still sees them when the view gets smaller.
void ListView::StayAtEnd() {
  constexpr float tolerance = 1;
  // The exchange stores the new size for the next frame and yields the old one.
  float before = std::exchange(_viewSize, ViewSize()), position = ScrollPosition();
  if (before == _viewSize || _ends.empty() || position <= 0) return;
  // With 1000 of rows, a view that shrinks from 400 to 300 at position 600 showed the end before,
  // so it moves to 700.
  if (position + before >= _ends.back() - tolerance) SetScrollPosition(ScrollSize());
}

float ListView::ViewSize() const {
  if (!_scrollView) return 0;
  engine::Rect window = _scrollView->Viewport()->Rect();
  return _isHorizontal ? window.Width : window.Height;
}

float ListView::ScrollPosition() const {
  if (!_scrollView) return 0;
  Vec2 place = _scrollView->Content()->AnchoredPosition();
  // Content moves left or up as the list advances, so the sign differs between the two directions.
  return _isHorizontal ? -place.x : place.y;
}

void ListView::SetScrollPosition(float position) {
  if (!_scrollView) return;
  position = std::max(0.0f, std::min(ScrollSize(), position));
  Vec2 place = _scrollView->Content()->AnchoredPosition();
  (_isHorizontal ? place.x : place.y) = _isHorizontal ? -position : position;
  _scrollView->MoveContent(place);
}

float ListView::ScrollSize() const { return std::max(0.0f, (_ends.empty() ? 0 : _ends.back()) - ViewSize()); }

float ListView::NormalizedScrollPosition() const {
  float size = ScrollSize();
  return size > 0 ? ScrollPosition() / size : 0;
}

// Past the last row IndexAt gives the count, hence the limit; an empty list gives 0.
int ListView::FirstVisibleIndex() const { return std::min(IndexAt(ScrollPosition()), std::max(0, Count() - 1)); }

// The first cell that reaches beyond that place.
int ListView::IndexAt(float position) const {
  // Needs ascending ends. With ends at 100 and 200, position 99 gives 0 and position 100 gives 1,
  // as a row that ends right there is out of view.
  return static_cast<int>(std::upper_bound(_ends.begin(), _ends.end(), position) - _ends.begin());
}

void ListView::SetSource(const Ref<ListSource>& source) {
  _source = source;
  // Does not ask the new source yet; that waits for the next CatchUp.
  _reload = ReloadKind::ToShare;
  _reloadShare = 0;
}

void ListView::ReloadData(float factor) { Request(ReloadKind::ToShare, factor); }
void ListView::Rebuild() { Request(ReloadKind::InPlace); }

void ListView::Request(ReloadKind kind, float share) {
  // A later request replaces one that is still waiting.
  _reload = kind;
  _reloadShare = share;
  CatchUp();
}

// Now, or as soon as the list is active and no source is being asked.
void ListView::CatchUp() {
  if (_reload == ReloadKind::None || !IsLive() || !_scrollView || _isFilling) return;
  // Those in view are taken again first: a row that stays keeps its cell, and so its pictures.
  auto spare = std::exchange(_idle, {});
  // Shown cells go into the emptied store first and the old spares behind them, since TakeCell
  // takes from the front.
  for (auto& cell : std::exchange(_shown, {})) HideCell(cell);
  for (auto& [id, cells] : spare) _idle[id].insert(_idle[id].end(), cells.begin(), cells.end());
  Resize();
  ShowCells();
}

// Asks for all sizes and takes the wished place; the cells come after.
void ListView::Resize() {
  Flag filling(_isFilling);
  // Cleared before the source is asked, so that a reload it requests meanwhile is kept for the
  // next CatchUp.
  ReloadKind kind = std::exchange(_reload, ReloadKind::None);
  _ends.clear();
  int count = _source ? _source->GetNumberOfCells(*this) : 0;
  // StartOf builds on the ends already stored, so the rows must be measured in order.
  for (int i = 0; i < count; i++) _ends.push_back(StartOf(i) + _source->GetCellViewSize(*this, i));
  Ref<engine::RectTransform> content = _scrollView->Content();
  // Read before the pivot and the size change, as those can alter it.
  float position = ScrollPosition();
  content->SetPivot({0, 1});
  Place(*content, 0, _ends.empty() ? 0 : _ends.back());
  SetScrollPosition(kind == ReloadKind::ToShare ? _reloadShare * ScrollSize() : position);
}

// Stretched across the list, at that place along it.
void ListView::Place(engine::RectTransform& rectangle, float start, float length) {
  Vec2 pivot = rectangle.Pivot();
  rectangle.SetAnchorMin(_isHorizontal ? Vec2{0, 0} : Vec2{0, 1});
  rectangle.SetAnchorMax(_isHorizontal ? Vec2{0, 1} : Vec2{1, 1});
  rectangle.SetSize(_isHorizontal ? Vec2{length, 0} : Vec2{0, length});
  // For a vertical list, a start of 100, a length of 50 and a pivot of 0.5 give y = -100 - 25 =
  // -125.
  rectangle.SetAnchoredPosition(_isHorizontal ? Vec2{start + pivot.x * length, 0}
                                              : Vec2{0, -start - (1 - pivot.y) * length});
}

void ListView::ShowCells() {
  if (_isFilling || _reload != ReloadKind::None || !IsLive() || !_scrollView) return;
  Flag filling(_isFilling);
  float from = ScrollPosition(), to = from + ViewSize();
  // The end is one past the row at the lower edge. A row that only begins there is dropped next:
  // with rows of 100 and a view from 0 to 200, end goes from 3 to 2.
  int first = std::max(0, IndexAt(from)), end = std::min(Count(), IndexAt(to) + 1);
  while (end > first && StartOf(end - 1) >= to) end--;
  // Hiding comes before filling, so that freed cells can be used again in this same pass.
  while (!_shown.empty() && _firstShown < first) {
    HideCell(_shown.front());
    _shown.pop_front();
    _firstShown++;
  }
  while (!_shown.empty() && _firstShown + static_cast<int>(_shown.size()) > end) {
    HideCell(_shown.back());
    _shown.pop_back();
  }
  if (_shown.empty()) _firstShown = first;
  while (_firstShown > first) {
    // An empty result is stored too; otherwise the positions in _shown would no longer match the
    // row numbers.
    _shown.push_front(FillCell(--_firstShown));
    // Keeps the order of the siblings equal to that of the rows.
    if (_shown.front()) _shown.front()->Transform()->MoveFirst();
  }
  for (int i = _firstShown + static_cast<int>(_shown.size()); i < end; i++) {
    _shown.push_back(FillCell(i));
    if (_shown.back()) _shown.back()->Transform()->MoveLast();
  }
  // Only now is it known which cells nobody took again.
  for (auto& [id, cells] : _idle) {
    for (auto& cell : cells) {
      if (cell) cell->SceneObject()->SetActive(false);
    }
  }
}

Ref<ListCell> ListView::FillCell(int index) {
  // TakeCell reads this, so a cell knows its row before the source fills it.
  _fillingIndex = index;
  Ref<ListCell> cell;
  try {
    if (_source) cell = _source->GetCellView(*this, index, index);
  } catch (...) {
    // A source that fails at one row leaves that row empty, and the others are still shown.
    detail::ReportException(this);
  }
  if (!cell || !cell->RectTransform()) return {};
  cell->_index = index;
  cell->_isShown = true;
  cell->Transform()->SetParent(_scrollView->Content(), false);
  Place(*cell->RectTransform(), StartOf(index), _ends[index] - StartOf(index));
  cell->SceneObject()->SetActive(true);
  _visibilityChanged(*cell);
  return cell;
}

// It stays active until the others are filled: one that is taken again at once notices nothing.
void ListView::HideCell(const Ref<ListCell>& cell) {
  if (!cell) return;
  cell->_isShown = false;
  _idle[IdOf(cell->_template)].push_back(cell);
  _visibilityChanged(*cell);
}

Ref<ListCell> ListView::TakeCell(const Ref<ListCell>& cellTemplate) {
  auto& idle = _idle[IdOf(cellTemplate)];
  while (!idle.empty() && !idle.front()) idle.pop_front();
  Ref<ListCell> cell;
  if (idle.empty()) {
    cell = Clone(cellTemplate, Ref<engine::Transform>(_scrollView->Content()));
    // HideCell files the cell under this template, so it comes back only for rows of the same
    // kind.
    cell->_template = cellTemplate;
  } else {
    cell = idle.front();
    idle.pop_front();
  }
  cell->_index = _fillingIndex;
  cell->SceneObject()->SetActive(true);
  return cell;
}

void ListView::RefreshActiveCellViews() {
  // Goes through a copy, because a cell may change the list while it refreshes.
  for (auto& cell : std::vector(_shown.begin(), _shown.end())) {
    if (cell) cell->RefreshCellView();
  }
}

void ListView::ClearAll() {
  for (auto& cell : std::exchange(_shown, {})) HideCell(cell);
  for (auto& [id, cells] : std::exchange(_idle, {})) {
    for (auto& cell : cells) {
      if (cell) DestroyNow(cell->SceneObject());
    }
  }
  _ends.clear();
  // A waiting reload is dropped too, or the next update would fill the list again.
  _reload = ReloadKind::None;
  if (_scrollView) Place(*_scrollView->Content(), 0, 0);
}

void ListView::JumpToDataIndex(int dataIndex, float scrollerOffset, float cellOffset, bool useSpacing, ListTween tween,
                               float seconds, Callback done, LoopDirection) {
  int jump = ++_jumps;
  // Two running jumps would pull the content to different places.
  std::exchange(_jump, {}).Stop();
  CatchUp();
  if (_reload != ReloadKind::None && _scrollView && !_isFilling) {  // inactive: its cells come later, at the new place
    // Positions are needed now although the list cannot show cells yet. The reload is then noted
    // again as InPlace, so that it keeps the place chosen here.
    Resize();
    _reload = ReloadKind::InPlace;
  }
  float position = 0;
  if (Count() > 0) {
    int index = std::max(0, std::min(Count() - 1, dataIndex));
    float start = StartOf(index), end = _ends[index];
    if (useSpacing && index > 0) start -= _spacing;
    if (useSpacing && index < Count() - 1) end += _spacing;
    // Offsets of 0.5 put the middle of the row in the middle of the view: a row from 210 to 310 in
    // a view of 400 gives 260 - 200 = 60.
    position = start + cellOffset * (end - start) - scrollerOffset * ViewSize();
  }
  Run run = Start(*this, Jump(position, tween, seconds, done));
  if (jump == _jumps) _jump = run;  // `done` may have asked for the next one
}

Routine ListView::Jump(float position, ListTween tween, float seconds, Callback done) {
  Routine move = TweenTo(position, tween, seconds);
  co_await move;
  // Also reached when a drag has cut the movement short, so it does not prove that the place was
  // reached.
  done();
}

Routine ListView::TweenTo(float position, ListTween tween, float seconds) {
  Tweening tweening(*this);
  if (!_scrollView) co_return;
  // Stops the view's own glide, which would work against the tween.
  _scrollView->SetVelocity({});
  float from = ScrollPosition(), to = std::max(0.0f, std::min(ScrollSize(), position));
  double passed = 0;
  // With 0 seconds the loop is skipped, so the division below cannot be by zero.
  while (tween != ListTween::Immediate && passed < seconds && from != to) {
    co_await NextFrame();
    // The player's drag wins: the content stays with it and does not snap to the goal.
    if (_scrollView->IsDragging()) co_return;
    passed += Time::UnscaledDelta();
    float share = std::min(1.0f, static_cast<float>(passed / seconds));
    SetScrollPosition(LerpFree(from, to, Ease(tween, share)));
  }
  SetScrollPosition(to);
}

}  // namespace engine
