/*
 * Takes the mesh of one renderer from its pose to the screen. Pose keeps bones, shapes and bounds;
 * IsSeen tests the bounds; Collect chooses a level of detail and lists an entry for each part and
 * pass worth drawing; Draw sets the state for such an entry and draws it. Pose has to come first,
 * since the others need the mesh and its first bone. A mesh that is not bent is drawn from the
 * buffer all its renderers share, while a bent one gets its own vertices, and _placed tells how
 * many of them fit the current pose.
 */
#include "engine/render/MeshDrawing.h"

#include <epoxy/gl.h>

#include "engine/object/SceneObject.h"
#include "engine/render/MeshPass.h"
#include "engine/render/ReadyMesh.h"
#include "engine/render/Renderer.h"
#include "engine/render/ShaderProgram.h"

namespace engine::detail {

namespace {

// In pixels: how far a coarse level may miss the full one, the least line or shift that is worth a pass, and how far a
// line stands out of what is behind it.
constexpr float UnseenError = 0.65f;
constexpr float UnseenLine = 0.25f;
constexpr float LeastRise = 5;
constexpr float UnseenShift = 1;

// Falls back to a plain material when the part has none or its material has no shader. Collect and
// Draw both ask here, so that a pass number means the same in both.
const Material& MaterialOf(const Renderer& renderer, size_t part) {
  static const Ref<Material> plain = Material::New(FindShader("Character/Costume"));
  const auto& materials = renderer.SharedMaterials();
  return part < materials.size() && materials[part] && materials[part]->Shader() ? *materials[part] : *plain;
}

// The renderer's own value goes before that of its material.
const PropertyValues& Holder(const Renderer& renderer, const Material& material, Property property) {
  if (renderer.HasProperties() && renderer.Properties().Has(property)) return renderer.Properties();
  return material;
}

float LineWidth(const Renderer& renderer, const Material& material) {
  static const Property outline = "_Outline";
  return Holder(renderer, material, outline).GetFloat(outline);
}

template <class T>
bool Replace(std::vector<T>& kept, std::span<const T> next) {
  // Compares bytes. memcmp is kept away from empty lists, whose pointers may be null.
  bool isSame =
      kept.size() == next.size() && (next.empty() || !std::memcmp(kept.data(), next.data(), next.size_bytes()));
  if (!isSame) kept.assign(next.begin(), next.end());
  return !isSame;
}

// Moves everything nearer by the depth that a pull makes up at this distance. Subtracting a
// multiple of the w row from the z row changes z / w by the same amount everywhere and leaves x
// and y on screen as they were.
Mat4 Pulled(Mat4 projection, const View& view, float distance, float pull) {
  auto depth = [&](float ahead) {
    Vec3 point = view.Position + view.Forward * ahead;
    Vec4 seen = projection * Vec4{point.x, point.y, point.z, 1};
    return seen.z / std::max(seen.w, 0.0001f);
  };
  // Keeps the pulled point in front of the camera: a pull of 0.5 at distance 0.2 is measured at
  // distance 1, between 1 and 0.5.
  distance = std::max(distance, 2 * std::abs(pull));
  float change = depth(distance) - depth(distance - pull);
  for (int column = 0; column < 4; column++) projection.M[column * 4 + 2] -= change * projection.M[column * 4 + 3];
  return projection;
}

// The same as moving the world by that way before projecting, for which only the last column has
// to change.
Mat4 Shifted(Mat4 projection, Vec3 way) {
  Vec4 change = projection * Vec4{way.x, way.y, way.z, 0};
  projection.M[12] += change.x;
  projection.M[13] += change.y;
  projection.M[14] += change.z;
  projection.M[15] += change.w;
  return projection;
}

void Switch(unsigned what, bool isOn) { isOn ? glEnable(what) : glDisable(what); }

void SetMarks(const MeshPass& pass, int figure) {
  Switch(GL_STENCIL_TEST, pass.Mark != Mark::Ignore);
  if (pass.Mark == Mark::Ignore) return;
  constexpr int all = 255, marksOfFigure = 8;
  // Eight marks for each figure: figure 3 with mark 2 gets 26. The stencil holds 8 bits, so figure
  // 32 has the marks of figure 0 again.
  int mark = (figure * marksOfFigure + static_cast<int>(pass.Marked)) & all;
  glStencilFunc(pass.Mark == Mark::Set ? GL_ALWAYS : pass.Mark == Mark::Avoid ? GL_NOTEQUAL : GL_EQUAL, mark, all);
  // NeedOnce raises the mark as it draws, so a second triangle on the same pixel no longer finds
  // it equal and is left out.
  glStencilOp(GL_KEEP, GL_KEEP, pass.Mark == Mark::Set ? GL_REPLACE : pass.Mark == Mark::NeedOnce ? GL_INCR : GL_KEEP);
}

// "_Offset1" counts in the depth that a triangle crosses within one pixel, "_Offset2" in the least steps of depth.
void SetOffset(const Renderer& renderer, const Material& material) {
  static const Property first = "_Offset1", second = "_Offset2";
  float slopes = Holder(renderer, material, first).GetFloat(first);
  float steps = Holder(renderer, material, second).GetFloat(second);
  Switch(GL_POLYGON_OFFSET_FILL, slopes != 0 || steps != 0);
  glPolygonOffset(slopes, steps);
}

void SetState(const MeshPass& pass, Blend blend, bool isMirrored) {
  SetBlend(blend);
  glEnable(GL_DEPTH_TEST);
  // Equal depth passes, so that a later pass can draw over the same surface.
  glDepthFunc(GL_LEQUAL);
  // Blended passes are tested against depth but leave none behind, so they do not hide what is
  // drawn after them.
  glDepthMask(blend == Blend::None);
  Switch(GL_CULL_FACE, !pass.IsTwoSided);
  // Lines show their back sides. Mirroring turns the triangles round, so a mirrored line drops its
  // back again.
  glCullFace(pass.IsLine != isMirrored ? GL_FRONT : GL_BACK);
}

Vec3 Axis(const Mat4& matrix, int axis) { return {matrix.M[axis * 4], matrix.M[axis * 4 + 1], matrix.M[axis * 4 + 2]}; }
float LargestScale(const Mat4& m) { return std::max({Length(Axis(m, 0)), Length(Axis(m, 1)), Length(Axis(m, 2))}); }
// Negative when the axes have changed handedness: a scale of (-1, 1, 1) gives -1.
bool IsMirrored(const Mat4& m) { return Dot(Cross(Axis(m, 0), Axis(m, 1)), Axis(m, 2)) < 0; }

}  // namespace

// The upright box around the turned one. Extents of 1 and 1, turned by 45 degrees in their plane,
// become 1.41 each.
Bounds Moved(const Bounds& bounds, const Mat4& matrix) {
  Vec3 x = matrix.Direction({bounds.Extents.x, 0, 0}), y = matrix.Direction({0, bounds.Extents.y, 0}),
       z = matrix.Direction({0, 0, bounds.Extents.z});
  auto sum = [](float a, float b, float c) { return std::abs(a) + std::abs(b) + std::abs(c); };
  return {matrix.Point(bounds.Center), {sum(x.x, y.x, z.x), sum(x.y, y.y, z.y), sum(x.z, y.z, z.z)}};
}

void MeshDrawing::Pose(const Ref<Mesh>& mesh, std::span<const Mat4> bones, std::span<const float> shapes) {
  // All three are worked out before the test, since Replace also stores the new values; a chain of
  // || would skip some.
  bool isNewMesh = _data != mesh->Data(), hasMoved = Replace(_bones, bones), isReshaped = Replace(_shapes, shapes);
  if (!isNewMesh && !hasMoved && !isReshaped) return;
  if (isNewMesh) {
    _mesh = mesh;
    _data = mesh->Data();
  }
  const ReadyMesh& ready = mesh->Ready();
  // Prepare adds this to the look, which makes a new pose count as a change.
  _version++;
  _bounds = ready.BoundsIn(bones);
  // A stiff mesh that has merely moved keeps its placed vertices, because its bone goes to the
  // shader as a matrix.
  if (isNewMesh || isReshaped || !IsStiff()) _placed = 0;
}

bool MeshDrawing::IsSeen(const View& view) const {
  constexpr float margin = 0.05f;  // for outlines
  Vec3 center = _bounds.Center, extents = _bounds.Extents + Vec3(margin, margin, margin);
  const float* m = view.Projection.M;
  // The sides of the view and its near end.
  for (auto [row, sign] : {std::pair{0, 1.0f}, {0, -1.0f}, {1, 1.0f}, {1, -1.0f}, {2, 1.0f}}) {
    // A side of the view as a plane, taken from the rows of the projection: w plus or minus x, y
    // or z. It is negative outside.
    Vec3 inward{m[3] + sign * m[row], m[7] + sign * m[4 + row], m[11] + sign * m[8 + row]};
    // How far the box extends towards the inside. If even that does not reach the plane, the whole
    // box is out. A box near a corner of the view may still pass.
    float reach = Dot({std::abs(inward.x), std::abs(inward.y), std::abs(inward.z)}, extents);
    if (Dot(inward, center) + m[15] + sign * m[12 + row] + reach < 0) return false;
  }
  return true;
}

void MeshDrawing::Collect(Renderer& renderer, const Transform& root, const View& view, DrawList& list) const {
  const ReadyMesh& ready = _mesh->Ready();
  if (!ready.IsSound()) return;
  DrawEntry entry = renderer.EntryFor(view);
  entry.NeedsDepth = true;
  float distance = Dot(_bounds.Center - view.Position, view.Forward);
  // Measured at the near end of the bounds, where an error looks largest.
  float pixels = view.PixelsOfUnit(distance - Length(_bounds.Extents)), scaled = pixels * LargestScale(_bones[0]);
  // Goes on to coarser levels until one would show. At 50 pixels a unit, an error of 0.01 is 0.5
  // pixels and passes, while 0.02 is a whole pixel and ends the search.
  const auto& levels = ready.Levels();
  while (entry.Level + 1u < levels.size() && levels[entry.Level + 1].Error * scaled <= UnseenError) entry.Level++;
  const std::vector<int>& ends = levels[entry.Level].Ends;
  // Ends has one element more than there are parts. A renderer without materials still draws its
  // first part, in the plain one.
  size_t parts = std::min(std::max<size_t>(renderer.SharedMaterials().size(), 1), ends.size() - 1);
  for (size_t part = 0; part < parts; part++) {
    if (ends[part] == ends[part + 1]) continue;
    const Material& material = MaterialOf(renderer, part);
    entry.Part = static_cast<int>(part);
    entry.Pass = -1;
    entry.Corners = ends[part + 1] - ends[part];
    for (const MeshPass& pass : PassesOf(*material.Shader())) {
      // Counted before any pass is skipped, as Draw uses the number as an index into the full
      // list.
      entry.Pass++;
      if (pass.IsOfFirstPart && part > 0) continue;
      if (pass.IsLine && LineWidth(renderer, material) * pixels < UnseenLine) continue;
      if (pass.Shift != Vec2() && Length(pass.Shift) * scaled < UnseenShift) continue;
      entry.Turn = static_cast<int>(pass.Turn);
      entry.SolidRoot = pass.Turn == Turn::SeeThrough ? nullptr : &root;
      entry.Distance = distance + pass.Behind;
      list.push_back(entry);
    }
  }
}

void MeshDrawing::Prepare(Renderer& renderer, const DrawEntry& entry, Look& look) const {
  if (entry.Pass > 0) return;  // once for all passes
  // Named with its class, so that the base version runs and not an override.
  renderer.Renderer::Prepare(entry, look);
  look.Add(_version);
}

bool MeshDrawing::IsStiff() const { return _bones.size() == 1 || _mesh->Ready().IsStiff(); }

bool MeshDrawing::IsBent() const {
  return !IsStiff() || std::any_of(_shapes.begin(), _shapes.end(), [](float w) { return w != 0; });
}

void MeshDrawing::Place(int level) {
  const ReadyMesh& ready = _mesh->Ready();
  size_t count = ready.Levels()[level].VertexCount;
  // A level uses the first vertices of the list, so 2,000 placed for level 0 also serve a level
  // that needs 900. After a change of session the buffer has to be filled again.
  if (!IsBent() || (count <= _placed && _buffer.IsCurrent())) return;
  PlacedVertex* to = _buffer.Write(count);
  // Leaves _placed as it was, so that the next Draw tries again.
  if (!to) return;
  // Without bones the vertices stay in the mesh's own space, with just the shapes applied; SetMesh
  // gets the bone.
  ready.Place(IsStiff() ? std::span<const Mat4>() : _bones, _shapes, count, to);
  _buffer.Finish();
  _placed = count;
}

std::vector<PlacedVertex> MeshDrawing::InWorld() const {
  std::vector<PlacedVertex> vertices(_data->Vertices.size());
  _mesh->Ready().Place(IsStiff() ? std::span<const Mat4>() : _bones, _shapes, vertices.size(), vertices.data());
  if (!IsStiff()) return vertices;
  const Mat4& bone = _bones[0];
  // Place was given no bones for a stiff mesh, so its one bone is applied here.
  for (PlacedVertex& v : vertices) v = {bone.Point(v.Position), bone.Direction(v.Normal), bone.Direction(v.Outward)};
  return vertices;
}

void MeshDrawing::Draw(const Renderer& renderer, const View& view, const DrawEntry& entry) {
  static const Property mainTexture = "_MainTex";
  size_t part = entry.Part;
  const Material& material = MaterialOf(renderer, part);
  const PropertyBlock* block = renderer.HasProperties() ? &renderer.Properties() : nullptr;
  const MeshPass& pass = PassesOf(*material.Shader())[entry.Pass];
  const Shader& shader = pass.ShaderFor(*material.Shader());
  ShaderProgram* program = shader.MeshProgram(material, block, pass.IsLine);
  if (!program) return;

  ReadyMesh& ready = _mesh->Ready();
  float scale = LargestScale(_bones[0]);
  Mat4 projection = view.Projection;
  if (pass.Shift != Vec2())
    projection = Shifted(projection, (view.Right * pass.Shift.x + view.Up * pass.Shift.y) * scale);
  if (pass.Pull != 0) {
    float distance = Dot(_bounds.Center - view.Position, view.Forward);
    // What it lies on may be a coarse level; and a line that hardly comes out of a surface would fall into dots.
    float reach = (pass.Pull > 0 ? UnseenError : -LeastRise) / view.PixelsOfUnit(distance);
    projection = Pulled(projection, view, distance, pass.Pull * scale + reach);
  }
  Ref<Texture> texture = Holder(renderer, material, mainTexture).GetTexture(mainTexture);
  program->Use(projection, &material, block, texture ? texture->GraphicsId() : WhiteTexture(), {});
  float pixel = 1 / view.PixelsOfUnit(Dot(_bounds.Center - view.Position, view.Forward));
  // Vertices bent by several bones are in the world already, so they must not be moved by a bone
  // again.
  program->SetMesh(view, IsStiff() ? _bones[0] : Mat4(), pass.IsLine ? LineWidth(renderer, material) : 0, pixel);
  SetState(pass, shader.Source().Blend, IsMirrored(_bones[0]));
  SetMarks(pass, entry.Figure);
  SetOffset(renderer, material);

  const std::vector<int>& ends = ready.Levels()[entry.Level].Ends;
  int first = ends[part], count = ends[part + 1] - first;
  if (!IsBent()) return ready.Buffer().Draw(first, count);
  // Does nothing when enough vertices of this pose are there, so further parts and passes share
  // them.
  Place(entry.Level);
  _buffer.Draw(ready.Buffer(), first, count);
}

}  // namespace engine::detail
