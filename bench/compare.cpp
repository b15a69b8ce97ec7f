/*
 * Starts three programs in turn, this one twice with different arguments and LOVE once, and reads
 * their times through a pipe and their peak memory from the kernel. The pictures are written
 * before the first start, because LOVE is handed just their folder. Run keeps the smallest value
 * of each figure over the rounds. A frame time of 0 stands for a program without a result, from
 * Measure through to the printed table.
 */
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "bench/scene.h"
#include "engine/draw/pixels.h"
#include "engine/files/pack.h"
#include "tests/folders.h"

namespace bench {
namespace {

// The zeros matter: a program that can't start leaves them as they are, and Run recognises it by
// frame_ms.
struct Result {
  double first_ms = 0, frame_ms = 0, memory_mb = 0;
};

// Milliseconds from an arbitrary starting point, so just the difference of two calls means
// something.
double Now() {
  using namespace std::chrono;
  return duration<double, std::milli>(steady_clock::now().time_since_epoch()).count();
}

// Runs a program that prints the two result lines of the scene.
Result Measure(const std::vector<std::string>& command) {
  int ends[2];
  if (pipe(ends) != 0) return {};
  // Taken before the fork, so the time to the first picture includes starting and loading the
  // program.
  const double start = Now();
  const pid_t child = fork();
  if (child == 0) {
    dup2(ends[1], STDOUT_FILENO);
    close(ends[0]);
    close(ends[1]);
    std::vector<char*> words;
    for (const std::string& word : command) words.push_back(const_cast<char*>(word.c_str()));
    // execvp finds the end of the arguments by this null pointer.
    words.push_back(nullptr);
    execvp(words[0], words.data());
    // Reached if the program couldn't be started. _exit skips the exit handlers and output buffers
    // copied from the parent, which would otherwise run or be written twice.
    _exit(127);
  }
  // The parent must give up its writing end, or fgets would wait forever for the end of the
  // output.
  close(ends[1]);
  Result result;
  FILE* output = fdopen(ends[0], "r");
  char line[256];
  while (std::fgets(line, sizeof line, output)) {
    const std::string_view text(line);
    // The number in this line is ignored; what counts is when the line arrives, so the program has
    // to flush it at once.
    if (text.starts_with("first")) result.first_ms = Now() - start;
    // Skips the 9 characters of "frame_ms ": "frame_ms 2.50" gives 2.5.
    if (text.starts_with("frame_ms ")) result.frame_ms = std::atof(line + 9);
  }
  std::fclose(output);
  rusage usage{};
  wait4(child, nullptr, 0, &usage);
  // Linux counts ru_maxrss in kilobytes, so 204800 becomes 200 MB. wait4 reports this one child,
  // not the largest of all so far.
  result.memory_mb = static_cast<double>(usage.ru_maxrss) / 1024;
  return result;
}

// Writes the scene's pictures as files for LOVE, with the same pixels.
void WritePicture(const char* pack_file, const char* name, const std::filesystem::path& file) {
  const auto pack =
      engine::Pack::Read(base::ReadFile(base::ContentFolder() / "share/pictures" / pack_file).value_or(""));
  if (!pack || !pack->pictures.contains(name)) return;
  const engine::PackedPicture& picture = pack->pictures.find(name)->second;
  const auto sheet = engine::Pixels::Decode(pack->sheets[static_cast<size_t>(picture.sheet)].sizes[0]);
  if (!sheet) return;
  const engine::Rect& area = picture.area;
  base::WriteFile(file, sheet
                            ->Cut(static_cast<int>(area.x), static_cast<int>(area.y),
                                  static_cast<int>(area.width), static_cast<int>(area.height))
                            .ToPng());
}

int Run(Arguments arguments) {
  const int sprites = SpriteCount(arguments);
  // The path of the running program, which the first two commands start again.
  const std::filesystem::path self = std::filesystem::read_symlink("/proc/self/exe");
  const std::filesystem::path folder = base::ContentFolder().parent_path() / "bench";
  WritePicture("puzzle.pack", kBackground, folder / "background.png");
  WritePicture("food.pack", kSprite, folder / "sprite.png");
  WritePicture("ui.pack", kButton, folder / "button.png");

  const std::string count = std::to_string(sprites);
  const std::vector<std::string> commands[] = {
      {self, "scene", count},
      {self, "plain", count},
      {"love", tests::SourceFolder() + "/bench/love", count, folder,
       base::ContentFolder() / "share/font.ttf"},
  };
  // Take the best of three rounds, so that other load on the machine doesn't matter.
  Result best[3];
  for (int round = 0; round < 3; ++round) {
    for (int i = 0; i < 3; ++i) {
      const Result result = Measure(commands[i]);
      // Without this copy the zeros in best would win every minimum. The three figures are
      // compared separately, so they may come from different rounds.
      if (round == 0) best[i] = result;
      best[i] = {std::min(best[i].first_ms, result.first_ms), std::min(best[i].frame_ms, result.frame_ms),
                 std::min(best[i].memory_mb, result.memory_mb)};
    }
  }
  std::printf("%d sprites    first frame      a frame       memory\n", sprites);
  const char* names[] = {"Brammelden", "plain SDL", "LOVE"};
  for (int i = 0; i < 3; ++i) {
    // A round without a frame time stays the minimum at 0, so a program must finish all three
    // rounds to get its figures printed.
    if (best[i].frame_ms == 0) {
      std::printf("%-12s isn't installed, or ended early\n", names[i]);
      continue;
    }
    std::printf("%-12s%8.0f ms%10.2f ms%10.0f MB\n", names[i], best[i].first_ms, best[i].frame_ms,
                best[i].memory_mb);
  }
  return 0;
}

const Entry compare("compare", "runs scene, plain and the same in LOVE: times and memory beside each other",
                    Run);

}  // namespace
}  // namespace bench
