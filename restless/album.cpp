/*
 * Keeps a ring of twelve pictures and copies it when the journal's fault count has changed. Ask
 * raises the renderer's flag before a frame, and AddIfAsked lowers it afterwards and saves the
 * picture.
 */
#include "restless/album.h"

#include <fmt/format.h>

#include <utility>

#include "engine/draw/renderer.h"

namespace restless {

constexpr int kPictures = 12;

Album::Album(engine::App& app, const Journal& journal, std::filesystem::path folder)
    : app_(app), journal_(journal), folder_(std::move(folder)), faults_(journal.Faults()) {
  if (!folder_.empty()) std::filesystem::create_directories(folder_ / "last");
}

void Album::Ask() {
  engine::TheRenderer().is_watched = !folder_.empty();
}

void Album::AddIfAsked() {
  if (!std::exchange(engine::TheRenderer().is_watched, false)) return;
  // Comes before the saving, which may overwrite the oldest picture that led to the fault.
  KeepFault();
  // The thirteenth picture has number 12 and replaces 00.png.
  app_.SavePicture(folder_ / "last" / fmt::format("{:02}.png", number_++ % kPictures));
}

void Album::KeepFault() {
  if (folder_.empty() || journal_.Faults() == faults_) return;
  faults_ = journal_.Faults();
  std::filesystem::copy(
      folder_ / "last", folder_ / fmt::format("fault-{}", faults_),
      std::filesystem::copy_options::recursive | std::filesystem::copy_options::overwrite_existing);
}

}  // namespace restless
