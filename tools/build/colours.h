#pragma once
// The colours that an avatar's hair, brows and eyes can have (content/art/figure/colours.json).

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace tools {

class Colours {
 public:
  // Throws a Mistake if the text isn't what colours.json holds.
  explicit Colours(std::string_view json);

  // The drawing in another colour of the palette, counted from 0. `file` lies below art/figure/; a drawing
  // that the table doesn't list stays as it is. Throws std::runtime_error for a colour that the palette
  // lacks.
  std::string Recolour(std::string svg, const std::string& file, size_t colour) const;

 private:
  // For each file: a colour as it is drawn, and what it becomes for each colour of the palette.
  std::map<std::string, std::map<std::string, std::vector<std::string>, std::less<>>> files_;
};

}  // namespace tools
