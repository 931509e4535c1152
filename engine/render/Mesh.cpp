/*
 * Holds mesh data that is copied before each edit, keeps its bounds, and loads meshes from .mesh
 * files. Setters write into the fresh copy that Edit returns, so a changed pointer from Data()
 * tells others to take the mesh anew.
 */
#include "engine/render/Mesh.h"

#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "engine/files/Resources.h"
#include "engine/render/ReadyMesh.h"

namespace engine {

Mesh::Mesh(MeshData data) : _data(std::make_shared<MeshData>(std::move(data))), _shared(_data) { Measure(); }

Mesh::~Mesh() = default;

Ref<Mesh> Mesh::New(MeshData data) { return new Mesh(std::move(data)); }

MeshData& Mesh::Edit() {
  // A new one each time, so that whoever holds the old one sees that something has changed.
  _data = std::make_shared<MeshData>(*_data);
  _shared = _data;
  return *_data;
}

void Mesh::SetVertices(std::vector<Vec3> vertices) {
  Edit().Vertices = std::move(vertices);
  Measure();
}

void Mesh::SetTriangles(std::vector<int> triangles) {
  Edit().Triangles = std::move(triangles);
  // Needs no second Edit, since the line above has just made the copy.
  _data->Coarse.clear();
}

detail::ReadyMesh& Mesh::Ready() const {
  // Made at the first call. The data is handed over at each call, so edits made since then arrive
  // too.
  if (!_ready) _ready = std::make_unique<detail::ReadyMesh>();
  _ready->Take(_shared);
  return *_ready;
}

void Mesh::Measure() {
  _bounds = {};
  // Leaves the bounds at their default, as front() needs a vertex.
  if (Vertices().empty()) return;
  Vec3 low = Vertices().front(), high = low;
  for (Vec3 v : Vertices()) {
    low = {std::min(low.x, v.x), std::min(low.y, v.y), std::min(low.z, v.z)};
    high = {std::max(high.x, v.x), std::max(high.y, v.y), std::max(high.z, v.z)};
  }
  // Centre and half size: x from -1 to 3 gives 1 and 2.
  _bounds = {(low + high) / 2, (high - low) / 2};
}

namespace {

Ref<Asset> LoadMesh(const std::string& path, const std::string& file) {
  try {
    Ref<Mesh> mesh = Mesh::New(ReadMesh(ReadBytes(file).value_or("")));
    mesh->SetName(path.substr(path.rfind('/') + 1));
    return mesh;
  } catch (const ParseError& e) {
    Log::Error(file + ": " + e.what(), "mesh");
    return {};
  }
}

const detail::LoaderEntry meshLoader = detail::RegisterLoader<Mesh>(".mesh", LoadMesh);

}  // namespace
}  // namespace engine
