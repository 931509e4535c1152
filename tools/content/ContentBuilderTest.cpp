/*
 * Runs the content builder on small source trees in a temporary folder and checks what lands in
 * the target: atlas pages, loose pictures, downloads and their index. A fixture case writes
 * sources, builds and reads the results back from disk; some then change a source and build again
 * to see what is made anew. Build returns faults as a list of messages, so broken files are
 * checked through that list. The atlas cases at the end need no files: they hand sprites to
 * Arrange, which writes page and place into the sprites themselves.
 */
#include "tools/content/ContentBuilder.h"

#include <gtest/gtest.h>

#include <fstream>
#include <map>
#include <sstream>

#include "engine/assets/AssetIndex.h"
#include "engine/assets/AssetPack.h"
#include "tools/content/Picture.h"

namespace fs = std::filesystem;

namespace content {
namespace {

class ContentBuilderTest : public testing::Test {
protected:
  // The folder has the same name for each test, and a build leaves alone what is up to date, so
  // remnants of a former test would change the result.
  void SetUp() override { fs::remove_all(_root); }

  void Write(const std::string& name, const std::string& text) {
    fs::create_directories((_source / name).parent_path());
    std::ofstream(_source / name) << text;
  }
  // The size is in the drawing's own units. The expected pictures have two pixels for each, so 10
  // becomes 20 and 600 becomes 1200.
  void WriteSquare(const std::string& name, int size, const std::string& fill) {
    std::string side = std::to_string(size);
    Write(name, "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" + side + "\" height=\"" + side +
                    "\"><rect width=\"" + side + "\" height=\"" + side + "\" fill=\"" + fill + "\"/></svg>");
  }
  // A missing file reads as empty text, so a comparison with the expected text fails in the usual
  // way instead of throwing.
  std::string Read(const std::string& name) {
    std::ostringstream text;
    text << std::ifstream(_target / name).rdbuf();
    return text.str();
  }
  std::vector<std::string> Build() { return ContentBuilder(_source, _target).Build(); }

  fs::path _root = testing::TempDir() + "content";
  fs::path _source = _root / "source", _target = _root / "target";
};

TEST_F(ContentBuilderTest, ADrawingShowsTheLatestOfAGeneratedPicture) {
  auto writeBanner = [&](const std::string& name, const std::string& shown) {
    Write("Resources/" + name + ".svg",
          R"(<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><image href="picture:)" + shown +
              R"(" width="8" height="8"/></svg>)");
    Write("Resources/" + name + ".xml", "<Sprite Single=\"true\"/>");
  };
  writeBanner("banner", "figure");
  writeBanner("mistyped", "figur");
  const fs::path generated = _root / "generated";
  fs::create_directories(generated / "Assets/Bundles");
  // Only the generated picture changes between the rounds, not the drawing that shows it. A
  // builder that looked at the drawing's own file alone would keep the grey of 200 in the second
  // round.
  for (uint8_t grey : {200, 255}) {
    Picture figure(16, 16);
    // Every fourth byte is the alpha and stays 255. The drawing's 8 units make 16 pixels, the size
    // of this figure, so the result can be compared byte for byte.
    for (size_t i = 0; i < figure.Data.size(); i++) figure.Data[i] = i % 4 == 3 ? 255 : grey;
    WritePng(generated / "Assets/Bundles/figure.png", figure);
    EXPECT_EQ(ContentBuilder(_source, _target, {generated}).Build(),
              std::vector{(_source / "Resources/mistyped.svg").string() + ": there is no picture figur"});
    EXPECT_EQ(ReadPng(_target / "Resources/banner.png").Data, figure.Data);
  }
}

TEST_F(ContentBuilderTest, DrawsIntoTheAtlasWithSharedColors) {
  Write("look.svg",
        "<svg><defs><linearGradient id=\"sea\"><stop stop-color=\"#0000ff\"/></linearGradient></defs></svg>");
  WriteSquare("Resources/ui/tile.svg", 10, "url(#sea)");
  Write("Resources/ui/tile.xml", "<Sprite Border=\"1 2 3 4\" Pivot=\"0 1\"/>");
  Write("Scenes/Title.xml", "<Scene/>");
  EXPECT_EQ(Build(), std::vector<std::string>());

  // The tile of 10 units is 20 pixels wide and starts at 2, behind its padding; 2 + 20 + 2 gives
  // the page height of 24 below. The border keeps the numbers of the XML file.
  EXPECT_EQ(Read("Atlas/pages.json"),
            "{\"Pages\":[\"page0.png\"],\"Sprites\":[{\"Name\":\"ui/tile\",\"Page\":0,\"X\":2,\"Y\":2,\"Width\":20,"
            "\"Height\":20,\"Scale\":2.0,\"Border\":[1.0,2.0,3.0,4.0],\"Pivot\":[0.0,1.0]}]}");
  Picture page = ReadPng(_target / "Atlas/page0.png");
  EXPECT_EQ(page.Height, 24);
  // The sprite covers 2 to 21, so 0 and 23 lie in the padding. They must be blue too, because the
  // edge is repeated there.
  for (int place : {0, 12, 23}) {
    const uint8_t* pixel = page.At(place, place);
    EXPECT_EQ((std::vector<int>{pixel[0], pixel[1], pixel[2], pixel[3]}), (std::vector<int>{0, 0, 255, 255})) << place;
  }
  EXPECT_EQ(Read("Scenes/Title.xml"), "<Scene/>");
  EXPECT_FALSE(fs::exists(_target / "Resources/ui/tile.xml"));
}

TEST_F(ContentBuilderTest, KeepsLargePicturesOutOfTheAtlas) {
  WriteSquare("Resources/background/sky.svg", 600, "red");
  EXPECT_EQ(Build(), std::vector<std::string>());
  EXPECT_EQ(SizeOfPng(_target / "Resources/background/sky.png"), std::pair(1200, 1200));
  EXPECT_EQ(Read("Resources/background/sky.xml"), "<Sprite Scale=\"2\" Pivot=\"0.5 0.5\" Border=\"0 0 0 0\"/>\n");
}

TEST_F(ContentBuilderTest, MakesDownloadsOfTheAssets) {
  WriteSquare("Assets/Bundles/ui--moon.svg", 10, "red");
  Write("Assets/Bundles/ui--moon.xml", "<Sprite Border=\"1 2 3 4\"/>");
  Write("Assets/Bundles/effect/effect.xml", "<Object/>");
  Write("Assets/Bundles/effect/parts/a.txt", "a");
  Write("Assets/Resources/song.acb", "la");
  // Both rows apply to ui--moon, the pattern and the exact name, and their tags add up to icon and
  // night.
  Write("Assets/tags.csv", "name,tags,dependencies\nui--*,icon,\nui--moon,night,effect\nsong.acb,night,\n");
  Write("Assets/Bundles/a b.txt", "a");
  // The one fault is for "a b.txt", which has no entry in the index either: the three there are
  // ui--moon, effect and song.acb.
  EXPECT_EQ(Build().size(), 1u);

  engine::AssetIndex index = engine::AssetIndex::Read(Read("Assets/index.csv"));
  auto namesIn = [&](const std::string& bundle) {
    std::string bytes = Read("Assets/" + index.Find(engine::AssetKind::Bundle, bundle)->Address);
    std::vector<std::string> names;
    for (const engine::PackedFile& file : engine::ReadPack(bytes)) names.push_back(file.Name);
    return names;
  };
  EXPECT_EQ(index.Entries().size(), 3u);
  EXPECT_EQ(namesIn("ui--moon"), (std::vector<std::string>{"ui--moon.png", "ui--moon.xml"}));
  EXPECT_EQ(namesIn("effect"), (std::vector<std::string>{"effect.xml", "parts/a.txt"}));
  EXPECT_EQ(index.Find(engine::AssetKind::Bundle, "ui--moon")->Tags, (std::vector<std::string>{"icon", "night"}));
  EXPECT_EQ(index.Find(engine::AssetKind::Bundle, "ui--moon")->Dependencies, (std::vector<std::string>{"effect"}));
  // The address is kept from before the change: new content gets another one, and the next build
  // must clear away the file at the old one.
  std::string old = index.Find(engine::AssetKind::Resource, "song.acb")->Address;
  EXPECT_EQ(Read("Assets/" + old), "la");

  Write("Assets/Resources/song.acb", "lala");
  Build();
  EXPECT_FALSE(fs::exists(_target / "Assets" / old));
}

TEST_F(ContentBuilderTest, ASheetHoldsManyPicturesAndABundleCanHaveATwin) {
  Write("Assets/Bundles/sky.sheet.svg", R"(<svg><defs><rect id="dot" width="4" height="4"/></defs>
    <svg id="ui--moon" width="4" height="4"><use href="#dot" fill="red"/></svg>
    <svg id="sun" width="4" height="4"><use href="#dot" fill="blue"/></svg>
    <svg width="4" height="4"/></svg>)");
  // The twin column gives a suffix: ui--moon is also packed as ui--moon--small. Together with sun
  // that makes the three entries below.
  Write("Assets/tags.csv", "name,tags,dependencies,twin\nui--*,icon,,--small\n");
  EXPECT_EQ(Build().size(), 1u) << "the picture without a name";

  engine::AssetIndex index = engine::AssetIndex::Read(Read("Assets/index.csv"));
  auto bytesOf = [&](const char* name) {
    return Read("Assets/" + index.Find(engine::AssetKind::Bundle, name)->Address);
  };
  ASSERT_EQ(index.Entries().size(), 3u);
  EXPECT_EQ(bytesOf("ui--moon--small"), bytesOf("ui--moon"));
  std::string sun = bytesOf("sun");
  Write("sun.png", std::string(engine::ReadPack(sun).at(0).Content));
  EXPECT_EQ(ReadPng(_source / "sun.png").At(4, 4)[2], 255);
}

TEST_F(ContentBuilderTest, MakesAnewOnlyWhatChanged) {
  WriteSquare("Resources/a.svg", 8, "red");
  WriteSquare("Resources/big.svg", 600, "red");
  Write("Resources/text.txt", "one");
  Build();
  // The times are moved back an hour so that a file written again is noticed, however coarse the
  // clock of the file system is.
  fs::file_time_type old = fs::file_time_type::clock::now() - std::chrono::hours(1);
  for (auto name : {"Atlas/page0.png", "Atlas/pages.json"}) fs::last_write_time(_target / name, old);
  Build();
  EXPECT_EQ(fs::last_write_time(_target / "Atlas/page0.png"), old);

  WriteSquare("Resources/a.svg", 8, "blue");
  Write("Resources/text.txt", "two");
  fs::remove(_source / "Resources/big.svg");
  Build();
  EXPECT_EQ(ReadPng(_target / "Atlas/page0.png").At(4, 4)[2], 255);
  // The new colour leaves the size and place of the sprite as they were, so the page is painted
  // again but the list of sprites is not written.
  EXPECT_EQ(fs::last_write_time(_target / "Atlas/pages.json"), old);
  EXPECT_EQ(Read("Resources/text.txt"), "two");
  EXPECT_FALSE(fs::exists(_target / "Resources/big.png"));
}

TEST_F(ContentBuilderTest, NamesBrokenFilesAndMakesTheRest) {
  WriteSquare("Resources/good.svg", 8, "red");
  Write("Resources/broken.svg", "<svg><rect");
  WriteSquare("Resources/wrong.svg", 8, "red");
  Write("Resources/wrong.xml", "<Sprite Border=\"1 2\"/>");
  std::vector<std::string> faults = Build();
  ASSERT_EQ(faults.size(), 2u);
  // The order is part of the check: the fault in the settings comes before that of the drawing,
  // although broken sorts before wrong.
  EXPECT_EQ(faults[0], (_source / "Resources/wrong.xml").string() + ": Border needs 4 numbers");
  EXPECT_EQ(faults[1].find((_source / "Resources/broken.svg").string() + ": "), 0u);
  EXPECT_NE(Read("Atlas/pages.json").find("\"good\""), std::string::npos);
}

TEST(AtlasTest, SpritesNeitherOverlapNorLeaveTheirPage) {
  std::vector<AtlasSprite> sprites;
  for (int i = 0; i < 400; i++) {
    AtlasSprite sprite;
    sprite.Name = (i % 3 ? "ui/" : "icon/") + std::to_string(i);
    sprite.Width = 20 + i * 37 % 300;
    sprite.Height = 20 + i * 53 % 300;
    sprites.push_back(sprite);
  }
  // The largest sprite that fits: with its padding it fills a whole page.
  sprites[7].Width = sprites[7].Height = PageSize - 2 * Padding;
  std::vector<AtlasPage> pages = Arrange(sprites);
  for (size_t i = 0; i < sprites.size(); i++) {
    const AtlasSprite& a = sprites[i];
    EXPECT_TRUE(a.X >= Padding && a.Y >= Padding && a.X + a.Width + Padding <= pages[a.Page].Width &&
                a.Y + a.Height + Padding <= pages[a.Page].Height && pages[a.Page].Width <= PageSize &&
                pages[a.Page].Height <= PageSize)
        << a.Name;
    for (size_t j = 0; j < i; j++) {
      const AtlasSprite& b = sprites[j];
      // Each sprite has its own padding, so two on one page need twice that between them along at
      // least one axis. With a padding of 2, a sprite at 2 that is 20 wide lets the next begin at
      // 26.
      bool isApart = a.Page != b.Page || a.X >= b.X + b.Width + 2 * Padding || b.X >= a.X + a.Width + 2 * Padding ||
                     a.Y >= b.Y + b.Height + 2 * Padding || b.Y >= a.Y + a.Height + 2 * Padding;
      EXPECT_TRUE(isApart) << a.Name << " " << b.Name;
    }
  }
}

TEST(AtlasTest, FoldersSharePagesOnlyWithinTheKit) {
  std::vector<AtlasSprite> sprites;
  for (const char* name : {"shop/stall", "ui/frame", "gacha/lamp", "icon/star", "gacha/moon"}) {
    sprites.push_back({.Name = name, .Width = 8, .Height = 8});
  }
  sprites.push_back({.Name = "ui/button", .IsFirst = true, .Width = 8, .Height = 8});
  sprites.push_back({.Name = "title/dusk", .IsFirst = true, .Width = 8, .Height = 8});
  // By size all seven would fit on one page, so only the rules for folders part them: IsFirst
  // leads to page 0 whatever the folder, ui and icon share the next, and gacha and shop get one
  // each.
  Arrange(sprites);
  std::map<std::string, int> pages;
  for (const AtlasSprite& sprite : sprites) pages[sprite.Name] = sprite.Page;
  EXPECT_EQ(pages, (std::map<std::string, int>{{"ui/button", 0},
                                               {"title/dusk", 0},
                                               {"ui/frame", 1},
                                               {"icon/star", 1},
                                               {"gacha/lamp", 2},
                                               {"gacha/moon", 2},
                                               {"shop/stall", 3}}));
}

}  // namespace
}  // namespace content
