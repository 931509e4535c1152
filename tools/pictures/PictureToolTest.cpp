/*
 * Runs the built tool as a separate program on a small made-up content folder and compares the PNG
 * files that it leaves. The fixture writes the tables and drawings; Pose and Paint then change a
 * single input, and Run gives all resulting files by name. What was rendered anew shows in two
 * ways: in the bytes that differ and in the number of photo folders in the cache.
 */
#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "tools/content/Picture.h"
#include "tools/content/ReadFile.h"
#include "tools/content/RunProgram.h"

namespace fs = std::filesystem;

namespace {

// The real tool on the real figures, with a cache of its own. Only two cards have a row of poses.
class PictureToolTest : public testing::Test {
protected:
  using Files = std::map<std::string, std::string>;

  void SetUp() override {
    // A copy, because a test adds files to the figures.
    fs::copy(engine::Paths::BuiltContent() + "-characters/files", _root / "figures", fs::copy_options::recursive);
    Write("Server/World/core/characters.csv", "Id,UnifiedName,Element\nIroha,iroha,Light");
    Write("Server/World/core/rarities.csv", "Id,CostumePrefix\nR,c_mag\nSR,c_sr");
    Write("Server/World/core/cards.csv", "Id,Character,Rarity\n102,Iroha,R\n103,Iroha,SR");
    Write("Server/World/core/enemies.csv", "Id");
    Write("Pictures/elements.csv", "Id,Deep\nLight,#0000ff");
    // These tables have a heading but no rows. The character therefore gets no pictures of her
    // own, and all files come from the two cards.
    for (std::string table : {"characters", "enemies", "stamps"}) Write("Pictures/" + table + ".csv", "Id");
    Write("Pictures/shop_dress.svg", R"(<svg xmlns="http://www.w3.org/2000/svg" width="180" height="180">)"
                                     R"(<image href="picture:whole" width="180" height="240"/></svg>)");
    Pose("greeting_o,1.3,wink");
    Paint("{Deep}");
  }
  void Write(const std::string& name, const std::string& text) { engine::WriteText(_root / "content" / name, text); }
  // Of card 103.
  void Pose(const std::string& cells) {
    Write("Pictures/cards.csv",
          "Id,Motion,Time,Expression,Hand,Held,Gaze,Turn,Roll,Backdrop\n102,weapon-idle_l,0.2,smile,,weapon,Home,,,"
          "plain\n103," +
              cells + ",,weapon,Home,,,plain");
  }
  // With "{Deep}" the colour comes from the row of the card's element, here #0000ff; any other
  // text goes into the drawing as it is.
  void Paint(const std::string& color) {
    Write("Pictures/backdrops/plain.svg",
          R"(<svg xmlns="http://www.w3.org/2000/svg" width="30" height="40"><path d="M0 0H30V40H0Z" fill=")" + color +
              R"("/><image href="picture:whole" width="30" height="40"/></svg>)");
  }
  Files Run() {
    // The tool is expected in the same folder as the running test, whatever the working directory
    // is.
    const fs::path tool = fs::read_symlink("/proc/self/exe").replace_filename("picture_tool");
    // The cache is set through the environment, so that neither the user's own cache nor an
    // earlier test has a say in the result.
    content::RunProgram({"env", "PICTURE_CACHE=" + (_root / "cache").string(), tool, _root / "content",
                         _root / "figures", _root / "made"},
                        _root / "complaints");
    Files files;
    for (const fs::path& file : fs::recursive_directory_iterator(Bundles())) {
      if (file.extension() == ".png") files[file.lexically_relative(Bundles())] = content::ReadFile(file);
    }
    return files;
  }
  fs::path Bundles() const { return _root / "made/files/Assets/Bundles"; }
  std::string Complaints() const { return content::ReadFile(_root / "complaints"); }
  // All that the cache has seen.
  int Sittings() const {
    auto isWhole = [](const fs::path& file) { return file.filename() == "whole.png"; };
    return static_cast<int>(std::ranges::count_if(fs::recursive_directory_iterator(_root / "cache"), isWhole));
  }
  // Names files that are gone or differ. Files that are only in the later run are not reported.
  static std::vector<std::string> Changed(const Files& before, const Files& after) {
    std::vector<std::string> names;
    for (const auto& [name, bytes] : before) {
      if (!after.contains(name) || after.at(name) != bytes) names.push_back(name);
    }
    return names;
  }

  const engine::TestFolder _folder;
  const fs::path _root = _folder.Path;
};

TEST_F(PictureToolTest, GivesTheSameBytesTwiceAndRendersOnlyWhatChanged) {
  const Files first = Run();
  // Five prints for each of the two cards.
  ASSERT_EQ(first.size(), 10u) << Complaints();
  // Without this the second run would only copy the cached prints, and equal bytes would prove
  // nothing about the rendering.
  fs::remove_all(_root / "cache");
  EXPECT_EQ(Changed(first, Run()), std::vector<std::string>());
  EXPECT_EQ(Sittings(), 2);

  // The backdrop is no part of a sitting: only the two drawings that use it change, and no photo
  // is taken.
  Paint("#ff0000");
  const Files painted = Run();
  EXPECT_EQ(Changed(first, painted), (std::vector<std::string>{"ui--card--art--102.png", "ui--card--art--103.png"}));
  EXPECT_EQ(Sittings(), 2);

  // Another expression makes another sitting, so all five prints of card 103 change. The photos of
  // its old pose remain, hence three.
  Pose("greeting_o,1.3,happy");
  const std::vector<std::string> changed = Changed(painted, Run());
  EXPECT_EQ(changed.size(), 5u);
  for (const std::string& name : changed) EXPECT_TRUE(name.ends_with("103.png")) << name;
  EXPECT_EQ(Sittings(), 3);

  // Card 103 is of rarity SR with the prefix c_sr, and its character is the first of her table, so
  // she wears c_sr01. The hash of her figure changes, those of the others do not, and a single
  // sitting is added.
  for (const char* bundle : {"c_sr01.abt", "c_sr02.abt", "hair_kaori.abh"}) {
    engine::WriteText(_root / "figures/Assets/Bundles" / bundle / "new.txt", "only the first is worn");
  }
  Run();
  EXPECT_EQ(Sittings(), 4);
}

TEST_F(PictureToolTest, ACutOutIsWholeAndHasNoDarkRim) {
  Run();
  const content::Picture cutOut = content::ReadPng(Bundles() / "ui--card--cutout--103.png");
  int top = cutOut.Height, bottom = 0;
  struct {
    double Sum = 0, Count = 0;
  } faint, strong;  // pixels of the edge
  for (int y = 0; y < cutOut.Height; y++) {
    // A figure that touched the first or last column would be cut off at the side.
    ASSERT_EQ(cutOut.At(0, y)[3] + cutOut.At(cutOut.Width - 1, y)[3], 0) << y;
    for (int x = 0; x < cutOut.Width; x++) {
      const uint8_t* pixel = cutOut.At(x, y);
      // Rows run downwards, so top keeps the smallest and bottom ends as the last row with a
      // visible pixel.
      if (pixel[3] > 0) top = std::min(top, y), bottom = y;
      if (pixel[3] == 0 || pixel[3] == 255) continue;
      // Faint pixels have an alpha from 1 to 99, strong ones from 100 to 254.
      auto& kind = pixel[3] < 100 ? faint : strong;
      kind.Sum += pixel[0] + pixel[1] + pixel[2];
      kind.Count++;
    }
  }
  EXPECT_GT(top, 0);
  EXPECT_LT(top, cutOut.Height / 4);
  // In a picture 960 high the feet should end near row 936, give or take 8.
  EXPECT_NEAR(bottom, 0.975 * cutOut.Height, 8);
  // Colours mixed with black by their alpha would get darker the fainter the pixel is. The mean
  // brightness of the faint ones may therefore lie only a little below that of the strong ones.
  EXPECT_GT(faint.Sum / faint.Count, 0.8 * strong.Sum / strong.Count);
}

// Each case spoils card 103 in another way. The last complaint shows the motion as Posed completes
// it, with the number of the character in front.
TEST_F(PictureToolTest, AFaultyRowIsNamedAndTheOthersAreMade) {
  const std::pair<const char*, const char*> cases[] = {
      {"greeting_o,soon,wink", "cards.csv:3: Time is no number"},
      {"greeting_o,0,grumpy", "cards.csv:3: no preset is called grumpy"},
      {"juggling_o,0,wink", "ch01@juggling_o"}};
  for (auto [cells, complaint] : cases) {
    Pose(cells);
    const Files files = Run();
    EXPECT_NE(Complaints().find(complaint), std::string::npos) << Complaints();
    // These are the prints of card 102 alone. The tool empties its target first, so none can be
    // left from the case before.
    EXPECT_EQ(files.size(), 5u);
    EXPECT_TRUE(files.contains("ui--mouko--card_101--102.png"));
  }
}

}  // namespace
