#pragma once
#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace content {

// Makes the downloads from the files below content/Assets. "Bundles/moon.png" becomes the bundle "moon", and so do all
// files below "Bundles/moon/"; "Resources/moon.mp4" becomes the resource of that name.
class AssetBuilder {
public:
  // `name` below Assets. "tags.csv" holds the columns name, tags and dependencies, whose lists have a blank between two
  // names; a name may end in "*". A fourth column "twin" is an ending: the bundle is there a second time, with that
  // behind its name.
  void Add(const std::filesystem::path& name, std::string content);

  // Writes the downloads and their index, or leaves what has not changed. Returns the names of the files.
  std::set<std::filesystem::path> Write(const std::filesystem::path& folder);
  // A line for each file that could not be used.
  const std::vector<std::string>& Faults() const { return _faults; }

private:
  struct Rule {
    std::string Name, Tags, Dependencies, Twin;
  };

  void ReadRules(const std::string& csv);
  void AddTwins();
  // The rest of the index's row.
  std::string WriteDownload(const std::filesystem::path& folder, const std::string& name, const std::string& bytes);
  std::string FindLists(const std::string& name) const;

  std::map<std::string, std::map<std::string, std::string>> _bundles;  // files by their names in the bundle
  std::map<std::string, std::string> _resources;
  std::vector<Rule> _rules;
  std::set<std::filesystem::path> _made;
  std::vector<std::string> _faults;
};

}  // namespace content
