#include "engine/assets/AssetCache.h"

#include <gtest/gtest.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <functional>

#include "engine/files/Files.h"
#include "engine/files/TestFolder.h"

namespace engine::detail {
namespace {

// Root may delete everything, so another process tries as somebody else.
int StatusAsSomebody(const TestFolder& folder, const std::vector<std::string>& own, const std::function<int()>& test) {
  constexpr uid_t somebody = 65534;
  pid_t child = fork();
  if (child == 0) {
    for (const std::string& path : own) {
      if (geteuid() == 0 && chown(path.c_str(), somebody, -1) != 0) _exit(2);
    }
    // From within, since the folders above it may be closed to that user.
    if (chdir(folder.Path.c_str()) != 0 || (geteuid() == 0 && setuid(somebody) != 0)) _exit(3);
    _exit(test());
  }
  int status = -1;
  waitpid(child, &status, 0);
  for (auto& file : std::filesystem::recursive_directory_iterator(folder.Path)) {
    if (file.is_directory()) chmod(file.path().c_str(), 0755);  // or the folder of the test could not go
  }
  return status;
}

const AssetEntry song{.Kind = AssetKind::Resource, .Hash = "song"};

TEST(AssetCacheTest, ADownloadThatCannotBeDeletedMakesRoomForANewOne) {
  TestFolder folder;
  const std::string stuck = folder.Path + "/assets/" + song.Hash;
  WriteText(stuck + "/part", "");
  chmod(stuck.c_str(), 0555);
  auto test = [] {
    AssetCache cache("assets");
    if (!cache.Has(song) || !cache.Clean() || cache.Has(song)) return 4;
    return cache.Store(song, "new") ? 5 : 0;
  };
  EXPECT_EQ(StatusAsSomebody(folder, {folder.Path, folder.Path + "/assets"}, test), 0);
}

TEST(AssetCacheTest, AFolderOfSomebodyElseMakesRoomForANewOne) {
  for (mode_t rights : {0500, 0555}) {  // it cannot be listed, or is empty
    TestFolder folder;
    MakeFolder(folder.Path + "/assets");
    chmod((folder.Path + "/assets").c_str(), rights);
    auto test = [] {
      AssetCache cache("assets");
      if (!cache.Store(song, "new") || !cache.Clean()) return 4;
      return cache.Store(song, "new") ? 5 : 0;
    };
    EXPECT_EQ(StatusAsSomebody(folder, {folder.Path}, test), 0) << rights;
  }
}

}  // namespace
}  // namespace engine::detail
