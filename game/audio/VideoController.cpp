/*
 * Shows one movie at a time through a camera of its own, which Play switches on and Stop or the
 * next Load switches off. Each frame the player's progress is copied into the public fields and
 * its texture onto the sprite. Load results pass through _loadedSubject, while the subscriptions
 * of one Play sit together in _play, so clearing it silences them all.
 */
#include "game/audio/VideoController.h"

#include <cmath>

#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"

REGISTER(VideoController);

void VideoController::OnInitialization() {
  ControllerBase::OnInitialization();
  _movieCamera->SceneObject()->SetActive(false);
  _webGlPlayback->Initialization();
  _webGlPlayback->LoadedAsObservable().Subscribe(*this, [this](const std::string& url) { _loadedSubject.Next(url); });
  _webGlPlayback->FailedAsObservable().Subscribe(*this, [this](const std::string& reason) {
    _hasLoadFailed = true;
    _loadedSubject.Fail(std::runtime_error(reason));
  });
  _defaultCameraPosition = _movieCamera->Transform()->LocalPosition();
  engine::EveryFrame().Subscribe(*this, [this] {
    UpdatePlayTime();
    UpdatePicture();
  });
}

engine::Stream<std::string> VideoController::Load(const std::string& url) {
  EndPlay();
  _sourceVideo->Stop();
  // A failed subject can give nothing more, so a new one takes over, seeded with the last address
  // that loaded.
  if (std::exchange(_hasLoadFailed, false)) {
    _loadedSubject = engine::BehaviourSubject<std::string>(_loadedSubject.Value());
  }
  _webGlPlayback->Load(url);
  return LoadedAsObservable();
}

engine::Stream<> VideoController::Play() {
  constexpr float untilStarted = 0.5f;  // seconds in which the first pictures arrive
  _play.Clear();
  _playStartedSubject = {};
  // The callbacks hold this copy, so a later Play that replaces the member can't redirect their
  // signals to its own listeners.
  engine::Subject<> started = _playStartedSubject;
  _movieCamera->SceneObject()->SetActive(true);
  _play.Add(_webGlPlayback->FinishedAsObservable().First().Subscribe(*this, [started]() mutable { started.End(); }));
  _play.Add(
      _webGlPlayback->FailedAsObservable().First().Subscribe(*this, [this, started](const std::string& reason) mutable {
        _play.Clear();
        started.Fail(std::make_exception_ptr(std::runtime_error(reason)));
      }));
  // A movie that is still on its way has none yet.
  engine::Stream<> prepared = engine::EveryFrame().Where([this] { return _sourceVideo->IsPrepared(); }).First();
  _play.Add(prepared.Then([] { return engine::Timer(untilStarted, engine::Clock::Unscaled); })
                .Subscribe(*this, [started]() mutable { started.Next(); }));
  _webGlPlayback->Play();
  return started;
}

void VideoController::Stop() {
  EndPlay();
  _webGlPlayback->Stop();
}

void VideoController::EndPlay() {
  _play.Clear();
  // A movie that ends by itself doesn't come here: the camera stays on until Stop or Load.
  _movieCamera->SceneObject()->SetActive(false);
}

void VideoController::CalculateCameraDistance(float width, float zoomRate) {
  constexpr float radians = 0.017453292f;
  float height = width / _movieCamera->Aspect() / -100;
  engine::Vec3 place = _defaultCameraPosition;
  // Width 1600 at aspect 1.6 makes height -10. With a field of view of 90 the tangent is 1, so
  // zoomRate 0.5 gives z = -5.
  place.z = height * zoomRate / std::tan(_movieCamera->FieldOfView() * radians / 2);
  _movieCamera->Transform()->SetLocalPosition(place);
}

void VideoController::ResetCameraPosition() { _movieCamera->Transform()->SetLocalPosition(_defaultCameraPosition); }

void VideoController::NotifyChangeSpeed(float speed) {
  Speed = speed;
  if (_sourceVideo->CanSetSpeed()) _sourceVideo->SetSpeed(speed);
}

void VideoController::UpdatePlayTime() {
  if (!_sourceVideo->IsPlaying()) return;
  float rate = _sourceVideo->FrameRate();
  // Rounded to the nearest second: 100 frames at 30 per second give 3.
  TotalVideoDuration = std::nearbyint(_sourceVideo->FrameCount() / rate);
  CurrentVideoDuration = std::nearbyint(_sourceVideo->Frame() / rate);
}

void VideoController::UpdatePicture() {
  const engine::Ref<engine::Texture>& texture = _sourceVideo->Texture();
  // A sprite is made only when the player has another texture than the one shown, not on every
  // frame.
  if (!texture || (_picture->Sprite() && _picture->Sprite()->Texture() == texture)) return;
  auto width = static_cast<float>(texture->Width()), height = static_cast<float>(texture->Height());
  engine::Ref<engine::Sprite> sprite = engine::Sprite::New(texture, {0, 0, width, height});
  sprite->SetSize({width / 100, height / 100});
  _picture->SetSprite(sprite);
}
