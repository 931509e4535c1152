/*
 * Shows the caption for the length of its clip, then hides it and tells the end. Play starts the
 * clip together with a timer of the same length, and during the clip ChangeWaveInAnimation
 * replaces the shown number with _nextWave. Stop drops the timer, so a stopped caption sends no
 * finish.
 */
#include "game/battle/direction/start/BattleWaveDirectionController.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/text/RichText.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/flow/BattleUtility.h"

REGISTER(BattleWaveDirectionController);

void BattleWaveDirectionController::OnInitialization() {
  DirectionUtility::UseBattleUiCamera(*_directionCanvas);
  DirectionUtility::BindShots(*_waveDirection->Get<engine::Director>());
  _waveDirection->SetActive(false);
}

BattleWaveDirectionController& BattleWaveDirectionController::SetInitializeWave(const std::string& title,
                                                                                int currentWave, int totalWave) {
  _charpterTitle->SetText(title);
  _currentWave->SetText(std::to_string(currentWave));
  _totalWave->SetText(std::to_string(totalWave));
  // Makes the first caption turn a number into itself, as 1 into 1. After SetNextWave(2) the text
  // still holds 1 until the clip turns it to 2.
  return SetNextWave(currentWave);
}

BattleWaveDirectionController& BattleWaveDirectionController::SetNextWave(int nextWave) {
  _nextWave = nextWave;
  return *this;
}

BattleWaveDirectionController& BattleWaveDirectionController::SetIsPvP(bool isPvP) {
  _isPvP = isPvP;
  return *this;
}

void BattleWaveDirectionController::Play() {
  _waveTextObject->SetActive(!_isPvP);
  _waveDirection->SetActive(true);
  _waveAnimation->Stop();
  _waveAnimation->Play();
  auto finish = [this] {
    // Hidden before the signal, so listeners find the caption gone.
    _waveDirection->SetActive(false);
    _onFinishSubject.Next();
  };
  _end = BattleUtility::UnscaledDelayAction(_waveAnimation->DefaultClip()->Length(), finish, *this,
                                            /*isGameSpeed=*/false);
}

void BattleWaveDirectionController::Stop() {
  _end.Dispose();
  _waveDirection->SetActive(false);
}

void BattleWaveDirectionController::ChangeWaveInAnimation() { _currentWave->SetText(std::to_string(_nextWave)); }
