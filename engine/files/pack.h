#pragma once
// The one container of the game's built files: atlases, asset bundles and cue sheets are all packs.
// `brammelden-content build` writes them, the engine reads them.

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/bytes.h"
#include "engine/object/matrix.h"

namespace engine {

// A texture that holds the pictures of a pack.
struct PackedSheet {
  int width = 0, height = 0;  // pixels at full size
  // WebP files with straight alpha: full size, half, quarter. A picture has the same share of each.
  std::vector<base::Bytes> sizes;
};

// A rectangle of a sheet. Its outermost pixels are repeated around it, so a filter never sees a neighbour.
struct PackedPicture {
  int sheet = 0;  // place in Pack::sheets
  Rect area;      // pixels of the full size; y counts down from the upper edge
  Vec2 size;      // as drawn unstretched, in design units
  Margins margins;
  Rect ink{0, 0, 1, 1};  // what isn't transparent, as shares of `area`; nothing else need be drawn
};

struct PackedSound {
  std::string data;  // an Ogg Vorbis or WAV file
  // Where music goes round, in samples: from loop_end back to loop_start. Both 0: from the end to the start.
  int64_t loop_start = 0, loop_end = 0;
};

// Everything is found by name; no name is ever a path.
struct Pack {
  std::vector<PackedSheet> sheets;
  std::map<std::string, PackedPicture, std::less<>> pictures;
  std::map<std::string, PackedSound, std::less<>> sounds;
  std::string layout;  // a template's XML; its picture names mean this pack first

  std::string Write() const;
  // Nothing when the bytes are no whole pack, or a picture lies outside its sheet. Safe with any bytes.
  static std::optional<Pack> Read(const base::Bytes& bytes);
};

}  // namespace engine
