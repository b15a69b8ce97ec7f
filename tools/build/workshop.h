#pragma once
// Makes files from sources, all cores at once, and only those whose sources have changed.

#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "tools/build/mistakes.h"

namespace tools {

// A file to be made, and all that decides about its bytes.
struct Product {
  std::string path;                   // below the output folder
  std::vector<std::string> sources;   // files below content/
  std::string recipe;                 // everything else: sizes, names, the version of what makes it
  std::function<std::string()> make;  // its bytes; throws a Mistake, or std::exception with a reason
};

// A source as it is. Fonts and the like may have a whole path instead of one below content/.
Product Copy(const std::filesystem::path& content, const std::string& from, std::string to);

class Workshop {
 public:
  Workshop(std::filesystem::path content, std::filesystem::path out);

  // Makes the products; the first in the list begin first. A product that fails without saying where is a
  // mistake in its first source. Its old file stays.
  void Make(const std::vector<Product>& products, Mistakes& mistakes);

  struct Made {
    std::string digest;  // of sources and recipe
    uint32_t crc = 0;    // of the file, as zip and the download cache count it
    int64_t size = 0;
  };
  // What is known of a file that Make has seen. It must be one.
  const Made& About(const std::string& path) const { return ledger_.at(path); }

  // Deletes the files of earlier builds that no product stands for any more.
  void Finish();
  int Rebuilt() const { return rebuilt_; }

 private:
  std::string DigestOf(const Product& product);
  void SaveLedger() const;

  std::filesystem::path content_, out_;
  std::map<std::string, std::string> source_digests_;
  std::map<std::string, Made> ledger_;  // every file that is whole, of earlier builds too; kept on the disk
  std::set<std::string> products_;
  int rebuilt_ = 0;
};

// Calls work(0) … work(count - 1) on all cores; low numbers begin first.
void OnAllCores(size_t count, const std::function<void(size_t)>& work);

}  // namespace tools
