/*
 * Measures and renders letters with FreeType and caches both results. Width works in fractions of
 * the letter height, independent of size; Shape renders coverage for one size, boldness and
 * quarter-pixel offset. If the font can't be read, face_ is null and both give empty results.
 */
#include "engine/draw/font.h"

#include <ft2build.h>

#include <cmath>
#include <filesystem>
#include <string_view>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "base/content.h"
#include "base/log.h"

namespace engine {
namespace {

constexpr size_t kMemory = 16 << 20;

int Sixtyfourths(float value) {
  return static_cast<int>(std::lround(value * 64));
}

}  // namespace

Font& TheFont() {
  static Font font;
  return font;
}

Font::Font() {
  const std::filesystem::path file = base::ContentFolder() / "share/font.ttf";
  // FreeType reads from this memory without copying it, so it has to live as long as the face.
  file_ = base::Bytes::OfFile(file).value_or("");
  const std::string_view bytes = file_;
  if (FT_Init_FreeType(&library_) != 0 ||
      FT_New_Memory_Face(library_, reinterpret_cast<const FT_Byte*>(bytes.data()),
                         static_cast<FT_Long>(bytes.size()), 0, &face_) != 0) {
    base::LogError("can't read the font \"{}\"", file.string());
    face_ = nullptr;
    return;
  }
  FT_Stroker_New(library_, &stroker_);
  file_.ReleasePages();
}

float Font::Width(char32_t letter) {
  // A new entry starts at 0, which is also what a letter that fails to load keeps.
  const auto [place, is_new] = widths_.try_emplace(letter);
  if (is_new && face_ && FT_Load_Char(face_, letter, FT_LOAD_NO_SCALE) == 0) {
    place->second = static_cast<float>(face_->glyph->advance.x) / face_->units_per_EM;
  }
  return place->second;
}

const LetterShape& Font::Shape(char32_t letter, float height, float fat, int quarter) {
  const std::tuple key(letter, Sixtyfourths(height), Sixtyfourths(fat), quarter);
  if (const auto found = shapes_.find(key); found != shapes_.end()) return found->second;
  // Emptying the cache invalidates references returned earlier, so callers can't keep them across
  // calls.
  if (memory_ > kMemory) {
    shapes_.clear();
    memory_ = 0;
  }
  LetterShape& shape = shapes_[key];
  if (!face_) return shape;

  FT_Glyph glyph = nullptr;
  // At 72 dots per inch a point is a pixel, so the height is in 64ths of a pixel.
  FT_Set_Char_Size(face_, 0, std::get<1>(key), 72, 72);
  if (FT_Load_Char(face_, letter, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) != 0 ||
      FT_Get_Glyph(face_->glyph, &glyph) != 0) {
    return shape;
  }
  if (std::get<2>(key) > 0) {
    FT_Stroker_Set(stroker_, std::get<2>(key), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    FT_Glyph_StrokeBorder(&glyph, stroker_, false, true);
  }
  // Also in 64ths: quarter 3 gives 48, which is 0.75 pixels.
  FT_Vector shift{quarter * 16, 0};
  if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, &shift, true) == 0) {
    const auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
    const FT_Bitmap& bitmap = drawn->bitmap;
    shape = {drawn->left, -drawn->top, static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows), {}};
    for (int y = 0; y < shape.height; ++y) {
      // Rows may be padded, so `pitch` can differ from the width.
      const uint8_t* row = bitmap.buffer + static_cast<ptrdiff_t>(y) * bitmap.pitch;
      shape.cover.insert(shape.cover.end(), row, row + shape.width);
    }
    memory_ += shape.cover.size() + sizeof shape;
  }
  FT_Done_Glyph(glyph);
  return shape;
}

}  // namespace engine
