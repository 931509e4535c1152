/*
 * Keeps track of what has to be drawn anew for a visible element, and fades tints over time. The
 * setters only raise flags and report the change to the object, if there is one. Fades live in one
 * shared list that is stepped once a frame, with at most one for each graphic.
 */
#include "engine/ui/Graphic.h"

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/render/Material.h"

namespace engine {

namespace {

struct Fade {
  Ref<Graphic> Target;
  Color From, To;
  double Start;
  float Seconds;
};
std::vector<Fade> fades;

const App::OnShutdown resetFades([] { fades.clear(); });

}  // namespace

const detail::FrameStep Graphic::fading(detail::Moment::Animators, StepFades);

void Graphic::SetColor(engine::Color color) {
  if (_color == color) return;
  _color = color;
  SetMeshDirty();
}

void Graphic::SetMaterial(const Ref<engine::Material>& material) {
  _material = material;
  SetMaterialDirty();
}

void Graphic::SetMaterialDirty() {
  _isMaterialDirty = true;
  if (SceneObject()) SceneObject()->MarkChanged();
}

void Graphic::SetMeshDirty() {
  _isMeshDirty = true;
  if (SceneObject()) SceneObject()->MarkChanged();
}

void Graphic::SetTint(engine::Color tint) {
  _tint = tint;
  if (SceneObject()) SceneObject()->MarkChanged();
}

void Graphic::FadeTint(engine::Color tint, float seconds) {
  // A new fade replaces the running one and starts from the tint reached so far, so nothing jumps.
  std::erase_if(fades, [&](const Fade& fade) { return fade.Target == this; });
  // Zero or less takes effect at once, which also keeps StepFades from dividing by zero.
  if (seconds > 0) {
    fades.push_back({this, _tint, tint, Time::Now(), seconds});
  } else {
    SetTint(tint);
  }
}

// Those of hidden graphics too.
void Graphic::StepFades() {
  for (Fade& fade : fades) {
    if (!fade.Target) continue;
    double part = (Time::Now() - fade.Start) / fade.Seconds;
    fade.Target->SetTint(Lerp(fade.From, fade.To, static_cast<float>(part)));
    // Only marked here and erased after the loop, since erasing now would disturb the iteration.
    if (part >= 1) fade.Target = nullptr;
  }
  std::erase_if(fades, [](const Fade& fade) { return !fade.Target; });
}

void Graphic::OnActivate() {
  SetMaterialDirty();
  SetMeshDirty();
}

void Graphic::OnDeactivate() {
  _mesh = {};  // made anew when it is shown again; until then it would keep pages of letters
  SceneObject()->MarkChanged();
}

void Graphic::OnFieldsSet() {
  SetMaterialDirty();
  SetMeshDirty();
}

}  // namespace engine
