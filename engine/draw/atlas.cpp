/*
 * Turns packs into pictures that can be found by name. AddPictures merges all packs of a folder
 * into one and registers a single Atlas for it. The Atlas constructor creates the sheets with a
 * function that decodes them later, then gives each picture its area on every size of its sheet.
 * Pictures share ownership of their sheets, which is why they can outlive the atlas.
 */
#include "engine/draw/atlas.h"

#include <algorithm>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

#include "base/bytes.h"
#include "base/log.h"

namespace engine {
namespace {

// Decodes the file; returns transparent pixels if it is damaged.
Pixels DecodeSheet(const base::Bytes& file, int width, int height) {
  std::optional<Pixels> pixels = Pixels::Decode(file);
  file.ReleasePages();
  // Areas are measured on a sheet of the packed size, so a picture of another size is treated as
  // damaged.
  if (pixels && pixels->width() == width && pixels->height() == height) return std::move(*pixels);
  base::LogWarning("a sheet of {} x {} pixels can't be read", width, height);
  return {width, height};
}

}  // namespace

Atlas::Atlas(Pack pack) : layout_(std::move(pack.layout)) {
  // Each sheet at full, half and quarter size.
  std::vector<std::vector<std::shared_ptr<Sheet>>> sheets;
  for (PackedSheet& packed : pack.sheets) {
    std::vector<std::shared_ptr<Sheet>>& sizes = sheets.emplace_back();
    int width = packed.width, height = packed.height;
    for (const base::Bytes& file : packed.sizes) {
      // The function keeps its own `file`, as `pack` is gone when the sheet is decoded.
      sizes.push_back(std::make_shared<Sheet>(
          width, height, [file, width, height] { return DecodeSheet(file, width, height); }));
      width /= 2;
      height /= 2;
    }
  }
  for (const auto& [name, packed] : pack.pictures) {
    auto picture = std::make_shared<Picture>(Picture{packed.size, packed.margins, {}, packed.ink});
    float scale = 1;
    // The sizes come in the order full, half, quarter, so an area at x 100 moves to 50 and then
    // 25.
    for (const std::shared_ptr<Sheet>& sheet : sheets[static_cast<size_t>(packed.sheet)]) {
      const Rect& area = packed.area;
      picture->parts.push_back(
          {sheet, {area.x * scale, area.y * scale, area.width * scale, area.height * scale}});
      scale /= 2;
    }
    pictures_.emplace(name, std::move(picture));
  }
}

PicturePtr Atlas::Find(std::string_view name) {
  const auto found = pictures_.find(name);
  return found == pictures_.end() ? nullptr : found->second;
}

void AddPictures(const std::filesystem::path& folder) {
  Pack all;
  std::error_code error;
  // With `error`, a folder that can't be opened counts as empty instead of throwing.
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error)) {
    if (entry.path().extension() != ".pack") continue;
    const base::Bytes bytes = base::Bytes::OfFile(entry.path()).value_or("");
    std::optional<Pack> pack = Pack::Read(bytes);
    bytes.ReleasePages();
    if (!pack) {
      base::LogError("the pictures in {} can't be read", entry.path().string());
      continue;
    }
    const int first = static_cast<int>(all.sheets.size());
    std::ranges::move(pack->sheets, std::back_inserter(all.sheets));
    for (auto& [name, picture] : pack->pictures) {
      // Sheet numbers count within their own pack. If `all` already holds 3 sheets, sheet 0 of
      // this pack becomes 3.
      picture.sheet += first;
      // If two packs use the same name, the picture read first stays.
      all.pictures.emplace(name, picture);
    }
  }
  AddPictureSource(std::make_shared<Atlas>(std::move(all)));
}

}  // namespace engine
