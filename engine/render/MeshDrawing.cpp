#include "engine/render/MeshDrawing.h"

#include <epoxy/gl.h>

#include <atomic>
#include <mutex>

#include "engine/files/Log.h"
#include "engine/object/SceneObject.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshPass.h"
#include "engine/render/Renderer.h"
#include "engine/render/ShaderProgram.h"
#include "engine/stream/Sources.h"

namespace engine::detail {

namespace {

constexpr int PassesOfPart = 16;      // at most
constexpr size_t WorthAThread = 600;  // vertices; fewer are placed sooner than handed over

template <class T>
T Share(float part) {
  constexpr float most = std::numeric_limits<T>::max();
  return static_cast<T>(std::clamp(part, 0.0f, 1.0f) * most + 0.5f);
}

// Bones never change the last row. These run for each vertex in each frame, so they are here to be inlined.
Vec3 Turned(const Mat4& m, Vec3 v) {
  return {m.M[0] * v.x + m.M[4] * v.y + m.M[8] * v.z, m.M[1] * v.x + m.M[5] * v.y + m.M[9] * v.z,
          m.M[2] * v.x + m.M[6] * v.y + m.M[10] * v.z};
}
Vec3 Placed(const Mat4& m, Vec3 v) { return Turned(m, v) + Vec3(m.M[12], m.M[13], m.M[14]); }
Vec3 Direction(const Mat4& m, Vec3 v) {
  Vec3 turned = Turned(m, v);
  return turned * (1 / std::sqrt(std::max(Dot(turned, turned), 1e-20f)));
}

// The weighted sum of the matrices of a vertex.
const Mat4& Mixed(const std::vector<Mat4>& bones, const Influence& influence, Mat4& sum) {
  if (influence.Weights[0] >= 1) return bones[influence.Bones[0]];
  std::fill(std::begin(sum.M), std::end(sum.M), 0.0f);
  for (int i = 0; i < 4; i++) {
    float weight = influence.Weights[i];
    if (weight == 0) continue;
    const Mat4& bone = bones[influence.Bones[i]];
    for (int j = 0; j < 16; j++) sum.M[j] += bone.M[j] * weight;
  }
  return sum;
}

// Where the outline runs: sharp edges have several normals in one place, which must not tear it.
std::vector<Vec3> OutwardDirections(const MeshData& mesh) {
  struct Hash {
    size_t operator()(Vec3 v) const {
      Look look;
      look.Add(v);
      return look.Number();
    }
  };
  std::unordered_map<Vec3, Vec3, Hash> sums;
  for (size_t i = 0; i < mesh.Normals.size(); i++) sums[mesh.Vertices[i]] += mesh.Normals[i];
  std::vector<Vec3> directions;
  for (size_t i = 0; i < mesh.Normals.size(); i++) directions.push_back(Normalize(sums[mesh.Vertices[i]]));
  return directions;
}

const Ref<Material>& MaterialOf(const Renderer& renderer, size_t part) {
  static const Ref<Material> plain = Material::New(FindShader("Character/Costume"));
  const auto& materials = renderer.SharedMaterials();
  return part < materials.size() && materials[part] && materials[part]->Shader() ? materials[part] : plain;
}

Mat4 Pulled(Mat4 projection, const View& view, float distance, float pull) {
  auto depth = [&](float ahead) {
    Vec3 point = view.Position + view.Forward * ahead;
    Vec4 seen = projection * Vec4{point.x, point.y, point.z, 1};
    return seen.z / std::max(seen.w, 0.0001f);
  };
  float change = depth(distance) - depth(distance - pull);
  for (int column = 0; column < 4; column++) projection.M[column * 4 + 2] -= change * projection.M[column * 4 + 3];
  return projection;
}

Mat4 Shifted(Mat4 projection, Vec3 way) {
  Vec4 change = projection * Vec4{way.x, way.y, way.z, 0};
  projection.M[12] += change.x;
  projection.M[13] += change.y;
  projection.M[14] += change.z;
  projection.M[15] += change.w;
  return projection;
}

void SetMarks(const MeshPass& pass) {
  if (pass.Mark == Mark::Ignore) return glDisable(GL_STENCIL_TEST);
  constexpr unsigned all = 255;
  glEnable(GL_STENCIL_TEST);
  glStencilFunc(pass.Mark == Mark::Set ? GL_ALWAYS : GL_EQUAL, static_cast<int>(pass.Marked), all);
  glStencilOp(GL_KEEP, GL_KEEP, pass.Mark == Mark::Set ? GL_REPLACE : pass.Mark == Mark::NeedOnce ? GL_INCR : GL_KEEP);
}

void SetState(const MeshPass& pass, const Shader& shader) {
  SetBlend(shader.Source().Blend);
  SetMarks(pass);
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  glDepthMask(shader.Source().Blend == Blend::None);
  if (pass.IsTwoSided) return glDisable(GL_CULL_FACE);
  glEnable(GL_CULL_FACE);
  glCullFace(pass.IsLine ? GL_FRONT : GL_BACK);
}

// Whatever is drawn next expects it.
void ResetState() {
  glDisable(GL_STENCIL_TEST);
  glDisable(GL_DEPTH_TEST);
  glDisable(GL_CULL_FACE);
  glDepthMask(GL_TRUE);
}

// What the shaders know of the camera. The key light turns with it, so that no figure ever stands in the dark.
void AddView(PropertyBlock& block, const View& view) {
  static const Property light = "_Light", eye = "_Eye", up = "_Up";
  const Transform& camera = *view.Camera->Transform();
  Vec3 above = camera.Up();
  Vec3 from = Normalize(camera.Right() * -0.42f + above * 0.62f - view.Forward * 0.80f);
  block.SetVector(light, {from.x, from.y, from.z, 0});
  block.SetVector("_LightColor", {1, 1, 1, 1});
  block.SetVector(eye, {view.Position.x, view.Position.y, view.Position.z, 1});
  block.SetVector(up, {above.x, above.y, above.z, 0});
}

// What is the same in all poses of a mesh.
struct RestingMesh {
  explicit RestingMesh(const MeshData& mesh) : Outward(OutwardDirections(mesh)), Vertices(mesh.Vertices.size()) {
    for (size_t i = 0; i < Vertices.size(); i++) {
      MeshVertex& vertex = Vertices[i];
      VertexLook look = mesh.Looks.empty() ? VertexLook() : mesh.Looks[i];
      if (!mesh.Uv.empty()) vertex.Uv = mesh.Uv[i];
      vertex.Normal[3] = Share<uint8_t>((look.Light + 2.5f) / 4);
      vertex.Shine[0] = Share<uint16_t>(look.Shine.x / 4 + 0.5f);
      vertex.Shine[1] = Share<uint16_t>(look.Shine.y / 4 + 0.5f);
      if (!Outward.empty()) Outward[i] *= look.Line;
    }
  }
  std::vector<Vec3> Outward;
  std::vector<MeshVertex> Vertices;
};

std::vector<Vec3> Shaped(const MeshPose& pose) {
  std::vector<Vec3> places = pose.Mesh->Vertices;
  for (size_t i = 0; i < pose.Mesh->Shapes.size() && i < pose.Shapes.size(); i++) {
    if (pose.Shapes[i] == 0) continue;
    for (const BlendShape::Move& move : pose.Mesh->Shapes[i].Moves) places[move.Vertex] += move.Way * pose.Shapes[i];
  }
  return places;
}

std::vector<MeshVertex> PlaceVertices(const MeshPose& pose, const RestingMesh& resting) {
  const MeshData& mesh = *pose.Mesh;
  std::vector<Vec3> places = Shaped(pose);
  std::vector<MeshVertex> vertices = resting.Vertices;
  bool isStiff = mesh.Influences.empty() || pose.Bones.size() == 1, hasNormals = !mesh.Normals.empty();
  Mat4 sum;
  for (size_t i = 0; i < vertices.size(); i++) {
    MeshVertex& vertex = vertices[i];
    const Mat4& matrix = isStiff ? pose.Bones[0] : Mixed(pose.Bones, mesh.Influences[i], sum);
    vertex.Position = vertex.Line = Placed(matrix, places[i]);
    if (!hasNormals) continue;
    Vec3 normal = Direction(matrix, mesh.Normals[i]);
    vertex.Normal[0] = Share<uint8_t>(normal.x / 2 + 0.5f);
    vertex.Normal[1] = Share<uint8_t>(normal.y / 2 + 0.5f);
    vertex.Normal[2] = Share<uint8_t>(normal.z / 2 + 0.5f);
    // Its length is the share of the width.
    float size = std::sqrt(matrix.M[0] * matrix.M[0] + matrix.M[1] * matrix.M[1] + matrix.M[2] * matrix.M[2]);
    vertex.Line += Turned(matrix, resting.Outward[i]) * (pose.LineWidth / std::max(size, 1e-10f));
  }
  return vertices;
}

}  // namespace

Bounds Moved(const Bounds& bounds, const Mat4& matrix) {
  Vec3 x = matrix.Direction({bounds.Extents.x, 0, 0}), y = matrix.Direction({0, bounds.Extents.y, 0}),
       z = matrix.Direction({0, 0, bounds.Extents.z});
  auto sum = [](float a, float b, float c) { return std::abs(a) + std::abs(b) + std::abs(c); };
  return {matrix.Point(bounds.Center), {sum(x.x, y.x, z.x), sum(x.y, y.y, z.y), sum(x.z, y.z, z.z)}};
}

// Made by the first who needs it.
struct SharedRest {
  std::once_flag IsMade;
  std::optional<RestingMesh> Mesh;
};

// Whoever comes first does it: a thread of the pool or, when all of them are busy, the one that draws.
struct MeshDrawing::Work {
  enum { Waits, Runs, Done };

  void Run() {
    int expected = Waits;
    if (!State.compare_exchange_strong(expected, Runs)) return;
    std::call_once(Rest->IsMade, [this] { Rest->Mesh.emplace(*Pose.Mesh); });
    Vertices = PlaceVertices(Pose, *Rest->Mesh);
    State = Done;
    State.notify_all();
  }
  void Finish() {
    Run();
    State.wait(Runs);
  }

  MeshPose Pose;
  std::shared_ptr<SharedRest> Rest;
  std::vector<MeshVertex> Vertices;
  std::atomic<int> State = Waits;
};

MeshDrawing::MeshDrawing() = default;
MeshDrawing::~MeshDrawing() = default;

bool MeshDrawing::IsSeen(const View& view, const Bounds& bounds) {
  constexpr float margin = 0.5f;  // bones carry arms and hair out of the box
  int beyond[5] = {};
  for (int corner = 0; corner < 8; corner++) {
    auto along = [&](int axis, float extent) { return (corner >> axis & 1 ? 1.0f : -1.0f) * (extent + margin); };
    Vec3 point =
        bounds.Center + Vec3{along(0, bounds.Extents.x), along(1, bounds.Extents.y), along(2, bounds.Extents.z)};
    Vec4 seen = view.Projection * Vec4{point.x, point.y, point.z, 1};
    bool sides[] = {seen.x > seen.w, seen.x<-seen.w, seen.y> seen.w, seen.y < -seen.w, seen.z < -seen.w};
    for (int i = 0; i < 5; i++) beyond[i] += sides[i];
  }
  return std::find(std::begin(beyond), std::end(beyond), 8) == std::end(beyond);
}

void MeshDrawing::Collect(Renderer& renderer, Vec3 place, const View& view, DrawList& list) {
  size_t first = list.size();
  renderer.Renderer::Collect(view, list);
  if (list.size() == first) return;
  DrawEntry entry = list.back();
  list.pop_back();
  entry.NeedsDepth = true;
  entry.Distance = Dot(place - view.Position, view.Forward);
  for (size_t part = 0; part < std::max<size_t>(renderer.SharedMaterials().size(), 1); part++) {
    entry.Part = static_cast<int>(part) * PassesOfPart;
    for (const MeshPass& pass : PassesOf(*MaterialOf(renderer, part)->Shader())) {
      entry.Turn = static_cast<int>(pass.Turn);
      list.push_back(entry);
      entry.Part++;
    }
  }
}

float MeshDrawing::LineWidth(const Renderer& renderer) {
  static const Property outline = "_Outline";
  if (renderer.Properties().Has(outline)) return renderer.Properties().GetFloat(outline);
  float widest = 0;
  for (size_t part = 0; part < std::max<size_t>(renderer.SharedMaterials().size(), 1); part++) {
    widest = std::max(widest, MaterialOf(renderer, part)->GetFloat(outline));
  }
  return widest;
}

void MeshDrawing::Pose(MeshPose pose, Look& look) {
  if (!_work || !(_work->Pose == pose)) {
    if (!_work || _work->Pose.Mesh != pose.Mesh) {
      std::string fault = pose.Mesh->Fault();
      _isSound = fault.empty();
      if (!_isSound) Log::Error("a mesh is not drawn: " + fault, "mesh");
    }
    auto work = std::make_shared<Work>();
    bool isSameMesh = _work && _work->Pose.Mesh == pose.Mesh;
    work->Rest = isSameMesh ? _work->Rest : std::make_shared<SharedRest>();
    work->Pose = std::move(pose);
    _work = std::move(work);
    _version++;
    _isUploaded = false;
    if (_isSound && _work->Pose.Mesh->Vertices.size() >= WorthAThread)
      OnPoolThread([work = _work] { work->Run(); }, [] {});
  }
  look.Add(_version);
}

void MeshDrawing::FinishPose() const { _work->Finish(); }

void MeshDrawing::Upload() {
  if (_isUploaded && _buffer.IsCurrent()) return;
  FinishPose();
  const auto& mesh = _work->Pose.Mesh;
  _buffer.Write(_work->Vertices, mesh->Triangles, _uploaded != mesh);
  _uploaded = mesh;
  _isUploaded = true;
}

void MeshDrawing::Draw(const Renderer& renderer, const View& view, const DrawEntry& entry) {
  if (!_work || !_isSound) return;
  Upload();
  const MeshData& mesh = *_uploaded;
  size_t part = entry.Part / PassesOfPart;
  if (part >= std::max<size_t>(mesh.Parts.size(), 1)) return;
  int first = part > 0 ? mesh.Parts[part - 1] : 0;
  int end = mesh.Parts.empty() ? static_cast<int>(mesh.Triangles.size()) : mesh.Parts[part];

  const Ref<Material>& material = MaterialOf(renderer, part);
  const MeshPass& pass = PassesOf(*material->Shader())[entry.Part % PassesOfPart];
  Ref<Shader> shader = *pass.Shader ? FindShader(pass.Shader) : material->Shader();
  ShaderProgram* program = shader->Program(0);
  if (!program) return;
  Mat4 projection = view.Projection;
  const Transform& camera = *view.Camera->Transform();
  if (pass.Shift != Vec2()) {
    projection = Shifted(projection, camera.Right() * pass.Shift.x + camera.Up() * pass.Shift.y);
  }
  if (pass.Pull != 0) projection = Pulled(projection, view, entry.Distance, pass.Pull);
  PropertyBlock block = renderer.Properties();
  AddView(block, view);
  Ref<Texture> texture = block.Has("_MainTex") ? block.GetTexture("_MainTex") : material->MainTexture();
  program->Use(projection, material.Get(), &block, texture ? texture->GraphicsId() : WhiteTexture(), {});
  SetState(pass, *shader);
  _buffer.Draw(first, end - first, pass.IsLine);
  ResetState();
}

}  // namespace engine::detail
