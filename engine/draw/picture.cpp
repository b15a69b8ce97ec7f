/*
 * Makes pictures from pixels and finds them by name, asking the registered sources in turn.
 * FindPicture and ReadValue share AskSources and differ in how they report an unknown name: the
 * first logs it, the second tells the layout's context.
 */
#include "engine/draw/picture.h"

#include <algorithm>
#include <set>
#include <string>
#include <utility>

#include "base/log.h"
#include "engine/draw/device.h"
#include "engine/object/value.h"

namespace engine {

// --- pictures ---

std::shared_ptr<const Picture> Picture::Make(Pixels pixels, float pixels_per_unit, Margins margins) {
  const Rect all{0, 0, static_cast<float>(pixels.width()), static_cast<float>(pixels.height())};
  // 200 pixels at 2 per unit give 100 units.
  const Vec2 size = Vec2{all.width, all.height} * (1 / pixels_per_unit);
  return std::make_shared<Picture>(
      Picture{size, margins, {{std::make_shared<Sheet>(std::move(pixels)), all}}});
}

bool Picture::IsReady() const {
  return !parts.empty() && parts[0].sheet->IsReady();
}

// --- by name ---

namespace {

std::vector<std::shared_ptr<PictureSource>> sources;

PicturePtr White() {
  static PicturePtr white;
  static int device = -1;
  // Textures belong to a device, so a new device number calls for a new picture, and the device's
  // own pointer to the texture is renewed with it.
  if (device != TheDevice().number) {
    Pixels pixels(4, 4);
    for (int y = 0; y < 4; ++y) std::fill_n(pixels.Row(y), 4, 0xFFFFFFFFu);
    white = Picture::Make(std::move(pixels));
    TheDevice().white = white->parts[0].sheet->texture();
    device = TheDevice().number;
  }
  return white;
}

PicturePtr AskSources(std::string_view name) {
  // Comes before the sources, so none of them can replace this name.
  if (name == "white") return White();
  for (const auto& source : sources) {
    if (PicturePtr found = source->Find(name)) return found;
  }
  return nullptr;
}

}  // namespace

void AddPictureSource(std::shared_ptr<PictureSource> source) {
  sources.push_back(std::move(source));
}

void RemovePictureSource(const PictureSource& source) {
  std::erase_if(sources, [&](const auto& s) { return s.get() == &source; });
}

PicturePtr FindPicture(std::string_view name) {
  if (PicturePtr found = AskSources(name)) return found;
  static std::set<std::string, std::less<>> missing;
  // The insertion succeeds just the first time a name is missing, which limits the warnings. Names
  // are never taken out again.
  if (missing.emplace(name).second) base::LogWarning("there is no picture \"{}\"", name);
  return nullptr;
}

bool ReadValue(std::string_view name, PicturePtr& picture, TextContext& context) {
  const PicturePtr found = AskSources(name);
  // On failure the caller's picture keeps its previous value.
  if (found) picture = found;
  if (!found) context.Mistake(fmt::format("nobody has drawn \"{}\"", name));
  return found != nullptr;
}

}  // namespace engine
