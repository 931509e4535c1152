#include <gtest/gtest.h>

#include <cstdio>

#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "tools/content/InParallel.h"
#include "tools/content/ReadFile.h"

namespace fs = std::filesystem;

namespace {

// A copy of the project's content, made anew after something was added to it, and the programs beside it that use it.
class ReadmeTest : public testing::Test {
protected:
  void SetUp() override {
    Run("mkdir -p $copy/build/this; cp -a $project/content $copy\n"
        "cp -a $project/build/content{,-cache,-characters} $copy/build\n"
        "programs=($programs/{tests,road_player,content_builder,picture_tool})\n"
        "ln ${programs[@]} $copy/build/this || cp ${programs[@]} $copy/build/this  # links reach no other device");
  }

  // Unless there is a row that begins with as many equal cells: who tries the page out has put it there.
  static void Append(const fs::path& table, const std::string& row, int keys) {
    size_t length = 0;
    while (keys-- > 0) length = row.find(',', length) + 1;
    if (content::ReadFile(table).find("\n" + row.substr(0, length)) != std::string::npos) return;
    std::ofstream(table, std::ios::app) << row;
  }

  // In a shell that knows the folders, whose paths may hold blanks. What it says is told when it fails, moved in from
  // the names of the tests here.
  void Run(const std::string& command) {
    std::FILE* process = popen(("exec 2>&1 <<'END' bash -e\nIFS= programs='" + _programs.string() + "' project='" +
                                _project.string() + "' copy='" + _copy.string() + "'\n" + command + "\nEND")
                                   .c_str(),
                               "r");
    std::string said = "  ";
    for (int letter; (letter = std::fgetc(process)) != EOF;) {
      said += static_cast<char>(letter);
      if (letter == '\n') said += "  ";
    }
    if (pclose(process) != 0) ADD_FAILURE() << command << "\n" << said;
  }

  const fs::path _programs = fs::read_symlink("/proc/self/exe").parent_path();
  const fs::path _project = engine::Paths::Project();
  const engine::TestFolder _folder;
  const fs::path _copy = _folder.Path;
};

TEST_F(ReadmeTest, WhatItAddsToTheWorldBreaksNothing) {
  std::string page = content::ReadFile(_project / "README.md");
  page = page.substr(page.find("\n## Adding to the world"));
  page.resize(page.find("\n## ", 1));
  size_t end = 0;
  for (auto [file, keys] : {std::pair{"Server/World/core/cards.csv", 1},
                            {"Pictures/cards.csv", 1},
                            {"Server/World/quest/quest_stages.csv", 4},
                            {"Assets/Bundles/episode--main--3_3.txt", 0},
                            {"Server/World/story/episodes.csv", 3},
                            {"Server/World/quest/quest_stages.csv", 4}}) {
    const size_t start = page.find("```\n", end) + 4;
    end = page.find("```\n", start) + 4;
    ASSERT_LT(start, end) << "no block for " << file;
    Append(_copy / "content" / file, page.substr(start, end - 4 - start), keys);
  }
  Run("$copy/build/this/content_builder $copy/content $copy/build/content");
  std::vector<std::string> parts = {
      "mkdir $copy/tests; export TMPDIR=$copy/tests; $copy/build/this/tests --gtest_brief=1 --gtest_filter='"
      "CastTest.HasWhat*:CatalogueTest.*:GachaRulesTest.*:QuestTest.*:EpisodeSelectWindowTest.*'"};
  for (std::string road : {"card/exchange/card_exchange", "event/nymph/nymph", "gacha/performance/gacha_show",
                           "gacha/performance/gacha_no_motion"}) {
    parts.push_back("$copy/build/this/road_player --headless --data $copy/data/" + road + " --road $project/game/" +
                    road + ".road");
  }
  // One after another they take longer than all other tests.
  content::InParallel(parts.size(), [&](size_t i) { Run(parts[i]); });
}

}  // namespace
