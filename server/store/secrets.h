#pragma once
// Random codes, and what is kept in place of passwords.

#include <string>
#include <string_view>

namespace server {

// 128 random bits as 32 hexadecimal digits.
std::string NewToken();
// `length` random capital letters and digits, without those that look alike.
std::string NewCode(int length);

// `length` random digits.
std::string NewDigits(int length);

// Of a password that a person chose: salted and slow.
std::string HashPassword(std::string_view password);
bool CheckPassword(std::string_view password, std::string_view hash);

}  // namespace server
