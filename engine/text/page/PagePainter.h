#pragma once
#include <string_view>
#include <vector>

#include "engine/text/Font.h"
#include "engine/ui/UiMesh.h"

namespace engine::detail {

// Draws the parts of a page. Places are units from the top left of the page, y down; the mesh has them from the same
// corner, y up.
class PagePainter {
public:
  struct Radii {
    Vec2 TopLeft, TopRight, BottomRight, BottomLeft;
    bool IsRound() const;
    Radii Inside(float border) const;
  };

  PagePainter(UiMesh& mesh, float pixelsPerUnit) : _mesh(mesh), _scale(pixelsPerUnit) {}

  // Cuts letters, pictures and plain rectangles until it is taken back.
  void PushClip(Rect place);
  void PopClip();

  void Fill(Rect place, Color color);
  void Fill(Rect place, const Radii& radii, Color color);
  // A band along the inside of the edge.
  void Frame(Rect place, const Radii& radii, float width, Color color);
  void Picture(const Ref<Texture>& picture, Rect place);
  // `place` is the height of the line; its middle is that of the letters.
  void Text(std::string_view text, const Font& font, float size, Rect place, Color color);

private:
  using Outline = std::vector<Vec2>;
  Outline OutlineOf(Rect place, const Radii& radii) const;
  // Triangles between two outlines of the same number of points.
  void Join(const Outline& from, const Outline& to, uint32_t fromColor, uint32_t toColor);
  Rect OnPixels(Rect place) const;
  void ClipFrom(size_t vertex);

  UiMesh& _mesh;
  float _scale;
  std::vector<Rect> _clips;
};

}  // namespace engine::detail
