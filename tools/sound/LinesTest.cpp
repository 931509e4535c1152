/*
 * Follows spoken lines from written text to kana, to syllables and their pitch, and then through
 * the voice sheets of stories and cards. The readings, the bundles and the juke box come from the
 * project's own content, so a change of content alone can make these tests fail.
 */
#include "tools/sound/Lines.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "engine/files/Paths.h"
#include "engine/text/Utf16.h"
#include "tools/content/ReadFile.h"
#include "tools/sound/VoiceSheets.h"

namespace content {
namespace {

std::filesystem::path Content() { return engine::Paths::Project() + "/content"; }

// Read at the first call and then shared by the tests.
const Readings& Usual() {
  static const Readings readings(ReadFile(Content() / "Sound/readings.csv"));
  return readings;
}

TEST(Lines, TextsAreReadAsOneSaysThem) {
  // In the expected kana a | starts a new word where no punctuation does, as before a kanji or
  // katakana that follows hiragana. ClausesOf takes it as the start of a word without ending the
  // clause. The particles は, へ and を turn into わ, え and お, but the は of あはは and はじまり stays.
  const std::pair<const char*, const char*> cases[] = {
      {"灯り守さん、今日はどこへ？", "あかりもりさん、きょうわどこえ？"},
      {"練習したら、習えるよ。", "れんしゅうしたら、ならえるよ。"},  // a kanji among others, and alone
      {"いろははランプを見た", "いろはわ|らんぷお|みた"},
      {"人々がパーティーへ", "ひとびとが|ぱーてぃーえ"},
      {"花のお茶の話に、あはは！", "はなの|おちゃの|はなしに、あはは！"},
      {"つづきは、お祭りのはじまり", "つづきわ、おまつりのはじまり"},
      {"えへへ、「うん」は？", "えへへ、「うん」わ？"},
  };
  for (auto& [text, kana] : cases) EXPECT_EQ(engine::FromUtf16(Usual().KanaOf(text)), kana);
}

// Writes a slash before an untied note, which is the first of a clause. The y is left out before i
// because AddKana marks each consonant with a plain i as soft: き is "ki", but きょ is "kyo".
// Whispering does not show.
std::string SyllablesOf(const Tune& tune) {
  std::string syllables;
  for (const Note& note : tune.Notes) {
    if (!note.IsTied && !syllables.empty()) syllables += "/ ";
    if (note.Said.Consonant) syllables += note.Said.Consonant;
    if (note.Said.IsSoft && note.Said.Vowel != 'i') syllables += 'y';
    syllables += note.Said.Vowel;
    syllables += ' ';
  }
  return syllables;
}

TEST(Lines, OneHearsThemToTheirEnd) {
  // A q is the shut mouth of っ. Some vowels are added by Say: "わ～ー！" gives "wa", an "a" for ー and
  // another because it is sung. "……。" has no words, so it becomes a hum, held once more because it
  // trails off.
  const std::pair<const char*, const char*> cases[] = {
      {"きょうは、パーティー。", "kyo o wa / pa a ti i "},
      {"ちょっと待って！", "tyo q to ma q te "},
      {"……。", "n n "},
      {"わ～ー！", "wa a a "},
      {"見つけた！　こっちに来て、早く早く、もう待てないよ！",
       "mi tu ke ta / ko q ti ni ki te / ha ya ku ha ya ku / mo o ma te na i yo "},
      {"町いちばんの\nランプ", "ma ti i ti ba n no ra n pu "},
  };
  for (auto& [text, syllables] : cases) {
    EXPECT_EQ(SyllablesOf(SayLine(Instrument::Iroha, text, Usual())), syllables) << text;
  }
}

TEST(Lines, AQuestionRisesAndAYawnSinks) {
  // Compares the last two notes. In "行くの？" the added vowel goes from 1.05 to 6 half tones, which
  // with Ao's range of 0.7 is a ratio of about 1.22. The yawn goes from -3.6 to -5, about 0.945,
  // so little is left below the limit of 0.95. A plain sentence gets no added vowel, so there の is
  // measured against く.
  auto lastStep = [](const char* text) {
    const std::vector<Note> notes = SayLine(Instrument::Ao, text, Usual()).Notes;
    return notes.back().Frequency / notes[notes.size() - 2].Frequency;
  };
  EXPECT_GT(lastStep("行くの？"), 1.1);
  EXPECT_LT(lastStep("行くの。"), 1);
  EXPECT_LT(lastStep("ねむいの……"), 0.95);
}

TEST(Lines, AStoryGetsAVoiceForEachLine) {
  VoiceSheets voices;
  const std::string script =
      "[message Name=いろは Voice=episode--voice--iroha Text=おはよう、\\n<color\\=#fff>みんな</color>！ Close=true]\n"
      "[message Text=ね。 Voice=episode--voice--ao]\n"
      "[message Voice=episode--voice--ao@episode--voice--ao@0.3 Text=あ]\n"  // somebody chose it
      "[message Text=かぜの音。]\n[voiceplay CueSheetName=episode--voice--ao]\n";
  // The number in a cue counts the voiced lines of the story, not those of one speaker, hence
  // ao_2. A voice with a cue of its own, a message without a voice and other commands stay as they
  // were.
  EXPECT_EQ(
      voices.AddStory("episode--main--1_1", script),
      "[message Name=いろは Voice=story--voice--main--1_1@iroha_1 Text=おはよう、\\n<color\\=#fff>みんな</color>！ "
      "Close=true]\n"
      "[message Text=ね。 Voice=story--voice--main--1_1@ao_2]\n"
      "[message Voice=episode--voice--ao@episode--voice--ao@0.3 Text=あ]\n"
      "[message Text=かぜの音。]\n[voiceplay CueSheetName=episode--voice--ao]\n");
  const auto& lines = voices.All().at("story--voice--main--1_1");
  // The chosen voice adds no line, so there are two. It has to stop here if not, since both are
  // accessed below.
  ASSERT_EQ(lines.size(), 2u);
  EXPECT_EQ(lines[0].Text, "おはよう、\nみんな！ ");
  EXPECT_EQ(lines[1].Speaker, Instrument::Ao);
}

// The gacha's juke box names them by their texts.
TEST(Lines, ADrawnCardSpeaksALineOfItsGirl) {
  VoiceSheets voices;
  voices.AddWorld(Content() / "Server/World");
  const std::string jukeBox = ReadFile(Content() / "Resources/ScriptableObject/GachaVoiceJukeBox.xml");
  int draws = 0;
  for (size_t place = 0; (place = jukeBox.find("Resouce=", place)) != jukeBox.npos; draws++) {
    // Returns what stands between the next two quotes and leaves place behind them. So the first
    // call gives the sheet, the second the cue, and the search for the next draw goes on from
    // there.
    auto next = [&] {
      const size_t start = jukeBox.find('"', place) + 1;
      place = jukeBox.find('"', start) + 1;
      return jukeBox.substr(start, place - 1 - start);
    };
    const std::string sheet = next(), cue = next();
    ASSERT_TRUE(voices.All().contains(sheet)) << sheet;
    // Exactly one: a missing text and one that occurs twice in its sheet both fail.
    EXPECT_EQ(std::ranges::count(voices.All().at(sheet), cue, &VoiceSheets::Line::Cue), 1) << sheet << ": " << cue;
  }
  // Without a draw the loop would check nothing and the test would pass.
  EXPECT_GT(draws, 0);
}

// Who adds a text with a new kanji adds its reading to content/Sound/readings.csv.
TEST(Lines, EveryKanjiThatIsSpokenHasAReading) {
  VoiceSheets voices;
  for (const auto& file : std::filesystem::directory_iterator(Content() / "Assets/Bundles")) {
    // Only the lines that AddStory collects matter here; the script it returns is dropped.
    if (file.path().extension() == ".txt") voices.AddStory(file.path().stem(), ReadFile(file.path()));
  }
  voices.AddWorld(Content() / "Server/World");
  EXPECT_GT(voices.All().size(), 12u);
  for (const auto& [sheet, lines] : voices.All()) {
    for (const VoiceSheets::Line& line : lines) {
      std::u16string unknown;
      Usual().KanaOf(line.Text, &unknown);
      EXPECT_EQ(engine::FromUtf16(unknown), "") << sheet << ": " << line.Text;
      // In seconds, with pauses. At Iroha's 0.112 for a syllable that is room for about 80 of
      // them, less the pauses.
      EXPECT_LT(SayLine(line.Speaker, line.Text, Usual()).Length, 9) << sheet << ": " << line.Text;
    }
  }
}

}  // namespace
}  // namespace content
