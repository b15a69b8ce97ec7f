#pragma once
// The container for all of the game's built files: atlases, asset bundles and cue sheets. Written by
// `brammelden-content build`, read by the engine.

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "base/bytes.h"
#include "engine/object/geometry.h"

namespace engine {

// A texture with the pictures of a pack.
struct PackedSheet {
  int width = 0, height = 0;  // pixels at full size
  // WebP files with straight alpha, at full, half and quarter size. A picture's relative position is the same
  // in each.
  std::vector<base::Bytes> sizes;
};

// A rectangle of a sheet. Its outermost pixels are repeated around it, so that filtering doesn't blend in
// adjacent pictures.
struct PackedPicture {
  int sheet = 0;  // index in Pack::sheets
  Rect area;      // in pixels of the full size, y down
  Vec2 size;      // unstretched size in design units
  Margins margins;
  Rect ink{0, 0, 1, 1};  // bounds of non-transparent pixels, as shares of `area`
};

struct PackedSound {
  std::string data;  // an Ogg Vorbis or WAV file
  // Loop points of music, in samples: it jumps from loop_end to loop_start. Both 0: from the end to the
  // beginning.
  int64_t loop_start = 0, loop_end = 0;
};

// Everything is found by name; names are never used as paths.
struct Pack {
  std::vector<PackedSheet> sheets;
  std::map<std::string, PackedPicture, std::less<>> pictures;
  std::map<std::string, PackedSound, std::less<>> sounds;
  std::string layout;  // XML of a template; its picture names refer to this pack first

  std::string Write() const;
  // Returns nothing if the bytes aren't a complete pack, or a picture is outside its sheet. Safe for
  // untrusted bytes.
  static std::optional<Pack> Read(const base::Bytes& bytes);
};

}  // namespace engine
