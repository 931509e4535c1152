/*
 * Holds what the kinds of foot shadow share: a flat quad with its own material, and the loops that
 * build, show, dissolve and release the quads a subclass lists. Two factors make up the visible
 * alpha: Color.A, which Fade sets from the height, and Presence, which Dissolve sets for the whole
 * figure.
 */
#include "game/puppet/model/body/FootShadowBase.h"

#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"

namespace Corvane::Core3d {

namespace {

constexpr const char* ShadowTint = "_Multiple";

}  // namespace

void ShadowQuad::Build() { Reference->SetSharedMaterials({Source.Build().SetColor(ShadowTint, Color).Material}); }

void ShadowQuad::GenerateMesh(float reach) {
  Ref<engine::Mesh> mesh = engine::Mesh::New();
  mesh->SetVertices({{-reach, 0, -reach}, {reach, 0, -reach}, {-reach, 0, reach}, {reach, 0, reach}});
  mesh->SetUv({{0, 0}, {1, 0}, {0, 1}, {1, 1}});
  mesh->SetTriangles({0, 2, 1, 1, 2, 3});
  Reference->SetMesh(mesh);
}

engine::Vec3 ShadowQuad::LieBelow(engine::Vec3 point) {
  point.y = Height;
  Reference->Transform()->SetPosition(point);
  return point;
}

void ShadowQuad::Fade(float distance) {
  float alpha = engine::Clamp(1 - distance * FalloffDistance, 0.0f, 1.0f);
  // Before Build there is no material to tint, and an unchanged alpha needs no new colour.
  if (!Source.IsBuild() || alpha == Color.A) return;
  // This replaces the alpha that Color was set up with. With FalloffDistance 2, a distance of 0.25
  // gives 1 - 0.5 = 0.5.
  Color.A = alpha;
  Dissolve(Presence);
}

void ShadowQuad::Dissolve(float alpha) {
  Presence = alpha;
  // The product goes to the material only and Color.A stays as it is, so repeated calls do not
  // darken or thin the shadow further. An alpha of 0.5 at Presence 0.5 shows as 0.25.
  if (Source.IsBuild()) Source.SetColor(ShadowTint, Color.WithAlpha(Color.A * alpha));
}

void FootShadowBase::Dissolve(float alpha) {
  for (ShadowQuad* quad : Quads()) quad->Dissolve(alpha);
}

std::vector<Ref<engine::MeshRenderer>> FootShadowBase::MeshRenderers() {
  std::vector<Ref<engine::MeshRenderer>> renderers;
  for (ShadowQuad* quad : Quads()) renderers.push_back(quad->Reference);
  return renderers;
}

SourceList FootShadowBase::MaterialSources() {
  SourceList sources;
  for (ShadowQuad* quad : Quads()) sources.push_back(&quad->Source);
  return sources;
}

void FootShadowBase::Initialization() {
  for (ShadowQuad* quad : Quads()) quad->Build();
}

void FootShadowBase::SetShown(bool isShown) {
  for (ShadowQuad* quad : Quads()) quad->Reference->SetEnabled(isShown);
  SceneObject()->SetActive(isShown);
  SetEnabled(isShown);
}

void FootShadowBase::OnRemove() {
  for (ShadowQuad* quad : Quads()) quad->Release();
}

}  // namespace Corvane::Core3d
