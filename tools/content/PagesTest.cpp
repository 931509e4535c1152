/*
 * Holds the project's README pages to what is in its folders: paths they quote must exist, and
 * columns they list for a table must stand in its header. The constructor gathers the pages and
 * all places, Quotes takes out the pieces between backticks, and each test picks those whose form
 * it understands.
 */
#include <gtest/gtest.h>

#include <regex>

#include "engine/files/Paths.h"
#include "tools/content/ReadFile.h"

namespace fs = std::filesystem;

namespace {

// What the project's pages name as code, so that nobody looks for it in vain.
class PagesTest : public testing::Test {
protected:
  PagesTest() {
    for (const char* folder : {"content", "docs", "engine", "game", "server", "tools"}) {
      for (const auto& entry : fs::recursive_directory_iterator(_project / folder)) {
        _places += "/" + entry.path().lexically_relative(_project).string() + "\n";
        if (entry.path().filename() == "README.md") _pages.push_back(entry.path());
      }
    }
  }

  // Without the long examples, which tell of things that one may add.
  static std::vector<std::string> Quotes(const fs::path& page) {
    static const std::regex quote("`([^`\n]+)`");
    std::istringstream lines(content::ReadFile(page));
    std::vector<std::string> quotes;
    bool isExample = false;
    for (std::string line; std::getline(lines, line);) {
      // The switch comes before the check, so an opening fence is skipped with its block. A
      // closing one is searched, but bare backticks match no quote.
      if (line.find("```") != std::string::npos) isExample = !isExample;
      if (isExample) continue;
      for (std::sregex_iterator found(line.begin(), line.end(), quote), end; found != end; ++found)
        quotes.push_back((*found)[1]);
    }
    return quotes;
  }

  // With or without its extension and the folders around it.
  bool Exists(const std::string& place) const {
    // A slash, a dot or the end of the line must follow, so content/Picture finds
    // tools/content/Picture.h but content/Pict does not.
    return std::ranges::any_of(std::string("/.\n"),
                               [&](char end) { return _places.find("/" + place + end) != std::string::npos; });
  }

  const fs::path _project = engine::Paths::Project();
  std::string _places;  // a line each
  std::vector<fs::path> _pages{_project / "README.md"};
};

TEST_F(PagesTest, FilesAndFoldersExist) {
  // The path drops each leading ../ and a closing slash, and needs a slash within:
  // ../tools/content/ becomes tools/content, while a single word is not checked.
  const std::regex path("(?:\\.\\./)*([a-zA-Z][\\w.-]*(?:/[\\w.-]+)+)/?"), file(".*\\.[a-z]+"),
      madeOrInvented("(build|data)/.*|.*(NAME|mannequin|3_3|[/_]star|/Star).*");
  for (const fs::path& page : _pages) {
    for (const std::string& quote : Quotes(page)) {
      std::istringstream words(quote);
      for (std::string word; words >> word;) {
        std::smatch found;
        // In a longer one, what has no extension may be an argument of any kind.
        if (word != quote && !std::regex_match(word, file)) continue;
        if (!std::regex_match(word, found, path) || std::regex_match(word, madeOrInvented)) continue;
        EXPECT_TRUE(Exists(found[1])) << page << " names " << word;
      }
    }
  }
}

TEST_F(PagesTest, TablesOfTheWorldHaveTheColumns) {
  const fs::path world = _project / "content/Server/World";
  const std::regex columns("([a-z_]+/[a-z_]+): (.+)");
  for (const std::string& quote : Quotes(world / "README.md")) {
    std::smatch found;
    if (!std::regex_match(quote, found, columns)) continue;
    std::istringstream table(content::ReadFile(world / (found[1].str() + ".csv"))), names(found[2]);
    std::string header;
    std::getline(table, header);
    for (std::string name; names >> name;) {
      if (name.back() == ',') name.pop_back();
      // The added commas let the first and last columns match like the others and keep id from
      // being found in card_id. A missing table gives an empty header, so each of its names fails.
      EXPECT_NE(("," + header + ",").find("," + name + ","), std::string::npos) << quote << ": " << name;
    }
  }
}

}  // namespace
