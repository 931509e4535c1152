#pragma once
#include "engine/stream/Routine.h"
#include "game/audio/fwd.h"
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/fwd.h"
#include "game/gacha/performance/GachaDirection.h"

class TimeMachineTrack;

// Plays part A once, then part C for each result. The timelines decide what is seen and can be tapped when; this only
// chooses tracks, moves their time and sets the time scale. Ready when it has found all that it drives.
class GachaTimelineController : public ControllerBase {
public:
  struct RarityTextButtons {
    CorvaneServer::RarityKind Rarity{};
    engine::Ref<engine::SceneObject> Skip, Revert;
    engine::Ref<engine::Button> SkipButton;    // fast-forwards
    engine::Ref<engine::Button> RevertButton;  // goes on to the next result
    FIELDS(Rarity, Skip, Revert, SkipButton, RevertButton)
  };

  void OnInitialization() override;
  void OnClose() override;
  void OnRemove() override;

  // Nothing takes a touch meanwhile.
  engine::Routine Build(GachaDirectionList directionList);
  bool CanPlay() const;
  void Play();
  // Once, when the last result has been left.
  engine::Stream<> OnFinishedAsObservable() const { return _onFinishedSubject.First(); }

private:
  void SetEvents();
  // Timelines are shared by all draws: each build sets all that any sets.
  void SetTracksForSerial();
  void SetSoundForSerial();

  engine::Routine PlayParts();
  void SetDirection(const GachaDirection& direction);
  void SetGachaVoice(const GachaDirection& direction);
  engine::Routine FlashAndRevertC();

  void SkipNSerialPartA();
  void SkipOneSerialPartA();
  void JumpFromAtoC();
  void SkipPartC();
  void FastForward(float timeScale, const engine::Director& director, const TimeMachineTrack& track, const char* marker,
                   const std::string& step);
  void ResetTimeScale();

  engine::Ref<GachaDirectionPuppetController> _puppetController;
  engine::Ref<GachaLiquidController> _liquidController;
  engine::Ref<GachaRarityTextController> _rarityTextController;
  engine::Ref<GachaRarityParticleController> _rarityParticleControllerA, _rarityParticleControllerC;
  engine::Ref<engine::Director> _directorA, _directorC;
  engine::Ref<engine::SceneObject> _initialWhite, _backgroundParticle;
  std::vector<RarityTextButtons> _rarityButtonList;
  engine::Ref<engine::SceneObject> _nSerialSkipRoot, _onePartAskipRoot, _jumpFromAtoCRoot;
  engine::Ref<engine::Button> _nSerialSkipButton, _oneSerialskipAButton, _jumpFromAtoCButton;
  float _nSerialTimeScale = 3, _oneSerialTimeScale = 4, _partCTimeScale = 3;
  engine::Ref<engine::Graphic> _revertCWhiteFlash;
  float _whiteRevertCTime = 0.3f;  // seconds

  engine::Ref<TimeMachineTrack> _nSerialTimeMachineTrack, _oneSerialTimeMachineTrack, _timeMachinePartCTrack;
  engine::Ref<engine::Track> _voiceTrack;
  GachaDirectionList _directionList;
  engine::Run _parts;
  engine::SubscriptionSlot _fastForward;  // waits for its marker
  engine::Subject<> _onRevertSubject, _onFinishedSubject;
  FIELDS_ON(ControllerBase, _puppetController, _liquidController, _rarityTextController, _rarityParticleControllerA,
            _rarityParticleControllerC, _directorA, _directorC, _initialWhite, _backgroundParticle, _rarityButtonList,
            _nSerialSkipRoot, _onePartAskipRoot, _jumpFromAtoCRoot, _nSerialSkipButton, _oneSerialskipAButton,
            _jumpFromAtoCButton, _nSerialTimeScale, _oneSerialTimeScale, _partCTimeScale, _revertCWhiteFlash,
            _whiteRevertCTime)
};
