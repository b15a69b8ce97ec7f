/*
 * Turns a Pack into one msgpack map and back. Write puts each sheet, picture and sound down as an
 * array without field names, so the order in each Put must match that in its Take. Read unpacks
 * without copying, converts the map key by key and then lets Fits check the numbers of the result.
 * An exception on the way, whether from msgpack or from a missing sound, ends in an empty result,
 * so the helpers throw instead of returning errors.
 */
#include "engine/files/pack.h"

#include <algorithm>
#include <cmath>
#include <exception>
#include <msgpack.hpp>
#include <string_view>

namespace engine {
namespace {

using Packer = msgpack::packer<msgpack::sbuffer>;
using Named = std::map<std::string, msgpack::object>;

// Higher than in any pack of the game; prevents a damaged file from allocating gigabytes.
constexpr size_t kMostParts = 100'000;
constexpr int kLongestSide = 16'384;

// Packed as binary and not as a string, because Take tells a sound's own data from the name of
// another sound by this type.
void PutBytes(Packer& out, std::string_view bytes) {
  out.pack_bin(static_cast<uint32_t>(bytes.size()));
  out.pack_bin_body(bytes.data(), static_cast<uint32_t>(bytes.size()));
}

void Put(Packer& out, const PackedSheet& sheet) {
  out.pack_array(3).pack(sheet.width).pack(sheet.height);
  out.pack_array(static_cast<uint32_t>(sheet.sizes.size()));
  for (const base::Bytes& size : sheet.sizes) PutBytes(out, size);
}

// Fifteen elements: the sheet's index and the 14 numbers of the loop. The count must grow with
// that list, and new numbers belong at the end, where TakeFields ignores them.
void Put(Packer& out, const PackedPicture& p) {
  out.pack_array(15).pack(p.sheet);
  for (const float number :
       {p.area.x, p.area.y, p.area.width, p.area.height, p.size.x, p.size.y, p.margins.left, p.margins.top,
        p.margins.right, p.margins.bottom, p.ink.x, p.ink.y, p.ink.width, p.ink.height}) {
    out.pack(number);
  }
}

// Sounds with the same data store it once; later ones contain the name of the first.
void Put(Packer& out, const std::map<std::string, PackedSound, std::less<>>& sounds) {
  // Maps data to the name that was written with it. If "a" and "b" have the same bytes, "a" gets
  // the bytes and "b" the text "a". Names are visited in order here and in Read, so the bytes come
  // before the references to them. The views point into `sounds`, which doesn't change meanwhile.
  std::map<std::string_view, std::string_view> first;
  out.pack("sounds").pack_map(static_cast<uint32_t>(sounds.size()));
  for (const auto& [name, sound] : sounds) {
    out.pack(name).pack_array(3);
    if (const auto [there, is_new] = first.emplace(sound.data, name); is_new) {
      PutBytes(out, sound.data);
    } else {
      out.pack(there->second);
    }
    out.pack(sound.loop_start).pack(sound.loop_end);
  }
}

// Reads the elements of an array into the fields. Additional elements come from a newer builder and are
// ignored.
template <typename... Fields>
void TakeFields(const msgpack::object& from, Fields&... fields) {
  if (from.type != msgpack::type::ARRAY || from.via.array.size < sizeof...(fields))
    throw msgpack::type_error();
  const msgpack::object* next = from.via.array.ptr;
  (next++->convert(fields), ...);
}

void Take(const msgpack::object& from, PackedSheet& sheet, const base::Bytes& whole) {
  std::vector<msgpack::object> sizes;
  TakeFields(from, sheet.width, sheet.height, sizes);
  for (const msgpack::object& size : sizes) sheet.sizes.push_back(whole.Piece(size.as<std::string_view>()));
}

void Take(const msgpack::object& from, PackedPicture& p) {
  TakeFields(from, p.sheet, p.area.x, p.area.y, p.area.width, p.area.height, p.size.x, p.size.y,
             p.margins.left, p.margins.top, p.margins.right, p.margins.bottom);
  if (from.via.array.size < 15) return;  // older packs have no `ink`
  // The elements before it are the sheet, four numbers of the area, two of the size and four
  // margins: 1 + 4 + 2 + 4 = 11.
  const msgpack::object* ink = from.via.array.ptr + 11;
  p.ink = {ink[0].as<float>(), ink[1].as<float>(), ink[2].as<float>(), ink[3].as<float>()};
}

void Take(const msgpack::object& from, PackedSound& sound, const Pack& pack) {
  msgpack::object data;
  TakeFields(from, data, sound.loop_start, sound.loop_end);
  if (data.type == msgpack::type::STR) {
    // Throws if there is no entry of that name yet, and Read then rejects the pack.
    sound.data = pack.sounds.at(data.as<std::string>()).data;
  } else {
    data.convert(sound.data);
  }
}

bool Fits(const PackedSheet& sheet) {
  return sheet.width > 0 && sheet.width <= kLongestSide && sheet.height > 0 && sheet.height <= kLongestSide &&
         !sheet.sizes.empty();
}

bool Fits(const PackedPicture& p, const std::vector<PackedSheet>& sheets) {
  if (p.sheet < 0 || static_cast<size_t>(p.sheet) >= sheets.size()) return false;
  const auto sheet_width = static_cast<float>(sheets[p.sheet].width);
  const auto sheet_height = static_cast<float>(sheets[p.sheet].height);
  // Written so that the check fails for "not a number".
  return p.area.x >= 0 && p.area.y >= 0 && p.area.width > 0 && p.area.height > 0 &&
         p.area.x + p.area.width <= sheet_width && p.area.y + p.area.height <= sheet_height && p.size.x > 0 &&
         p.size.y > 0 && std::isfinite(p.size.x + p.size.y) && p.margins.left >= 0 && p.margins.right >= 0 &&
         p.margins.left + p.margins.right <= p.size.x && p.margins.top >= 0 && p.margins.bottom >= 0 &&
         p.margins.top + p.margins.bottom <= p.size.y && p.ink.x >= 0 && p.ink.y >= 0 && p.ink.width >= 0 &&
         p.ink.height >= 0 && p.ink.x + p.ink.width <= 1.0001f && p.ink.y + p.ink.height <= 1.0001f;
}

// Runs after the whole map is read: its keys are visited in alphabetical order, so the pictures
// come before the sheets that they refer to.
bool Fits(const Pack& pack) {
  return std::ranges::all_of(pack.sheets, [](const auto& sheet) { return Fits(sheet); }) &&
         std::ranges::all_of(pack.pictures, [&](const auto& p) { return Fits(p.second, pack.sheets); }) &&
         std::ranges::all_of(pack.sounds, [](const auto& sound) {
           return sound.second.loop_start >= 0 && sound.second.loop_end >= sound.second.loop_start;
         });
}

}  // namespace

std::string Pack::Write() const {
  msgpack::sbuffer bytes;
  Packer out(bytes);
  out.pack_map(4);
  out.pack("sheets").pack_array(static_cast<uint32_t>(sheets.size()));
  for (const PackedSheet& sheet : sheets) Put(out, sheet);
  out.pack("pictures").pack_map(static_cast<uint32_t>(pictures.size()));
  for (const auto& [name, picture] : pictures) {
    out.pack(name);
    Put(out, picture);
  }
  Put(out, sounds);
  out.pack("layout").pack(layout);
  return {bytes.data(), bytes.size()};
}

std::optional<Pack> Pack::Read(const base::Bytes& whole) {
  const std::string_view bytes = whole;
  try {
    // Up to 100,000 elements for one array or map, no string or binary longer than the whole
    // input, no extension data and at most 8 levels of nesting.
    const msgpack::unpack_limit limit(kMostParts, kMostParts, bytes.size(), bytes.size(), 0, 8);
    // Strings and binaries stay views into `bytes`, so Take can hand Piece a view that lies within
    // `whole`.
    const auto nothing_copied = [](msgpack::type::object_type, size_t, void*) { return true; };
    size_t end = 0;
    const msgpack::object_handle content =
        msgpack::unpack(bytes.data(), bytes.size(), end, nothing_copied, nullptr, limit);
    Pack pack;
    for (const auto& [key, value] : content->as<std::map<std::string, msgpack::object>>()) {
      if (key == "sheets") {
        for (const msgpack::object& sheet : value.as<std::vector<msgpack::object>>()) {
          Take(sheet, pack.sheets.emplace_back(), whole);
        }
      } else if (key == "pictures") {
        for (const auto& [name, picture] : value.as<Named>()) Take(picture, pack.pictures[name]);
      } else if (key == "sounds") {
        for (const auto& [name, sound] : value.as<Named>()) Take(sound, pack.sounds[name], pack);
      } else if (key == "layout") {
        value.convert(pack.layout);
      }
    }
    // Bytes left over after the map mean that the file isn't a pack, even if the map itself can be
    // read.
    if (end == bytes.size() && Fits(pack)) return pack;
  } catch (const std::exception&) {
    // msgpack throws if the bytes are truncated or of another type
  }
  return std::nullopt;
}

}  // namespace engine
