/*
 * Checks what Prepare does with a settings file that it finds in the folder. Each test lets
 * Prepare write a sound file, cuts it short and calls Prepare again. A cut just before the store's
 * section is made good, while the other cuts are refused and leave the file as it was.
 */
#include "game/net/InstallationSettings.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/TestFolder.h"

namespace {

TEST(InstallationSettingsTest, ADamagedFileIsRefusedAndStaysAsItIs) {
  const engine::TestFolder folder;
  const std::string path = InstallationSettings::Prepare(folder.Path), sound = *engine::ReadText(path);
  const size_t cipher = sound.find("SecretKeyHex = "), store = sound.find("PrivateKey = "), end = sound.size();
  // The label of 15 characters puts cipher + 20 five characters into its value.
  for (size_t length : {size_t{0}, cipher, cipher + 20, store, store + 30, sound.find("Store.PublicKey"), end - 9}) {
    const std::string damaged = sound.substr(0, length);
    engine::WriteText(path, damaged);
    EXPECT_THROW(InstallationSettings::Prepare(folder.Path), engine::KeptFileError) << damaged;
    EXPECT_EQ(engine::ReadText(path), damaged);
  }
}

TEST(InstallationSettingsTest, AFileFromBeforeTheStoreGetsItsKeys) {
  const engine::TestFolder folder;
  const std::string path = InstallationSettings::Prepare(folder.Path), sound = *engine::ReadText(path);
  const std::string old = sound.substr(0, sound.find("\n# The store"));
  engine::WriteText(path, old);
  InstallationSettings::Prepare(folder.Path);
  const std::string renewed = *engine::ReadText(path);
  // The store's keys may be new ones, so beyond the old part only the length is compared.
  EXPECT_TRUE(renewed.starts_with(old) && renewed.size() == sound.size()) << renewed;
  EXPECT_EQ(engine::ReadText(InstallationSettings::Prepare(folder.Path)), renewed);
}

}  // namespace
