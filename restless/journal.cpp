/*
 * Appends timed lines to a text file and keeps the newest of them in memory, so that a new kind of
 * fault can be printed with what led to it. The constructor reads both files back, and so a
 * restarted process knows the earlier faults and last lines. Write and Fault take the lock and
 * then call Tell, which takes none itself, because the mutex can't be locked twice by one thread.
 */
#include "restless/journal.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <vector>

#include "base/files.h"
#include "base/text.h"

namespace restless {
namespace {

constexpr size_t kRemembered = 14;  // lines

// Two faults that differ only in their numbers count as the same.
std::string WithoutDigits(std::string_view text) {
  std::string rest(text);
  std::erase_if(rest, [](char letter) { return letter >= '0' && letter <= '9'; });
  return rest;
}

// A missing file gives no lines, as on the first start, when there are no faults yet.
std::vector<std::string> ReadLines(const std::filesystem::path& file) {
  std::vector<std::string> lines;
  std::ifstream stream(file);
  for (std::string line; std::getline(stream, line);) lines.push_back(line);
  return lines;
}

}  // namespace

Journal::Journal(std::filesystem::path folder)
    : faults_file_(folder / "faults"), file_(folder / "journal", std::ios::app) {
  for (const std::string& fault : ReadLines(faults_file_)) faults_.insert(fault);
  const std::vector<std::string> lines = ReadLines(folder / "journal");
  last_.assign(lines.end() - static_cast<ptrdiff_t>(std::min(lines.size(), kRemembered)), lines.end());
}

void Journal::SetTime(double seconds) {
  const std::lock_guard lock(mutex_);
  seconds_ = seconds;
}

void Journal::Write(std::string_view line) {
  const std::lock_guard lock(mutex_);
  Tell(line);
}

std::string Journal::Tell(std::string_view line) {
  // At 754.5 seconds the line begins with " 12:34.5".
  last_.push_back(
      fmt::format("{:3}:{:04.1f}  {}", static_cast<int>(seconds_ / 60), std::fmod(seconds_, 60), line));
  if (last_.size() > kRemembered) last_.pop_front();
  file_ << last_.back() << std::endl;  // flush immediately, because the game may crash
  return last_.back();
}

bool Journal::Fault(std::string_view what) {
  const std::lock_guard lock(mutex_);
  // The kind must fit on one line, because the constructor reads one fault from each line. "took
  // 12 ms" and "took 7 ms" both become "took  ms", so only the first is reported.
  const std::string kind = WithoutDigits(base::Replace(std::string(what), "\n", " "));
  if (!faults_.insert(kind).second) return false;
  std::ofstream(faults_file_, std::ios::app) << kind << "\n";
  Tell(fmt::format("FAULT {}", what));
  fmt::print("\n{}\n", fmt::join(last_, "\n"));
  std::fflush(stdout);
  return true;
}

std::string Journal::Last() const {
  const std::lock_guard lock(mutex_);
  return fmt::format("{}", fmt::join(last_, "\n"));
}

}  // namespace restless
