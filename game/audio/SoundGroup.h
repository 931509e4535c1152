#pragma once
#include <map>

#include "game/audio/ISoundGroup.h"
#include "game/audio/SoundPlayer.h"

namespace Corvane::Framework {

// Music, effects or voices: a fixed number of players, made once.
class SoundGroup : public CorvaneBehaviour, public ISoundGroup {
public:
  static engine::Ref<SoundGroup> Create(const std::string& name, const engine::Ref<engine::Transform>& parent,
                                        const engine::Ref<SoundLoader>& loader, int channelCount);

  void OnInitialization() override;
  void OnClose() override;

  // Silent until the sound service sets it.
  float MasterVolume() const { return _masterVolume; }
  void SetMasterVolume(float volume);
  bool IsMute() const override { return _isMute; }
  void SetIsMute(bool isMute);
  bool IsPlaying() const { return !_playingList.empty(); }

  engine::Ref<ISoundPlayer> Play(const std::string& cueSheet, const std::string& cueName, bool isLoop = false) override;
  engine::Ref<ISoundPlayer> Play(const std::string& cueName, bool isLoop = false) override;
  // Without this a literal as the second name would count as a bool.
  template <class Text>
  requires std::is_same_v < std::decay_t<Text>,
  const char* > engine::Ref<ISoundPlayer> Play(const std::string& cueSheet, Text&& cueName, bool isLoop = false) {
    return Play(cueSheet, std::string(cueName), isLoop);
  }

  // For what many may ask for at once, such as the blow of a skill on four foes and their cries, which would only grow
  // louder until they push the music down. The cues of a sheet are variants of one sound: what begins in the same
  // moment is one, and the third takes the place of the first. None when no further player had to be taken, or none
  // was free.
  engine::Ref<ISoundPlayer> PlayAmongEqual(const std::string& cueSheet, const std::string& cueName);

  void Stop(const engine::Ref<ISoundPlayer>& player) override;
  void Stop(const std::string& cueSheet, const std::string& cueName) override;
  void Stop(const std::string& cueName);
  void StopAll(const std::string& cueSheet, const std::string& cueName) override;
  void StopAll(const std::string& cueName);
  void StopAll() override;
  // At once, even during a fade.
  void ForceStop(const engine::Ref<ISoundPlayer>& player);
  void ForceStop(const std::string& cueName) { ForceStop(FindPlayer(cueName)); }
  void ForceStopAll();
  // Speaks before StopAll() and ForceStopAll() stop anything.
  engine::Stream<> StopAllAsObservable() const { return _stopAllSubject; }

  engine::Ref<ISoundPlayer> FindPlayer(const std::string& cueSheet, const std::string& cueName) override;
  engine::Ref<ISoundPlayer> FindPlayer(const std::string& cueName) override;
  bool IsPlayingCueSheet(const std::string& cueSheet) const;
  bool FindCategory(const std::string& categoryName) const;

  void FadeOut(const std::string& cueName, float fadeTime, engine::Callback callback = {});
  // These two call back when nothing fades any more, which may be at once. What fades already keeps its target and is
  // only made to hurry.
  void FadeOutAll(float fadeTime, engine::Callback callback = {});
  void FadeAll(float fadeTime, float targetVolume, engine::Callback callback = {});
  void ResetVolume() override;

  void Cleanup();
  void Release(const engine::Ref<ISoundPlayer>& player);

private:
  using Players = std::vector<engine::Ref<SoundPlayer>>;

  std::string SheetOf(const std::string& cueName) const;
  bool IsFading() const;
  // Calls back in the first frame in which nothing fades.
  void CallAfterFades(engine::Callback callback);
  float PlayersVolume() const;
  void SendVolume();

  engine::Ref<SoundLoader> _loader;
  int _channelCount = 0;
  Players _sleepingList;  // the one that has been free for the longest time first
  Players _playingList;
  std::map<std::string, std::string> _lastVariants;  // by cue, of PlayAmongEqual
  engine::Subject<> _stopAllSubject;
  float _masterVolume = 0;
  bool _isMute = false;
  FIELDS_ON(CorvaneBehaviour)
};

}  // namespace Corvane::Framework
