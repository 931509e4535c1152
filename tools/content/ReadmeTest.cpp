#include <gtest/gtest.h>

#include <cstdio>

#include "tools/content/ReadFile.h"

namespace fs = std::filesystem;

namespace {

// A copy of the project's content, made anew after something was added to it, and the programs beside it that use it.
class ReadmeTest : public testing::Test {
protected:
  void SetUp() override {
    Run("rm -rf $copy; mkdir -p $copy/build/this && cp -a $project/content $copy && "
        "cp -a $project/build/content $project/build/content-* $copy/build && "
        "ln $programs/{tests,road_player,content_builder,picture_tool} $copy/build/this");
  }
  void TearDown() override { Run("rm -rf $copy"); }

  // In a shell that knows the folders. What it says is told when it fails, moved in from the names of the tests here.
  void Run(const std::string& command) {
    std::FILE* process = popen(("exec 2>&1 <<'END' bash -e\nprograms='" + _programs.string() + "' project='" +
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
  const fs::path _project = _programs.parent_path().parent_path();
  const fs::path _copy = _project / ("build/readme" + std::to_string(getpid()));
};

TEST_F(ReadmeTest, WhatItAddsToTheWorldBreaksNothing) {
  std::string page = content::ReadFile(_project / "README.md");
  page = page.substr(page.find("\n## Adding to the world"));
  page.resize(page.find("\n## ", 1));
  size_t end = 0;
  for (const char* file : {"Server/World/core/cards.csv", "Pictures/cards.csv", "Server/World/quest/quest_stages.csv",
                           "Assets/Bundles/episode--main--3_3.txt", "Server/World/story/episodes.csv",
                           "Server/World/quest/quest_stages.csv"}) {
    const size_t start = page.find("```\n", end) + 4;
    end = page.find("```\n", start) + 4;
    ASSERT_LT(start, end) << "no block for " << file;
    std::ofstream(_copy / "content" / file, std::ios::app) << page.substr(start, end - 4 - start);
  }
  Run("$copy/build/this/content_builder $copy/content $copy/build/content");
  Run("cd $copy; export TMPDIR=$copy; build/this/tests --gtest_brief=1 "
      "--gtest_filter='CastTest.HasWhat*:CatalogueTest.*:"
      "GachaRulesTest.*:QuestTest.*:EpisodeSelectWindowTest.*'");
  for (const char* road : {"gacha/performance/gacha_show", "gacha/performance/gacha_no_motion", "event/nymph/nymph"}) {
    Run("$copy/build/this/road_player --headless --data $copy/data --road $project/game/" + std::string(road) +
        ".road");
  }
}

}  // namespace
