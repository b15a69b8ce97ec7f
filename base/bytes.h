#pragma once
// Immutable, shared bytes.

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

namespace base {

// A text, a whole file or a piece of either. Copies share the same memory, which is freed with the last of
// them.
class Bytes {
 public:
  Bytes() = default;
  Bytes(std::string text);
  Bytes(const char* text) : Bytes(std::string(text)) {}
  // Maps a file into memory instead of reading it. The file may be replaced while it is mapped, but must not
  // be written to. Returns nothing if it can't be opened or is empty.
  static std::optional<Bytes> OfFile(const std::filesystem::path& path);

  operator std::string_view() const { return view_; }
  size_t size() const { return view_.size(); }
  // Releases a mapped file's pages from memory; the next access loads them again. Does nothing for other
  // bytes.
  void ReleasePages() const;
  // `piece` must be a part of these bytes.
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
