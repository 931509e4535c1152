/*
 * Holds the skeletons in one list by id and runs their plays, their gradual changes and the
 * answers to their animation events. Play puts a record into the list at once and a routine fills
 * in the skeleton after the delay; the other methods find it through SkeletonOf and do nothing
 * until then. Gradual changes go through Animate, which keeps them by key in _changes so that a
 * newer one replaces an older and a skip can finish them. Events from a track arrive in OnEvent,
 * which looks up effects and sounds by the event's name.
 */
#include "game/episode/spine/SpineManager.h"

#include "engine/math/Random.h"
#include "game/core/SceneObjectExtension.h"
#include "game/episode/managers/EpisodeEffectManager.h"
#include "game/episode/managers/EpisodeSoundManager.h"
#include "game/episode/managers/UiManager.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {

REGISTER_AS(SpineManager, "Episode.SpineManager");

void SpineManager::Placement::ApplyTo(engine::Transform& place) const {
  place.SetLocalPosition(Position);
  place.SetLocalScale(Scale);
  // Turns about z alone; a tilt about x or y is reset to 0.
  place.SetLocalEuler({0, 0, Angle});
}

void SpineManager::OnInitialize() {
  _skipWatch.Subscribe(Engine().IsSkipObservable(), *this, [this] {
    // The map is emptied before the walk, so a callback that adds a change does not disturb the
    // loop.
    for (const auto& [key, change] : std::exchange(_changes, {})) {
      // Animate leaves finished changes in the map. Their end is not shown again, as it could
      // overwrite something set since.
      if (!change.Tween->IsPlaying()) continue;
      // Stopped before the end is shown, so that no later tick puts back a value from the middle.
      change.Tween->Stop();
      change.Show(1);
    }
  });
}

// Null for an unknown id. The shared pointer keeps the record readable even after Stop has taken
// it off the list.
SpineManager::Animation SpineManager::GetAnimation(Id id) const {
  auto found = std::ranges::find(_animationList, id, &SpineAnimationData::Id);
  return found != _animationList.end() ? *found : nullptr;
}

engine::Ref<UiSkeletonAnimation> SpineManager::SkeletonOf(Id id) const {
  Animation data = GetAnimation(id);
  return data ? data->Animation : nullptr;
}

SpineManager::Animation SpineManager::Play(Id id, Data skeletonData, TargetLayer layer, const Playing& playing,
                                           bool isDeleted, Placing placing) {
  // Keeps ids unique in the list. The id is read again afterwards, so it must not refer to the Id
  // inside the record that goes away here.
  Stop(id);
  Animation data = _animationList.emplace_back(new SpineAnimationData{id, {}, {}, {}, {}});
  // The record is listed before its routine starts, so Stop finds it during the delay too. The
  // routine gets a bare pointer, which holds because Stop ends the routine before it drops the
  // record.
  data->Routine =
      engine::Start(*this, PlayAsync(data.get(), skeletonData, layer, playing, isDeleted, std::move(placing)));
  return data;
}

engine::Routine SpineManager::Delay(float seconds) {
  if (seconds <= 0 || Engine().IsSkip) co_return;
  const ScriptEngine::Ticker& clock = Engine().Tween().Ticker();
  // The due time is fixed once on the tweens' clock: at 10 with a delay of 1.5 it is 11.5. A skip
  // that begins during the wait ends it early.
  co_await engine::Until(
      [&, dueAt = clock.GetTime() + seconds] { return Engine().IsSkip || clock.GetTime() >= dueAt; });
}

// Takes its parameters by value, since references could dangle once the routine has been suspended
// and the caller has returned.
engine::Routine SpineManager::PlayAsync(SpineAnimationData* data, engine::Ref<engine::SkeletonData> skeletonData,
                                        TargetLayer layer, Playing playing, bool isDeleted, Placing placing) {
  co_await Delay(playing.Delay);
  ScriptEngine::UIElement& parent = layer == TargetLayer::Ui ? Engine().Ui().UiBackLayer() : Engine().Ui().MainLayer();
  data->Animation = engine::Clone(SkeletonAnimationTemplate, parent.Transform());
  data->Animation->Initialize(data->Id, skeletonData);
  SceneObjectExtension::SetLayer(data->Animation->SceneObject(), parent.SceneObject()->Layer());
  // The placement is asked for after the delay, so one that follows something moving uses its
  // position at this moment.
  placing(*parent.RectTransform()).ApplyTo(*data->Animation->Transform());
  auto entry = data->Entry = StartTrack(*data->Animation, 0, playing);
  // Without an entry the animation could not start, and the skeleton is removed below whatever
  // isDeleted says.
  if (entry) {
    entry->Alpha = playing.Alpha;
    entry->TimeScale = playing.TimeScale;
    // A loop ends the routine here, so Routine does not tell whether the loop still runs.
    if (playing.Loop) co_return;
    auto isOver = [this, entry] {
      // A skip moves the track to its end, so the play finishes the ordinary way and the clean-up
      // below still happens.
      if (entry && Engine().IsSkip) entry->Time = entry->EndTime();
      return !entry || entry->IsComplete();
    };
    if (!isOver()) co_await engine::Until(isOver);
    if (!entry || !isDeleted) co_return;  // none: its track was given another animation
  }
  // Cleared first, because Stop would otherwise stop the routine that is running this very line.
  // Nothing may use data after Stop, which can free it.
  data->Routine = {};
  Stop(std::string(data->Id));
}

// Gives none, after logging, if the animation is refused as an invalid argument; callers must test
// for that. The event handler passes on the name alone, which is why bindings do not depend on the
// skeleton.
engine::Ref<engine::TrackEntry> SpineManager::StartTrack(UiSkeletonAnimation& skeleton, int track,
                                                         const Playing& playing) {
  try {
    auto entry = skeleton.PlayAnimation(track, playing.AnimationName, playing.Loop);
    entry->OnEvent().Subscribe(skeleton, [this](const std::string& eventName) { OnEvent(eventName); });
    return entry;
  } catch (const std::invalid_argument& unknown) {
    engine::Log::Error(unknown.what());
    return {};
  }
}

void SpineManager::Stop(Id id) {
  Animation data = GetAnimation(id);
  if (!data) return;
  // Stopped before the skeleton is destroyed, so that a play still in its delay does not create
  // one afterwards.
  data->Routine.Stop();
  if (data->Animation) engine::Destroy(data->Animation->SceneObject());
  std::erase(_animationList, data);
}

void SpineManager::StopAll() {
  while (!_animationList.empty()) Stop(std::string(_animationList.back()->Id));
}

void SpineManager::PlayAnimation(Id id, int track, const Playing& playing, float alphaDuration,
                                 float timeScaleDuration) {
  // A record still in its delay passes this test. Whether its skeleton exists is asked again after
  // this play's own delay: with a delay of 2 there and 3 here it is found, with 1 here it is not.
  if (GetAnimation(id)) engine::Start(*this, PlayAnimationAsync(id, track, playing, alphaDuration, timeScaleDuration));
}

engine::Routine SpineManager::PlayAnimationAsync(std::string id, int track, Playing playing, float alphaDuration,
                                                 float timeScaleDuration) {
  co_await Delay(playing.Delay);
  auto skeleton = SkeletonOf(id);
  if (!skeleton) co_return;
  auto entry = skeleton->Target().Current(track);
  // The same loop on the same track is not restarted, which would make it jump; its alpha and time
  // scale are still changed below.
  bool goesOn = entry && entry->AnimationName() == playing.AnimationName && entry->Loop && playing.Loop;
  if (!goesOn) entry = StartTrack(*skeleton, track, playing);
  if (!entry) co_return;
  auto tween = [&](const char* what, float engine::TrackEntry::*value, float to, float duration) {
    // The start value is read now, so a loop that goes on changes from what it shows. The entry is
    // tested at each step, as the track may have been given another animation.
    auto show = [=, from = (*entry).*value](float t) {
      if (entry) (*entry).*value = std::lerp(from, to, t);
    };
    // Id "hero" on track 1 gives "alpha hero-1" and "time hero-1": the two run side by side, while
    // a repeat on that track replaces its own kind.
    Animate(what + id + "-" + std::to_string(track), duration, EaseType::Linear, {*skeleton, show});
  };
  tween("alpha ", &engine::TrackEntry::Alpha, playing.Alpha, alphaDuration);
  tween("time ", &engine::TrackEntry::TimeScale, playing.TimeScale, timeScaleDuration);
}

void SpineManager::StopAnimation(Id id, int track) {
  if (auto skeleton = SkeletonOf(id)) skeleton->Target().SetEmpty(track, 0);
}

void SpineManager::Animate(const std::string& key, float duration, EaseType easeType,
                           engine::CallbackOf<const float&> show) {
  // The older change stops where it is, without showing its end. Callers read their start value
  // beforehand: a move from 0 to 100 interrupted at 50 by one to 20 goes on from 50 to 20.
  if (auto old = _changes.extract(key)) old.mapped().Tween->Stop();
  // Nothing is stored for a change that is complete at once.
  if (duration <= 0 || Engine().IsSkip) return show(1);
  _changes[key] = {Engine().Tween().Tick(duration, show)->Ease(engine::NameOf(easeType))->Play(), show};
}

void SpineManager::ChangeMaterial(Id id, engine::Color tintColor, engine::Color blackPoint, float duration,
                                  EaseType easeType) {
  auto skeleton = SkeletonOf(id);
  if (!skeleton) return;
  engine::Skeleton2D& picture = skeleton->Target();
  // The skeleton's own colour if one was set, otherwise that of the shared material, which is only
  // read so that others using it keep their look.
  auto shown = [&picture](const char* name) {
    return picture.Properties().Has(name) ? picture.Properties().GetColor(name)
                                          : picture.SharedMaterial()->GetColor(name);
  };
  auto show = [=, &picture, tint = shown("_Color"), black = shown("_Black")](float t) {
    // Starts from a copy of the present properties, so that a pixel size set by Mosaic survives
    // the change of colours.
    engine::PropertyBlock block = picture.Properties();
    block.SetColor("_Color", engine::Lerp(tint, tintColor, t));
    block.SetColor("_Black", engine::Lerp(black, blackPoint, t));
    picture.SetProperties(std::move(block));
  };
  Animate("color " + id, duration, easeType, {picture, show});
}

void SpineManager::Mosaic(Id id, float pixelSize) {
  // A fresh block drops the colours set before, so the next ChangeMaterial starts from those of
  // the material.
  engine::PropertyBlock block;
  block.SetFloat("_PixelSize", pixelSize);
  if (auto skeleton = SkeletonOf(id)) skeleton->Target().SetProperties(std::move(block));
}

void SpineManager::Move(Id id, float duration, const Placement& target, EaseType easeType) {
  auto skeleton = SkeletonOf(id);
  if (!skeleton) return;
  engine::Transform& place = *skeleton->Transform();
  // A lean to the right reads as nearly a whole turn to the left, unless the script counts that far too.
  float angle = std::remainder(place.LocalEuler().z, 360.0f);
  // At 350 degrees the remainder is -10. A target of 270 starts from 350 and turns back by 80; a
  // target of 30 starts from -10 and turns by 40. The margin keeps a rounding error just below 0
  // from adding a whole turn.
  if (angle < -0.01f && target.Angle >= 180) angle += 360;
  Placement from{place.LocalPosition(), place.LocalScale(), angle};
  auto show = [&place, from, to = target](float t) {
    Placement{from.Position + (to.Position - from.Position) * t, from.Scale + (to.Scale - from.Scale) * t,
              std::lerp(from.Angle, to.Angle, t)}
        .ApplyTo(place);
  };
  Animate("move " + id, duration, easeType, {*skeleton, show});
}

// Faces

UiSkeletonGraphic& SpineManager::ShowGraphic(Id id, Data skeletonData, ScriptEngine::UIElement& layer,
                                             engine::Vec3 position) {
  Engine().Ui().FaceImageLayer().SetActive(true);
  // One graphic is visible at a time, shared by faces and effects. Hiding comes first, so that
  // showing the same one again leaves it visible.
  if (_activeFaceImage) _activeFaceImage->SetActive(false);
  Animation data = GetAnimation(id);
  if (!data) data = _animationList.emplace_back(new SpineAnimationData{id, {}, {}, {}, {}});
  // Cloned once per id: later calls show the same graphic again and do not apply their data or
  // position.
  if (!data->Graphic) {
    data->Graphic = engine::Clone(SkeletonGraphicTemplate, layer.Transform());
    data->Graphic->Initialize(id, skeletonData);
    SceneObjectExtension::SetLayer(data->Graphic->SceneObject(), layer.SceneObject()->Layer());
    data->Graphic->Transform()->SetLocalPosition(position);
  }
  _activeFaceImage = data->Graphic->SceneObject();
  _activeFaceImage->SetActive(true);
  return *data->Graphic;
}

void SpineManager::ShowFaceSpine(Id id, Data skeletonData, const std::string& skinName) {
  ShowGraphic(id, skeletonData, Engine().Ui().FaceImageLayer(), {}).ChangeSkin(skinName);
}

// Hides the layer and keeps the graphics, so a later show needs no new clone.
void SpineManager::HideFaceSpine() { Engine().Ui().FaceImageLayer().SetActive(false); }

void SpineManager::ShowEffectSpine(Id id, Data skeletonData, engine::Vec3 position) {
  ShowGraphic(id, skeletonData, Engine().Ui().UiBackLayer(), position);
}

// Events

const SoundFile* SpineManager::SoundTurns::Next() {
  // With Interval 2 the count starts at 2: two events are silent, the third sounds and sets it
  // back to 2. A negative interval counts as 0, which sounds at every event.
  if (CountDown-- >= 1) return nullptr;
  CountDown = std::max(Interval, 0);
  return DrawNext(Files);
}

void SpineManager::RemoveEventSound(const std::string& eventName) {
  std::erase_if(_eventSounds, [&](const auto& bound) { return eventName.empty() || bound.first == eventName; });
}

void SpineManager::RemoveEventEffect(const std::string& eventName) {
  std::erase_if(_eventEffects, [&](const auto& bound) { return eventName.empty() || bound.first == eventName; });
}

void SpineManager::OnEvent(const std::string& eventName) {
  // Nothing is counted either, so the turns of the sounds stand still meanwhile.
  if (DisableEvent) return;
  if (auto bound = _eventEffects.find(eventName); bound != _eventEffects.end()) {
    const SpineEventEffectData& effect = bound->second;
    auto between = [&](float engine::Vec3::*axis) {
      return engine::Random::Float(effect.MinPos.*axis, effect.MaxPos.*axis);
    };
    engine::Vec3 position{between(&engine::Vec3::x), between(&engine::Vec3::y), between(&engine::Vec3::z)};
    engine::Ref<engine::SceneObject> target;
    // The skeleton is looked up at each event, as it may have been replaced since the binding. If
    // a record has both kinds, Animation wins; with neither, the effect plays without a target.
    if (Animation data = GetAnimation(effect.SpineId)) {
      if (data->Graphic) target = data->Graphic->SceneObject();
      if (data->Animation) target = data->Animation->SceneObject();
    }
    Engine().Effect().PlayEffect(effect.EffectId, effect.EffectTemplate, position, target);
  }
  if (auto bound = _eventSounds.find(eventName); bound != _eventSounds.end()) {
    if (const SoundFile* voice = bound->second.Voice.Next())
      Engine().Sound().PlayVoice(*voice, EpisodeSoundManager::VoiceSource::Skeleton);
    if (const SoundFile* se = bound->second.Se.Next()) Engine().Sound().PlaySe(*se);
  }
}

}  // namespace Corvane::EpisodeEngine
