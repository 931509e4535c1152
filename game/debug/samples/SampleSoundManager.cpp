/*
 * Tries the sound service from a layout's buttons. One sheet is loaded on demand, and its cues
 * fill a dropdown whose caption is the current choice; the sheets for voices and switching music
 * are requested at the start. _bgmPlayer holds the music started by KeepBgm, and fades, selectors
 * and StopBgm act on it, doing nothing while it is empty.
 */
#include "game/debug/samples/SampleSoundManager.h"

#include "engine/ui/Slider.h"
#include "game/audio/ISoundPlayer.h"
#include "game/audio/SoundGroup.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/framework/Common.h"
#include "game/widgets/choice/CorvaneDropdown.h"

REGISTER(SampleSoundManager);

namespace {

// Put before a sheet's name only for loading; the loader is asked about a sheet, or told to remove
// it, by the bare name.
const std::string ShippedSounds = "Sound/Android/";
constexpr const char* ListedSheet = "CueSheet_0";
constexpr const char* VoiceSheet = "DemoProj";
constexpr const char* SwitchingMusic = "Bgm_Switch";
constexpr const char* SpineCategory = "Episode_SpineVoice";
constexpr float SampleFadeTime = 2;  // seconds

}  // namespace

void SampleSoundManager::OnStart() {
  // Startup comes before the first use of Common::Sound() here.
  SoundManager::Startup();
  Common::Sound().SetUseStreamingAssets(true);
  for (const char* sheet : {VoiceSheet, SwitchingMusic}) Common::Sound().Loader().LoadCueSheet(ShippedSounds + sheet);
  _category2Slider->OnValue().Subscribe(*this,
                                        [](float volume) { Common::Sound().SetCategoryVolume(SpineCategory, volume); });
}

void SampleSoundManager::LoadCueSheet() {
  Common::Sound().Loader().LoadCueSheet(ShippedSounds + ListedSheet);
  // A second press would otherwise leave two routines waiting for the same sheet.
  _listing.Stop();
  _listing = engine::Start(*this, ListCues());
}

engine::Routine SampleSoundManager::ListCues() {
  // The names are read only after the loader reports the sheet complete, which may take several
  // frames.
  co_await engine::Until([] { return Common::Sound().Loader().IsComplete(ListedSheet); });
  SetCues(Common::Sound().Loader().GetCueNames(ListedSheet));
}

void SampleSoundManager::RemoveCueSheet() {
  // Stopped first, or a routine still waiting could fill the dropdown after the sheet is gone.
  _listing.Stop();
  Common::Sound().Loader().RemoveCueSheet(ListedSheet);
  SetCues({});
}

void SampleSoundManager::SetCues(const std::vector<std::string>& cues) {
  std::vector<DropdownItem> items;
  for (const std::string& cue : cues) items.push_back({cue});
  // ChosenCue reads this caption, so it is cleared before the new list goes in. With no cues it
  // stays empty, and the play buttons do nothing.
  _cueCaption->SetText("");
  _cueListDropdown->UpdateOptionList(items);
  if (!cues.empty()) _cueListDropdown->UpdateOriginValue(0);
}

std::string SampleSoundManager::ChosenCue() const { return _cueCaption->Text(); }

void SampleSoundManager::PlayChosenSe() {
  if (!ChosenCue().empty()) Common::Sound().Se().Play(ListedSheet, ChosenCue());
}

void SampleSoundManager::PlayChosenBgm() {
  if (!ChosenCue().empty()) KeepBgm(ChosenCue());
}

// Ends the music of the previous call first, so that this class holds one player at a time. The
// sheet is found from the cue, which lets listed cues and the switching music share this path.
void SampleSoundManager::KeepBgm(const std::string& cue) {
  StopBgm();
  _bgmPlayer = Common::Sound().Bgm().Play(Common::Sound().Loader().GetCueSheetName(cue), cue);
  if (_bgmPlayer) _bgmPlayer->SetKeep();
}

void SampleSoundManager::StopBgm() {
  // The member is emptied before the player is stopped, so a second call finds nothing to do.
  // SetKeep(false) takes back what KeepBgm set.
  if (auto player = std::exchange(_bgmPlayer, {})) player->SetKeep(false).Stop();
}

void SampleSoundManager::OnFadeIn() {
  if (_bgmPlayer) _bgmPlayer->FadeIn(SampleFadeTime);
}

void SampleSoundManager::FadeOutBgm() {
  if (_bgmPlayer) _bgmPlayer->FadeOut(SampleFadeTime);
}

void SampleSoundManager::OnFadOut() {
  FadeOutBgm();
  StopBgm();
}

void SampleSoundManager::PlayVoice(const std::string& cue, const std::string& category) {
  if (auto player = Common::Sound().PlayLoadedVoice(VoiceSheet, cue)) player->SetCategory(category);
}

void SampleSoundManager::PlayMessageVoice() { PlayVoice("003", "Episode_MessageVoice"); }
void SampleSoundManager::PlaySpineVoice() { PlayVoice("005", SpineCategory); }

void SampleSoundManager::OnPlaySeButton() {
  // The first press gets a player and keeps it; later presses play again on that one. If none was
  // given, the next press tries anew.
  if (_voicePlayer) {
    _voicePlayer->Play();
  } else if ((_voicePlayer = Common::Sound().PlayLoadedVoice(VoiceSheet, "Voice_Random"))) {
    _voicePlayer->SetKeep();
  }
}

void SampleSoundManager::OnPlayBgmButton() {
  // The variable is set before the music starts, and the fade comes last because it needs the
  // player that KeepBgm stores.
  Common::Sound().SetGameVariable("sanvalue", 0.2f);
  KeepBgm(SwitchingMusic);
  OnFadeIn();
}

// Players are stopped before the sheets are removed. RemoveCueSheet also ends a listing that is
// still waiting and empties the dropdown.
void SampleSoundManager::OnStopAll() {
  StopBgm();
  Common::Sound().Se().StopAll();
  Common::Sound().Bgm().StopAll();
  RemoveCueSheet();
  Common::Sound().Loader().RemoveCueSheet(VoiceSheet);
  Common::Sound().UnloadAllCueSheet();
}

// Switches a part of the running music by label, without starting a new player.
void SampleSoundManager::OnSelectBgm1() {
  if (_bgmPlayer) _bgmPlayer->SetSelectorLabel("BGM", "BGM01");
}

void SampleSoundManager::OnSelectBgm2() {
  if (_bgmPlayer) _bgmPlayer->SetSelectorLabel("BGM", "BGM02");
}

void SampleSoundManager::PreDownload(const std::string& name) { Common::Sound().Load(name); }
void SampleSoundManager::Play(const std::string& name) { Common::Sound().PlayBgm(name); }
