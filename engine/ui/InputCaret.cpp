/*
 * Draws the selection, the caret and the underline of a text field, and shifts its label within a
 * clipping window to keep the caret in sight. Attach has to come first, as the methods that
 * measure or move the text read the label it stores. Show takes new marks, moves the text and
 * restarts the blinking, which OnUpdate carries on; BuildMesh turns the marks into quads by the
 * label's layout. PlaceAt, PlaceOnLine, LineStart and LineEnd only look places up for the caller.
 */
#include "engine/ui/InputCaret.h"

#include "engine/app/Time.h"
#include "engine/input/SdlEvents.h"
#include "engine/text/Label.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PointerEvent.h"

namespace engine {

REGISTER(InputCaret);

namespace {

constexpr double BlinkTime = 0.53;  // seconds on, as many off
constexpr float CaretWidth = 2;
constexpr float UnderlineHeight = 1.5f;

// Fills the parent.
void Stretch(RectTransform& rectangle) {
  rectangle.SetPivot({0.5f, 0.5f});
  rectangle.SetAnchorMin({0, 0});
  rectangle.SetAnchorMax({1, 1});
  // Between anchors at the parent's corners a size of zero means exactly as large as the parent.
  rectangle.SetSize({});
  rectangle.SetAnchoredPosition({});
}

// The movement along an axis that brings [start, end] into the window, as little as possible.
float Into(float start, float end, float windowStart, float windowEnd) {
  // A caret from 95 to 97 in a window from 0 to 90 gives -7.
  if (start < windowStart) return windowStart - start;
  return end > windowEnd ? windowEnd - end : 0;
}

}  // namespace

void InputCaret::Attach(const Ref<engine::Label>& label, engine::Color caret, engine::Color selection) {
  _label = label;
  _caretColor = caret;
  _selectionColor = selection;
  // The caret spreads over its whole parent and would otherwise catch the touches meant for what
  // lies there.
  SetTakesTouches(false);
  Stretch(*RectTransform());
  engine::RectTransform& text = *label->RectTransform();
  // A label that is still a sibling has no window yet. In a copied field it already lies in one,
  // and a second would be nested inside.
  if (text.Parent() == Transform()->Parent()) {
    Ref<engine::SceneObject> window = engine::SceneObject::NewRect("Text Area", text.Parent());
    engine::RectTransform& area = *window->RectTransform();
    // The window takes over the label's index, anchors and offsets, so it covers the same area.
    // They must be read before the label is moved inside and stretched.
    area.MoveTo(text.SiblingIndex());
    area.SetAnchorMin(text.AnchorMin());
    area.SetAnchorMax(text.AnchorMax());
    area.SetOffsetMin(text.OffsetMin());
    area.SetOffsetMax(text.OffsetMax());
    window->Add<Mask>();
    text.SetParent(area, false);
  }
  Stretch(text);
  int window = text.Parent()->SiblingIndex();
  // Taking the window's index pushes the window up by one: with the caret at 3 and the window at 1
  // they end at 1 and 2.
  if (Transform()->SiblingIndex() > window) Transform()->MoveTo(window);  // beneath the letters
}

void InputCaret::Show(const Marks& marks) {
  _marks = marks;
  _isShown = true;
  // Counting from now makes the caret lit right after each change.
  _shownAt = Time::UnscaledNow();
  engine::Rect caret = CaretRect(), window = _label->RectTransform()->Rect();
  Vec2 text = _label->RectTransform()->AnchoredPosition();
  // The caret is measured in the label's space; adding the label's position tells where it lies in
  // the window.
  text.x += Into(caret.X + text.x, caret.Right() + text.x, window.X, window.Right());
  text.y += Into(caret.Y + text.y, caret.Top() + text.y, window.Y, window.Top());
  MoveText(text);
  PlaceCandidates();
  OnUpdate();
}

void InputCaret::Hide() {
  _isShown = false;
  SetMeshDirty();
  const TextLayout::Line& first = Layout().Lines.front();
  engine::Rect window = _label->RectTransform()->Rect();
  // Asks for the first line at the top left corner; MoveText turns this into 0 along an axis where
  // the text fits.
  MoveText({window.X - first.Left, window.Top() - first.Top});
}

void InputCaret::Scroll(float notches) {
  constexpr float linesOfNotch = 2;
  Vec2 text = _label->RectTransform()->AnchoredPosition();
  // Positive notches lower the text and so lead back to its beginning, two heights of the first
  // line for each.
  MoveText({text.x, text.y - notches * linesOfNotch * Layout().Lines.front().Height});
}

// No further than the text reaches; one that fits stays where its label puts it.
void InputCaret::MoveText(Vec2 place) {
  const std::vector<TextLayout::Line>& lines = Layout().Lines;
  engine::Rect window = _label->RectTransform()->Rect();
  float left = lines.front().Left, right = left;
  for (const TextLayout::Line& line : lines) {
    left = std::min(left, line.Left);
    // Leaves room for a caret behind the last letter of the longest line.
    right = std::max(right, line.Left + line.Width + CaretWidth);
  }
  float top = lines.front().Top, bottom = lines.back().Top - lines.back().Height;
  auto limit = [](float wanted, float start, float end, float windowStart, float windowEnd) {
    if (end - start <= windowEnd - windowStart) return 0.0f;
    // A text from 0 to 150 in a window from 0 to 100 may move from -50 to 0: a wanted -80 becomes
    // -50, and 10 becomes 0.
    return std::max(windowEnd - end, std::min(windowStart - start, wanted));
  };
  _label->RectTransform()->SetAnchoredPosition(
      {limit(place.x, left, right, window.X, window.Right()), limit(place.y, bottom, top, window.Y, window.Top())});
  SetMeshDirty();
}

const TextLayout& InputCaret::Layout() const { return _label->Layout(); }

Rect InputCaret::CaretRect() const {
  const TextLayout& layout = Layout();
  // The last entry of Characters stands for the place behind the final letter, so a caret at the
  // end has a Left too.
  int place = std::min(_marks.Caret, static_cast<int>(layout.Characters.size()) - 1);
  const TextLayout::Line& line = layout.Lines[layout.LineOf(place)];
  float height = std::min(line.Height, layout.FontLineHeight * 1.2f);
  // Centred in the line: a caret of 24 in a line of 40 has its lower edge 32 beneath the top,
  // which leaves 8 on either side.
  return {layout.Characters[place].Left, line.Top - (line.Height + height) / 2, CaretWidth, height};
}

std::vector<Rect> InputCaret::RectsOf(int from, int to) const {
  const TextLayout& layout = Layout();
  std::vector<engine::Rect> rects;
  // One rectangle for each line: the first begins at from, the last ends at to, and those between
  // span the whole line. An empty range gives none.
  for (int i = layout.LineOf(from); from < to && i <= layout.LineOf(to); i++) {
    const TextLayout::Line& line = layout.Lines[i];
    float left = std::max(line.Left, from > line.First ? layout.Characters[from].Left : line.Left);
    float right = i == layout.LineOf(to) ? layout.Characters[to].Left : line.Left + line.Width;
    if (right > left) rects.push_back({left, line.Top - line.Height, right - left, line.Height});
  }
  return rects;
}

void InputCaret::OnUpdate() {
  bool isLit = _isShown && std::fmod(Time::UnscaledNow() - _shownAt, 2 * BlinkTime) < BlinkTime;
  // The mesh is made anew only when the light changes, not on each update.
  if (std::exchange(_isLit, isLit) != isLit) SetMeshDirty();
}

void InputCaret::BuildMesh(UiMesh& mesh) {
  if (!_isShown || !_label) return;
  mesh.Use({});
  engine::Transform& window = *_label->Transform()->Parent();
  engine::Rect area = window.SceneObject()->RectTransform()->Rect();
  // Places go from the label to the window by text, are clipped there, and reach the caret's own
  // space by corner.
  Vec2 text = _label->RectTransform()->AnchoredPosition(), corner = Transform()->ToLocal(window.Position()).XY();
  auto add = [&](engine::Rect place, engine::Color color) {
    // The caret is a sibling of the window, not a child, so the window's mask does not clip it;
    // this does.
    place = Overlap({place.X + text.x, place.Y + text.y, place.Width, place.Height}, area);
    if (place.Width <= 0 || place.Height <= 0) return;
    mesh.AddQuad({place.X + corner.x, place.Y + corner.y, place.Width, place.Height}, {}, PackColor(color));
  };
  // Added first, so that the underline and the caret lie over the selection.
  for (auto& place : RectsOf(_marks.SelectionStart, _marks.SelectionEnd)) add(place, _selectionColor);
  for (auto& place : RectsOf(_marks.UnfinishedStart, _marks.UnfinishedEnd)) {
    add({place.X, place.Y, place.Width, UnderlineHeight}, _caretColor);
  }
  if (_isLit) add(CaretRect(), _caretColor);
}

int InputCaret::NearestOnLine(int line, float x) const {
  const TextLayout& layout = Layout();
  bool isLast = line + 1 == static_cast<int>(layout.Lines.size());
  // The place where the next line begins counts to that line, so this one ends just before it.
  int end = isLast ? static_cast<int>(layout.Characters.size()) - 1 : layout.Lines[line + 1].First - 1;
  // Passes each letter whose middle lies left of x. With letters at 0 and 10, each 10 wide, x = 4
  // stays at the first and x = 7 gives the second.
  int place = layout.Lines[line].First;
  while (place < end && x > layout.Characters[place].Left + layout.Characters[place].Advance / 2) place++;
  return place;
}

int InputCaret::PlaceAt(Vec2 pixels) const {
  std::optional<Vec2> point = PointerIn(*_label->RectTransform(), pixels);
  if (!point) return _marks.Caret;
  const std::vector<TextLayout::Line>& lines = Layout().Lines;
  // A point above the first line or beneath the last one still gets that line.
  int line = 0;
  while (line + 1 < static_cast<int>(lines.size()) && point->y < lines[line].Top - lines[line].Height) line++;
  return NearestOnLine(line, point->x);
}

int InputCaret::PlaceOnLine(int place, int linesDown) const {
  const TextLayout& layout = Layout();
  int line = layout.LineOf(place) + linesDown;
  if (line < 0 || line >= static_cast<int>(layout.Lines.size())) return -1;
  return NearestOnLine(line, layout.Characters[place].Left);
}

int InputCaret::LineStart(int place) const { return Layout().Lines[Layout().LineOf(place)].First; }

int InputCaret::LineEnd(int place) const {
  // No letter's middle lies beyond infinity, so the search runs to the end of the line.
  return NearestOnLine(Layout().LineOf(place), std::numeric_limits<float>::infinity());
}

// An input method opens its list of candidates beside the caret. The canvas is a plane: three points tell where its
// places lie on the screen.
void InputCaret::PlaceCandidates() const {
  constexpr float step = 100;  // pixels
  const engine::RectTransform& text = *_label->RectTransform();
  auto origin = PointerIn(text, {0, 0}), right = PointerIn(text, {step, 0}), up = PointerIn(text, {0, step});
  if (!origin || !right || !up) return;
  // How far one pixel to the right and one pixel up lead in the label's space.
  Vec2 x = (*right - *origin) / step, y = (*up - *origin) / step;
  float area = x.x * y.y - x.y * y.x;
  // Without an area the two directions are parallel and cannot be inverted.
  if (area == 0) return;
  auto onScreen = [&](Vec2 place) {
    Vec2 way = place - *origin;
    // Solves way = a * x + b * y for the pixels a and b. If a pixel is half a unit on both axes,
    // the area is 0.25 and a way of (10, 0) gives 10 * 0.5 / 0.25 = 20 pixels.
    return Vec2{(way.x * y.y - way.y * y.x) / area, (x.x * way.y - x.y * way.x) / area};
  };
  engine::Rect caret = CaretRect();
  Vec2 from = onScreen(caret.Min()), to = onScreen(caret.Max());
  detail::PlaceTextInput({from.x, from.y, to.x - from.x, to.y - from.y});
}

}  // namespace engine
