#pragma once
#include <vector>

#include "engine/render/QuadBuffer.h"
#include "engine/render/ShaderProgram.h"
#include "engine/ui/PaintArea.h"
#include "engine/ui/UiMesh.h"

namespace engine {

class Canvas;
class Graphic;
class SceneObject;

// Draws a canvas with all on it, save nested canvases of their own order. What lies on it is walked in paint order into
// one stream of vertices when something has changed; otherwise the last stream is drawn again.
class CanvasPainter {
public:
  explicit CanvasPainter(Canvas& canvas) : _canvas(canvas) {}

  // Finds the canvases on which something has changed since the last call.
  static void NoteChanges();
  // Paints anew if need be.
  void Prepare(detail::Look& look);
  void Draw(const detail::View& view);
  size_t DrawCount() const { return _batches.size(); }

private:
  // What objects take over from those above.
  struct Inherited {
    float Alpha = 1;
    float Magnification = 1;
    detail::PaintArea Area;
    bool operator==(const Inherited&) const = default;
  };
  // A part of a mesh as it is drawn.
  struct Piece;
  // What is drawn at one go.
  struct Batch {
    Ref<engine::Material> Material;
    Ref<engine::Texture> Texture;
    UiMeshKind Kind;
    bool IsSolid;
    int Version;  // of the texture when it was painted
    std::vector<detail::ShapedMask> Masks;
    detail::Coverage Covered;
    std::vector<std::pair<size_t, size_t>> Runs;  // first and last vertex in the order of painting
    size_t First = 0, Count = 0;
  };

  static void NoteChanges(SceneObject& object, CanvasPainter* painter);
  void Paint();
  void Walk(SceneObject& object, const Inherited& above);
  static Inherited Below(SceneObject& object, const Inherited& above);
  Inherited FromAbove() const;
  void PaintGraphic(Graphic& graphic, const Inherited& above);
  void PaintPart(const Piece& piece, const UiVertex* vertices, size_t count);
  bool IsLarge(const Piece& piece, const UiVertex* quad) const;
  enum class Layer { Picture, Outlines, Letters };
  void PaintLayer(Piece piece, const UiVertex* vertices, size_t count, Layer layer);
  void DropInvisible(size_t first);
  void AlignGlyphs(const Piece& piece, size_t first);
  void Append(const Piece& piece, size_t first);
  void Fill();

  Canvas& _canvas;
  std::vector<Batch> _batches;
  std::vector<detail::QuadVertex> _vertices;  // in the order of painting
  detail::QuadBuffer _buffer;
  detail::PixelGrid _grid;
  Inherited _above;
  float _scale = 0;
  bool _isStale = true;
  bool _isMoving = false;
  bool _hasUnread = false;
  int _session = 0;
  int _paintCount = 0;
};

}  // namespace engine
