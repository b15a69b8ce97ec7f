/*
 * Locates the content folder from the running program's path and supplies the key stored there.
 * MasterDataKey reads or creates the file on its first successful call and then keeps the string
 * in memory, and HasMasterDataKey turns its exception into a logged false.
 */
#include "base/content.h"

#include <fmt/format.h>

#include <random>
#include <stdexcept>
#include <utility>

#include "base/files.h"
#include "base/log.h"

namespace base {
namespace {

std::string ReadOrMakeKey() {
  const std::filesystem::path file = MasterDataKeyFile();
  if (auto key = ReadFile(file)) return std::move(*key);
  std::random_device random;
  std::string key;
  while (key.size() < 64) key += fmt::format("{:08X}", random());
  // Two programs may get here at once. The one that links its file first decides the key for both.
  std::filesystem::path own = file;
  own += "." + key.substr(0, 16);
  std::error_code error;
  // Creating a hard link fails if the name is taken, whereas a rename would replace a key that
  // another program already uses.
  if (WriteFile(own, key, Readers::OwnerOnly)) std::filesystem::create_hard_link(own, file, error);
  std::filesystem::remove(own, error);
  // Reads the file back instead of returning `key`, since another program's key may have won.
  if (auto made = ReadFile(file)) return std::move(*made);
  throw std::runtime_error("can't read or create " + file.string());
}

}  // namespace

std::filesystem::path ContentFolder() {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "content";
}

const std::string& MasterDataKey() {
  // If this throws, the static stays uninitialised and the next call tries again.
  static const std::string key = ReadOrMakeKey();
  return key;
}

std::filesystem::path MasterDataKeyFile() {
  return ContentFolder() / "master.key";
}

bool HasMasterDataKey() try {
  MasterDataKey();
  return true;
} catch (const std::runtime_error& error) {
  LogError("{}", error.what());
  return false;
}

}  // namespace base
