/*
 * Keeps built files up to date by comparing digests with a ledger of earlier builds. Make computes
 * the digest of each product, skips those whose entry matches and whose file exists, and makes the
 * others on several threads. The ledger is read by the constructor and saved both before and after
 * that work. Finish must come after the last call of Make, because it deletes the files in the
 * ledger that no call has named.
 */
#include "tools/build/workshop.h"

#include <fmt/format.h>

#include <algorithm>
#include <atomic>
#include <sstream>
#include <stdexcept>
#include <thread>
#include <utility>

#include "base/digest.h"
#include "base/files.h"

namespace tools {
namespace {

const char* const kLedger = "built.txt";

}  // namespace

void OnAllCores(size_t count, const std::function<void(size_t)>& work) {
  std::atomic<size_t> next{0};
  const auto worker = [&] {
    for (size_t i = next++; i < count; i = next++) work(i);
  };
  std::vector<std::jthread> helpers;
  // Starts at 1 because the calling thread works too; if the number of cores is unknown (0), it
  // works alone. The destructor of jthread waits, so the function returns only when all work is
  // done.
  for (unsigned i = 1; i < std::min<size_t>(count, std::thread::hardware_concurrency()); ++i)
    helpers.emplace_back(worker);
  worker();
}

Product Copy(const std::filesystem::path& content, const std::string& from, std::string to) {
  return {std::move(to), {from}, "copy", [path = content / from] {
            auto bytes = base::ReadFile(path);
            if (!bytes) throw std::runtime_error("can't read " + path.string());
            return std::move(*bytes);
          }};
}

Workshop::Workshop(std::filesystem::path content, std::filesystem::path out)
    : content_(std::move(content)), out_(std::move(out)) {
  std::istringstream ledger(base::ReadFile(out_ / kLedger).value_or(""));
  Made made;
  // The path comes last and is read to the end of the line, so it may contain spaces.
  for (std::string path;
       ledger >> made.digest >> made.crc >> made.size && std::getline(ledger >> std::ws, path);) {
    ledger_[path] = made;
  }
}

void Workshop::SaveLedger() const {
  std::string text;
  for (const auto& [path, made] : ledger_)
    text += fmt::format("{} {} {} {}\n", made.digest, made.crc, made.size, path);
  if (!base::WriteFile(out_ / kLedger, text)) throw std::runtime_error("can't write into " + out_.string());
}

std::string Workshop::DigestOf(const Product& product) {
  std::string all = product.recipe;
  for (const std::string& source : product.sources) {
    std::string& digest = source_digests_[source];
    if (digest.empty()) {
      const auto bytes = base::ReadFile(content_ / source);
      // A source that can't be read has a fixed mark in place of its digest, so the product is
      // made again once the file appears.
      digest = bytes ? base::Digest(*bytes) : "missing";
    }
    all += "\n" + source + " " + digest;
  }
  return base::Digest(all);
}

void Workshop::Make(const std::vector<Product>& products, Mistakes& mistakes) {
  struct Task {
    const Product* product;
    std::string digest;
    Made made;  // the old file, until the new one is ready
  };
  std::vector<Task> tasks;
  for (const Product& product : products) {
    // The set lasts over all calls of Make, so paths must be unique across them.
    if (!products_.insert(product.path).second)
      throw std::logic_error("two products are called " + product.path);
    const std::string digest = DigestOf(product);
    const auto old = ledger_.find(product.path);
    if (old != ledger_.end() && old->second.digest == digest && std::filesystem::exists(out_ / product.path))
      continue;
    Task& task = tasks.emplace_back(Task{&product, digest, {}});
    if (old == ledger_.end()) continue;
    task.made = old->second;
    ledger_.erase(old);
  }
  if (tasks.empty()) return;
  SaveLedger();  // marks these files as incomplete, in case the build is interrupted
  OnAllCores(tasks.size(), [&](size_t i) {
    auto& [product, digest, made] = tasks[i];
    // This isn't a digest, so the next build tries a failed product again, while crc and size
    // still describe the old file.
    made.digest = "failed";
    try {
      const std::string bytes = product->make();
      if (!base::WriteFile(out_ / product->path, bytes))
        throw std::runtime_error("can't write " + product->path);
      made = {digest, base::Crc(bytes), static_cast<int64_t>(bytes.size())};
    } catch (const Mistake& mistake) {
      mistakes.Add(mistake);
    } catch (const std::exception& error) {
      mistakes.Add(product->sources.empty() ? product->path : product->sources[0], 1, error.what());
    }
  });
  // The threads write only to their own tasks; the ledger is filled after all of them are done.
  for (const auto& [product, digest, made] : tasks) ledger_[product->path] = made;
  SaveLedger();
  rebuilt_ += static_cast<int>(tasks.size());
}

void Workshop::Finish() {
  const auto gone = std::erase_if(ledger_, [this](const auto& file) {
    std::error_code error;
    // The comma discards the result of remove, so the entry goes even if its file was already
    // gone.
    return !products_.contains(file.first) && (std::filesystem::remove(out_ / file.first, error), true);
  });
  if (gone) SaveLedger();
}

}  // namespace tools
