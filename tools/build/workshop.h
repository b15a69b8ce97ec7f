#pragma once
// Makes files from sources, on all cores, and only if their sources have changed.

#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "tools/build/mistakes.h"

namespace tools {

// An output file and everything that determines its contents.
struct Product {
  std::string path;                  // relative to the output folder
  std::vector<std::string> sources;  // files relative to content/
  std::string recipe;  // everything else that determines it: sizes, names, the version of the code
  std::function<std::string()> make;  // returns its bytes; throws a Mistake, or std::exception with a reason
};

// Copies a source unchanged. Files outside content/, such as fonts, are given by their absolute path.
Product Copy(const std::filesystem::path& content, const std::string& from, std::string to);

class Workshop {
 public:
  Workshop(std::filesystem::path content, std::filesystem::path out);

  // Makes the products, starting with the first in the list. If one fails without a position, reports a
  // mistake in its first source and keeps the old file.
  void Make(const std::vector<Product>& products, Mistakes& mistakes);

  struct Made {
    std::string digest;  // of sources and recipe
    uint32_t crc = 0;    // of the file, as used by zip and the download cache
    int64_t size = 0;
  };
  // Information about a file. Make must have processed it.
  const Made& About(const std::string& path) const { return ledger_.at(path); }

  // Deletes files of earlier builds that no longer belong to a product.
  void Finish();
  int Rebuilt() const { return rebuilt_; }

 private:
  std::string DigestOf(const Product& product);
  void SaveLedger() const;

  std::filesystem::path content_, out_;
  std::map<std::string, std::string> source_digests_;
  std::map<std::string, Made> ledger_;  // all complete files, also of earlier builds; saved on disk
  std::set<std::string> products_;
  int rebuilt_ = 0;
};

// Calls work(0) … work(count - 1) on all cores, starting with low numbers.
void OnAllCores(size_t count, const std::function<void(size_t)>& work);

}  // namespace tools
