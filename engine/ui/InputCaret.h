#pragma once
#include "engine/ui/Graphic.h"

namespace engine {

class Label;
struct TextLayout;

// The part of an InputField that the eye sees beside its letters: selection, caret and the line under what an input
// method has not finished. It also moves the label so that the caret stays in the field.
class InputCaret : public Graphic {
public:
  // Places in the shown text, in 16-bit units.
  struct Marks {
    int Caret = 0;
    int SelectionStart = 0, SelectionEnd = 0;
    int UnfinishedStart = 0, UnfinishedEnd = 0;
  };

  // The label moves inside a window that clips it; that is made here unless the label comes from a copied field.
  void Attach(const Ref<engine::Label>& label, engine::Color caret, engine::Color selection);
  // Brings the caret into view and lets it blink anew.
  void Show(const Marks& marks);
  // Also shows the begin of the text again.
  void Hide();
  // In notches of the wheel.
  void Scroll(float notches);

  // The nearest place in the text.
  int PlaceAt(Vec2 pixels) const;
  // Straight up or down; -1 when there is no such line.
  int PlaceOnLine(int place, int linesDown) const;
  int LineStart(int place) const;
  int LineEnd(int place) const;

  void OnUpdate() override;
  void BuildMesh(UiMesh& mesh) override;
  FIELDS_ON(Graphic)

private:
  const TextLayout& Layout() const;
  int NearestOnLine(int line, float x) const;
  engine::Rect CaretRect() const;
  std::vector<engine::Rect> RectsOf(int from, int to) const;
  void MoveText(Vec2 place);
  void PlaceCandidates() const;

  Ref<engine::Label> _label;
  engine::Color _caretColor, _selectionColor;
  Marks _marks;
  bool _isShown = false;
  bool _isLit = false;
  double _shownAt = 0;
};

}  // namespace engine
