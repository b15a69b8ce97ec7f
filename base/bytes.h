#pragma once
// Bytes that are shared and never change.

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace base {

// A text, a whole file or a piece of either. Copies share what they show; it goes with the last of them.
class Bytes {
 public:
  Bytes() = default;
  Bytes(std::string text);
  Bytes(const char* text) : Bytes(std::string(text)) {}
  // A file without reading it: the system brings each part when it is looked at, and may forget it again. The
  // file may be replaced meanwhile, but not written into. Nothing if it can't be opened.
  static std::optional<Bytes> OfFile(const std::filesystem::path& path);

  operator std::string_view() const { return view_; }
  size_t size() const { return view_.size(); }
  // After a look at bytes of a file: they leave the memory until they are looked at again.
  void Rest() const;
  // `piece` must lie in these bytes.
  Bytes Piece(std::string_view piece) const { return {keeper_, piece, is_of_file_}; }
  bool operator==(const Bytes& other) const { return view_ == other.view_; }

 private:
  Bytes(std::shared_ptr<const void> keeper, std::string_view view, bool is_of_file)
      : keeper_(std::move(keeper)), view_(view), is_of_file_(is_of_file) {}

  std::shared_ptr<const void> keeper_;
  std::string_view view_;
  bool is_of_file_ = false;
};

}  // namespace base
