#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <set>
#include <utility>

#include "engine/app/Frame.h"
#include "engine/audio/Sound.h"
#include "engine/audio/SoundSource.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/object/SceneObject.h"
#include "engine/testing/Road.h"
#include "game/audio/SoundManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "tools/road/RoadWorld.h"
#include "tools/sound/Score.h"

namespace {

// Hears what a player would, once a frame, and reports as an error what would spoil an evening.
class Listener {
public:
  void Listen() {
    CheckPeak();
    std::map<std::string, int> counts;
    std::vector<engine::Ref<engine::SoundSource>> begun;
    engine::Ref<engine::SoundSource> music;
    for (const engine::Ref<engine::SoundSource>& source : Sources()) {
      if (source->Status() != engine::SoundStatus::Playing || source->IsPaused() || source->Volume() <= 0) continue;
      if (ScoreOf(source->Cue()).IsMusic()) {
        music = source;
        continue;
      }
      if (++counts[source->Cue()] > MostEqual) Report(source->Cue() + " sounds more than twice at once");
      double before = std::exchange(_times[source.Get()], source->Time());
      if (source->Time() < before || before == 0) begun.push_back(source);
    }
    if (!music) return;
    for (const engine::Ref<engine::SoundSource>& source : begun) CheckHarmony(*source, *music);
  }

private:
  static constexpr int MostEqual = 2;

  // Not of the whole scene, which takes long to search in each frame.
  std::vector<engine::Ref<engine::SoundSource>> Sources() {
    if (!_sound) _sound = engine::FindFirst<Corvane::Framework::SoundManager>();
    if (!_sound) return {};
    return _sound->SceneObject()->GetBelow<engine::SoundSource>();
  }

  // The limiter keeps the sum at full scale, and pushes the music down with all the rest.
  void CheckPeak() {
    constexpr float fullScale = 0.995f;
    if (float& volume = Common::Setting().SettingData.SoundVolume; volume < 1) {
      volume = 1;
      Common::Sound().ApplyVolume();
    }
    if (std::ranges::none_of(engine::Sound::Rendered(), [](float s) { return std::abs(s) >= fullScale; })) return;
    if (std::exchange(_isOverReported, true)) return;
    std::string cues;
    for (const engine::Ref<engine::SoundSource>& source : Sources()) {
      if (source->Status() == engine::SoundStatus::Playing && source->Volume() > 0) cues += " " + source->Cue();
    }
    Report("these together go beyond full scale:" + cues);
  }

  void CheckHarmony(const engine::SoundSource& source, const engine::SoundSource& music) {
    std::string note = ScoreOf(music.Cue()).ForeignNoteOf(ScoreOf(source.Cue()), music.Time());
    if (!note.empty()) Report(source.Cue() + " holds " + note + ", which is foreign to " + music.Cue());
  }

  void Report(const std::string& fault) {
    if (_reported.insert(fault).second) engine::Log::Error("one hears that " + fault);
  }

  const content::Score& ScoreOf(const std::string& cue) {
    auto found = _scores.find(cue);
    if (found != _scores.end()) return found->second;
    auto text = _texts.find(cue);
    return _scores[cue] = text == _texts.end() ? content::Score() : content::Score(content::ReadTune(text->second));
  }

  const std::map<std::string, std::string> _texts = content::Score::Texts(engine::Paths::Project() + "/content/Sound");
  std::map<std::string, content::Score> _scores;
  engine::Ref<Corvane::Framework::SoundManager> _sound;
  std::map<const engine::SoundSource*, double> _times;
  std::set<std::string> _reported;
  bool _isOverReported = false;
};

std::unique_ptr<Listener> listener;
const engine::detail::FrameStep listening(engine::detail::Moment::Present, [] {
  if (listener) listener->Listen();
});

const engine::RoadWords listeningWords{
    {"listen",
     [](engine::Player&) {
       listener = std::make_unique<Listener>();
       RoadWorld::Current().RestartGameAloud();
     }},
};

}  // namespace
