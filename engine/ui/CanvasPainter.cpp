/*
 * Turns the tree below a canvas into a few draw calls and keeps them until something changes.
 * NoteChanges marks painters stale, Prepare then repaints if needed and adds to the look what the
 * picture depends on, and Draw issues the batches. Paint walks the tree parents first, and each
 * graphic's mesh goes through PaintGraphic, PaintPart and PaintLayer into the shared _vertices,
 * from where Append assigns it to a batch. Fill copies the vertices batch by batch into the
 * buffer. NoteChanges has to run before Prepare, or Prepare misses the change.
 */
#include "engine/ui/CanvasPainter.h"

#include <cmath>

#include "engine/math/PlaneFrame.h"
#include "engine/render/DrawList.h"
#include "engine/render/Graphics.h"
#include "engine/render/PictureFile.h"
#include "engine/render/SolidBlocks.h"
#include "engine/render/Sprites.h"
#include "engine/ui/CanvasRoles.h"
#include "engine/ui/Image.h"

namespace engine {

using detail::FindRole;
using detail::QuadVertex;
using detail::RolesOf;
using detail::VerticesOfQuad;
using enum detail::CanvasRole;

namespace {

// Colour × tint × alpha, then multiplied by its own alpha.
class Shade {
public:
  Shade(Color tint, float alpha) : _tint(PackColor(tint.WithAlpha(tint.A * alpha))) {}
  uint32_t operator()(uint32_t color) {
    // A run of equal colours is computed once. The starting pair 0 and 0 is right as well, since
    // clear black stays 0.
    if (color == _last) return _shaded;
    uint32_t alpha = Times(color >> 24, _tint >> 24), shaded = alpha << 24;
    for (int shift = 0; shift < 24; shift += 8) {
      // Bytes stand for 0 to 1: white with a tint of 128 at alpha 128 gives Times(255, 128) = 128
      // and then Times(128, 128) = 64.
      shaded |= Times(Times(color >> shift & 255, _tint >> shift & 255), alpha) << shift;
    }
    _last = color;
    return _shaded = shaded;
  }

private:
  static uint32_t Times(uint32_t a, uint32_t b) { return (a * b + 127) / 255; }
  uint32_t _tint;
  uint32_t _last = 0, _shaded = 0;
};

detail::ShapedMask ShapeOf(const Image& image) {
  const Sprite& sprite = *image.Sprite();
  const RectTransform& place = *image.RectTransform();
  Rect rect = place.Rect(), uv = sprite.Uv();
  PlaneFrame frame(place.WorldMatrix());
  auto row = [](Vec3 axis, float start, float from, float length) {
    return Vec4{axis.x / length, axis.y / length, axis.z / length, (start - from) / length};
  };
  detail::ShapedMask shape;
  shape.Texture = sprite.Texture();
  shape.X = row(frame.X, frame.Start.x, rect.X, rect.Width);
  shape.Y = row(frame.Y, frame.Start.y, rect.Y, rect.Height);
  shape.Uv = {uv.X, uv.Y, uv.Width, uv.Height};
  // Borders as shares of the side: 10 at each end of a side of 40 give 0.25 and 0.75. Inner takes
  // the shares of the rect, Source those of the sprite, so they differ once the image is
  // stretched.
  auto middle = [border = sprite.Border()](Vec2 size) {
    return Vec4{border.x / size.x, border.y / size.y, 1 - border.z / size.x, 1 - border.w / size.y};
  };
  shape.Inner = middle(rect.Size());
  shape.Source = middle(sprite.Size());
  return shape;
}

const detail::ShaderEntry plainShader({.Name = "Plain", .Paint = " return Color; "});

// For areas that are too large to be drawn along with the sprites: without a texture they take a quarter of the time.
const Ref<Material>& PlainColor() {
  static const Ref<Material> plain = Material::New(FindShader("Plain"));
  return plain;
}

}  // namespace

// One part of a mesh on its way into batches. It refers to the matrix, the inherited state and the
// material of its graphic, so it may not outlive the PaintGraphic call that makes it.
struct CanvasPainter::Piece {
  const Mat4& Matrix;
  const Inherited& Above;
  const Ref<engine::Material>& Material;
  Ref<engine::Texture> Texture;
  UiMeshKind Kind;
  Rect Place;  // of the graphic
  Shade Color;
  bool Rests;

  bool IsSolid = false;   // nothing is seen through it
  bool IsUnread = false;  // nobody knows yet

  bool HidesAll(const UiVertex* quad) const {
    // A material, a shaped mask or an alpha below 255 could let something through. Shade is copied
    // because its call operator changes its cache and this method is const.
    if (Material || !Texture || !Above.Area.Shapes.empty() || Shade(Color)(quad[0].Color) >> 24 != 255) return false;
    Vec2 a = Matrix.Point(Vec3(quad[0].Position)).XY(), b = Matrix.Point(Vec3(quad[2].Position)).XY();
    Vec2 from = quad[0].Uv, size = quad[2].Uv - from;
    // Corner 0 is the upper left and corner 2 the lower right, so the smallest point is (a.x,
    // b.y). A mirrored picture has a negative uv size and is not taken as solid.
    return size.x > 0 && size.y > 0 && !Above.Area.Misses({a.x, b.y}, {b.x, a.y}) &&
           detail::IsSolid(*Texture, {from.x, from.y, size.x, size.y});
  }
};

void CanvasPainter::NoteChanges() {
  for (SceneObject* root : detail::AllRoots()) NoteChanges(*root, nullptr);
}

void CanvasPainter::NoteChanges(SceneObject& object, CanvasPainter* painter) {
  if (!object.HasChanges()) return;
  // What changes a nested canvas itself may change whether it belongs to the one above.
  if (object.IsChanged() && painter) painter->_isStale = true;
  if (auto* canvas = FindRole<Canvas>(object); canvas && canvas->IsEntry()) painter = canvas->KnownPainter();
  // Marked again, as the painter may now be the canvas's own. KnownPainter is null before the
  // first drawing, and then nothing is marked.
  if (object.IsChanged() && painter) painter->_isStale = true;
  object.ClearChanges();
  for (engine::Transform* child : object.TransformPointer()->Children()) NoteChanges(*child->ObjectPointer(), painter);
}

void CanvasPainter::Prepare(detail::Look& look) {
  const Canvas& root = _canvas.Root();
  float scale = root.Scale();
  Inherited above = FromAbove();
  // Changes above a nested canvas, such as a group's alpha, or a new size in pixels reach it by
  // this comparison and not by NoteChanges.
  bool isSame = above == _above && scale == _scale && _session == detail::Graphics::Session();
  if (_isStale || !isSame) {
    _above = std::move(above);
    _scale = scale;
    _session = detail::Graphics::Session();
    Paint();
  }
  look.Add(_canvas.InstanceId());
  // The count changes with each repaint, so a new picture is told from the last one even when
  // textures and materials are the same.
  look.Add(_paintCount);
  for (const Batch& batch : _batches) {
    if (auto* file = batch.Texture ? detail::FileTexture::From(*batch.Texture) : nullptr) file->Prepare();
    look.Add(batch.Texture ? batch.Texture->Version() : -1);
    if (batch.Material) batch.Material->AddTo(look);
    for (const detail::ShapedMask& mask : batch.Masks) look.Add(mask.Texture ? mask.Texture->Version() : -1);
  }
}

void CanvasPainter::Draw(const detail::View& view) {
  for (const Batch& batch : _batches) {
    if (batch.Texture.Raw().Link && !batch.Texture) continue;  // destroyed
    bool isGlyphs = batch.Kind == UiMeshKind::Glyphs;
    unsigned texture = !batch.Texture ? 0 : isGlyphs ? batch.Texture->GlyphsId() : batch.Texture->GraphicsId();
    bool isPlain = !batch.Texture && !batch.Material;
    if (!detail::UseMaterial(view, isPlain ? PlainColor() : batch.Material, texture, batch.Masks)) continue;
    // A film is solid in each of its frames.
    bool isSolid =
        batch.IsSolid && (batch.Version == batch.Texture->Version() || detail::IsSolid(*batch.Texture, {0, 0, 1, 1}));
    // Solid batches have a texture, as HidesAll demands one. While its version is the one Append
    // saw, the finding holds; otherwise the whole texture is looked at again.
    if (isSolid) detail::SetBlend(detail::Blend::None);
    _buffer.Draw(batch.First, batch.Count);
  }
}

void CanvasPainter::Paint() {
  _paintCount++;
  const Canvas& root = _canvas.Root();
  const RectTransform& place = *root.RectTransform();
  const Mat4& matrix = place.WorldMatrix();
  float length = matrix.M[0];  // of a unit in the world
  // Upright means no rotation, tilt or mirroring in x: only then do pixels and world axes run
  // alike, which the bounds below and the snapping of letters rely on.
  _grid.IsUpright = matrix.M[1] == 0 && matrix.M[2] == 0 && matrix.M[4] == 0 && matrix.M[6] == 0 && length > 0;
  _grid.Size = place.Rect().Size() * _scale;
  // Pixels per world unit. A canvas scale of 1.5 with a unit 0.15 long in the world gives 10.
  _grid.Scale = length > 0 ? _scale / length : 1;
  _grid.Start = -matrix.Point(Vec3(place.Rect().Min())).XY() * _grid.Scale;
  _grid.Plane = matrix.M[14];
  _batches.clear();
  _vertices.clear();
  _isStale = _isMoving = _hasUnread = false;
  Inherited visible = _above;
  if (_grid.IsUpright && root.Mode() != CanvasMode::World) {
    // Software drivers fill a whole draw at half the speed when a part of it reaches out of the picture.
    constexpr float edge = 1.0f / 128;
    visible.Area.Min = _grid.ToWorld({edge, edge});
    visible.Area.Max = _grid.ToWorld(_grid.Size - Vec2{edge, edge});
  }
  Walk(*_canvas.SceneObject(), visible);
  Fill();
  // Texts that moved are drawn once more, on whole pixels, when they rest.
  _isStale = _isMoving || _hasUnread;
}

// The groups and masks between the root canvas and a nested one.
CanvasPainter::Inherited CanvasPainter::FromAbove() const {
  std::vector<SceneObject*> path;
  const SceneObject* root = _canvas.Root().SceneObject().Get();
  // A root canvas leaves the path empty and so inherits the defaults. For a nested one it runs
  // from its parent up to the root, both included.
  for (SceneObject* object = _canvas.SceneObject().Get(); object != root;) {
    object = object->ParentObject();
    path.push_back(object);
  }
  Inherited inherited;
  for (size_t i = path.size(); i-- > 0;) inherited = Below(*path[i], inherited);
  return inherited;
}

CanvasPainter::Inherited CanvasPainter::Below(SceneObject& object, const Inherited& above) {
  Inherited inherited = above;
  auto* group = FindRole<CanvasGroup>(object);
  if (group && group->Enabled()) {
    // Alphas of 0.5 and 0.5 give 0.25; a group that ignores its parents starts anew with its own.
    // Its magnification still multiplies.
    inherited.Alpha = group->IgnoresParents() ? group->Alpha() : above.Alpha * group->Alpha();
    inherited.Magnification *= group->Magnification();
  }
  auto* mask = FindRole<Mask>(object);
  if (mask && mask->Enabled() && object.RectPointer()) {
    inherited.Area.Limit(*object.RectPointer());
    Ref<Image> image = object.Get<Image>();
    if (image && image->Sprite()) inherited.Area.Shapes.push_back(ShapeOf(*image));
  }
  return inherited;
}

void CanvasPainter::Walk(SceneObject& object, const Inherited& above) {
  uint8_t roles = 0;
  for (auto& component : object.Components()) roles |= RolesOf(*component);
  if (roles & IsCanvas) {
    auto* canvas = FindRole<Canvas>(object);
    // An entry canvas paints itself through its own painter, and a disabled one hides its branch.
    // Either way the walk stops here.
    if (canvas != &_canvas && (canvas->IsEntry() || !canvas->Enabled())) return;
  }
  std::optional<Inherited> own;
  if (roles & (IsGroup | IsMask)) own = Below(object, above);
  const Inherited& below = own ? *own : above;
  if (below.Alpha <= 0) return;
  if (roles & IsGraphic) {
    // A mask hides what lies below, not its own picture.
    std::optional<Inherited> unmasked;
    if (roles & IsMask) unmasked = Inherited{below.Alpha, below.Magnification, above.Area};
    for (auto& component : object.Components()) {
      if (!(RolesOf(*component) & IsGraphic) || !component->Enabled()) continue;
      PaintGraphic(static_cast<Graphic&>(*component), unmasked ? *unmasked : below);
    }
  }
  for (engine::Transform* child : object.TransformPointer()->Children()) {
    SceneObject* next = child->ObjectPointer();
    if (next->IsActiveSelf()) Walk(*next, below);
  }
}

void CanvasPainter::PaintGraphic(Graphic& graphic, const Inherited& above) {
  const RectTransform* place = graphic.ObjectPointer()->RectPointer();
  if (!place || graphic._tint.A <= 0) return;
  const Rect& rect = place->Rect();
  float scale = _scale * above.Magnification;
  // A mere move changes neither rect nor scale, so the mesh is kept and only the matrix applied in
  // PaintLayer differs.
  if (graphic._isMeshDirty || graphic._meshRect != rect || graphic._meshScale != scale || graphic.IsMeshOutdated()) {
    graphic._isMeshDirty = false;
    graphic._meshRect = rect;
    graphic._meshScale = scale;
    graphic._mesh.Clear();
    graphic.BuildMesh(graphic._mesh);
  }
  if (graphic._isMaterialDirty) {
    graphic._isMaterialDirty = false;
    graphic._shownMaterial = graphic._material;
    for (auto& component : graphic.ObjectPointer()->Components()) {
      auto* modifier = dynamic_cast<MaterialModifier*>(component.get());
      if (modifier) graphic._shownMaterial = modifier->GetModifiedMaterial(graphic._shownMaterial);
    }
  }
  const Mat4& matrix = place->WorldMatrix();
  Vec2 position = matrix.Translation().XY();
  // The exchange stands first, so the position is stored on each painting. A graphic painted for
  // the first time counts as resting.
  bool rests = std::exchange(graphic._paintedAt, position) == position || !graphic._wasPainted;
  graphic._wasPainted = true;
  const UiMesh& mesh = graphic._mesh;
  for (size_t i = 0; i < mesh.Parts.size(); i++) {
    const UiMesh::Part& part = mesh.Parts[i];
    size_t end = i + 1 < mesh.Parts.size() ? mesh.Parts[i + 1].First : mesh.Vertices.size();
    bool isGone = part.Texture.Raw().Link && !part.Texture;
    if (end <= part.First || isGone) continue;
    Piece piece{matrix,    above, graphic._shownMaterial,       part.Texture,
                part.Kind, rect,  {graphic._tint, above.Alpha}, rests};
    PaintPart(piece, &mesh.Vertices[part.First], end - part.First);
  }
}

// So that a draw of its own pays off.
bool CanvasPainter::IsLarge(const Piece& piece, const UiVertex* quad) const {
  // On a canvas of 1280 × 720 pixels 4% are 36,864 pixels, the area of a square of 192. A turned
  // quad does not count as large.
  constexpr float share = 0.04f;  // of the canvas
  const Mat4& m = piece.Matrix;
  Vec2 size = (quad[2].Position - quad[0].Position) * _grid.Scale;
  bool isUpright = _grid.IsUpright && m.M[1] == 0 && m.M[4] == 0 && quad[0].Position.y == quad[1].Position.y;
  return isUpright && std::abs(size.x * m.M[0] * size.y * m.M[5]) > share * _grid.Size.x * _grid.Size.y;
}

void CanvasPainter::PaintPart(const Piece& piece, const UiVertex* vertices, size_t count) {
  if (piece.Kind == UiMeshKind::Picture) {
    size_t painted = 0;
    // Draws what has gathered since the last call. With the third of five quads solid, the part is
    // split into two, one and two quads, in their order.
    auto paint = [&](Piece part, size_t end) {
      if (end > painted) PaintLayer(std::move(part), vertices + painted, end - painted, Layer::Picture);
      painted = end;
    };
    for (size_t i = 0; i + VerticesOfQuad <= count; i += VerticesOfQuad) {
      if (!IsLarge(piece, vertices + i)) continue;
      // To look into an unread picture would stop the game until it is read. The next frame knows it.
      const detail::FileTexture* file = piece.Texture ? detail::FileTexture::From(*piece.Texture) : nullptr;
      if (file && !file->IsInMemory()) {
        // The rest of the part goes out blended, and the mark makes Paint leave the painter stale,
        // so the next Prepare looks again.
        Piece unread = piece;
        unread.IsUnread = true;
        return paint(unread, count);
      }
      if (!piece.HidesAll(vertices + i)) continue;
      paint(piece, i);
      Piece solid = piece;
      solid.IsSolid = true;
      paint(solid, i + VerticesOfQuad);
    }
    return paint(piece, count);
  }
  // All outlines lie below all letters.
  bool hasOutline = std::any_of(vertices, vertices + count, [](const UiVertex& v) { return v.Outline >> 24 != 0; });
  if (hasOutline) PaintLayer(piece, vertices, count, Layer::Outlines);
  PaintLayer(piece, vertices, count, Layer::Letters);
}

void CanvasPainter::PaintLayer(Piece piece, const UiVertex* vertices, size_t count, Layer layer) {
  // Plain areas use a white place of the sprites' page in use and are drawn along with them.
  Vec2 white{-1, -1};
  if (!piece.Texture && !piece.Material && !IsLarge(piece, vertices)) {
    auto last = std::find_if(_batches.rbegin(), _batches.rend(),
                             [](const Batch& batch) { return batch.Texture && batch.Texture->WhitePlace().x >= 0; });
    piece.Texture = last != _batches.rend() ? last->Texture : detail::SpritePage();
    if (piece.Texture) white = piece.Texture->WhitePlace();
  }
  // Pages of glyphs have the letters in the upper half, the outlines in the lower.
  float height = layer == Layer::Picture ? 1 : 0.5f, top = layer == Layer::Outlines ? 0.5f : 0;
  const Mat4& m = piece.Matrix;
  size_t first = _vertices.size();
  // Rounded up to whole quads, as the later steps go quad by quad. The pointer below is taken
  // after the resize, which may move the vertices.
  _vertices.resize(first + (count + VerticesOfQuad - 1) / VerticesOfQuad * VerticesOfQuad);
  QuadVertex* to = &_vertices[first];
  for (size_t i = 0; i < count; i++) {
    const UiVertex& from = vertices[i];
    float x = from.Position.x, y = from.Position.y;
    // Positions are written in world coordinates, so graphics with different matrices can share
    // one draw.
    to[i].Position = {m.M[0] * x + m.M[4] * y + m.M[12], m.M[1] * x + m.M[5] * y + m.M[13],
                      m.M[2] * x + m.M[6] * y + m.M[14]};
    // On a page of glyphs v = 0.6 becomes 0.3 for the letter and 0.8 for its outline.
    to[i].Uv = white.x >= 0 ? white : Vec2{from.Uv.x, from.Uv.y * height + top};
    to[i].Color = piece.Color(layer == Layer::Outlines ? from.Outline : from.Color);
    to[i].Place[0] = to[i].Place[1] = 0;
  }
  std::fill(to + count, &_vertices[0] + _vertices.size(), to[count - 1]);
  if (piece.Material) {
    auto part = [](float value, float from, float length) {
      // The place within the graphic as 0 to 65535: the middle gives 32767, and a graphic without
      // extent gives 0.
      return static_cast<uint16_t>(std::clamp(length > 0 ? (value - from) / length : 0.0f, 0.0f, 1.0f) * 65535);
    };
    for (size_t i = 0; i < count; i++) {
      to[i].Place[0] = part(vertices[i].Position.x, piece.Place.X, piece.Place.Width);
      to[i].Place[1] = part(vertices[i].Position.y, piece.Place.Y, piece.Place.Height);
    }
  }
  // In this order, so that Append measures the bounds of what stays and where it finally lies.
  DropInvisible(first);
  if (layer != Layer::Picture) AlignGlyphs(piece, first);
  if (_vertices.size() > first) Append(piece, first);
}

// Blanks of texts and clear areas that only take touches.
void CanvasPainter::DropInvisible(size_t first) {
  size_t kept = first;
  for (size_t i = first; i < _vertices.size(); i += VerticesOfQuad) {
    const QuadVertex* quad = &_vertices[i];
    bool isClear = std::all_of(quad, quad + VerticesOfQuad, [](const QuadVertex& v) { return v.Color == 0; });
    if (isClear || (quad[0].Position == quad[1].Position && quad[0].Position == quad[2].Position)) continue;
    if (kept != i) std::copy_n(quad, VerticesOfQuad, &_vertices[kept]);
    kept += VerticesOfQuad;
  }
  _vertices.resize(kept);
}

// Letters are drawn at their final size: on whole pixels they are sharp. While a text moves it glides between them.
void CanvasPainter::AlignGlyphs(const Piece& piece, size_t first) {
  const Mat4& m = piece.Matrix;
  if (!_grid.IsUpright || m.M[1] != 0 || m.M[4] != 0) return;
  if (!piece.Rests) {
    _isMoving = true;
    return;
  }
  float width = static_cast<float>(piece.Texture->Width());
  for (size_t i = first; i < _vertices.size(); i += VerticesOfQuad) {
    QuadVertex* quad = &_vertices[i];
    Vec2 corner = _grid.ToPixels(quad[0].Position.XY());
    float pixels = (quad[1].Position.x - quad[0].Position.x) * _grid.Scale;
    float texels = (quad[1].Uv.x - quad[0].Uv.x) * width;
    constexpr float tolerance = 0.1f;
    if (std::abs(pixels - texels) > tolerance) continue;  // stretched
    // A corner at pixel 10.3 moves by -0.3 pixels, divided by the scale to give world units. All
    // vertices of the quad move alike, so the letter keeps its size.
    Vec2 step = (Vec2{std::round(corner.x), std::round(corner.y)} - corner) / _grid.Scale;
    for (size_t k = 0; k < VerticesOfQuad; k++) {
      quad[k].Position.x += step.x;
      quad[k].Position.y += step.y;
    }
  }
}

void CanvasPainter::Append(const Piece& piece, size_t first) {
  Vec2 min{1e30f, 1e30f}, max{-1e30f, -1e30f};
  auto measure = [&] {
    for (size_t i = first; i < _vertices.size(); i++) {
      Vec3 p = _vertices[i].Position;
      min = {std::min(min.x, p.x), std::min(min.y, p.y)};
      max = {std::max(max.x, p.x), std::max(max.y, p.y)};
    }
  };
  measure();
  // What leaves the canvas's plane may be shown elsewhere than it lies.
  const Mat4& m = piece.Matrix;
  bool isFlat = m.M[2] == 0 && m.M[6] == 0 && m.M[14] == _grid.Plane;
  const detail::PaintArea& area = piece.Above.Area;
  // Vertices wholly inside skip the cutting; ones wholly outside are dropped at once, but only on
  // the canvas's plane, where the plain comparison of bounds holds.
  if (!area.Holds(min, max)) {
    bool isHidden = isFlat && area.Misses(min, max);
    if (isHidden) _vertices.resize(first);
    area.Cut(_vertices, first);
    if (_vertices.size() == first) return;
  }
  detail::Coverage::Fields fields = isFlat ? detail::Coverage::Of(_grid, min, max) : detail::Coverage::Fields();

  // A draw takes in what comes later as long as nothing drawn in between lies under it.
  constexpr size_t mostSteps = 12;
  Batch* batch = nullptr;
  for (size_t i = _batches.size(), steps = 0; i-- > 0 && steps < mostSteps; steps++) {
    Batch& earlier = _batches[i];
    // The match is tested before the overlap: vertices joined at a batch's end lie above what the
    // batch already holds.
    if (earlier.Texture == piece.Texture && earlier.Material == piece.Material && earlier.Kind == piece.Kind &&
        earlier.IsSolid == piece.IsSolid && earlier.Masks == area.Shapes) {
      batch = &earlier;
      break;
    }
    // A new picture may join an earlier batch of its texture past a text it does not touch. If it
    // touches the text, joining would draw it below, so it gets a batch of its own.
    if (earlier.Covered.Touches(fields)) break;
  }
  if (!batch) {
    batch = &_batches.emplace_back();
    batch->Material = piece.Material;
    batch->Texture = piece.Texture;
    batch->Kind = piece.Kind;
    batch->IsSolid = piece.IsSolid;
    batch->Version = piece.Texture ? piece.Texture->Version() : 0;
    batch->Masks = area.Shapes;
  }
  _hasUnread |= piece.IsUnread;
  batch->Covered.Add(fields);
  batch->Count += _vertices.size() - first;
  // Vertices that follow the batch's last run directly lengthen it, so Fill has fewer ranges to
  // copy.
  if (!batch->Runs.empty() && batch->Runs.back().second == first) {
    batch->Runs.back().second = _vertices.size();
  } else {
    batch->Runs.emplace_back(first, _vertices.size());
  }
}

void CanvasPainter::Fill() {
  if (_vertices.empty()) return;
  QuadVertex* to = _buffer.Write(_vertices.size());
  size_t place = 0;
  for (Batch& batch : _batches) {
    // Runs of one batch end up side by side: A at 0 to 12 and 18 to 24 and B at 12 to 18 become A
    // with First 0 and Count 18, B with First 18.
    batch.First = place;
    for (auto [from, end] : batch.Runs) {
      std::copy(&_vertices[from], &_vertices[0] + end, to + place);
      place += end - from;
    }
  }
  _buffer.Finish();
}

}  // namespace engine
