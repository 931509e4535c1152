/*
 * Flies trails along a line or a curve while a timeline clip plays. The clip resolves its
 * component through the director and passes it to a behaviour. That one notes the points on play,
 * moves the trails by eased progress on each frame, and on pause sets them on their targets and
 * returns them and their via points to the controller.
 */
#include "game/battle/direction/trail/PlayableTrailTrack.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/PlayableUtility.h"
#include "game/battle/direction/trail/PlayableTrailController.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(PlayableTrailClip);
REGISTER(PlayableTrailTrack);

namespace {

class PlayableTrailBehaviour : public engine::ClipBehaviour {
public:
  explicit PlayableTrailBehaviour(engine::Ref<PlayableTrailComponent> component) : _component(std::move(component)) {}

private:
  struct Way {
    PlayableTrailComponent::Locator Locator;
    engine::Vec3 Trigger, Via, Target;
  };

  void OnPlay(engine::FrameInfo&) override {
    // Without a component no ways are noted, so OnFrame has nothing to move either.
    if (!_component) return;
    const TrailSet::TrailData& data = _component->TrailData();
    _orbit = data.Orbit;
    _component->Show();
    for (const auto& locator : _component->LocatorList) {
      _ways.push_back({locator, locator.TriggerTransform->Position() + data.TriggerOffset,
                       locator.ViaTransform->Position() + data.AverageOffset,
                       locator.TargetTransform->Position() + data.TargetOffset});
    }
  }

  void OnFrame(engine::FrameInfo& info) override {
    float progress = EasingUtility::GetEasingFunc(_orbit.Easing)(0, 1, PlayableUtility::GetPlayableProgress(info));
    bool lingers = _orbit.Orbit == TrailSet::OrbitKind::TypeC;
    // Holds the trail back late in its flight: progress from 0.6 to about 0.857 gives 0.6, 0.9
    // gives 0.63, and anything above 0.9 counts in full again, so the trail leaps ahead.
    if (lingers && progress >= 0.6f && progress <= 0.9f) progress = std::max(0.7f * progress, 0.6f);
    for (const Way& way : _ways) {
      way.Locator.TrailTransform->SetPosition(
          lingers || _orbit.BezierCurve ? BattleUtility::GetBezier3DCurve(way.Trigger, way.Target, way.Via, progress)
                                        : BattleUtility::GetStraight3DLine(way.Trigger, way.Target, progress));
    }
  }

  void OnPause(engine::FrameInfo&) override {
    if (!_component) return;
    // The list is emptied before anything is returned, so a second pause finds no ways and gives
    // nothing back twice.
    for (const Way& way : std::exchange(_ways, {})) {
      way.Locator.TrailTransform->SetPosition(way.Target);
      if (const auto& controller = _component->PlayableTrailController()) {
        controller->FinishTrail(way.Locator.TrailComponent).FinishVia(way.Locator.ViaTransform);
      }
    }
  }

  engine::Ref<PlayableTrailComponent> _component;
  TrailSet::TrailOrbitData _orbit;
  std::vector<Way> _ways;
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableTrailClip::CreateBehaviour(engine::Director& director) {
  return std::make_shared<PlayableTrailBehaviour>(director.Resolve(TrailComponent));
}
