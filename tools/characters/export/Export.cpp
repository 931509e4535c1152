/*
 * Joins sculptures into one engine mesh, mirrored in x and scaled to metres. Vertices and
 * triangles of all parts come first, then the coarse levels, which reorder both, and last the
 * bones, which that order does not touch.
 */
#include "tools/characters/export/Export.h"

#include "tools/characters/export/CoarseLevels.h"
#include "tools/characters/paint/Painting.h"

namespace characters {

namespace {

// Adding 0 turns the -0 of a point in the middle plane into a plain 0.
Vec3 Mirrored(Vec3 v) { return {-v.x + 0.0f, v.y, v.z}; }

void AddPart(engine::MeshData& mesh, const Sculpture& part, const MeshOptions& options) {
  auto first = static_cast<int>(mesh.Vertices.size());
  for (const Point& point : part.Points()) {
    mesh.Vertices.push_back(InEngine(point.Place - options.Origin));
    mesh.Normals.push_back(Mirrored(point.Normal));
    mesh.Uv.push_back(options.Mapping(point));
    mesh.Looks.push_back(point.Look);
    if (options.Bones) mesh.Influences.push_back(point.Bones);
  }
  // Seen from outside they run the other way round there.
  for (size_t i = 0; i < part.Triangles().size(); i += 3) {
    for (int corner : {0, 2, 1}) mesh.Triangles.push_back(first + part.Triangles()[i + corner]);
  }
  // Parts holds where each one ends, in corners: 10 and then 20 triangles give 30 and 90.
  mesh.Parts.push_back(static_cast<int>(mesh.Triangles.size()));
}

}  // namespace

Vec3 InEngine(Vec3 place) { return Mirrored(place) * MetresOfHead; }
Quat InEngine(Quat turn) { return {turn.x, -turn.y, -turn.z, turn.w}; }

Vec2 InColors(const Point& point) { return PlaceInColors(point.Tint, point.Tip); }

engine::MeshData MeshOf(const std::vector<const Sculpture*>& parts, const MeshOptions& options) {
  engine::MeshData mesh;
  for (const Sculpture* part : parts) AddPart(mesh, *part, options);
  AddCoarseLevels(mesh);
  if (!options.Bones) return mesh;
  for (const Skeleton::Bone& bone : options.Bones->Bones()) {
    // The origin as seen from the bone, so the matrix takes resting vertices into the bone's own
    // space.
    const Joint origin = Relative({options.Origin}, {bone.Place, bone.Turn});
    mesh.Bones.push_back({bone.Name, Mat4::Placement(InEngine(origin.Place), InEngine(origin.Turn), {1, 1, 1})});
  }
  return mesh;
}

}  // namespace characters
