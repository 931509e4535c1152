#pragma once
#include "engine/object/SceneObject.h"
#include "engine/stream/Link.h"
#include "engine/text/TextLayout.h"

namespace engine {

// What an object asks of the layout group that it lies in; values below 0 ask nothing.
class LayoutElement : public Component {
public:
  static constexpr bool IsRectangular = true;

  float MinWidth() const { return _minWidth; }
  float MinHeight() const { return _minHeight; }
  void SetMinHeight(float height) { Set(_minHeight, height); }
  float PreferredWidth() const { return _preferredWidth; }
  float PreferredHeight() const { return _preferredHeight; }
  void SetPreferredHeight(float height) { Set(_preferredHeight, height); }
  // Below 0 there is none. A text that would be higher can shrink.
  float MaxHeight() const { return _maxHeight; }
  // Takes no place in the group: what lies behind the others or sits on a corner.
  bool Ignored() const { return _ignored; }
  void SetIgnored(bool ignored);
  // In a row or column it takes the room that the others leave, or an equal share of it.
  bool Fills() const { return _fills; }

  void OnActivate() override { SceneObject()->MarkChanged(); }
  void OnDeactivate() override { SceneObject()->MarkChanged(); }
  FIELDS(AS(MinWidth, _minWidth), AS(MinHeight, _minHeight), AS(MaxHeight, _maxHeight),
         AS(PreferredWidth, _preferredWidth), AS(PreferredHeight, _preferredHeight), AS(Ignored, _ignored),
         AS(Fills, _fills))

private:
  void Set(float& value, float wanted);

  float _minWidth = -1;
  float _minHeight = -1;
  float _maxHeight = -1;
  float _preferredWidth = -1;
  float _preferredHeight = -1;
  bool _ignored = false;
  bool _fills = false;
};

// Places its active children in their order. That happens once a frame before drawing, and only where an order, a size
// or an active flag has changed: children that a clip moves keep their places.
class LayoutGroup : public Component {
public:
  static constexpr bool IsRectangular = true;

  float Spacing() const { return _spacing; }
  void SetSpacing(float spacing);
  // Lays out now, groups further down first.
  void Rebuild();
  // What each frame does before it is drawn: all groups in which something has changed.
  static void RefreshAll();
  // Room for all children with the padding.
  Vec2 ContentSize() const;

  // The frame's pass: whether anything was moved or resized.
  bool Refresh();

  void OnActivate() override;
  void OnDeactivate() override;
  void OnFieldsSet() override { _isStale = true; }
  FIELDS(AS(Spacing, _spacing), AS(Padding, _padding), AS(Align, _align), AS(Fit, _fit), AS(FitChildren, _fitChildren))

protected:
  struct Item {
    engine::RectTransform* Rectangle;
    Vec2 Size;
    Vec2 Corner;  // the upper left one, from that of the group's inside, down is positive
  };
  // The axis along which the group grows with its children.
  virtual float Vec2::*Axis() const = 0;
  // The room that the items need when the group offers this much.
  virtual Vec2 Measure(const std::vector<Item>& items, Vec2 room) const = 0;
  virtual void Arrange(std::vector<Item>& items, Vec2 room) const = 0;
  // Whether items stretched across the group by their anchors stay so.
  virtual bool KeepsStretched() const { return true; }

  // Where the content stands in the group: 0 left or top, 1 right or bottom.
  Vec2 AlignShare() const { return {PivotOf(_align).x, 1 - PivotOf(_align).y}; }

private:
  std::vector<Item> CollectItems() const;
  Vec2 SizeOf(const engine::SceneObject& child) const;
  Vec2 Inside() const;
  void ShareRoom(std::vector<Item>& items, Vec2 room) const;
  bool Place(const Item& item, float Vec2::*axis);

  float _spacing = 0;
  Vec4 _padding;  // left, bottom, right, top
  TextAlign _align = TextAlign::UpperLeft;
  bool _fit = false;          // the group grows and shrinks with its content
  bool _fitChildren = false;  // and so do the children, unless a LayoutElement says otherwise
  std::vector<float> _last;   // what the last pass went by
  Subscriptions _activations;
  bool _isStale = true;
};

// One after another along an axis.
class LineLayout : public LayoutGroup {
protected:
  Vec2 Measure(const std::vector<Item>& items, Vec2 room) const override;
  void Arrange(std::vector<Item>& items, Vec2 room) const override;
};

// From left to right.
class RowLayout : public LineLayout {
public:
  FIELDS_ON(LayoutGroup)
protected:
  float Vec2::*Axis() const override { return &Vec2::x; }
};

// From the top down.
class ColumnLayout : public LineLayout {
public:
  FIELDS_ON(LayoutGroup)
protected:
  float Vec2::*Axis() const override { return &Vec2::y; }
};

// Cells of one size, row after row.
class GridLayout : public LayoutGroup {
public:
  FIELDS_ON(LayoutGroup, AS(CellSize, _cellSize), AS(Columns, _columns))

protected:
  float Vec2::*Axis() const override { return &Vec2::y; }
  Vec2 Measure(const std::vector<Item>& items, Vec2 room) const override;
  void Arrange(std::vector<Item>& items, Vec2 room) const override;
  bool KeepsStretched() const override { return false; }

private:
  int ColumnCount(size_t items, Vec2 room) const;
  Vec2 _cellSize{100, 100};
  int _columns = 0;  // 0 = as many as fit
};

}  // namespace engine
