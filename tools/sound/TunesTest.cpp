/*
 * Holds what one hears against limits in numbers. One test decodes the cues of the built content
 * as the mixer plays them, so it sees what compression does and needs that content to be there.
 * The others read tunes, from the project's folder or written in the test, and look at their notes
 * or at the sound made from them. Small helpers filter, measure and compare, on pairs of left and
 * right.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <span>
#include <stdexcept>

#include "engine/assets/AssetIndex.h"
#include "engine/audio/SheetContent.h"
#include "engine/audio/Vorbis.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "tools/sound/Instruments.h"
#include "tools/sound/Loudness.h"
#include "tools/sound/Score.h"
#include "tools/sound/Synthesizer.h"

namespace content {
namespace {

constexpr double MusicLoudness = -24;  // LUFS; what one speaks over lies lower, a boss higher

// What small speakers give.
std::vector<float> WithoutBass(std::vector<float> samples) {
  constexpr double lowest = 280;
  // A Butterworth high pass of second order by the bilinear transform; the tangent puts its edge
  // at 280 Hz in spite of the sampling.
  const double w = std::tan(std::numbers::pi * lowest / SoundRate), norm = 1 / (1 + std::numbers::sqrt2 * w + w * w);
  // Passes 0 and 2 take the left side, 1 and 3 the right, so both are filtered twice: 6 dB less at
  // 280 Hz, and about 24 dB less for each octave further down. The state begins at zero in each
  // pass.
  for (int pass = 0; pass < 4; pass++) {
    double first = 0, second = 0;
    for (size_t i = pass % 2; i < samples.size(); i += 2) {
      double in = samples[i], out = norm * in + first;
      first = -2 * norm * in - 2 * (w * w - 1) * norm * out + second;
      second = norm * in - (1 - std::numbers::sqrt2 * w + w * w) * norm * out;
      samples[i] = static_cast<float>(out);
    }
  }
  return samples;
}

// What a meter shows for a decoded cue.
struct Meter {
  Loudness Heard;
  double Peak = 0;
  double SeamStep = 0;   // from the last sample to the one where the loop goes on
  double UsualStep = 0;  // the largest in the hundredth of a second before and after it

  // The loop start counts pairs, the indices below count single values, so it is doubled. The
  // samples must last longer than a hundredth of a second, or the places before the end would fall
  // below 0.
  Meter(const std::vector<float>& samples, size_t loopStart) : Heard(samples) {
    constexpr size_t nearby = 2 * SoundRate / 100;
    for (float sample : samples) Peak = std::max<double>(Peak, std::abs(sample));
    auto stepAt = [&](size_t i) -> double {
      // To the next value of the same side, two further on; from the last pair, to the pair at the
      // loop start.
      return std::abs(samples[i] - samples[i + 2 < samples.size() ? i + 2 : 2 * loopStart + i % 2]);
    };
    for (size_t side : {0, 1}) {
      size_t last = samples.size() - 2 + side, first = 2 * loopStart + side;
      SeamStep = std::max(SeamStep, stepAt(last));
      for (size_t i = 2; i < nearby; i += 2) UsualStep = std::max({UsualStep, stepAt(last - i), stepAt(first + i)});
    }
  }
};

bool HoldsAny(const std::string& name, std::initializer_list<const char*> parts) {
  return std::ranges::any_of(parts, [&](const char* part) { return name.find(part) != name.npos; });
}
// What the hundredth time must not hurt.
bool IsTouch(const std::string& name) { return HoldsAny(name, {"mouse_hover", "button_", "pop_up_", "transitions"}); }
bool IsBlow(const std::string& name) {
  // A name with "voice" is no blow, even if it holds one of the words below.
  return name.find("voice") == name.npos &&
         HoldsAny(name, {"hit", "battle_spell", "battle_charge", "battle_breath", "barrier_damage", "fatal"});
}

// Pairs (left, right), as the mixer plays them.
std::vector<float> SamplesOf(const engine::detail::SoundClip& clip) {
  std::vector<int16_t> values;
  if (clip.Stream) {
    engine::VorbisReader reader(clip.Stream->Bytes, 2);
    reader.Seek(clip.Stream->Start);
    values.resize(2 * std::llround(clip.Length * SoundRate));
    values.resize(reader.Read(values));
  } else {
    values = clip.Samples->Values;
  }
  const size_t sides = clip.Stream || clip.Samples->Channels == 2 ? 1 : 2;  // that a value is heard on
  // A single channel is heard on both sides, so each gets √½ of it, about 0.71: the two together
  // have the power of one.
  const float factor = sides == 1 ? 1 / 32767.0f : std::numbers::sqrt2_v<float> / 2 / 32767;
  std::vector<float> samples(sides * values.size());
  float* sample = samples.data();
  for (const int16_t value : values) {
    for (size_t side = 0; side < sides; side++) *sample++ = factor * value;
  }
  return samples;
}

TEST(Tunes, AllKeepToTheLimits) {
  const std::string folder = engine::Paths::BuiltContent() + "/Assets/";
  const auto index = engine::AssetIndex::Read(*engine::ReadText(folder + "index.csv"));
  int pieces = 0;
  for (const engine::AssetEntry& entry : index.Entries()) {
    if (!entry.Name.ends_with(".acb")) continue;
    const std::string name = entry.Name.substr(0, entry.Name.size() - 4),
                      sheet = *engine::ReadBytes(folder + entry.Address);
    // Where there is a file for the samples they are read from it, else they follow the first line
    // of the cue sheet.
    auto* stream = index.Find(engine::AssetKind::Resource, name + ".awb");
    const engine::detail::SheetContent decoded(
        engine::ReadCueSheetHeader(sheet),
        stream ? *engine::ReadBytes(folder + stream->Address) : sheet.substr(sheet.find('\n') + 1));
    for (auto& [cue, clip] : decoded.Clips) {
      SCOPED_TRACE(name + ": " + cue);
      const std::vector<float> samples = SamplesOf(*clip);
      const Meter meter(samples, std::lround(clip->LoopStart * SoundRate));
      EXPECT_LT(meter.Peak, 0.6);
      if (clip->LoopEnd > 0) {
        constexpr double hidden = 0.004;  // compression is that rough, which music covers
        EXPECT_LT(meter.SeamStep, meter.UsualStep + hidden) << "a click at the seam";
        // The other loops are those of the developers' samples.
        if (!name.starts_with("sound_")) continue;
        pieces++;
        EXPECT_NEAR(meter.Heard.Mean, MusicLoudness - 1, 2.2);
      } else if (IsTouch(name)) {
        // A touch stays below −19 LUFS, where the other effects begin; those end at −12.
        EXPECT_LT(meter.Heard.Loudest, MusicLoudness + 5);
        EXPECT_LT(clip->Length, 2);
      } else {
        EXPECT_GT(meter.Heard.Loudest, MusicLoudness + 5);
        EXPECT_LT(meter.Heard.Loudest, MusicLoudness + 12);
        if (IsBlow(name)) EXPECT_GT(Loudness(WithoutBass(samples)).Loudest, MusicLoudness + 5) << "mute on a laptop";
      }
    }
  }
  // Without this, an index that holds no music would pass.
  EXPECT_GT(pieces, 0);
}

TEST(Tunes, OneHearsWhatIsHeavyAndWhatHelps) {
  const std::map<std::string, std::string> texts = Score::Texts(engine::Paths::Project() + "/content/Sound");
  auto loudnessOf = [&](const std::string& cue) { return Loudness(Render(ReadTune(texts.at(cue)))).Loudest; };
  const double help = std::max(loudnessOf("battle_heal"), loudnessOf("battle_buff"));
  for (const std::string element : {"neutral", "fire", "water", "thunder", "light", "dark"}) {
    const double blow = loudnessOf("battle_hit_" + element);
    EXPECT_GT(loudnessOf("battle_spell_" + element), blow + 2) << element;
    EXPECT_LT(help, blow - 0.4) << element;
  }
}

TEST(Tunes, ABlowIsOnlyAsLoudAsTheMusicWhenWhoIsHitCries) {
  constexpr size_t cry = 2 * SoundRate * 23 / 100;  // the samples before it, of both sides
  int blows = 0;
  for (auto& [cue, text] : Score::Texts(engine::Paths::Project() + "/content/Sound")) {
    if (!cue.starts_with("battle_hit_")) continue;
    blows++;
    const std::vector<float> samples = WithoutBass(Render(ReadTune(text)));
    // The first 0.23 s may be loud; after them no moment may reach −24 LUFS on small speakers. The
    // tunes have to last longer than that, as subspan does not check it.
    EXPECT_LT(Loudness(std::span(samples).subspan(cry)).Loudest, MusicLoudness) << cue;
  }
  EXPECT_GT(blows, 0);
}

TEST(Tunes, NobodyStrikesOrCriesInPainTwiceToOneMelody) {
  std::map<std::pair<std::string, std::vector<double>>, std::string> cues;  // by the kind of call and its notes
  for (auto& [cue, text] : Score::Texts(engine::Paths::Project() + "/content/Sound")) {
    const std::vector<Note> notes = ReadTune(text).Notes;
    if (!HoldsAny(cue, {"_strike_", "_hit_"}) || notes.empty() || !IsVoice(notes.front().Player)) continue;
    std::vector<double> melody;
    for (const Note& note : notes) melody.push_back(note.Frequency);
    // The key is the name up to its last underscore, "battle_hit" for "battle_hit_fire", with the
    // frequencies in order; rhythm and volume do not count. If it is taken, try_emplace keeps the
    // first cue, which the message names.
    const auto [same, isNew] = cues.try_emplace({cue.substr(0, cue.rfind('_')), melody}, cue);
    EXPECT_TRUE(isNew) << cue << " sounds like " << same->second;
  }
  EXPECT_FALSE(cues.empty());
}

TEST(Tunes, ALaptopHasTheBeatAndNoTwoStrokesAreEqual) {
  for (const std::string stroke : {"kick 1 0 d2", "kick 1 0 g2", "snare 1 0 a3"}) {
    SCOPED_TRACE(stroke);
    // The count sticks to the last word, so "d2*2" gives two notes alike in pitch, length and
    // volume; what else they carry, such as Chance, has to make them differ.
    const std::vector<Note> notes = ReadTune(stroke + "*2\n").Notes;
    std::vector<float> both;  // sides
    for (float sample : Play(notes[0])) both.insert(both.end(), 2, sample);
    EXPECT_GT(Loudness(WithoutBass(both)).Loudest, Loudness(both).Loudest - 13);
    EXPECT_NE(Play(notes[0]), Play(notes[1]));
  }
}

TEST(Tunes, OneSpeaksOnFromSyllableToSyllable) {
  // At this tempo a beat is a second, so the second syllable begins at 0.2 s. Without space no
  // echo fills a gap between the two.
  const std::vector<float> samples = Render(ReadTune("tempo 60\nspace 0\niroha 1 0 a e4:0.2 o e4:0.2\n"));
  auto loudnessAt = [&](double time) {
    auto from = samples.begin() + 2 * static_cast<int>(time * SoundRate);
    return Loudness({from, from + 2 * SoundRate / 50}).Mean;
  };
  // The window of 0.02 s from 0.19 s on spans the border between the syllables, and may be less
  // than 3 below the middle of the first.
  EXPECT_GT(loudnessAt(0.19), loudnessAt(0.1) - 3);
}

std::map<std::string, Tune> Pieces() {
  std::map<std::string, Tune> pieces;
  for (auto& [name, text] : Score::Texts(engine::Paths::Project() + "/content/Sound")) {
    if (name.starts_with("sound_bgm")) pieces[name] = ReadTune(text);
  }
  // Otherwise the tests that loop over the pieces would pass without any.
  if (pieces.empty()) throw std::runtime_error("there is no music");
  return pieces;
}

// How much of the first half comes again in the second, by whatever instrument.
double RepetitionOf(const Tune& tune) {
  constexpr double near = 0.02;  // seconds
  const double half = (tune.Length - tune.Intro) / 2, middle = tune.Intro + half;
  auto isAgain = [&](const Note& note) {
    return std::ranges::any_of(tune.Notes, [&](const Note& other) {
      double octaves = std::log2(other.Frequency / note.Frequency);
      // Half the loop later within 0.02 s, and whole octaves apart: 220 and 440 Hz give a log2 of
      // 1 and count as the same.
      return std::abs(other.Start - note.Start - half) < near && std::abs(octaves - std::round(octaves)) < 0.01;
    });
  };
  int all = 0, again = 0;
  for (const Note& note : tune.Notes) {
    if (!Score::HasPitch(note.Player) || note.Start < tune.Intro || note.Start >= middle) continue;
    all++;
    again += isAgain(note);
  }
  // 7 of 10 notes give 0.7. Without a note to count this is 0/0, not a number, and the comparison
  // with the limit fails.
  return double(again) / all;
}

TEST(Tunes, TheSecondHalfOfAPieceIsNotTheFirstWithOtherInstruments) {
  for (auto& [name, tune] : Pieces()) EXPECT_LT(RepetitionOf(tune), 0.8) << name;
}

TEST(Tunes, EveryPieceCarriesTheNotesOfTheEffectsAtAnyTime) {
  constexpr double mostForeign = 0.1;  // of a piece, for a look into another key
  for (auto& [name, tune] : Pieces()) {
    const Score piece(tune);
    for (const std::string note : {"d4", "e4", "g4", "a4"}) {
      const Score effect(ReadTune("tempo 60\nclarinet 1 0 " + note + '\n'));
      int foreign = 0;
      // Tried at each whole second: a piece of 120 s must have fewer than 12 where the note is
      // foreign.
      for (int time = 0; time < tune.Length; time++) foreign += !piece.ForeignNoteOf(effect, time).empty();
      EXPECT_LT(foreign, mostForeign * tune.Length) << name << ": " << note;
    }
  }
}

}  // namespace
}  // namespace content
