/*
 * Calculates the text between two braces. Calculate handles a plain number and a lone parameter
 * name itself and leaves the rest to Sum. Sum reads its text once from left to right and cuts off
 * the front what it has read, finishing each product before adding it. Its readers return false at
 * the first thing they don't understand, and Calculate turns that into a mistake.
 */
#include "engine/layout/formula.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <system_error>

#include "base/text.h"

namespace engine {
namespace {

bool IsLetter(char c) {
  return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_';
}
bool IsDigit(char c) {
  return c >= '0' && c <= '9';
}
bool IsWordCharacter(char c) {
  return IsLetter(c) || IsDigit(c);
}

// A sum of products, without brackets.
class Sum {
 public:
  Sum(std::string_view text, const Parameters& given) : text_(text), given_(given) {}

  bool Read(double& sum) {
    sum = 0;
    // With width at 100, "-width/2+26" gives the sign -1 and the product 50, then the sign 1 and
    // the product 26: -50 + 26 = -24.
    double sign = TakeSign();
    while (true) {
      double product;
      if (!ReadProduct(product)) return false;
      sum += sign * product;
      if (IsAtEnd()) return true;
      if (text_[0] != '+' && text_[0] != '-') return false;
      sign = TakeSign();
    }
  }

 private:
  double TakeSign() {
    double sign = 1;
    // Several signs in a row are combined, so "3--2" is 5.
    while (!IsAtEnd() && (text_[0] == '+' || text_[0] == '-')) {
      if (text_[0] == '-') sign = -sign;
      text_.remove_prefix(1);
    }
    return sign;
  }

  bool ReadProduct(double& product) {
    if (!ReadNumber(product)) return false;
    while (!IsAtEnd() && (text_[0] == '*' || text_[0] == '/')) {
      const bool divide = text_[0] == '/';
      text_.remove_prefix(1);
      double factor;
      if (!ReadNumber(factor) || (divide && factor == 0)) return false;
      product = divide ? product / factor : product * factor;
    }
    return true;
  }

  bool ReadNumber(double& number) {
    if (IsAtEnd()) return false;
    const auto end = std::ranges::find_if_not(text_, [](char c) { return IsWordCharacter(c) || c == '.'; });
    std::string_view word = text_.substr(0, end - text_.begin());
    text_.remove_prefix(word.size());
    // A parameter's value must be one whole number here: "-5" works, but "12px" or another formula
    // doesn't.
    if (const auto parameter = given_.find(word); parameter != given_.end()) word = parameter->second;
    const auto [stop, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    return error == std::errc() && stop == word.data() + word.size();
  }

  bool IsAtEnd() {
    // Skips spaces too, so it has to be called before each look at text_[0].
    text_ = base::Trim(text_);
    return text_.empty();
  }

  std::string_view text_;
  const Parameters& given_;
};

}  // namespace

std::string Calculate(std::string_view formula, const Parameters& given, std::string& mistake) {
  formula = base::Trim(formula);
  if (!formula.empty() && std::ranges::all_of(formula, IsDigit)) return fmt::format("{{{}}}", formula);
  if (!formula.empty() && IsLetter(formula[0]) && std::ranges::all_of(formula, IsWordCharacter)) {
    const auto parameter = given.find(formula);
    // Returned as it is, so a parameter used alone may be any text.
    if (parameter != given.end()) return parameter->second;
    mistake = fmt::format("no parameter \"{}\"", formula);
    return "";
  }
  double sum;
  // This format drops needless zeros: 26.50 becomes "26.5".
  if (Sum(formula, given).Read(sum)) return fmt::format("{:g}", sum);
  mistake = fmt::format("{{{}}} can't be calculated", formula);
  return "0";
}

}  // namespace engine
