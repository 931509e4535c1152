#pragma once
#include "engine/audio/Voice.h"

namespace engine::detail {

// A sound that only passes its time, by the unscaled clock. Nothing has to run in between: each question brings it up
// to now.
class SilentVoice : public Voice {
public:
  // A choice of blocks has been followed: what would have played at From went on at To.
  struct BlockJump {
    double From = 0;
    double To = 0;
  };

  SilentVoice(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings, double time, double delay);

  void Apply(const VoiceSettings& settings) override;
  double Time() const override;
  void SetTime(double time) override;
  bool HasEnded() const override;
  int Block() const override;
  void SetNextBlock(int index) override;

  // False while a delayed start waits.
  bool HasBegun() const;
  // Each one once.
  std::optional<BlockJump> TakeJump();

private:
  void Take(const VoiceSettings& settings);
  int BlockAt(double time) const;
  void Reckon() const;
  double LeaveBlock(double step) const;

  std::shared_ptr<const SoundClip> _clip;
  float _pitch = 1;
  bool _isPaused = false;
  double _loopStart = 0, _loopEnd = 0;
  mutable double _time;
  mutable double _reckoned;  // the moment of _time; ahead while the start is delayed
  mutable int _nextBlock = -1;
  mutable bool _hasEnded = false;
  mutable std::optional<BlockJump> _jump;
};

}  // namespace engine::detail
