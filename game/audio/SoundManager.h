#pragma once
#include <deque>
#include <functional>
#include <set>

#include "game/audio/JukeBoxStore.h"
#include "game/audio/SoundGroup.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"

namespace Corvane::Framework {

// Plays music, sound effects and voices, whose cue sheets it loads when they are first asked for. Music and effects are
// cues named like their sheet. What cannot be loaded stays silent.
class SoundManager : public CorvaneSingletonBehaviour<SoundManager> {
public:
  static constexpr const char* AcbFileExtension = ".acb";
  static constexpr const char* AwbFileExtension = ".awb";
  static constexpr float FadeTime = 0.5f;  // seconds
  static constexpr float MuteVolume = 0;

  static void Startup();

  void OnCreate() override;
  void OnInitialization() override;
  void OnClose() override;

  // Sounds come from the game's own files, since the downloads are not there yet.
  bool UseStreamingAssets() const { return _isLocal; }
  void SetUseStreamingAssets(bool isLocal);

  // Fades out the present music and goes on with this; nothing when it plays already.
  void PlayBgm(const std::string& resourceName);
  // With the juke box the name is a place whose sound is chosen there, else that of the sound.
  void PlaySe(const std::string& resource, bool useJukeBox = true);
  void PlayVoice(const std::string& location);
  // In place of the last voice that was asked for by its names.
  void PlayVoice(const std::string& cueSheetName, const std::string& cueName);
  // None when the sheet is not loaded.
  engine::Ref<ISoundPlayer> PlayLoadedVoice(const std::string& cueSheetName, const std::string& cueName);
  void SetBgmAisac(float value);
  void StopAll();

  SoundGroup& Bgm() { return *_bgm; }
  SoundGroup& Se() { return *_se; }
  SoundGroup& Voice() { return *_voice; }
  SoundLoader& Loader() { return *_loader; }

  // The volumes and switches of the settings
  float SoundVolume() const;
  float BgmVolume() const;
  float SeVolume() const;
  float VoiceVolume() const;
  bool IsMute() const;
  void SetIsMute(bool isMute);  // saves it
  bool IsMuteBgm() const;
  bool IsMuteSe() const;
  bool IsMuteVoice() const;
  // From the settings to the groups.
  void ApplyVolume();
  void ApplyMute();
  engine::Stream<> OnApplyMuteAsObservable() const { return _onApplyMute; }
  // Of the single players.
  void ResetVolume();

  // The callback always comes, after a failure too; the sheet is complete some frames later.
  void Load(const std::string& resourceName, engine::Callback callback = {});
  void LoadVoice(const std::string& cueSheetName, bool isLazy = false, engine::Callback callback = {});
  void LazyLoadVoice(const std::string& cueSheetName) { LoadVoice(cueSheetName); }
  bool IsLoadedVoice(const std::string& cueSheetName) const;
  // Asked for, and neither complete nor failed yet.
  bool IsUnderWay(const std::string& cueSheetName) const;
  void UnloadAllCueSheet();
  // Those that nothing plays.
  void UnloadAllCueSheetSafe();
  void UnloadVoiceCueSheets();

  // "" for a place without sounds. Drawn anew each time, like that of a voice.
  std::string GetResourceName(const std::string& location) const;
  std::optional<JukeBox::SoundData> GetVoiceResourceName(const std::string& location) const;
  bool ContainsJukeboxLocation(const std::string& location) const;
  bool ContainsVoiceJukeboxLocation(const std::string& location) const;

  float GetGameVariable(const std::string& variableName) const;
  void SetGameVariable(const std::string& variableName, float newValue);
  void SetCategoryVolume(const std::string& categoryName, float volume);
  float GetCatergoryVolume(const std::string& categoryName) const;

private:
  using Play = std::function<void()>;

  // The movie service, once somebody uses it.
  static engine::Ref<MovieManager> Movie();
  bool IsToBeLoaded(const std::string& cueSheetName) const;
  // At once when the sheet is there, never when it cannot be loaded.
  void WhenComplete(const std::string& cueSheetName, engine::Subscriptions& waits, Play play);
  void StartBgm();
  void ForgetBgm();
  void UnloadAfter(const engine::Ref<ISoundPlayer>& player);
  void FinishLoad(const std::string& cueSheetName, const std::optional<std::string>& acbFile,
                  const std::string& awbFilePath, const engine::Callback& callback);
  void LoadLocal(const std::string& cueSheetName, const std::string& awbFilePath, engine::Callback callback);

  engine::Subject<> _onApplyMute;
  std::string _acfFilePath;
  int _bgmChannels = 3;
  int _seChannels = 8;
  int _voiceChannels = 4;
  engine::Ref<JukeBoxStore> _jukeBoxStore;
  engine::Ref<JukeBoxStore> _voiceJukeBoxStore;
  bool _isLocal = false;

  engine::Ref<SoundGroup> _bgm, _se, _voice;
  engine::Ref<SoundLoader> _loader;
  engine::Ref<ISoundPlayer> _bgmPlayer;
  std::string _wantedBgm;               // the latest, which may still wait for the end of the old one
  engine::SubscriptionSlot _bgmSwitch;  // waits while the old one fades out
  engine::Ref<ISoundPlayer> _voicePlayer;
  engine::Subscriptions _bgmLoadingDisposable, _seLoadingDisposable, _voiceLoadingDisposable,
      _voicePlayerLoadingDisposable;
  std::vector<std::string> _voiceCueSheetNameList;
  std::set<std::string> _requested;          // sheets whose files are on their way
  std::deque<Play> _lazeLoadVoiceTaskQueue;  // one a frame
  FIELDS_ON(SingletonBehaviour, _acfFilePath, _bgmChannels, _seChannels, _voiceChannels, _jukeBoxStore,
            _voiceJukeBoxStore, _isLocal)
};

}  // namespace Corvane::Framework
