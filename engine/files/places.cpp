/*
 * Works out folders from the environment at each call and creates none of them. The cache, data
 * and config folders follow one rule in Place; the pictures folder comes from a line of the
 * desktop's user-dirs.dirs file.
 */
#include "engine/files/places.h"

#include <cstdlib>
#include <string_view>

#include "base/files.h"
#include "base/text.h"

namespace engine {
namespace {

std::string Value(const char* variable) {
  const char* text = std::getenv(variable);
  return text ? text : "";
}

// The XDG rule: the variable if it contains an absolute path, otherwise the default folder in HOME.
std::filesystem::path Place(const char* variable, const char* usual) {
  const std::filesystem::path set = Value(variable);
  return (set.is_absolute() ? set : Value("HOME") / std::filesystem::path(usual)) / "brammelden";
}

}  // namespace

std::filesystem::path CacheFolder() {
  return Place("XDG_CACHE_HOME", ".cache");
}
std::filesystem::path DataFolder() {
  return Place("XDG_DATA_HOME", ".local/share");
}
std::filesystem::path ConfigFolder() {
  return Place("XDG_CONFIG_HOME", ".config");
}

std::filesystem::path PicturesFolder() {
  constexpr std::string_view kKey = "XDG_PICTURES_DIR=\"";
  // The parent of the game's config folder is the config root, where this file lies. Its line
  // XDG_PICTURES_DIR="$HOME/Pictures" becomes /home/player/Pictures if HOME is /home/player.
  const std::string names = base::ReadFile(ConfigFolder().parent_path() / "user-dirs.dirs").value_or("");
  for (std::string_view line : base::Split(names, '\n')) {
    if (!line.starts_with(kKey)) continue;
    line.remove_prefix(kKey.size());
    const std::string name(line.substr(0, line.find('"')));
    const std::filesystem::path folder = base::Replace(name, "$HOME", Value("HOME"));
    if (folder.is_absolute()) return folder;
  }
  return {};
}

std::string ShortPath(const std::filesystem::path& path) {
  // The slash keeps /home/player2 from counting as a folder in /home/player. Without HOME this is
  // just "/" and nothing is shortened.
  const std::string home = Value("HOME") + "/", whole = path.string();
  return home != "/" && whole.starts_with(home) ? "~/" + whole.substr(home.size()) : whole;
}

}  // namespace engine
