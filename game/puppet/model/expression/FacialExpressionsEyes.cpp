/*
 * Collects the highlights and irises by the ends of their names, then turns them a little in every
 * frame or hides the highlights. Initialization comes first, since the other methods work on the
 * lists it fills.
 */
#include "game/puppet/model/expression/FacialExpressionsEyes.h"

#include "engine/math/Random.h"

namespace Corvane::Core3d {

namespace {

// Of the noise: how far apart two pieces read it, its pace in a second, and where it repeats.
constexpr float TrembleSpread = 8, TremblePace = 8, TremblePeriod = 256;

}  // namespace

void FacialExpressionsEyes::Initialization(engine::Component& parent) {
  _parent = parent;
  for (auto& node : parent.SceneObject()->GetBelow<engine::Transform>(true)) {
    const std::string& name = node->SceneObject()->Name();
    if (name.ends_with(NameEyeHigR) || name.ends_with(NameEyeHigL)) _highlights.push_back({node, {}});
    if (name.ends_with(NameEyeIrsR) || name.ends_with(NameEyeIrsL)) _irises.push_back({node, {}});
  }
}

void FacialExpressionsEyes::StartQuake(Pieces& pieces) {
  // The routine runs on the parent, not on the piece, whose object may be hidden.
  for (Piece& piece : pieces) piece.Quake.Start(*_parent, Tremble(*_parent, piece.Transform));
}

void FacialExpressionsEyes::StopQuake(Pieces& pieces) {
  for (Piece& piece : pieces) {
    piece.Quake.Stop();
    // The tremble stops at some odd angle, so the rotation is set back.
    piece.Transform->SetLocalRotation({});
  }
}

engine::Routine FacialExpressionsEyes::Tremble(engine::Component&, Ref<engine::Transform> piece) {
  using namespace engine::Random;
  // Own places in the noise keep the pieces from trembling in step.
  const float sampleX = Float(0, TrembleSpread), sampleY = Float(0, TrembleSpread);
  for (float phase = 0;;) {
    // Wraps where the noise repeats, after 256 / 8 = 32 seconds, so there is no jump and the phase
    // stays small enough to be exact.
    phase = std::fmod(phase + engine::Time::Delta() * TremblePace, TremblePeriod);
    // Taking off a half centres the noise: 0.8 turns the piece by 0.3 degrees.
    piece->SetLocalEuler({Perlin2(phase, sampleX) - 0.5f, Perlin2(phase, sampleY) - 0.5f, 0});
    co_await engine::NextFrame();
  }
}

void FacialExpressionsEyes::ShowHighlights(bool areShown) {
  for (Piece& piece : _highlights) piece.Transform->SceneObject()->SetActive(areShown);
}

}  // namespace Corvane::Core3d
