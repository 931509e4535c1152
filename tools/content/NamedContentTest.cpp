/*
 * Checks that what tables and layouts name is there in the built content. SetUp collects table
 * cells and quoted attributes as mentions, first from loose files, then from the XML files packed
 * in bundles, which it finds through the index. The test sorts the mentions by key and form:
 * sounds are looked up among the places in SeJukeBox.xml, sheets and bundles in the index.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <set>

#include "engine/assets/AssetIndex.h"
#include "engine/assets/AssetPack.h"
#include "engine/files/Csv.h"
#include "engine/files/Files.h"
#include "engine/files/Paths.h"

namespace {

// What tables and layouts name among the downloads. LayoutsTest holds what they name among the game's own resources.
class NamedContentTest : public testing::Test {
protected:
  struct Mention {
    std::string File, Key, Value;  // the key is a column or an attribute
  };

  void SetUp() override {
    for (const char* folder : {"/Server", "/Resources", "/Scenes"}) {
      for (auto& entry : std::filesystem::recursive_directory_iterator(_root + folder)) {
        const std::string file = entry.path();
        if (file.ends_with(".xml")) ReadLayout(file, *engine::ReadText(file));
        if (file.ends_with(".csv")) ReadTable(file, *engine::ReadText(file));
      }
    }
    for (const engine::AssetEntry& entry : _index.Entries()) {
      if (entry.Kind != engine::AssetKind::Bundle) continue;
      const std::string pack = *engine::ReadBytes(_root + "/Assets/" + entry.Address);
      for (const engine::PackedFile& file : engine::ReadPack(pack)) {
        if (file.Name.ends_with(".xml")) ReadLayout(entry.Name, file.Content);
      }
    }
  }

  void ReadTable(const std::string& file, std::string_view text) {
    auto rows = engine::ParseCsv(text);
    // Row 0 holds the column names. A row longer than that throws through at(); a shorter one just
    // gives fewer mentions.
    for (size_t row = 1; row < rows.size(); row++) {
      for (size_t i = 0; i < rows[row].size(); i++) _mentions.push_back({file, rows[0].at(i), rows[row][i]});
    }
  }

  void ReadLayout(const std::string& file, std::string_view text) {
    for (size_t at = 0; (at = text.find("=\"", at)) != text.npos;) {
      // For Key="v1" after a blank, at stands on the equals sign, key on the K, value on the v and
      // end on the closing quote, where the next search starts. Without a closing quote the rest
      // of the text is the value and the loop ends.
      size_t key = text.find_last_of(" \n", at) + 1, value = at + 2, end = text.find('"', value);
      _mentions.push_back(
          {file, std::string(text.substr(key, at - key)), std::string(text.substr(value, end - value))});
      at = end;
    }
  }

  const std::string _root = engine::Paths::BuiltContent();
  const engine::AssetIndex _index = engine::AssetIndex::Read(*engine::ReadText(_root + "/Assets/index.csv"));
  std::vector<Mention> _mentions;
};

TEST_F(NamedContentTest, EverySoundPictureAndBundleIsThere) {
  const std::set<std::string> sheetKeys = {"Music", "BossMusic", "Voice", "Resouce", "ResourceName", "FileName"};
  std::set<std::string> soundPlaces;
  // This needs a pass of its own, since a SoundName may come up before the file that lists the
  // places.
  for (auto& [file, key, value] : _mentions) {
    if (key == "Location" && file.ends_with("/SeJukeBox.xml")) soundPlaces.insert(value);
  }
  int sheets = 0, bundles = 0;
  for (auto& [file, key, value] : _mentions) {
    // A path leads to one of the game's own resources, and a name that ends in "--" is completed by the code.
    if (value.empty() || value.find('/') != value.npos || value.ends_with("--")) continue;
    bool isBundle = value.starts_with("fx_") || value.find("--") != value.npos;
    // The order of the cases matters: under a sheet key, even a value with "--" in it is looked up
    // as a resource and not as a bundle.
    if (key == "SoundName") {
      EXPECT_TRUE(soundPlaces.contains(value)) << file << ": " << value;
    } else if (sheetKeys.contains(key) || key.starts_with("se_asset_name")) {
      sheets++;
      EXPECT_TRUE(_index.Find(engine::AssetKind::Resource, value + ".acb")) << file << ": " << value;
    } else if (isBundle) {
      bundles++;
      EXPECT_TRUE(_index.Find(engine::AssetKind::Bundle, value)) << file << ": " << key << " " << value;
    }
  }
  // Without these counts the test would also pass when no name had been recognised at all.
  EXPECT_GT(sheets, 0);
  EXPECT_GT(bundles, 0);
}

}  // namespace
