/*
 * Runs a program from start to end and hands its output back as a string. Run puts the input into
 * one MemoryFile, lets the child use that and two empty ones as its standard streams, waits for
 * it, and only then reads what it wrote. This order can't block, since the files take any amount
 * of output that memory allows. Failures become exceptions that carry the program's error output.
 */
#include "tools/sound/run.h"

#include <spawn.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstring>
#include <stdexcept>

extern char** environ;

namespace tools {
namespace {

// An anonymous file in memory; unlike a pipe, it is never full.
class MemoryFile {
 public:
  // The flag closes this descriptor in the started program; the copies that dup2 makes there stay
  // open.
  MemoryFile() : file_(memfd_create("builder", MFD_CLOEXEC)) {
    if (file_ < 0) throw std::runtime_error("no memory for a program's output");
  }
  ~MemoryFile() { close(file_); }
  MemoryFile(const MemoryFile&) = delete;
  MemoryFile& operator=(const MemoryFile&) = delete;

  int file() const { return file_; }
  void Write(std::string_view bytes) {
    while (!bytes.empty()) {
      const ssize_t written = write(file_, bytes.data(), bytes.size());
      if (written <= 0) throw std::runtime_error("no memory for a program's input");
      bytes.remove_prefix(static_cast<size_t>(written));
    }
    // The child shares this file position, so without going back to the start it would find no
    // input.
    lseek(file_, 0, SEEK_SET);
  }
  std::string Read() {
    // The end position is the size. The child's writing has moved the shared position, hence the
    // second seek.
    std::string bytes(static_cast<size_t>(lseek(file_, 0, SEEK_END)), '\0');
    lseek(file_, 0, SEEK_SET);
    for (size_t filled = 0; filled < bytes.size();) {
      const ssize_t got = read(file_, bytes.data() + filled, bytes.size() - filled);
      if (got <= 0) throw std::runtime_error("a program's output can't be read");
      filled += static_cast<size_t>(got);
    }
    return bytes;
  }

 private:
  int file_;
};

}  // namespace

std::string Run(const std::vector<std::string>& command, std::string_view input) {
  MemoryFile in, out, complaints;
  in.Write(input);
  std::vector<char*> words;
  for (const std::string& word : command) words.push_back(const_cast<char*>(word.c_str()));
  // The argument list must end with a null pointer.
  words.push_back(nullptr);

  posix_spawn_file_actions_t files;
  posix_spawn_file_actions_init(&files);
  posix_spawn_file_actions_adddup2(&files, in.file(), STDIN_FILENO);
  posix_spawn_file_actions_adddup2(&files, out.file(), STDOUT_FILENO);
  posix_spawn_file_actions_adddup2(&files, complaints.file(), STDERR_FILENO);
  pid_t program = 0;
  const int error = posix_spawnp(&program, words[0], &files, nullptr, words.data(), environ);
  posix_spawn_file_actions_destroy(&files);
  if (error) throw std::runtime_error(command[0] + " can't be started: " + strerror(error));
  int status = 0;
  waitpid(program, &status, 0);
  if (!WIFEXITED(status) || WEXITSTATUS(status) != 0) {
    throw std::runtime_error(command[0] + " failed: " + complaints.Read());
  }
  return out.Read();
}

}  // namespace tools
