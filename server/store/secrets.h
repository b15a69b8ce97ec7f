#pragma once
// Random tokens and codes, and password hashes.

#include <string>
#include <string_view>

namespace server {

// 128 random bits as 32 hexadecimal digits.
std::string NewToken();
// `length` random capital letters and digits, without those that are easily confused.
std::string NewCode(int length);

// `length` random digits.
std::string NewDigits(int length);

// Hashes a password that a person chose: salted, and slow on purpose.
std::string HashPassword(std::string_view password);
bool CheckPassword(std::string_view password, std::string_view hash);

}  // namespace server
