/*
 * Reads the texts of three folders of the project line by line and reports where wording or
 * punctuation breaks the rules. The fixture collects the lines with a character outside ASCII
 * before each test, and the tests go through them. The rules on words come from two tables in
 * content/Words.md, so a new row there is checked without a change here; those on signs stand in
 * the second test. A finding is reported with its file and line and does not stop the test, so one
 * run goes through all lines.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <sstream>

#include "engine/files/Files.h"
#include "engine/files/Paths.h"

namespace fs = std::filesystem;

namespace {

// content/Words.md says how the game speaks. What a program can check of it is checked here, in all that players read.
class WordsTest : public testing::Test {
protected:
  struct Rule {
    std::string Word, Instead;
    std::vector<std::string> Allowed;  // longer ones that hold it
  };
  struct Line {
    std::string File, Text;
    int Number;
    bool IsOfStory, IsOfContent;
  };

  void SetUp() override {
    for (const char* folder : {"content", "game", "server"}) {
      for (auto& entry : fs::recursive_directory_iterator(_project / folder)) {
        if (entry.is_regular_file() && IsRead(entry.path())) AddLines(entry.path());
      }
    }
  }

  // Lists of characters and of forbidden words are no texts.
  static bool IsRead(const fs::path& file) {
    const std::string name = file.filename();
    if (name.ends_with("_characters.txt") || name == "ng_word_list.csv" || name == "readings.csv") return false;
    if (name.ends_with("Test.cpp") || name.ends_with("Test.h") || name.ends_with("Bench.cpp")) return false;
    const std::string kind = file.extension();
    return kind == ".txt" || kind == ".csv" || kind == ".xml" || kind == ".html" || kind == ".svg" || kind == ".cpp" ||
           kind == ".h";
  }

  void AddLines(const fs::path& file) {
    std::istringstream text(*engine::ReadText(file));
    const bool isOfStory = file.filename().string().starts_with("episode--");
    const bool isOfContent = file.string().starts_with((_project / "content").string());
    int number = 0;
    for (std::string line; std::getline(text, line);) {
      number++;
      // In UTF-8 the bytes of a character outside ASCII are all 0x80 or more, so one such byte is
      // enough to keep a line. Source files are taken whole, comments included.
      const bool isJapanese = std::ranges::any_of(line, [](unsigned char c) { return c >= 0x80; });
      if (isJapanese) _lines.push_back({file, line, number, isOfStory, isOfContent});
    }
  }

  // The rows below that heading: the word, what not to write, and in which longer words it may stand.
  std::vector<Rule> RulesBelow(const std::string& heading) const {
    std::istringstream page(*engine::ReadText(_project / "content/Words.md"));
    std::string line;
    while (line != heading && std::getline(page, line)) {
    }
    std::vector<Rule> rules;
    // The table ends at the next heading, whatever its level.
    while (std::getline(page, line) && !line.starts_with("#")) {
      std::vector<std::string> cells;
      std::istringstream row(line);
      for (std::string cell; std::getline(row, cell, '|');) cells.push_back(cell);
      // A row | A | b c | d | splits into an empty cell, A, "b c" and d, and gives two rules, one
      // against b and one against c. The cell of A keeps its spaces, which the message of the test
      // counts on.
      if (cells.size() < 4 || cells[1] == " Word " || cells[1].starts_with("--")) continue;
      for (const std::string& word : Words(cells[2])) rules.push_back({word, cells[1], Words(cells[3])});
    }
    return rules;
  }

  static std::vector<std::string> Words(const std::string& cell) {
    std::istringstream text(cell);
    return {std::istream_iterator<std::string>(text), {}};
  }

  // A word is fine where an allowed longer one covers it: rfind gives the last start at or before
  // the word, and from there the longer one must reach to the word's end. In …… the second sign
  // sits at byte 3; the pair starts at 0 and ends at 6, as that sign does.
  static bool Breaks(const std::string& line, const Rule& rule) {
    for (size_t at = 0; (at = line.find(rule.Word, at)) != line.npos; at += rule.Word.size()) {
      auto holdsIt = [&](const std::string& allowed) {
        const size_t start = line.rfind(allowed, at);
        return start != line.npos && start + allowed.size() >= at + rule.Word.size();
      };
      if (std::ranges::none_of(rule.Allowed, holdsIt)) return true;
    }
    return false;
  }

  // Whether a sentence goes on there without a full space.
  static bool GoesOn(std::string_view rest) {
    // Gives 0 past the end, so a mark that ends the line passes.
    auto lead = [&](size_t at) { return at < rest.size() ? static_cast<unsigned char>(rest[at]) : 0; };
    if (lead(0) == ' ') return lead(1) >= 0x80;  // the next parameter of a story's command is no text
    // These lead bytes of UTF-8 cover U+3000 to U+9FFF: kana and kanji, but also the full space
    // and the brackets, which are let through below.
    const bool isKanaOrKanji = lead(0) >= 0xE3 && lead(0) <= 0xE9;
    auto follows = [&](const char* sign) { return rest.starts_with(sign); };
    return isKanaOrKanji && std::ranges::none_of(std::vector{"　", "」", "』", "】", "、", "。"}, follows);
  }

  const fs::path _project = engine::Paths::Project();
  std::vector<Line> _lines;
};

TEST_F(WordsTest, OneThingHasOneWordAndOneSpelling) {
  const std::vector<Rule> everywhere = RulesBelow("## One word for one thing");
  const std::vector<Rule> onScreens = RulesBelow("## Kanji on screens");
  // A heading that is not found gives no rules, and the test would pass without checking anything.
  ASSERT_FALSE(everywhere.empty() || onScreens.empty());
  for (const Line& line : _lines) {
    for (const std::vector<Rule>* rules : {&everywhere, &onScreens}) {
      if (rules == &onScreens && line.IsOfStory) continue;
      for (const Rule& rule : *rules) {
        if (Breaks(line.Text, rule)) {
          ADD_FAILURE_AT(line.File.c_str(), line.Number) << rule.Word << " is written" << rule.Instead << "here";
        }
      }
    }
  }
}

TEST_F(WordsTest, SignsAreThoseOfTheWholeGame) {
  for (const Line& line : _lines) {
    auto fail = [&](const char* rule) { ADD_FAILURE_AT(line.File.c_str(), line.Number) << rule; };
    for (const char* mark : {"！", "？"}) {
      for (size_t at = 0; (at = line.Text.find(mark, at)) != line.Text.npos;) {
        at += std::strlen(mark);
        if (GoesOn(std::string_view(line.Text).substr(at))) fail("a full space stands between a mark and what follows");
      }
    }
    if (!line.IsOfContent) continue;
    if (Breaks(line.Text, {.Word = "〜", .Allowed = {}})) fail("write ～ in place of 〜");
    if (Breaks(line.Text, {.Word = "…", .Allowed = {"……", "=\"…\""}})) fail("dots come in twos");
  }
}

}  // namespace
