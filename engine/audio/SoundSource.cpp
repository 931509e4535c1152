/*
 * Starts a cue as a voice of the present output and reports on it. Start stops the old sound,
 * looks the clip up, brings the settings up to date and keeps the new voice; from then on changes
 * reach it through Apply. Without a voice, _silentStatus tells a stop from a failed start.
 */
#include "engine/audio/SoundSource.h"

#include "engine/app/App.h"
#include "engine/audio/CueSheet.h"
#include "engine/audio/HeardSounds.h"
#include "engine/audio/Playback.h"
#include "engine/audio/Sound.h"
#include "engine/audio/Voice.h"

namespace engine {

REGISTER(SoundSource);

namespace {

std::map<std::string, size_t> startsOfCues;
const App::OnShutdown resetStarts([] { startsOfCues.clear(); });

double NextEntry(const std::string& cue, const std::vector<double>& entries) {
  // Counts by cue name for all sources together: with entries 0 and 3, three starts begin at 0, 3
  // and 0.
  return entries.empty() ? 0 : entries[startsOfCues[cue]++ % entries.size()];
}

}  // namespace

SoundStatus SoundSource::Status() const {
  if (!_voice) return _silentStatus;
  return _voice->HasEnded() ? SoundStatus::Ended : SoundStatus::Playing;
}

double SoundSource::Time() const { return _voice ? _voice->Time() : 0; }

Ref<Playback> SoundSource::Start() {
  Stop();
  Ref<CueSheet> sheet = Sound::FindSheet(_sheet);
  auto clip = sheet ? sheet->Clip(_cue) : nullptr;
  if (!clip) {
    _silentStatus = SoundStatus::Ended;
    return {};
  }
  Update({});
  _voice = detail::Output().Start(clip, *_settings, NextEntry(_cue, clip->Entries));
  // Again, now that there is a voice: the Apply in Update only filled the settings, and OnAudible
  // needs a voice.
  Apply();
  return new Playback(_voice);
}

void SoundSource::OnAudible() { detail::NoteHeard({_sheet, _cue}); }

void SoundSource::Stop() {
  Silence();
  _silentStatus = SoundStatus::Stopped;
}

void SoundSource::SetControl(const std::string& name, float value) {
  _settings->Controls[name] = value;
  Apply();
}
void SoundSource::SetSelector(const std::string& selector, const std::string& label) { _selectors[selector] = label; }
void SoundSource::Update(const Ref<Playback>&) {
  _settings->Selectors = _selectors;
  Apply();
}
void SoundSource::SetCategory(const std::string& name) {
  _settings->Category = name;
  Apply();
}

}  // namespace engine
