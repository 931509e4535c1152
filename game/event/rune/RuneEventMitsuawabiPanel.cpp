/*
 * Shows the generating creature, plays its animations with their sounds, and moves it between its
 * resting place and the middle. Load clones the creature under the position root, so Place moves
 * and scales it along with that root. PlayAnimation starts the animation of a state and returns
 * how long the caller has to wait. All of it also works without a creature: the callback still
 * comes and the animations last 0 seconds.
 */
#include "game/event/rune/RuneEventMitsuawabiPanel.h"

#include "engine/skeleton/Skeleton2D.h"
#include "engine/skeleton/TrackEntry.h"
#include "game/audio/SoundManager.h"
#include "game/core/EaseOver.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventDirectionController.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneEventMitsuawabiPanel);

void RuneEventMitsuawabiPanel::OnInitialization() {
  _skipButton->Initialization();
  _skipButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { Window().RuneEventDirectionController()->SkipToResult(); });
  ResetPosition();
}

void RuneEventMitsuawabiPanel::Load(const std::string& assetName, engine::Callback loaded) {
  // The flag is set before the asset has come, so a second call during the load is dropped too,
  // and its callback is never called.
  if (std::exchange(_isLoaded, true)) return;
  if (assetName.empty()) return loaded();
  auto place = [this, loaded](const engine::Ref<engine::SceneObject>& source) {
    engine::Ref<engine::Transform> parent = _generatorPositionRoot;
    // Without a source the skeleton stays empty, which PlayAnimation checks; loaded is called in
    // both cases, or the screen would wait for ever.
    if (source) _mitsuawabi.Skeleton = engine::Clone(source, parent)->Get<engine::Skeleton2D>();
    loaded();
  };
  Common::Delvo().FindAsset<engine::SceneObject>(assetName).Subscribe(*this, place);
}

const char* RuneEventMitsuawabiPanel::GetAnimationNameByState(DirectionState state) {
  namespace Key = Define::RuneEvent::GeneratorAnimationKey;
  // The state's number is the index, so the order must follow DirectionState: 2 gives Birth01. A
  // new state needs its name at the same place.
  constexpr const char* names[]{Key::StartIdle, Key::InOut, Key::Birth01, Key::Birth02, Key::Birth03, Key::Fin};
  return names[static_cast<int>(state)];
}

float RuneEventMitsuawabiPanel::PlayAnimation(DirectionState state) {
  if (!_mitsuawabi.Skeleton) return 0;
  // The first and the last state last until something else is played, so they loop and have no
  // length to wait for.
  bool isLoop = state == DirectionState::StartIdle || state == DirectionState::Fin;
  isLoop ? _mitsuawabi.PlayLoop(GetAnimationNameByState(state))
         : _mitsuawabi.PlayOneShot(GetAnimationNameByState(state));
  // Read after the play call, so that it is the track just started and not the one before.
  engine::Ref<engine::TrackEntry> track = _mitsuawabi.Skeleton->Current(0);
  _events.Subscribe(track->OnEvent(), *this, [this](const std::string& sound) { OnAnimationEvent(sound); });
  return isLoop ? 0 : track->AnimationEnd();
}

// Of its two cries at the birth only one is heard: the prouder one with the drug.
void RuneEventMitsuawabiPanel::OnAnimationEvent(const std::string& sound) {
  namespace Sound = Define::RuneEvent::GeneratorSound;
  const char* unheard = Window().RuneEventData()->IsUseStrongDrug.Value() ? Sound::SrVoice : Sound::UrVoice;
  // Events without a name are passed over; other names are played as sound effects.
  if (!sound.empty() && sound != unheard) Common::Sound().PlaySe(sound);
}

engine::Routine RuneEventMitsuawabiPanel::MoveGeneratorAnimation() {
  return EaseOver(*this, 1, EasingUtility::EaseOutQuart, [this](float share) { Place(share); });
}

void RuneEventMitsuawabiPanel::ResetPosition() { Place(0); }

// Goes from the default place at 0 to the animation's place at 1. With the header's values a share
// of 0.5 gives x 146.5, y -142 and a scale of 1.05.
void RuneEventMitsuawabiPanel::Place(float share) {
  float scale = std::lerp(1.0f, _animationScale, share);
  _generatorPositionRoot->SetAnchoredPosition(_defaultPosition + (_animationPosition - _defaultPosition) * share);
  _generatorPositionRoot->SetLocalScale({scale, scale, 1});
}

void RuneEventMitsuawabiPanel::SetSkipButtonActive(bool isActive) { _skipButton->SetVisible(isActive); }
