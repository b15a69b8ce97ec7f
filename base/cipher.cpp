/*
 * Hashes texts and bytes to MD5 digits and enciphers byte strings with a key text. Encrypt and
 * Decrypt share Run, which derives its secret and vector from the key text alone, so nothing
 * besides the result has to be stored. The file functions only add reading and writing around
 * them.
 */
#include "base/cipher.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <memory>

#include "base/files.h"
#include "base/text.h"

namespace base::cipher {
namespace {

const unsigned char* Raw(std::string_view bytes) {
  return reinterpret_cast<const unsigned char*>(bytes.data());
}

// Triple DES in CBC mode with PKCS#7 padding. The key and the initialisation vector are both derived from
// `key`.
std::optional<std::string> Run(bool encipher, std::string_view key, std::string_view bytes) {
  // Three DES keys of 8 bytes make 24, and the vector fills one block of 8. A change to either
  // derivation makes existing files unreadable.
  const std::string secret = GenerateKey(key, 24), vector = GenerateKey(key, 8);
  const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> cipher(EVP_CIPHER_CTX_new(),
                                                                          EVP_CIPHER_CTX_free);
  // Padding adds 1 to 8 bytes, so 16 plain bytes become 24.
  std::string result(bytes.size() + 8, '\0');
  auto* out = reinterpret_cast<unsigned char*>(result.data());
  int size = 0, rest = 0;
  // The final step writes behind the `size` bytes of the update. When deciphering, it also checks
  // the padding, which is where a wrong key usually shows.
  if (!EVP_CipherInit_ex(cipher.get(), EVP_des_ede3_cbc(), nullptr, Raw(secret), Raw(vector), encipher) ||
      !EVP_CipherUpdate(cipher.get(), out, &size, Raw(bytes), static_cast<int>(bytes.size())) ||
      !EVP_CipherFinal_ex(cipher.get(), out + size, &rest)) {
    return std::nullopt;
  }
  result.resize(static_cast<size_t>(size + rest));
  return result;
}

}  // namespace

std::string ToHashKeyOfBytes(std::string_view bytes) {
  unsigned char digest[16];
  EVP_Digest(bytes.data(), bytes.size(), digest, nullptr, EVP_md5(), nullptr);
  return fmt::format("{:02x}", fmt::join(digest, ""));
}

std::string ToHashKey(std::string_view text) {
  std::string bytes;
  // Low byte first on every machine: "A" is hashed as 41 00.
  for (const char16_t unit : Utf16(text))
    bytes += {static_cast<char>(unit & 0xff), static_cast<char>(unit >> 8)};
  return ToHashKeyOfBytes(bytes);
}

std::string GenerateKey(std::string_view key, size_t length) {
  const std::u16string units = Utf16(key);
  std::string bytes(length, '\0');
  // The key repeats, shifted by the position: "ab" stretched to 4 bytes gives 97, 99, 99, 101.
  // Only the low 8 bits are kept. An empty key would divide by zero here.
  for (size_t i = 0; i < length; ++i) bytes[i] = static_cast<char>(units[i % units.size()] + i);
  return bytes;
}

std::string Encrypt(std::string_view key, std::string_view plain) {
  // A failure to encipher throws std::bad_optional_access.
  return Run(true, key, plain).value();
}

std::optional<std::string> Decrypt(std::string_view key, std::string_view bytes) {
  return Run(false, key, bytes);
}

bool WriteToFile(std::string_view plain, std::string_view key, const std::filesystem::path& path) {
  return WriteFile(path, Encrypt(key, plain));
}

std::optional<std::string> ReadFromFile(std::string_view key, const std::filesystem::path& path) {
  const auto bytes = ReadFile(path);
  return bytes ? Decrypt(key, *bytes) : std::nullopt;
}

}  // namespace base::cipher
