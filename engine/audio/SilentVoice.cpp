/*
 * Reckons where a sound would be by now, with no timer behind it. Questions about its place and
 * changes first go through Reckon, which adds the time since _reckoned, follows a chosen block,
 * wraps the loop and notes the end. Take then swaps in new settings, so a pitch or pause counts
 * from the present moment on and not for time already gone.
 */
#include "engine/audio/SilentVoice.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Time.h"

namespace engine::detail {

SilentVoice::SilentVoice(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time,
                         double delay)
    : _clip(std::move(clip)), _time(time), _reckoned(Time::UnscaledNow() + delay) {
  Take(settings);
}

void SilentVoice::Apply(const VoiceSettings& settings) {
  Reckon();
  Take(settings);
}

double SilentVoice::Time() const {
  Reckon();
  return _time;
}

void SilentVoice::SetTime(double time) {
  Reckon();
  _time = std::clamp(time, 0.0, _clip->Length);
}

bool SilentVoice::HasEnded() const {
  Reckon();
  return _hasEnded;
}

int SilentVoice::Block() const {
  Reckon();
  return BlockAt(_time);
}

void SilentVoice::SetNextBlock(int index) {
  Reckon();
  if (index >= 0 && index < static_cast<int>(_clip->Blocks.size())) _nextBlock = index;
}

bool SilentVoice::HasBegun() const { return engine::Time::UnscaledNow() >= _reckoned; }

std::optional<SilentVoice::BlockJump> SilentVoice::TakeJump() {
  Reckon();
  return std::exchange(_jump, {});
}

void SilentVoice::Take(const VoiceSettings& settings) {
  _pitch = settings.Pitch;
  _isPaused = settings.IsPaused;
  bool hasOwnLoop = _clip->LoopEnd > 0;
  _loopStart = hasOwnLoop ? _clip->LoopStart : 0;
  _loopEnd = hasOwnLoop ? _clip->LoopEnd : settings.Loop ? _clip->Length : 0;
}

int SilentVoice::BlockAt(double time) const {
  auto& blocks = _clip->Blocks;
  // With blocks at 0, 2 and 4 a time of 2 gives 1; no blocks, or a time before the first, give −1,
  // which is raised to 0.
  return std::max<int>(0, std::upper_bound(blocks.begin(), blocks.end(), time) - blocks.begin() - 1);
}

void SilentVoice::Reckon() const {
  double now = engine::Time::UnscaledNow();
  if (_hasEnded || now < _reckoned) return;
  double step = _isPaused ? 0 : (now - _reckoned) * _pitch;
  _reckoned = now;
  if (_nextBlock >= 0) step = LeaveBlock(step);
  _time += step;
  if (_loopEnd > _loopStart && (_time >= _loopEnd || _time < 0)) {
    double length = _loopEnd - _loopStart;
    double into = std::fmod(_time - _loopStart, length);
    // fmod keeps the sign, so a sound that runs backwards gets a length added: in a loop from 0 to
    // 1, −0.25 becomes 0.75.
    _time = _loopStart + (into < 0 ? into + length : into);
  }
  _hasEnded = _time >= _clip->Length || _time < 0;
}

// The rest of a step that reaches the end of the block.
double SilentVoice::LeaveBlock(double step) const {
  size_t following = BlockAt(_time) + 1;
  double end = following < _clip->Blocks.size() ? _clip->Blocks[following] : _clip->Length;
  if (_time + step < end) return step;
  // At 1.5 with a step of 1 and a block end at 2, 0.5 is left to play from the start of the chosen
  // block.
  step -= end - _time;
  _time = _clip->Blocks[_nextBlock];
  _jump = BlockJump{end, _time};
  _nextBlock = -1;
  return step;
}

}  // namespace engine::detail
