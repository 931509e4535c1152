#pragma once
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"

namespace Corvane::Core3d {

class IFootShadow {
public:
  virtual std::vector<Ref<engine::MeshRenderer>> MeshRenderers() = 0;
  virtual SourceList MaterialSources() = 0;
  // Nothing is drawn before it.
  virtual void Initialization() = 0;
  // The shadow lies below the lowest point of the body instead of at its own height.
  virtual void BoundsOffsetMode(bool set) = 0;

protected:
  ~IFootShadow() = default;
};

// One flat blot that fades as what casts it rises.
struct ShadowQuad {
  Ref<engine::MeshRenderer> Reference;
  float FalloffDistance = 0;  // alpha that it loses for each unit of height
  float Height = 0;           // in the world
  engine::Color Color;
  MaterialSource Source;
  float Presence = 1;  // how much is seen of what casts it

  void Build();
  void Release() { Source.Clear(true); }
  // Gives it a square mesh of its own that reaches that far from its middle.
  void GenerateMesh(float reach);
  // Gives the place at which it lies.
  engine::Vec3 LieBelow(engine::Vec3 point);
  void Fade(float distance);
  void Dissolve(float alpha);
  FIELDS(Reference, FalloffDistance, Height, Color, Source)
};

// The shadow that a puppet stands on. It has an object of its own, and follows the pose when that has been played.
class FootShadowBase : public engine::Component, public IFootShadow, public IPuppetGroup {
public:
  std::vector<Ref<engine::MeshRenderer>> MeshRenderers() override;
  SourceList MaterialSources() override;
  void Initialization() override;
  void BoundsOffsetMode(bool) override {}
  void Show() override { SetShown(true); }
  void Hide() override { SetShown(false); }
  // It comes and goes with the figure.
  void Dissolve(float alpha);
  void OnRemove() override;

private:
  virtual std::vector<ShadowQuad*> Quads() = 0;
  void SetShown(bool isShown);
  FIELDS()
};

}  // namespace Corvane::Core3d
