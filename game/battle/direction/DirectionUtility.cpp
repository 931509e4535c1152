/*
 * Finds tracks, clips and outputs of a timeline by name and changes them before it plays: an
 * action on an event clip, a sound on a track, a camera brain on the shots. The lookups build on
 * each other, from FindTrack to FindClip to SetAction, and hand on an empty result, so a director
 * without a timeline or a renamed track leaves the direction playable.
 */
#include "game/battle/direction/DirectionUtility.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "game/audio/CriTrack.h"
#include "game/battle/direction/tracks/PlayableEventTrack.h"
#include "game/core/define/Name.h"
#include "game/core/define/Timeline.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"

namespace DirectionUtility {

engine::Ref<engine::CameraBrain> BattleBrain() {
  return Common::Camera().GetCamera(Define::Name::Camera::Battle)->SceneObject()->Get<engine::CameraBrain>();
}

void BindShots(engine::Director& director, const engine::Ref<engine::CameraBrain>& brain) {
  // Matching a part of the name also reaches numbered copies of the camera track, which a search
  // for the exact name would miss.
  for (const auto& output : OutputsLike(director, Define::Timeline::BindName::VirtualCameraTrack)) {
    director.Bind(output, brain);
  }
}

void UseBattleUiCamera(engine::Canvas& canvas) {
  canvas.SetCamera(Common::Camera().GetCamera(Define::Name::Camera::BattleUi));
}

engine::Ref<engine::Track> FindTrack(const engine::Director& director, const std::string& trackName) {
  return director.Timeline() ? TimelineUtility::GetTrack(director, trackName) : engine::Ref<engine::Track>();
}

engine::TimelineClip* FindClip(const engine::Director& director, const std::string& trackName,
                               const std::string& clipName) {
  engine::Ref<engine::Track> track = FindTrack(director, trackName);
  return track ? TimelineUtility::GetClip(track, clipName) : nullptr;
}

bool SetAction(const engine::Director& director, const std::string& trackName, const std::string& clipName,
               engine::Callback action) {
  const engine::TimelineClip* clip = FindClip(director, trackName, clipName);
  auto event = clip ? engine::As<PlayableEventClip>(clip->Asset()) : engine::Ref<PlayableEventClip>();
  // A clip of another class gives a null event and counts as not found, so false means that the
  // action was set nowhere. The end of the clip goes along with the action.
  if (event) event->SetAction(std::move(action), clip->End());
  return event != nullptr;
}

void SetSound(const engine::Director& director, const std::string& trackName, const std::string& resource) {
  if (auto track = engine::As<CriTrack>(FindTrack(director, trackName))) track->SetSoundResource(resource);
}

std::vector<engine::TimelineOutput> OutputsLike(const engine::Director& director, const std::string& bindName) {
  if (!director.Timeline()) return {};
  std::vector<engine::TimelineOutput> outputs = director.Timeline()->Outputs();
  // An output stays if the text occurs anywhere in its name; an empty text would keep all of them.
  std::erase_if(outputs, [&](const auto& output) { return output.StreamName().find(bindName) == std::string::npos; });
  return outputs;
}

}  // namespace DirectionUtility
