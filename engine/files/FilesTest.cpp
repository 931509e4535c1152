#include "engine/files/Files.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include "engine/files/TestFolder.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

TEST(FilesTest, ReplacesWholeFilesAndNeverThrows) {
  ExpectError("cannot write");
  TestFolder folder;
  std::string path = folder.Path + "/new/folder/file.txt";
  EXPECT_FALSE(ReadText(path));
  ASSERT_TRUE(WriteText(path, "first, longer"));
  ASSERT_TRUE(WriteText(path, "\xEF\xBB\xBFlast"));
  EXPECT_EQ(ReadText(path), "last");
  EXPECT_EQ(ReadBytes(path)->size(), 7u);
  EXPECT_TRUE(FileExists(path));
  EXPECT_FALSE(FileExists(folder.Path + "/new"));
  EXPECT_FALSE(ReadText(folder.Path + "/new"));

  EXPECT_FALSE(WriteText(path + "/below a file", "x"));
  EXPECT_EQ(ReadText(path), "last");
  int files = 0;
  for (auto& entry : std::filesystem::recursive_directory_iterator(folder.Path)) files += entry.is_regular_file();
  EXPECT_EQ(files, 1);  // nothing half written stays behind
}

TEST(FilesTest, SafePathStaysBelowTheRoot) {
  TestFolder folder, other;
  std::string root = folder.Path + "/root";
  WriteText(root + "/a/file", "");
  WriteText(folder.Path + "/outside", "");
  std::filesystem::create_symlink(other.Path, root + "/away");
  std::filesystem::create_symlink(other.Path + "/not yet", root + "/dangling");
  std::filesystem::create_symlink("a", root + "/inside");
  std::filesystem::create_symlink("../../outside", root + "/a/up");

  for (const char* name : {"a/file", "a/none", "new/folder/file", "inside/file", "a..b", "日本語.acb"}) {
    EXPECT_EQ(SafePath(root, name), root + "/" + name);
  }
  for (std::string name :
       {std::string(), std::string("/etc/passwd"), std::string("../outside"), std::string("a/../../outside"),
        std::string("a/.."), std::string("..\\outside"), std::string("a\0b", 3), std::string("away"),
        std::string("away/file"), std::string("dangling"), std::string("a/up"), std::string("inside/up")}) {
    EXPECT_FALSE(SafePath(root, name)) << name;
  }
}

}  // namespace
}  // namespace engine
