#pragma once
// Random codes, and digests that are kept in place of what only a player may know.

#include <string>
#include <string_view>

namespace server {

// 128 random bits as 32 hexadecimal digits.
std::string NewToken();
// `length` random capital letters and digits, without those that look alike.
std::string NewCode(int length);

// Of a random token; it needs no salt.
std::string Digest(std::string_view token);

// Of a password that a person chose: salted and slow.
std::string HashPassword(std::string_view password);
bool CheckPassword(std::string_view password, std::string_view hash);

}  // namespace server
