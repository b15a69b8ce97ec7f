/*
 * Turns a typed transfer code into its plain form and checks codes and passwords. Both checks
 * share one helper that tests for empty, too short, too long and wrong letters, in that order, and
 * reports just the first mistake.
 */
#include "game/startup/transfer_rules.h"

#include <algorithm>

#include "base/text.h"
#include "wire/values.h"

namespace game {
namespace {

std::string Check(std::string what, std::string_view text, size_t least, size_t most) {
  const size_t length = base::Utf16Length(text);
  if (length == 0) return what + "が入力されていません";
  if (length < least) return what + "が短すぎます";
  if (length > most) return what + "が長すぎます";
  const bool is_plain = std::ranges::all_of(text, [](char c) {
    return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
  });
  return is_plain ? "" : what + "に使用できない文字が含まれています";
}

}  // namespace

std::string ToTransferCode(std::string_view typed) {
  std::string code;
  for (char32_t letter : base::Letters(typed)) {
    if (letter == U' ' || letter == U'　') continue;
    // Full-width forms lie a fixed distance above ASCII. This has to come before the capitals: 'ａ'
    // becomes 'a' here and 'A' in the next step.
    if (letter >= U'！' && letter <= U'～') letter -= U'！' - U'!';
    if (letter >= U'a' && letter <= U'z') letter -= U'a' - U'A';
    base::AppendLetter(code, letter);
  }
  return code;
}

std::string CheckTransferCode(std::string_view code) {
  constexpr size_t kSize = wire::values::Backup::BackupCodeSize;
  // The same least and most make the length exact.
  return Check("引継ぎコード", code, kSize, kSize);
}

std::string CheckTransferPassword(std::string_view password) {
  return Check("パスワード", password, 4, 8);
}

}  // namespace game
