/*
 * Reads and replaces whole files with POSIX calls and reports failed file operations through
 * return values. WriteFile works on a neighbouring file and touches the real path only with its
 * last step, the rename. PutAside moves a bad file out of the way and logs the outcome.
 */
#include "base/files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <atomic>

#include "base/log.h"

namespace base {

bool Exists(const std::filesystem::path& path) {
  std::error_code error;
  return std::filesystem::exists(path, error);
}

std::optional<std::string> ReadFile(const std::filesystem::path& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return std::nullopt;
  std::string bytes;
  // Zeroed, so that S_ISREG is false below if fstat fails.
  struct stat about {};
  if (fstat(file, &about) == 0 && S_ISREG(about.st_mode)) bytes.resize(static_cast<size_t>(about.st_size));
  size_t filled = 0;
  ssize_t got = 0;
  // One read may deliver less than was asked for. Zero means that the file has become shorter, and
  // the resize below then cuts off the unfilled rest.
  while (filled < bytes.size() && (got = read(file, bytes.data() + filled, bytes.size() - filled)) > 0) {
    filled += static_cast<size_t>(got);
  }
  close(file);
  if (got < 0 || !S_ISREG(about.st_mode)) return std::nullopt;
  bytes.resize(filled);
  return bytes;
}

bool WriteFile(const std::filesystem::path& path, std::string_view bytes, Readers readers) {
  std::error_code error;
  if (path.has_parent_path()) std::filesystem::create_directories(path.parent_path(), error);
  static std::atomic<unsigned> number{0};
  std::filesystem::path neighbour = path;
  // The process id separates programs and the counter separates threads, so two writers of one
  // path don't share a temporary file: a.txt may become a.txt.812-0.new. It stays in the same
  // folder because a rename can't cross file systems.
  neighbour += "." + std::to_string(getpid()) + "-" + std::to_string(number++) + ".new";
  const int mode = readers == Readers::OwnerOnly ? 0600 : 0644;
  const int file = open(neighbour.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, mode);
  if (file < 0) return false;
  bool fine = true;
  for (size_t written = 0; fine && written < bytes.size();) {
    const ssize_t put = write(file, bytes.data() + written, bytes.size() - written);
    fine = put > 0;
    if (fine) written += static_cast<size_t>(put);
  }
  // The bytes must be on the disk before the rename, or a power cut could leave the new name with
  // incomplete contents.
  fine = fine && fsync(file) == 0;
  // close stands first so that it runs after a failed write too.
  fine = close(file) == 0 && fine;
  // A successful rename clears `error`, including one left by create_directories.
  if (fine) std::filesystem::rename(neighbour, path, error);
  if (fine && !error) return true;
  std::filesystem::remove(neighbour, error);
  return false;
}

std::filesystem::path PutAside(const std::filesystem::path& path) {
  std::filesystem::path aside = path.string() + ".damaged";
  for (int number = 2; Exists(aside); ++number) aside = path.string() + ".damaged" + std::to_string(number);
  std::error_code error;
  std::filesystem::rename(path, aside, error);
  if (error) {
    LogError("{} can't be read, nor put aside: {}", path.string(), error.message());
    return {};
  }
  LogError("{} can't be read and was put aside as {}", path.string(), aside.string());
  return aside;
}

}  // namespace base
