#pragma once
#include "game/episode/camera/EaseType.h"
#include "game/episode/managers/EpisodeManager.h"
#include "game/episode/managers/SoundFile.h"
#include "game/episode/skeleton/UiSkeleton.h"

namespace Corvane::EpisodeEngine {

// The 2D skeletons of an episode by the script's ids, the face beside the text, and what the events of skeletons set
// off. What an unknown id is asked to do is not done.
class SpineManager : public EpisodeManager {
public:
  enum class TargetLayer { Main, Ui };
  using Id = const std::string&;
  using Data = const engine::Ref<engine::SkeletonData>&;

  struct SpineAnimationData {
    std::string Id;
    engine::Run Routine;  // runs until a play that does not loop has ended
    engine::Ref<UiSkeletonGraphic> Graphic;
    engine::Ref<UiSkeletonAnimation> Animation;  // none during the delay
    engine::Ref<engine::TrackEntry> Entry;
  };
  using Animation = std::shared_ptr<SpineAnimationData>;

  struct Playing {
    std::string AnimationName;
    float Alpha = 1, TimeScale = 1;
    float Delay = 0;  // a skip ends it
    bool Loop = true;
  };
  struct Placement {
    void ApplyTo(engine::Transform& place) const;

    engine::Vec3 Position;
    engine::Vec3 Scale{1, 1, 1};
    float Angle = 0;
  };
  // Asked when the skeleton comes to be, with the rectangle that it lies in.
  using Placing = std::function<Placement(engine::RectTransform& layer)>;

  // The sounds of an event take turns, and leave out so many events between two.
  struct SoundTurns {
    const SoundFile* Next();

    std::vector<SoundFile> Files;
    int Interval = 0;
    int CountDown = Interval;
  };
  struct SpineEventSoundData {
    SoundTurns Voice, Se;
  };
  struct SpineEventEffectData {
    std::string SpineId, EffectId;
    engine::Ref<engine::SceneObject> EffectTemplate;
    engine::Vec3 MinPos, MaxPos;
  };

  Animation GetAnimation(Id id) const;
  // None also during a delay.
  engine::Ref<UiSkeletonAnimation> SkeletonOf(Id id) const;

  // In place of the skeleton of that id. `isDeleted`: it goes after a play that does not loop.
  Animation Play(Id id, Data skeletonData, TargetLayer layer, const Playing& playing, bool isDeleted, Placing placing);
  void Stop(Id id);
  void StopAll();
  // A loop that runs on that track already goes on.
  void PlayAnimation(Id id, int track, const Playing& playing, float alphaDuration, float timeScaleDuration);
  void StopAnimation(Id id, int track);
  void ChangeMaterial(Id id, engine::Color tintColor, engine::Color blackPoint, float duration, EaseType easeType);
  // In place of the colours.
  void Mosaic(Id id, float pixelSize);
  void Move(Id id, float duration, const Placement& target, EaseType easeType);

  void ShowFaceSpine(Id id, Data skeletonData, const std::string& skinName);
  void HideFaceSpine();
  void ShowEffectSpine(Id id, Data skeletonData, engine::Vec3 position);

  // For the events of that name, of whichever skeleton. Removing an empty name removes all.
  void AddEventSound(const std::string& eventName, SpineEventSoundData sounds) {
    _eventSounds[eventName] = std::move(sounds);
  }
  void AddEventEffect(const std::string& eventName, SpineEventEffectData effect) {
    _eventEffects[eventName] = std::move(effect);
  }
  void RemoveEventSound(const std::string& eventName);
  void RemoveEventEffect(const std::string& eventName);

  bool DisableEvent = false;

protected:
  void OnInitialize() override;
  void OnClear() override { StopAll(); }

private:
  struct Change {
    ScriptEngine::TweenPtr Tween;
    engine::CallbackOf<const float&> Show;
  };

  engine::Routine PlayAsync(SpineAnimationData* data, engine::Ref<engine::SkeletonData> skeletonData, TargetLayer layer,
                            Playing playing, bool isDeleted, Placing placing);
  engine::Routine PlayAnimationAsync(std::string id, int track, Playing playing, float alphaDuration,
                                     float timeScaleDuration);
  engine::Routine Delay(float seconds);
  engine::Ref<engine::TrackEntry> StartTrack(UiSkeletonAnimation& skeleton, int track, const Playing& playing);
  // From 0 to 1, in place of the change of that key. A skip brings it to its end.
  void Animate(const std::string& key, float duration, EaseType easeType, engine::CallbackOf<const float&> show);
  UiSkeletonGraphic& ShowGraphic(Id id, Data skeletonData, ScriptEngine::UIElement& layer, engine::Vec3 position);
  void OnEvent(const std::string& eventName);

  engine::Ref<UiSkeletonGraphic> SkeletonGraphicTemplate;
  engine::Ref<UiSkeletonAnimation> SkeletonAnimationTemplate;
  std::vector<Animation> _animationList;
  engine::Ref<engine::SceneObject> _activeFaceImage;
  std::map<std::string, SpineEventSoundData> _eventSounds;
  std::map<std::string, SpineEventEffectData> _eventEffects;
  std::map<std::string, Change> _changes;
  engine::SubscriptionSlot _skipWatch;
  FIELDS_ON(EpisodeManager, SkeletonGraphicTemplate, SkeletonAnimationTemplate)
};
ENUM_NAMES(SpineManager::TargetLayer, Main, Ui)

}  // namespace Corvane::EpisodeEngine
