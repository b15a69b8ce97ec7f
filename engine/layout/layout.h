#pragma once
// Layouts as trees of elements, with parts inserted and parameters replaced. Needs no window.

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/layout/formula.h"

namespace engine {

// An element with its attributes, in the order of the file.
struct LayoutNode {
  std::string tag;
  std::vector<std::pair<std::string, std::string>> attributes;
  std::vector<LayoutNode> children;
  // Its position in the files. An element that comes from a part also has the position where the part is
  // used.
  std::shared_ptr<const std::string> file;
  int line = 0;
  std::shared_ptr<const std::string> used_in;
  int used_line = 0;
  // Shown only in drawings of the layout, not in the game.
  bool is_sample = false;

  // Returns the attribute's value; empty if it is missing.
  const std::string& Get(std::string_view attribute) const;
  void Set(std::string_view attribute, std::string value);
  // The first element of this name, here or below, depth first; null if there is none.
  LayoutNode* Find(std::string_view name);
};

struct Layout {
  std::string name;               // the file's
  std::vector<LayoutNode> roots;  // more than one only in a scene
};

struct LayoutMistake {
  std::string file;
  int line = 0;
  std::string text;
  std::string ToText() const;
  auto operator<=>(const LayoutMistake&) const = default;
};
// A mistake in this element. For an element of a part, it is reported where the part is used.
LayoutMistake MistakeAt(const LayoutNode& node, std::string text);

// Reads the layouts of a folder, each file once. After a mistake it continues with the rest.
class LayoutReader {
 public:
  enum class Samples { Skip, Keep };

  explicit LayoutReader(std::filesystem::path folder, Samples samples = Samples::Skip);

  // Finds a layout by path, ignoring case: "uikit/YesNoWindow". Returns null if there is none or it can't be
  // read. The result stays valid until the path is added again.
  const Layout* Find(std::string_view path);
  bool Has(std::string_view path) const;
  // Adds a layout from elsewhere; replaces an earlier one with this path.
  void Add(std::string_view path, std::string xml);
  // All paths of the folder except parts, sorted, with the case of the files.
  std::vector<std::string> Paths() const;

  // The mistakes found since the last call.
  std::vector<LayoutMistake> TakeMistakes() { return std::exchange(mistakes_, {}); }

 private:
  struct File {
    std::string path;  // with the case of the file system
    std::string xml;   // if it was added
    bool is_read = false;
    std::unique_ptr<LayoutNode> root;  // as in the file
    std::unique_ptr<Layout> layout;    // with parts inserted
  };
  using Chain = std::vector<const File*>;

  File* FindFile(std::string_view path);
  const LayoutNode* Read(File& file);
  // Replaces each `use` with the elements that it inserts. `chain`: the files that contain it.
  std::vector<LayoutNode> Expand(std::vector<LayoutNode> nodes, const Chain& chain);
  void Use(const LayoutNode& use, const Chain& chain, std::vector<LayoutNode>& made);
  // Returns a part's element with its {parameters} replaced; attributes that end up empty are dropped.
  LayoutNode Fill(const LayoutNode& node, const Parameters& given, const LayoutNode& use);
  void Say(const LayoutNode& node, std::string text);

  std::filesystem::path folder_;
  Samples samples_;
  std::map<std::string, File, std::less<>> files_;  // by path in lower case
  std::vector<LayoutMistake> mistakes_;
};

}  // namespace engine
