/*
 * Sizes and places the children of rows, columns and grids. Once a frame RefreshLayouts goes
 * through the active groups, deepest first, so that an outer group reads inner sizes that are
 * already settled. A group collects its items, fits its own rectangle if asked, shares out the
 * room and compares the result with its last pass; only if something differs, or it is stale, does
 * Arrange find the corners and Place write them. Settings that this comparison does not contain,
 * such as spacing, must therefore set _isStale.
 */
#include "engine/ui/LayoutGroups.h"

#include "engine/app/Frame.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/ScrollView.h"

namespace engine {

REGISTER(LayoutElement);
REGISTER(RowLayout);
REGISTER(ColumnLayout);
REGISTER(GridLayout);

namespace {

// Raw pointers: a group enters in OnActivate and has to leave in OnDeactivate, before it is
// destroyed.
std::vector<LayoutGroup*> liveGroups;

// Deepest first, again while sizes that a parent gave change what lies below.
void RefreshLayouts() {
  // A bound for groups whose sizes keep changing each other; without it the frame might not end.
  constexpr int mostRounds = 4;
  for (int round = 0; round < mostRounds; round++) {
    std::vector<std::pair<int, LayoutGroup*>> groups;
    for (LayoutGroup* group : liveGroups) groups.push_back({-group->Transform()->Depth(), group});
    // Depths are negated, so ascending order is deepest first. Only the depth is compared, and
    // groups of equal depth keep the order in which they became active.
    std::stable_sort(groups.begin(), groups.end(), [](auto& a, auto& b) { return a.first < b.first; });
    bool hasChanged = false;
    // The |= does not cut evaluation short: later groups are refreshed even after one has changed.
    for (auto& [depth, group] : groups) hasChanged |= group->Refresh();
    if (!hasChanged) return;
  }
}

const detail::FrameStep layouts(detail::Moment::Layout, RefreshLayouts);

// What an object would take by itself.
std::optional<Vec2> NaturalSize(const SceneObject& object) {
  // A group comes before a text, so that a nested group is measured by its children. An object
  // with none of these has no natural size and keeps its present one.
  if (auto group = object.Get<LayoutGroup>()) return group->ContentSize();
  if (auto text = object.Get<TextGraphic>()) return Vec2{text->PreferredWidth(), text->PreferredHeight()};
  auto view = object.Get<ScrollView>();
  if (view && view->Content()) return view->Content()->Rect().Size();
  return {};
}

bool IsIgnored(const SceneObject& object) {
  auto element = object.Get<LayoutElement>();
  return element && element->Enabled() && element->Ignored();
}

bool FillsRoom(const RectTransform* rectangle) {
  auto element = rectangle->SceneObject()->Get<LayoutElement>();
  return element && element->Enabled() && element->Fills();
}

bool GivesWay(const RectTransform* rectangle) {
  auto text = rectangle->SceneObject()->Get<TextGraphic>();
  return text && text->Overflow() != TextOverflow::Spill;
}

// A negative preference leaves the present size, a negative minimum counts as 0. Present 30,
// preferred -1 and least 90 give 90.
float Wanted(float present, float preferred, float least) {
  return std::max(preferred >= 0 ? preferred : present, std::max(least, 0.0f));
}

}  // namespace

void LayoutElement::Set(float& value, float wanted) {
  // The exchange yields the old value, so setting the same value again causes no new pass.
  if (std::exchange(value, wanted) != wanted && SceneObject()) SceneObject()->MarkChanged();
}

void LayoutElement::SetIgnored(bool ignored) {
  _ignored = ignored;
  SceneObject()->MarkChanged();
}

void LayoutGroup::OnActivate() {
  // The first pass must place the children even if no change is marked.
  _isStale = true;
  liveGroups.push_back(this);
}

void LayoutGroup::OnDeactivate() { std::erase(liveGroups, this); }

void LayoutGroup::SetSpacing(float spacing) {
  _spacing = spacing;
  _isStale = true;
}

void LayoutGroup::RefreshAll() { RefreshLayouts(); }

void LayoutGroup::Rebuild() {
  auto groups = SceneObject()->GetBelow<LayoutGroup>();
  // Backwards through the list, so that nested groups settle before those around them measure
  // them.
  for (size_t i = groups.size(); i-- > 0;) {
    groups[i]->_isStale = true;
    groups[i]->Refresh();
  }
}

Vec2 LayoutGroup::Inside() const {
  Vec2 size = RectTransform()->Rect().Size();
  return {size.x - _padding.x - _padding.z, size.y - _padding.y - _padding.w};
}

Vec2 LayoutGroup::ContentSize() const {
  return Measure(CollectItems(), Inside()) + Vec2{_padding.x + _padding.z, _padding.y + _padding.w};
}

std::vector<LayoutGroup::Item> LayoutGroup::CollectItems() const {
  std::vector<Item> items;
  for (engine::Transform* child : Transform()->Children()) {
    engine::SceneObject& object = *child->SceneObject();
    // A child's own flag decides, so a group can be measured while one of its parents is switched
    // off.
    if (!object.IsActiveSelf() || !object.RectPointer() || IsIgnored(object)) continue;
    items.push_back({object.RectPointer(), SizeOf(object), {}});
  }
  return items;
}

Vec2 LayoutGroup::SizeOf(const engine::SceneObject& child) const {
  Vec2 size = child.RectPointer()->Rect().Size();
  if (_fitChildren) {
    if (auto natural = NaturalSize(child)) size.*Axis() = *natural.*Axis();
  }
  auto element = child.Get<LayoutElement>();
  if (!element || !element->Enabled()) return size;
  // Its present length contains the share from the last pass. Counted again, it would leave no
  // room to share; a minimum still applies below.
  if (element->Fills()) size.*Axis() = 0;
  float height = Wanted(size.y, element->PreferredHeight(), element->MinHeight());
  return {Wanted(size.x, element->PreferredWidth(), element->MinWidth()),
          element->MaxHeight() < 0 ? height : std::min(height, element->MaxHeight())};
}

// What is left goes to those that fill. In a row that is too full, the first text that can get shorter gives way.
void LayoutGroup::ShareRoom(std::vector<Item>& items, Vec2 room) const {
  // With 200 of room, a fixed child of 40 and two gaps of 10, 140 are left, so two fillers get 70
  // each.
  float left = room.*Axis() - Measure(items, room).*Axis();
  auto fillers = std::ranges::count_if(items, FillsRoom, &Item::Rectangle);
  for (Item& item : items) {
    if (left > 0 && FillsRoom(item.Rectangle)) item.Size.*Axis() += left / fillers;
  }
  if (left >= 0 || !_fitChildren || Axis() != &Vec2::x) return;
  auto text = std::ranges::find_if(items, GivesWay, &Item::Rectangle);
  // The room left is negative here: a text of 128 beside a child of 30 in a room of 100 leaves -58
  // and becomes 70 wide.
  if (text != items.end()) text->Size.x = std::max(0.0f, text->Size.x + left);
}

bool LayoutGroup::Refresh() {
  if (!RectTransform() || (!_isStale && !SceneObject()->HasChanges())) return false;
  std::vector<Item> items = CollectItems();
  if (_fit) {
    Vec2 size = RectTransform()->Size();
    float least = 0;
    if (auto element = SceneObject()->Get<LayoutElement>())
      least = Vec2{element->MinWidth(), element->MinHeight()}.*Axis();
    // Adds the difference instead of setting the length, because under stretched anchors Size is
    // not the length of the rectangle. A height of 10 with content of 145 adds 135.
    size.*Axis() += std::max(ContentSize().*Axis(), least) - RectTransform()->Rect().Size().*Axis();
    RectTransform()->SetSize(size);
  }
  // Read after the fit, which may have changed the rectangle.
  Vec2 room = Inside();
  ShareRoom(items, room);
  // What the arrangement depends on, in order: the room, then the identity and size of each item.
  // Positions are left out on purpose, so a child moved by a clip does not cause a new
  // arrangement.
  std::vector<float> now{room.x, room.y};
  for (Item& item : items) {
    for (float value : {static_cast<float>(item.Rectangle->InstanceId()), item.Size.x, item.Size.y})
      now.push_back(value);
  }
  if (now == std::exchange(_last, now) && !std::exchange(_isStale, false)) return false;
  // Needed although the line above clears the flag too: if the lists differ, that part is not
  // evaluated.
  _isStale = false;
  Arrange(items, room);
  bool hasChanged = false;
  // Without this, subscriptions of earlier passes would pile up.
  _activations.Clear();
  for (Item& item : items) {
    hasChanged |= Place(item, &Vec2::x);
    hasChanged |= Place(item, &Vec2::y);
    // One that is switched off and on again asks for a new pass.
    _activations.Add(WhenActivated(item.Rectangle->SceneObject()).Subscribe(*this, [this] { _isStale = true; }));
  }
  return hasChanged;
}

bool LayoutGroup::Place(const Item& item, float Vec2::*axis) {
  engine::RectTransform& rectangle = *item.Rectangle;
  Vec2 min = rectangle.AnchorMin(), max = rectangle.AnchorMax();
  // An item stretched across the group already follows its size; fixing its length here would end
  // that.
  if (KeepsStretched() && axis != Axis() && min.*axis != max.*axis) return false;
  bool isDown = axis == &Vec2::y;
  float length = item.Size.*axis, anchor = isDown ? 1 : 0, pivot = rectangle.Pivot().*axis;
  float start = item.Corner.*axis + (isDown ? _padding.w : _padding.x);
  Vec2 position = rectangle.AnchoredPosition(), size = rectangle.Size();
  // Corners count down from the top, anchored positions count up and refer to the pivot. A start
  // of 29, a height of 20 and a pivot of 0.5 give -29 - 10 = -39.
  float placed = isDown ? -start - (1 - pivot) * length : start + pivot * length;
  // Reporting no change for an item already in place is what lets the rounds of RefreshLayouts
  // end.
  if (min.*axis == anchor && max.*axis == anchor && position.*axis == placed && size.*axis == length) return false;
  min.*axis = max.*axis = anchor;
  position.*axis = placed;
  size.*axis = length;
  rectangle.SetAnchorMin(min);
  rectangle.SetAnchorMax(max);
  rectangle.SetAnchoredPosition(position);
  rectangle.SetSize(size);
  return true;
}

Vec2 LineLayout::Measure(const std::vector<Item>& items, Vec2) const {
  auto along = Axis(), across = along == &Vec2::x ? &Vec2::y : &Vec2::x;
  Vec2 needed;
  for (const Item& item : items) {
    // The first item is known by its address and gets no gap before it: two of 50 with a spacing
    // of 10 need 110.
    needed.*along += item.Size.*along + (&item == items.data() ? 0 : Spacing());
    needed.*across = std::max(needed.*across, item.Size.*across);
  }
  return needed;
}

void LineLayout::Arrange(std::vector<Item>& items, Vec2 room) const {
  auto along = Axis(), across = along == &Vec2::x ? &Vec2::y : &Vec2::x;
  // In a room of 300, centred content of 110 starts at 95. Content that is too long gives a
  // negative start and sticks out on both sides.
  float place = (room.*along - Measure(items, room).*along) * AlignShare().*along;
  for (Item& item : items) {
    item.Corner.*along = place;
    item.Corner.*across = (room.*across - item.Size.*across) * AlignShare().*across;
    place += item.Size.*along + Spacing();
  }
}

int GridLayout::ColumnCount(size_t items, Vec2 room) const {
  // One gap is added to the room because the last column needs none: (300 + 10) / (100 + 10) gives
  // 2 columns. The lower bound of 1 prevents a division by zero.
  int fitting = static_cast<int>((room.x + Spacing()) / std::max(1.0f, _cellSize.x + Spacing()));
  return std::max(1, std::min(_columns > 0 ? _columns : fitting, static_cast<int>(items)));
}

Vec2 GridLayout::Measure(const std::vector<Item>& items, Vec2 room) const {
  // Without items there would be no rows, and the height would come out as minus one gap.
  if (items.empty()) return {};
  // Rounds up, so that 5 items in 2 columns take 3 rows.
  int columns = ColumnCount(items.size(), room), rows = (static_cast<int>(items.size()) + columns - 1) / columns;
  return {columns * (_cellSize.x + Spacing()) - Spacing(), rows * (_cellSize.y + Spacing()) - Spacing()};
}

void GridLayout::Arrange(std::vector<Item>& items, Vec2 room) const {
  Vec2 first = Scale(room - Measure(items, room), AlignShare());
  int columns = ColumnCount(items.size(), room);
  for (int i = 0; i < static_cast<int>(items.size()); i++) {
    // Replaces the size that SizeOf found, so a child's own size has no effect in a grid.
    items[i].Size = _cellSize;
    items[i].Corner = first + Scale({static_cast<float>(i % columns), static_cast<float>(i / columns)},
                                    _cellSize + Vec2{Spacing(), Spacing()});
  }
}

}  // namespace engine
