/*
 * Compares reading the master data into records with the bare decrypting, unpacking and parsing of
 * the same bytes, and times the game's own loader while frames go on. MakeTables enlarges the
 * served tables and encodes them again; Run writes them into a temporary cache and keeps the same
 * bytes in memory for the first two measurements. Each figure is the best of 20 turns, and the
 * world is ended between turns so that the loader is set up again.
 */
#include "state/tables/master.h"

#include <fmt/format.h>
#include <openssl/evp.h>
#include <zlib.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <msgpack.hpp>
#include <optional>
#include <string>
#include <thread>
#include <vector>

#include "base/cipher.h"
#include "base/content.h"
#include "base/files.h"
#include "bench/bench.h"
#include "engine/files/places.h"
#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "game/net/master_data_loader.h"
#include "wire/master_file.h"

namespace {

using game::MasterDataLoader;

// One enlarged table, with its bytes in the encoded form of a master file.
struct File {
  const wire::Type* type;
  std::string bytes;
};

// Elapsed time, not CPU time, so sleeping and work on other threads count too.
double Milliseconds(auto work) {
  const auto begin = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

// The game's own tables, each made seven times as long.
std::vector<File> MakeTables(size_t& rows) {
  std::vector<File> files;
  for (const auto& entry : std::filesystem::directory_iterator(base::ContentFolder() / "served/masterdata")) {
    // The file's name without its extension selects the table type; files without a known type are
    // left out below.
    const wire::Type* type = wire::TableType(entry.path().stem().string());
    const auto bytes = base::ReadFile(entry.path());
    const auto once = type && bytes ? wire::ReadMasterFile(*type, *bytes) : std::nullopt;
    if (!once) continue;
    std::vector<wire::AnyRecord> table;
    // Copies from the rows as read, not from the growing table, so 10 rows become 70 and no
    // iterator is lost when the vector grows.
    for (int copy = 0; copy < 7; ++copy) table.insert(table.end(), once->begin(), once->end());
    rows += table.size();
    files.push_back({type, wire::WriteMasterFile(table)});
  }
  return files;
}

// The time that OpenSSL, zlib and msgpack-cxx need by themselves.
void ReadWithLibrariesAlone(const std::string& bytes) {
  // Triple DES takes three keys of 8 bytes, hence 24, and a starting vector as long as its block
  // of 8. Being static, both are derived in the first call alone, and the best of the turns leaves
  // that out.
  static const std::string key = base::cipher::GenerateKey(base::MasterDataKey(), 24);
  static const std::string vector = base::cipher::GenerateKey(base::MasterDataKey(), 8);
  const auto raw = [](const std::string& text) {
    return reinterpret_cast<const unsigned char*>(text.data());
  };
  EVP_CIPHER_CTX* cipher = EVP_CIPHER_CTX_new();
  // Decrypting may write up to one block more than it is given, so there are 8 spare bytes.
  std::vector<unsigned char> packed(bytes.size() + 8);
  int size = 0, rest = 0;
  EVP_DecryptInit_ex(cipher, EVP_des_ede3_cbc(), nullptr, raw(key), raw(vector));
  EVP_DecryptUpdate(cipher, packed.data(), &size, raw(bytes), static_cast<int>(bytes.size()));
  // Writes the last block behind the others, without its padding. The packed data is then size +
  // rest bytes long.
  EVP_DecryptFinal_ex(cipher, packed.data() + size, &rest);
  EVP_CIPHER_CTX_free(cipher);
  // Kept between calls, so that allocating and clearing 16 million bytes isn't timed again for
  // each table.
  static std::vector<unsigned char> plain(16'000'000);
  // Goes in as the room in the buffer and comes out as the number of bytes unpacked.
  uLongf length = plain.size();
  uncompress(plain.data(), &length, packed.data(), static_cast<uLong>(size + rest));
  // The result is dropped, as just the time for parsing matters.
  msgpack::unpack(reinterpret_cast<const char*>(plain.data()), length);
}

// Loads all tables from the cache while frames continue; returns the longest delay of a frame.
double LoadWhileFramesGoOn() {
  double longest = 0;
  const engine::Outcome loaded = game::TheMasterDataLoader().BootLoad();
  while (!loaded.IsThere()) {
    // Just the work of a frame is timed, not the pause after it, so the longest value shows how
    // much the loader holds up the main thread.
    longest = std::max(longest, Milliseconds([] {
                         engine::TheClock().Step();
                         engine::TheWorld().RunRoutines();
                       }));
    // Keeps this loop from using a whole core while the loading goes on.
    std::this_thread::sleep_for(std::chrono::microseconds(200));
  }
  return longest;
}

int Run(bench::Arguments) {
  const auto folder = std::filesystem::temp_directory_path() / fmt::format("brammelden-bench-{}", getpid());
  setenv("XDG_CACHE_HOME", folder.c_str(), 1);
  size_t rows = 0;
  const std::vector<File> files = MakeTables(rows);
  wire::List<std::string> names;
  for (const File& file : files) {
    names.push_back(std::string(file.type->Name()));
    // Puts the table where the loader looks for its cached copy.
    base::WriteFile(MasterDataLoader::CachePath(*file.type), file.bytes);
  }

  // Starts far above any real time, so the first turn replaces each value.
  double libraries = 1e9, ours = 1e9, boot = 1e9, stall = 1e9;  // the best of many runs
  for (int turn = 0; turn < 20; ++turn) {
    libraries = std::min(libraries, Milliseconds([&] {
                           for (const File& file : files) ReadWithLibrariesAlone(file.bytes);
                         }));
    ours = std::min(ours, Milliseconds([&] {
                      for (const File& file : files) {
                        // The bytes were written by WriteMasterFile, so reading them is expected
                        // to succeed and the result is used without a check.
                        state::master::AnyTable(*file.type, *wire::ReadMasterFile(*file.type, file.bytes));
                      }
                    }));
    engine::TheWorld().EndAll();
    game::TheMasterDataLoader().Init("", names);
    // Carries the longest frame out of the lambda, whose own duration is the loading time.
    double longest = 0;
    boot = std::min(boot, Milliseconds([&] { longest = LoadWhileFramesGoOn(); }));
    stall = std::min(stall, longest);
  }
  engine::TheWorld().EndAll();
  std::filesystem::remove_all(folder);
  // The ratio is above 1 when making records takes longer than the libraries alone: 30 ms against
  // 20 ms gives 1.50.
  fmt::print(
      "tables {}\nrows {}\nlibraries_ms {:.1f}\nrecords_ms {:.1f}\nratio {:.2f}\nload_ms "
      "{:.1f}\nlongest_frame_ms {:.1f}\n",
      files.size(), rows, libraries, ours, ours / libraries, boot, stall);
  return 0;
}

const bench::Entry master(
    "master", "reads 124 tables of the master data from the cache, and through the bare libraries", Run);

}  // namespace
