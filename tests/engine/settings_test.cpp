/*
 * Checks that flushed settings outlive their object, that two games sharing a file keep each
 * other's changes, and that an unreadable file is put aside. An object reads the file when it is
 * made and writes it on Flush, so a fresh Settings(path) shows what is on the disk.
 */
#include "engine/files/settings.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "base/files.h"
#include "tests/folders.h"

namespace engine {
namespace {

TEST(Settings, SurviveARestart) {
  const std::filesystem::path path =
      std::filesystem::path(tests::BuildFolder()) / "settings_test" / "settings.json";
  std::filesystem::remove_all(path.parent_path());
  {
    Settings settings(path);
    EXPECT_EQ(settings.GetText("AccountToken"), "");
    settings.SetText("AccountToken", "ブ\"\n");
    settings.SetInt("Index", -3);
    EXPECT_TRUE(settings.Flush());
    settings.SetInt("Index", 5);  // never flushed
  }
  EXPECT_EQ(std::filesystem::status(path).permissions() & std::filesystem::perms::mask,
            std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
  Settings settings(path);
  EXPECT_EQ(settings.GetText("AccountToken"), "ブ\"\n");
  EXPECT_EQ(settings.GetInt("Index"), -3);
  // A number asked for as text counts as not there.
  EXPECT_EQ(settings.GetText("Index"), "");

  Settings other(path);  // a second game at the same time
  other.SetInt("Volume", 7);
  EXPECT_TRUE(other.Flush());
  // This object was made before Volume was saved. Its Flush must add its own change to the file,
  // not replace the file with its older memory.
  settings.SetInt("Index", 2);
  EXPECT_TRUE(settings.Flush());
  EXPECT_EQ(Settings(path).GetInt("Volume"), 7);
  EXPECT_EQ(Settings(path).GetInt("Index"), 2);

  settings.AddText("AccountID", "1");
  other.AddText("AccountID", "2");
  EXPECT_TRUE(settings.Flush());
  EXPECT_TRUE(other.Flush());
  // Unlike SetText, AddText gives way to a value already in the file, and the later game takes
  // that value over.
  EXPECT_EQ(other.GetText("AccountID"), "1");
}

// The file may hold the only key to the player's café. A folder in its place can't be read by anybody, not
// even by root.
TEST(Settings, AnUnreadableFileIsPutAside) {
  const std::filesystem::path folder = std::filesystem::path(tests::BuildFolder()) / "settings_test";
  const std::filesystem::path path = folder / "settings.json";
  std::filesystem::remove_all(folder);
  base::WriteFile(path, "{\"Index\": 4");
  // Reading the torn file gives the default and moves it to "settings.json.damaged", so the next
  // write doesn't destroy it.
  EXPECT_EQ(Settings(path).GetInt("Index"), 0);
  base::WriteFile(path, "{\"Index\": 5}");
  Settings settings(path);
  std::filesystem::remove(path);
  base::WriteFile(path / "key", "");
  settings.SetInt("Volume", 7);
  EXPECT_TRUE(settings.Flush());
  // The first name is taken, so this one gets a 2 and the earlier file stays.
  EXPECT_EQ(settings.Damaged(), folder / "settings.json.damaged2");
  EXPECT_EQ(Settings(path).GetInt("Index"), 5);  // saved from the game's memory
  EXPECT_EQ(base::ReadFile(folder / "settings.json.damaged"), "{\"Index\": 4");
  EXPECT_TRUE(base::Exists(folder / "settings.json.damaged2/key"));
}

}  // namespace
}  // namespace engine
