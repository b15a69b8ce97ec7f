#include "base/content.h"

namespace base {

std::filesystem::path ContentFolder() {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "content";
}

}  // namespace base
