#pragma once
#include "game/framework/component/ControllerBase.h"

// The caption at the start of a wave: the stage's title, and which wave of how many it is.
class BattleWaveDirectionController : public ControllerBase {
public:
  void OnInitialization() override;

  BattleWaveDirectionController& SetInitializeWave(const std::string& title, int currentWave, int totalWave);
  BattleWaveDirectionController& SetNextWave(int nextWave);
  // The arena has no waves to count.
  BattleWaveDirectionController& SetIsPvP(bool isPvP);
  void Play();
  void Stop();
  // The clip calls it when the number turns.
  void ChangeWaveInAnimation();
  engine::Stream<> OnFinishSubject() const { return _onFinishSubject; }

private:
  engine::Ref<engine::SceneObject> _waveDirection;
  engine::Ref<engine::ClipPlayer> _waveAnimation;
  engine::Ref<engine::Canvas> _directionCanvas;
  engine::Ref<engine::RichText> _charpterTitle, _currentWave, _totalWave;
  engine::Ref<engine::SceneObject> _waveTextObject;
  int _nextWave = 1;
  bool _isPvP = false;
  engine::Subject<> _onFinishSubject;
  engine::Subscription _end;
  FIELDS_ON(ControllerBase, _waveDirection, _waveAnimation, _directionCanvas, _charpterTitle, _currentWave, _totalWave,
            _waveTextObject, METHOD(ChangeWaveInAnimation))
};
