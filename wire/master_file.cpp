/*
 * Turns rows into the bytes of a master file and back. Writing packs the rows, deflates the result
 * and encrypts it last; reading undoes these steps in the opposite order, and each step runs only
 * if the one before it succeeded. Nothing is shared between calls except the key that both
 * directions use.
 */
#include "wire/master_file.h"

#include <zlib.h>

#include <stdexcept>
#include <utility>

#include "base/cipher.h"
#include "base/content.h"
#include "wire/packed.h"

namespace wire {
namespace {

std::string Deflate(const std::string& plain) {
  // compressBound gives the largest size the output can take, so the buffer can't be too small;
  // compress2 then sets `size` to the real length.
  uLongf size = compressBound(plain.size());
  std::string packed(size, '\0');
  if (compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(plain.data()),
                plain.size(), Z_BEST_COMPRESSION) != Z_OK) {
    throw std::runtime_error("zlib can't deflate");
  }
  packed.resize(size);
  return packed;
}

std::optional<std::string> Inflate(std::string& packed) {
  z_stream stream = {};
  if (inflateInit(&stream) != Z_OK) return std::nullopt;
  stream.next_in = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_in = static_cast<uInt>(packed.size());
  std::string plain;
  int result = Z_OK;
  // Input that breaks off early ends the loop too: inflate then makes no progress and returns an
  // error instead of Z_OK.
  while (result == Z_OK) {
    char part[65536];
    stream.next_out = reinterpret_cast<Bytef*>(part);
    stream.avail_out = sizeof part;
    result = inflate(&stream, Z_NO_FLUSH);
    plain.append(part, sizeof part - stream.avail_out);
  }
  inflateEnd(&stream);
  return result == Z_STREAM_END ? std::optional(std::move(plain)) : std::nullopt;
}

}  // namespace

std::string WriteMasterFile(const std::vector<AnyRecord>& rows) {
  return base::cipher::Encrypt(base::MasterDataKey(), Deflate(Pack(rows)));
}

std::optional<std::vector<AnyRecord>> ReadMasterFile(const Type& table, std::string_view bytes,
                                                     std::string* fault) {
  auto packed = base::cipher::Decrypt(base::MasterDataKey(), bytes);
  const auto plain = packed ? Inflate(*packed) : std::nullopt;
  if (plain) return Unpack(table, *plain, fault);
  // `packed` still has a value if only the inflating failed.
  if (fault) *fault = packed ? "it isn't deflated" : "it isn't encrypted with our key";
  return std::nullopt;
}

}  // namespace wire
