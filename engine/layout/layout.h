#pragma once
// Layouts as trees of elements, parts put in and parameters filled. Needs no window.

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

// One element with its attributes, in the order of the file.
struct LayoutNode {
  std::string tag;
  std::vector<std::pair<std::string, std::string>> attributes;
  std::vector<LayoutNode> children;
  // Where it is written. An element of a part that another layout uses says where that is, too.
  std::shared_ptr<const std::string> file;
  int line = 0;
  std::shared_ptr<const std::string> used_in;
  int used_line = 0;
  // Stands only in drawings of the layout, not in the game.
  bool is_sample = false;

  // The attribute's value; empty if it isn't written.
  const std::string& Get(std::string_view attribute) const;
  void Set(std::string_view attribute, std::string value);
  // The first element of that name here or below, depth first; null if there is none.
  LayoutNode* Find(std::string_view name);
};

struct Layout {
  std::string name;               // of its file
  std::vector<LayoutNode> roots;  // several only in a scene
};

struct LayoutMistake {
  std::string file;
  int line = 0;
  std::string text;
  std::string ToText() const;
  auto operator<=>(const LayoutMistake&) const = default;
};
// A mistake of this element; of a part's, it is said where the part is used.
LayoutMistake MistakeAt(const LayoutNode& node, std::string text);

// Reads the layouts of a folder, each file once. Mistakes don't stop it: it names them and goes on with the
// rest.
class LayoutReader {
 public:
  enum class Samples { Skip, Keep };

  explicit LayoutReader(std::filesystem::path folder, Samples samples = Samples::Skip);

  // By path, compared without case: "uikit/DialogYesNo". Null if there is none or it can't be read. The
  // result stays until the path is added anew.
  const Layout* Find(std::string_view path);
  bool Has(std::string_view path) const;
  // A layout from elsewhere. It replaces an earlier one of that path.
  void Add(std::string_view path, std::string xml);
  // All paths of the folder but those of parts, sorted, in the case of the files.
  std::vector<std::string> Paths() const;

  // Those found since the last call.
  std::vector<LayoutMistake> TakeMistakes() { return std::exchange(mistakes_, {}); }

 private:
  struct File {
    std::string path;  // in the case of the file system
    std::string xml;   // of an added one
    bool is_read = false;
    std::unique_ptr<LayoutNode> root;  // as written
    std::unique_ptr<Layout> layout;    // parts put in
  };
  using Chain = std::vector<const File*>;

  File* FindFile(std::string_view path);
  const LayoutNode* Read(File& file);
  // Puts in what the elements use. `chain`: the files around them.
  std::vector<LayoutNode> Expand(std::vector<LayoutNode> nodes, const Chain& chain);
  void Use(const LayoutNode& use, const Chain& chain, std::vector<LayoutNode>& made);
  // A part's element with its {parameters} replaced; what ends up empty counts as not written.
  LayoutNode Fill(const LayoutNode& node, const Parameters& given, const LayoutNode& use);
  void Say(const LayoutNode& node, std::string text);

  std::filesystem::path folder_;
  Samples samples_;
  std::map<std::string, File, std::less<>> files_;  // by path in lower case
  std::vector<LayoutMistake> mistakes_;
};

}  // namespace engine
