#include "engine/audio/SilentOutput.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Time.h"

namespace engine::detail {

namespace {

class SilentVoice : public Voice {
public:
  SilentVoice(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time, double delay)
      : _clip(std::move(clip)), _time(time), _reckoned(Time::UnscaledNow() + delay) {
    Take(settings);
  }

  void Apply(const VoiceSettings& settings) override {
    Reckon();
    Take(settings);
  }
  double Time() const override {
    Reckon();
    return _time;
  }
  void SetTime(double time) override {
    Reckon();
    _time = std::clamp(time, 0.0, _clip->Length);
  }
  bool HasEnded() const override {
    Reckon();
    return _hasEnded;
  }
  int Block() const override {
    Reckon();
    return BlockAt(_time);
  }
  void SetNextBlock(int index) override {
    Reckon();
    if (index >= 0 && index < static_cast<int>(_clip->Blocks.size())) _nextBlock = index;
  }

private:
  void Take(const VoiceSettings& settings) {
    _pitch = settings.Pitch;
    _isPaused = settings.IsPaused;
    bool hasOwnLoop = _clip->LoopEnd > 0;
    _loopStart = hasOwnLoop ? _clip->LoopStart : 0;
    _loopEnd = hasOwnLoop ? _clip->LoopEnd : settings.Loop ? _clip->Length : 0;
  }

  int BlockAt(double time) const {
    auto& blocks = _clip->Blocks;
    return std::max<int>(0, std::upper_bound(blocks.begin(), blocks.end(), time) - blocks.begin() - 1);
  }

  // Brings the time up to now: nothing has to run in between.
  void Reckon() const {
    double now = engine::Time::UnscaledNow();
    if (_hasEnded || now < _reckoned) return;
    double step = _isPaused ? 0 : (now - _reckoned) * _pitch;
    _reckoned = now;
    if (_nextBlock >= 0) step = LeaveBlock(step);
    _time += step;
    if (_loopEnd > _loopStart && (_time >= _loopEnd || _time < 0)) {
      double length = _loopEnd - _loopStart;
      double into = std::fmod(_time - _loopStart, length);
      _time = _loopStart + (into < 0 ? into + length : into);
    }
    _hasEnded = _time >= _clip->Length || _time < 0;
  }

  // The rest of a step that reaches the end of the block.
  double LeaveBlock(double step) const {
    size_t following = BlockAt(_time) + 1;
    double end = following < _clip->Blocks.size() ? _clip->Blocks[following] : _clip->Length;
    if (_time + step < end) return step;
    step -= end - _time;
    _time = _clip->Blocks[_nextBlock];
    _nextBlock = -1;
    return step;
  }

  std::shared_ptr<const SoundClip> _clip;
  float _pitch = 1;
  bool _isPaused = false;
  double _loopStart = 0, _loopEnd = 0;
  mutable double _time;
  mutable double _reckoned;  // the moment of _time; ahead while the start is delayed
  mutable int _nextBlock = -1;
  mutable bool _hasEnded = false;
};

}  // namespace

std::shared_ptr<Voice> SilentOutput::Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings,
                                           double time, double delay) {
  return std::make_shared<SilentVoice>(std::move(clip), settings, time, delay);
}

}  // namespace engine::detail
