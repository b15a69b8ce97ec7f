#pragma once
// The colours for an avatar's hair, brows and eyes (content/art/figure/colours.json).

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace tools {

class Colours {
 public:
  // Throws a Mistake if the text isn't a valid colours.json.
  explicit Colours(std::string_view json);

  // Returns the drawing in another colour of the palette, counted from 0. `file` is relative to art/figure/;
  // a drawing that isn't listed is returned unchanged. Throws std::runtime_error if the palette doesn't have
  // this colour.
  std::string Recolour(std::string svg, const std::string& file, size_t colour) const;

 private:
  // For each file: a colour in the drawing, and its replacement for each colour of the palette.
  std::map<std::string, std::map<std::string, std::vector<std::string>, std::less<>>> files_;
};

}  // namespace tools
