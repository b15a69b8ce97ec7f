#include "tools/picture/atlas.h"

#include <algorithm>
#include <cstdint>
#include <map>
#include <set>
#include <span>
#include <stdexcept>
#include <tuple>
#include <utility>

namespace tools {
namespace {

constexpr int kLongestSide = 1024;
// A picture this long gets its own sheet, so that small ones don't load it into memory with them.
constexpr int kLong = 900;
// At quarter size this is still one pixel, so that filtering doesn't blend in adjacent pictures.
constexpr int kBorder = 4;

struct Spot {  // of a piece on its sheet
  const Piece* piece;
  int x = 0, y = 0;  // corner of the border
};

struct Size {
  int width = 0, height = 0;
  int64_t Area() const { return int64_t{width} * height; }
};

int RoundUp(int pixels) {
  return (pixels + 3) / 4 * 4;
}
int WithBorder(int pixels) {
  return RoundUp(pixels) + 2 * kBorder;
}

// Places pieces in rows, highest first, until no more fit. Returns the number of placed pieces.
size_t PlaceInRows(std::span<Spot> places, int width, Size& used) {
  int x = 0, y = 0, row = 0;
  used = {};
  for (size_t i = 0; i < places.size(); ++i) {
    const int wide = WithBorder(places[i].piece->picture.width),
              high = WithBorder(places[i].piece->picture.height);
    if (x + wide > width) {
      x = 0;
      y += row;
      row = 0;
    }
    if (wide > width || y + high > kLongestSide) return i;
    places[i].x = x;
    places[i].y = y;
    x += wide;
    row = std::max(row, high);
    used = {std::max(used.width, x), y + row};
  }
  return places.size();
}

// Finds the smallest sheet for all pieces, or fills one completely. Returns the number of pieces on it.
size_t Arrange(std::span<Spot> places, Size& sheet) {
  int best = 0;
  for (int width = 64; width <= kLongestSide; width += 64) {
    Size used;
    if (PlaceInRows(places, width, used) == places.size() && (!best || used.Area() < sheet.Area())) {
      best = width;
      sheet = used;
    }
  }
  return PlaceInRows(places, best ? best : kLongestSide, sheet);
}

// Copies the picture and repeats its outermost pixels up to the end of its slot.
void Copy(const Picture& picture, int x, int y, int border, Picture& sheet) {
  const int bottom = std::min(sheet.height, y + border + RoundUp(picture.height) + border);
  const int right = std::min(sheet.width, x + border + RoundUp(picture.width) + border);
  for (int to_y = y; to_y < bottom; ++to_y) {
    const int from_y = std::clamp(to_y - y - border, 0, picture.height - 1);
    for (int to_x = x; to_x < right; ++to_x) {
      sheet.At(to_x, to_y) = picture.At(std::clamp(to_x - x - border, 0, picture.width - 1), from_y);
    }
  }
}

// The bounds of all non-transparent pixels, plus the margin that filtering may touch at quarter size, as
// shares of the picture.
engine::Rect InkOf(const Picture& picture) {
  int left = picture.width, right = 0, top = picture.height, bottom = 0;
  for (int y = 0; y < picture.height; ++y) {
    for (int x = 0; x < picture.width; ++x) {
      if (picture.At(x, y) >> 24 == 0) continue;
      left = std::min(left, x - kBorder);
      right = std::max(right, x + 1 + kBorder);
      top = std::min(top, y - kBorder);
      bottom = std::max(bottom, y + 1 + kBorder);
    }
  }
  const auto share = [](int pixels, int all) {
    return static_cast<float>(std::clamp(pixels, 0, all)) / static_cast<float>(all);
  };
  const float x = share(left, picture.width), y = share(top, picture.height);
  return {x, y, std::max(0.f, share(right, picture.width) - x),
          std::max(0.f, share(bottom, picture.height) - y)};
}

void AddSheet(std::span<const Spot> places, Size size, int border, engine::Pack& pack) {
  Picture sheet(size.width, size.height);
  for (const Spot& place : places) {
    const Piece& piece = *place.piece;
    Copy(piece.picture, place.x, place.y, border, sheet);
    const engine::Rect area{static_cast<float>(place.x + border), static_cast<float>(place.y + border),
                            static_cast<float>(piece.picture.width),
                            static_cast<float>(piece.picture.height)};
    const auto sheet_number = static_cast<int>(pack.sheets.size());
    pack.pictures[piece.name] = {sheet_number, area, piece.size, piece.margins, InkOf(piece.picture)};
  }
  engine::PackedSheet& packed =
      pack.sheets.emplace_back(engine::PackedSheet{size.width, size.height, {ToWebp(sheet)}});
  for (int halved = 0; halved < 2; ++halved) {
    sheet = Halved(sheet);
    packed.sizes.push_back(ToWebp(sheet));
  }
}

}  // namespace

void AddPictures(std::vector<Piece> pieces, engine::Pack& pack) {
  std::set<std::string_view> names;
  for (const Piece& piece : pieces) {
    if (!names.insert(piece.name).second) throw std::runtime_error("two pictures are called " + piece.name);
  }
  std::ranges::sort(pieces, [](const Piece& a, const Piece& b) {
    return std::tuple(-a.picture.height, -a.picture.width, std::string_view(a.name)) <
           std::tuple(-b.picture.height, -b.picture.width, std::string_view(b.name));
  });
  std::map<std::string_view, const Piece*> seen;  // to detect equal pixels
  std::vector<std::pair<const Piece*, const Piece*>> twins;
  std::vector<Spot> small;
  for (const Piece& piece : pieces) {
    const std::string_view pixels(reinterpret_cast<const char*>(piece.picture.pixels.data()),
                                  piece.picture.pixels.size() * sizeof(uint32_t));
    if (const auto [first, is_new] = seen.emplace(pixels, &piece); !is_new) {
      twins.emplace_back(&piece, first->second);
      continue;
    }
    const Spot place{&piece};
    if (pieces.size() == 1 || piece.picture.width > kLong || piece.picture.height > kLong) {
      const Size size{RoundUp(piece.picture.width), RoundUp(piece.picture.height)};
      AddSheet({&place, 1}, size, 0, pack);
    } else {
      small.push_back(place);
    }
  }
  for (std::span<Spot> left = small; !left.empty();) {
    Size size;
    const size_t count = Arrange(left, size);
    AddSheet(left.first(count), size, kBorder, pack);
    left = left.subspan(count);
  }
  for (const auto& [twin, first] : twins) {
    const engine::PackedPicture& there = pack.pictures.at(first->name);
    pack.pictures[twin->name] = {there.sheet, there.area, twin->size, twin->margins, there.ink};
  }
}

}  // namespace tools
