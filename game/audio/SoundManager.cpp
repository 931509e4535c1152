/*
 * Plays music, effects and voices through three groups that share one loader, and fetches the
 * sheets they need. A request loads its sheet if need be, then WhenComplete() plays at once or in
 * the frame in which the sheet is complete. _requested covers the time up to FinishLoad(), after
 * which the loader knows the sheet, so a wait can tell a slow load from one that came to nothing.
 * What PlaySe() and PlayVoice() start gives up its sheet at its end through UnloadAfter(); music
 * keeps its own.
 */
#include "game/audio/SoundManager.h"

#include <regex>

#include "engine/assets/AssetKit.h"
#include "engine/audio/Sound.h"
#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"
#include "game/audio/MovieManager.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundPlayer.h"
#include "game/core/LogUtility.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/LocalResources.h"

namespace Corvane::Framework {

REGISTER(SoundManager);

// Sounds of the other edition are never loaded.
static bool IsOfOtherEdition(const std::string& name, const std::regex& adultOnly) {
  // With IsAdult set, names that contain `not_r` are skipped; without it, those that match the
  // caller's pattern.
  return Common::Data().IsAdult ? name.find("not_r") != std::string::npos : std::regex_search(name, adultOnly);
}

void SoundManager::Startup() { CorvaneSingletonBehaviour::Load("", "SoundManager"); }

void SoundManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void SoundManager::OnInitialization() {
  for (const engine::Ref<JukeBoxStore>& store : {_jukeBoxStore, _voiceJukeBoxStore}) {
    if (store) store->Initialization();
  }
  if (!_acfFilePath.empty()) engine::Sound::LoadSettings(_acfFilePath);
  engine::Ref<engine::Transform> players = engine::SceneObject::New("Players", Transform())->Transform();
  _loader = SoundLoader::Create("Loader", Transform());
  _bgm = SoundGroup::Create("Bgm", players, _loader, _bgmChannels);
  _se = SoundGroup::Create("Se", players, _loader, _seChannels);
  _voice = SoundGroup::Create("Voice", players, _loader, _voiceChannels);
  _loader->Initialization();
  for (const engine::Ref<SoundGroup>& group : {_bgm, _se, _voice}) group->Initialization();
  _bgm->StopAllAsObservable().Subscribe(*this, [this] { ForgetBgm(); });

  engine::EveryFrame().Subscribe(*this, [this] {
    // One voice sheet a frame, and none before the sound engine is ready. The task leaves the
    // queue before it runs, so it may add another.
    if (!IsReady() || _lazeLoadVoiceTaskQueue.empty()) return;
    Play load = std::move(_lazeLoadVoiceTaskQueue.front());
    _lazeLoadVoiceTaskQueue.pop_front();
    load();
  });
  if (engine::Sound::IsInitialized()) return SetIsReady(true);
  engine::EveryFrame().Where(engine::Sound::IsInitialized).First().Subscribe(*this, [this] { SetIsReady(true); });
}

void SoundManager::OnClose() {
  // The groups stop their players before the loader removes the sheets they play from.
  for (const engine::Ref<SoundGroup>& group : {_se, _bgm, _voice}) group->Close();
  _loader->Close();
  for (auto* waits :
       {&_seLoadingDisposable, &_voiceLoadingDisposable, &_voicePlayerLoadingDisposable, &_bgmLoadingDisposable}) {
    waits->Dispose();
  }
}

void SoundManager::SetUseStreamingAssets(bool isLocal) {
  _isLocal = isLocal;
  if (!isLocal) {
    StopAll();
    return UnloadAllCueSheet();
  }
  // These are the values that ApplyVolume() and ApplyMute() store, so local play takes them up
  // without reading the settings.
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  _bgm->SetMasterVolume(prefs.LocalBgmVolume());
  _se->SetMasterVolume(prefs.LocalSeVolume());
  _voice->SetMasterVolume(prefs.LocalVoiceVolume());
  _bgm->SetIsMute(prefs.IsMuteLocalBgm());
  _se->SetIsMute(prefs.IsMuteLocalSe());
  _voice->SetIsMute(prefs.IsMuteLocalVoice());
}

// Playing

void SoundManager::PlayBgm(const std::string& resourceName) {
  // _bgmPlayer is the music that sounds, _wantedBgm the one that shall, and _bgmSwitch is active
  // while the former fades out for the latter. If A plays and B is asked for, A fades; C asked for
  // during the fade only replaces the wanted name and starts at its end. A asked for again calls
  // the switch off and fades back to 1.
  bool isHere = _bgmPlayer && _bgmPlayer->GetCueName() == resourceName;
  if (isHere && !_bgmSwitch.IsActive()) return;
  _wantedBgm = resourceName;
  if (isHere) {  // it has been wanted again while it faded
    _bgmSwitch.Clear();
    _bgmPlayer->SetKeep().Fade(FadeTime, 1).UpdateFadeTime(FadeTime);  // without the time of the fade that it ends
    return;
  }
  if (IsToBeLoaded(resourceName)) Load(resourceName);  // while the old music fades
  if (_bgmSwitch.IsActive()) return;
  if (!_bgmPlayer || !_bgmPlayer->IsPlaying()) {
    // A kept player that ended by itself would go on holding its channel, so it is given back at
    // once.
    _bgm->ForceStop(std::exchange(_bgmPlayer, {}));
    return StartBgm();
  }
  _bgmPlayer->SetKeep(false);
  _bgmPlayer->FadeOut(FadeTime);
  // Not by the fade's callback, which a stop of the player replaces.
  _bgmSwitch.Subscribe(engine::EveryFrame().Where([this] { return !_bgmPlayer->IsFading(); }), *this, [this] {
    _bgmSwitch.Clear();
    _bgm->Stop(std::exchange(_bgmPlayer, {}));
    StartBgm();
  });
}

// Also the music that was to follow.
void SoundManager::ForgetBgm() {
  // Player and switch are dropped together, as the switch's condition reads _bgmPlayer without a
  // check for null.
  _bgmPlayer = {};
  _wantedBgm.clear();
  _bgmSwitch.Clear();
  _bgmLoadingDisposable.Clear();
}

void SoundManager::StartBgm() {
  WhenComplete(_wantedBgm, _bgmLoadingDisposable, [this, name = _wantedBgm] {
    // Several waits can be open at once. One whose name is no longer wanted does nothing, and of
    // two for the same name the second finds the music already there.
    if (name != _wantedBgm || (_bgmPlayer && _bgmPlayer->GetCueName() == name)) return;
    _bgmPlayer = _bgm->Play(name);
    // Kept, so that Cleanup() does not lend the player to another sound while _bgmPlayer still
    // points to it.
    if (_bgmPlayer) _bgmPlayer->SetKeep(true);
  });
}

void SoundManager::PlaySe(const std::string& resource, bool useJukeBox) {
  std::string name = useJukeBox ? GetResourceName(resource) : resource;
  if (name.empty()) return;
  if (engine::App::IsDevelopment()) LogUtility::Log("sound effect " + name);
  if (IsToBeLoaded(name)) Load(name);
  // The name serves as sheet and cue alike. When PlayAmongEqual() gives no new player,
  // UnloadAfter() does nothing; one restarted in place keeps the watch from its first PlaySe().
  WhenComplete(name, _seLoadingDisposable, [this, name] { UnloadAfter(_se->PlayAmongEqual(name, name)); });
}

void SoundManager::PlayVoice(const std::string& location) {
  const std::optional<JukeBox::SoundData> row = GetVoiceResourceName(location);
  if (!row || row->Resouce.empty() || row->CueName.empty()) return;
  if (IsToBeLoaded(row->Resouce)) LoadVoice(row->Resouce);
  WhenComplete(row->Resouce, _voiceLoadingDisposable,
               [=, this] { UnloadAfter(_voice->PlayAmongEqual(row->Resouce, row->CueName)); });
}

void SoundManager::PlayVoice(const std::string& cueSheetName, const std::string& cueName) {
  // One voice at a time on this path: the old one is stopped and a waiting one dropped, so a slow
  // sheet cannot bring in a voice after a newer request.
  if (_voicePlayer) _voicePlayer->Stop();
  _voicePlayerLoadingDisposable.Clear();  // also a voice that still waits for its sheet
  if (IsToBeLoaded(cueSheetName)) LoadVoice(cueSheetName);
  WhenComplete(cueSheetName, _voicePlayerLoadingDisposable, [=, this] {
    _voicePlayer = _voice->Play(cueSheetName, cueName);
    UnloadAfter(_voicePlayer);
  });
}

engine::Ref<ISoundPlayer> SoundManager::PlayLoadedVoice(const std::string& cueSheetName, const std::string& cueName) {
  // Neither loads nor unloads: without a complete sheet nothing is played, and afterwards the
  // sheet stays.
  return _loader->IsComplete(cueSheetName) ? _voice->Play(cueSheetName, cueName) : engine::Ref<ISoundPlayer>();
}

void SoundManager::SetBgmAisac(float value) {
  if (_bgmPlayer) _bgmPlayer->SetAisacControlValue("Any", value);
}

void SoundManager::StopAll() {
  _voicePlayer = {};
  // StopAll() of the music group also reaches ForgetBgm(), which clears the waiting music; that is
  // why only the other three waits are cleared below.
  for (const engine::Ref<SoundGroup>& group : {_bgm, _se, _voice}) group->StopAll();
  for (auto* waits : {&_seLoadingDisposable, &_voiceLoadingDisposable, &_voicePlayerLoadingDisposable}) waits->Clear();
}

bool SoundManager::IsUnderWay(const std::string& cueSheetName) const {
  // A failed sheet stays listed as loading, so IsLoading() alone would keep the waits for it open.
  return _requested.contains(cueSheetName) || (_loader->IsLoading(cueSheetName) && !_loader->HasFailed(cueSheetName));
}

bool SoundManager::IsToBeLoaded(const std::string& cueSheetName) const {
  return !_loader->IsComplete(cueSheetName) && !_loader->IsLoading(cueSheetName) && !_requested.contains(cueSheetName);
}

void SoundManager::WhenComplete(const std::string& cueSheetName, engine::Subscriptions& waits, Play play) {
  // The load must have been asked for before this call. A sheet that is neither complete nor under
  // way, such as one that Load() skipped for its edition, counts as decided at the first check,
  // and `play` is dropped without a message.
  if (_loader->IsComplete(cueSheetName)) return play();
  auto isDecided = [this, cueSheetName] { return _loader->IsComplete(cueSheetName) || !IsUnderWay(cueSheetName); };
  waits.Add(engine::EveryFrame().Where(isDecided).First().Subscribe(*this, [=, this] {
    if (_loader->IsComplete(cueSheetName)) play();
  }));
}

void SoundManager::UnloadAfter(const engine::Ref<ISoundPlayer>& player) {
  if (!player) return;
  auto hasEnded = [player] { return !player || !player->IsPlaying(); };
  // The sheet's name is taken now, because the player may carry another cue by the time it is
  // looked at again.
  engine::EveryFrame().Where(hasEnded).First().Subscribe(*this, [this, player, sheet = player->GetCueSheetName()] {
    if (_voicePlayer == player) _voicePlayer = {};  // soon it is somebody else's
    _loader->RemoveCueSheet(sheet);
  });
}

// Volumes

float SoundManager::SoundVolume() const { return Common::Setting().SettingData.SoundVolume; }
// Sound at 0.5 and music at 0.8 in the settings give 0.4 for the group.
float SoundManager::BgmVolume() const { return SoundVolume() * Common::Setting().SettingData.BgmVolume; }
float SoundManager::SeVolume() const { return SoundVolume() * Common::Setting().SettingData.SeVolume; }
float SoundManager::VoiceVolume() const { return SoundVolume() * Common::Setting().SettingData.VoiceVolume; }

bool SoundManager::IsMute() const { return !Common::Setting().SettingData.SoundOn; }
bool SoundManager::IsMuteBgm() const { return IsMute() || !Common::Setting().SettingData.BgmOn; }
bool SoundManager::IsMuteSe() const { return IsMute() || !Common::Setting().SettingData.SeOn; }
bool SoundManager::IsMuteVoice() const { return IsMute() || !Common::Setting().SettingData.VoiceOn; }

void SoundManager::SetIsMute(bool isMute) {
  Common::Setting().SettingData.SoundOn = !isMute;
  Common::Setting().SettingSet();
  ApplyMute();
}

engine::Ref<MovieManager> SoundManager::Movie() {
  auto movie = engine::As<MovieManager>(Find("MovieManager"));
  return movie && movie->Initialized ? movie : nullptr;
}

void SoundManager::ApplyVolume() {
  _bgm->SetMasterVolume(BgmVolume());
  _se->SetMasterVolume(SeVolume());
  _voice->SetMasterVolume(VoiceVolume());
  // The movie follows the music and gets the group's volume after clamping, while the values
  // stored below are the plain products.
  if (auto movie = Movie()) movie->SetVolume(_bgm->MasterVolume());
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  prefs.SetLocalBgmVolume(BgmVolume());
  prefs.SetLocalSeVolume(SeVolume());
  prefs.SetLocalVoiceVolume(VoiceVolume());
  ApplyMute();
}

void SoundManager::ApplyMute() {
  _bgm->SetIsMute(IsMuteBgm());
  _se->SetIsMute(IsMuteSe());
  _voice->SetIsMute(IsMuteVoice());
  if (auto movie = Movie()) movie->SetMute(IsMuteBgm());
  PlayerPrefsManager& prefs = Common::PlayerPrefs();
  prefs.SetIsMuteLocalBgm(IsMuteBgm());
  prefs.SetIsMuteLocalSe(IsMuteSe());
  prefs.SetIsMuteLocalVoice(IsMuteVoice());
  _onApplyMute.Next();
}

void SoundManager::ResetVolume() {
  for (const engine::Ref<SoundGroup>& group : {_bgm, _se, _voice}) group->ResetVolume();
  if (auto movie = Movie()) movie->SetVolume(_bgm->MasterVolume());
}

// Loading

void SoundManager::Load(const std::string& resourceName, engine::Callback callback) {
  static const std::regex adultOnly("--r--");
  // The callback also comes for an empty or skipped name and after an error. It means that the
  // attempt is over, not that the sheet can play: the loader still has to complete it in a frame
  // of its own.
  if (resourceName.empty() || IsOfOtherEdition(resourceName, adultOnly)) return callback();
  // Entered before the request goes out, so that an answer that comes at once finds the name to
  // erase.
  _requested.insert(resourceName);
  if (_isLocal) return LoadLocal(resourceName, "", callback);
  auto finish = [=, this](const std::string& bytes, const std::string& error) {
    if (!error.empty()) LogUtility::LogError(error);
    FinishLoad(resourceName, error.empty() ? std::optional(bytes) : std::nullopt, "", callback);
  };
  Common::Delvo().LoadResource(resourceName + AcbFileExtension, {*this, finish});
}

void SoundManager::LoadLocal(const std::string& cueSheetName, const std::string& awbFilePath,
                             engine::Callback callback) {
  // A missing file only ends the stream.
  auto acbFile = std::make_shared<std::optional<std::string>>();
  // `acbFile` is shared because the bytes arrive in one handler and are used in another. If it is
  // still empty at the end, FinishLoad() passes the loader by.
  auto finish = [=, this] { FinishLoad(cueSheetName, *acbFile, awbFilePath, callback); };
  Common::Delvo()
      .LoadLocalSound(cueSheetName + AcbFileExtension)
      .Subscribe(
          *this, [acbFile](const std::string& bytes) { *acbFile = bytes; },
          [finish](const std::exception_ptr&) { finish(); }, finish);
}

void SoundManager::FinishLoad(const std::string& cueSheetName, const std::optional<std::string>& acbFile,
                              const std::string& awbFilePath, const engine::Callback& callback) {
  // Erased and handed to the loader in one go, so no check between frames misses the name in both
  // places. Without a file it is in neither from now on, and the waits for it end.
  _requested.erase(cueSheetName);
  if (acbFile) _loader->LoadCueSheet(cueSheetName, *acbFile, awbFilePath);
  callback();
}

void SoundManager::LoadVoice(const std::string& cueSheetName, bool, engine::Callback callback) {
  static const std::regex adultOnly("(--r$)|(--Rpart--)|(--r--)");
  if (IsOfOtherEdition(cueSheetName, adultOnly)) return callback();
  if (std::ranges::count(_voiceCueSheetNameList, cueSheetName) == 0) _voiceCueSheetNameList.push_back(cueSheetName);
  std::string acbName = cueSheetName + AcbFileExtension, awbName = cueSheetName + AwbFileExtension;
  // A voice needs its stream file as well. One without a URL is turned down before it enters
  // _requested, so a wait for it ends instead of staying open.
  if (engine::AssetKit::ResourceUrl(awbName).empty()) {
    LogUtility::LogError(awbName + " is not managed delvo.");
    return callback();
  }
  _requested.insert(cueSheetName);
  if (_isLocal) return LoadLocal(cueSheetName, Common::LocalResources().GetSoundStoragePath(awbName), callback);
  auto queue = [=, this](const std::string& bytes, const std::string& error) {
    auto acbFile = error.empty() ? std::optional(bytes) : std::nullopt;
    // Voices that arrive together are not handed over together: each waits in the queue for a
    // frame of its own, and its name stays in _requested until then.
    _lazeLoadVoiceTaskQueue.push_back(
        [=, this] { FinishLoad(cueSheetName, acbFile, engine::AssetKit::CachePath(awbName), callback); });
  };
  Common::Delvo().LoadVoiceFromCacheOrDownload(acbName, awbName, {*this, queue});
}

bool SoundManager::IsLoadedVoice(const std::string& cueSheetName) const { return _loader->IsComplete(cueSheetName); }
void SoundManager::UnloadAllCueSheet() { _loader->RemoveAllCueSheet(); }
void SoundManager::UnloadAllCueSheetSafe() { _loader->RemoveAllCueSheetSafe(); }

void SoundManager::UnloadVoiceCueSheets() {
  // The list is emptied as it is read. RemoveCueSheet() is called directly, so resident sheets go
  // as well.
  for (const std::string& name : std::exchange(_voiceCueSheetNameList, {})) _loader->RemoveCueSheet(name);
}

// Tables and the mixer's values

std::string SoundManager::GetResourceName(const std::string& location) const {
  auto row = _jukeBoxStore ? _jukeBoxStore->GetSoundData(location) : std::nullopt;
  return row ? row->Resouce : "";
}

std::optional<JukeBox::SoundData> SoundManager::GetVoiceResourceName(const std::string& location) const {
  return _voiceJukeBoxStore ? _voiceJukeBoxStore->GetSoundData(location) : std::nullopt;
}

bool SoundManager::ContainsJukeboxLocation(const std::string& location) const {
  return _jukeBoxStore && _jukeBoxStore->ContainsLocation(location);
}

bool SoundManager::ContainsVoiceJukeboxLocation(const std::string& location) const {
  return _voiceJukeBoxStore && _voiceJukeBoxStore->ContainsLocation(location);
}

float SoundManager::GetGameVariable(const std::string& variableName) const {
  return engine::Sound::GameVariable(variableName);
}
void SoundManager::SetGameVariable(const std::string& variableName, float newValue) {
  engine::Sound::SetGameVariable(variableName, newValue);
}
void SoundManager::SetCategoryVolume(const std::string& categoryName, float volume) {
  // A volume of 1.5 is passed on as 1, and one below zero as 0.
  engine::Sound::SetCategoryVolume(categoryName, engine::Clamp(volume, 0.0f, 1.0f));
}
float SoundManager::GetCatergoryVolume(const std::string& categoryName) const {
  return engine::Sound::CategoryVolume(categoryName);
}

}  // namespace Corvane::Framework
