/*
 * Holds read-only bytes in either a heap string or a private file mapping. A type-erased
 * shared_ptr owns the memory and the view points into it, so each copy or piece keeps the whole
 * block alive.
 */
#include "base/bytes.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdint>

namespace base {

Bytes::Bytes(std::string text) {
  // The string moves to the heap before the view is taken, because a short string stores its
  // characters inside the object and moving it later would leave the view dangling.
  const auto kept = std::make_shared<const std::string>(std::move(text));
  view_ = *kept;
  keeper_ = kept;
}

std::optional<Bytes> Bytes::OfFile(const std::filesystem::path& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return std::nullopt;
  struct stat about {};
  void* memory = MAP_FAILED;
  size_t size = 0;
  if (fstat(file, &about) == 0 && S_ISREG(about.st_mode) && about.st_size > 0) {
    size = static_cast<size_t>(about.st_size);
    memory = mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0);
  }
  // A mapping outlives its descriptor, so one close serves success and failure alike.
  close(file);
  if (memory == MAP_FAILED) return std::nullopt;
  const std::shared_ptr<const void> keeper(memory, [size](void* mapped) { munmap(mapped, size); });
  return Bytes(keeper, {static_cast<const char*>(memory), size}, true);
}

void Bytes::ReleasePages() const {
  if (!is_of_file_) return;
  // Rounds down to a whole page. A neighbour that shares the page loads it again.
  const auto first = reinterpret_cast<uintptr_t>(view_.data());
  // With pages of 4096 bytes, data at 10000 begins at 8192, and the length grows by the 1808 bytes
  // in between.
  const uintptr_t page = static_cast<uintptr_t>(sysconf(_SC_PAGESIZE)), begin = first / page * page;
  madvise(reinterpret_cast<void*>(begin), first + view_.size() - begin, MADV_DONTNEED);
}

}  // namespace base
