/*
 * Reads XML layouts and builds from them trees of nodes in which no `use` or `sample` remains.
 * Find looks up a file, Read parses it once into a raw tree, and Expand works on a copy of that,
 * calling Use for each `use`; Use inserts another file's object and calls Expand again for its
 * content. Parts go through Fill first, which puts parameters into the attributes. Raw trees and
 * finished layouts are kept with their file. Mistakes are collected in mistakes_ and the work goes
 * on, so a failed `use` costs only its own object.
 */
#include "engine/layout/layout.h"

#include <fmt/format.h>

#include <algorithm>
#include <pugixml.hpp>

#include "base/files.h"
#include "base/text.h"

namespace engine {
namespace fs = std::filesystem;
namespace {

// Attributes of `use` that are passed to the inserted object.
constexpr std::string_view kOfTheObject[] = {"name",  "at",     "anchor", "scale", "turn",
                                             "alpha", "active", "depth",  "seen",  "twin"};

bool IsOfTheObject(std::string_view attribute) {
  return std::ranges::find(kOfTheObject, attribute) != std::end(kOfTheObject);
}

const std::string kNothing;

// Finds the line on which an element begins.
class Lines {
 public:
  explicit Lines(std::string_view text) {
    for (size_t i = 0; i < text.size(); ++i) {
      if (text[i] == '\n') ends_.push_back(i);
    }
  }
  int At(ptrdiff_t offset) const {
    const auto end = std::ranges::lower_bound(ends_, static_cast<size_t>(std::max<ptrdiff_t>(offset, 0)));
    return static_cast<int>(end - ends_.begin()) + 1;
  }

 private:
  std::vector<size_t> ends_;
};

LayoutNode Take(const pugi::xml_node& element, const Lines& lines,
                const std::shared_ptr<const std::string>& file) {
  LayoutNode node;
  node.tag = element.name();
  node.file = file;
  node.line = lines.At(element.offset_debug());
  for (const pugi::xml_attribute attribute : element.attributes()) {
    node.attributes.emplace_back(attribute.name(), attribute.value());
  }
  for (const pugi::xml_node child : element) {
    if (child.type() == pugi::node_element) node.children.push_back(Take(child, lines, file));
  }
  return node;
}

void MarkSample(LayoutNode& node) {
  node.is_sample = true;
  for (LayoutNode& child : node.children) MarkSample(child);
}

void MarkUse(LayoutNode& node, const LayoutNode& use) {
  if (use.line == 0) return;  // the part is shown by itself
  node.used_in = use.file;
  node.used_line = use.line;
  for (LayoutNode& child : node.children) MarkUse(child, use);
}

}  // namespace

const std::string& LayoutNode::Get(std::string_view attribute) const {
  for (const auto& [name, value] : attributes) {
    if (name == attribute) return value;
  }
  return kNothing;
}

void LayoutNode::Set(std::string_view attribute, std::string value) {
  for (auto& [name, old] : attributes) {
    if (name != attribute) continue;
    old = std::move(value);
    return;
  }
  attributes.emplace_back(attribute, std::move(value));
}

LayoutNode* LayoutNode::Find(std::string_view name) {
  if (Get("name") == name) return this;
  for (LayoutNode& child : children) {
    if (LayoutNode* found = child.Find(name)) return found;
  }
  return nullptr;
}

std::string LayoutMistake::ToText() const {
  return fmt::format("{}:{}: {}", file, line, text);
}

LayoutReader::LayoutReader(fs::path folder, Samples samples) : folder_(std::move(folder)), samples_(samples) {
  std::error_code error;
  for (const auto& entry : fs::recursive_directory_iterator(folder_, error)) {
    if (entry.path().extension() != ".xml") continue;
    const std::string path = entry.path().lexically_relative(folder_).replace_extension().generic_string();
    // Parts/Button.xml gets the key "parts/button" and the path "Parts/Button", so lookups ignore
    // case and the file can still be opened under its real name.
    files_[base::LowerCase(path)].path = path;
  }
}

LayoutReader::File* LayoutReader::FindFile(std::string_view path) {
  const auto found = files_.find(base::LowerCase(path));
  return found == files_.end() ? nullptr : &found->second;
}

bool LayoutReader::Has(std::string_view path) const {
  return files_.contains(base::LowerCase(path));
}

void LayoutReader::Add(std::string_view path, std::string xml) {
  // Replaces the whole entry, so a layout that Find returned for this path is gone. Other layouts
  // that already contain it keep their copies.
  files_[base::LowerCase(path)] = {std::string(path), std::move(xml)};
}

std::vector<std::string> LayoutReader::Paths() const {
  std::vector<std::string> paths;
  for (const auto& [key, file] : files_) {
    if (!key.starts_with("parts/")) paths.push_back(file.path);
  }
  std::ranges::sort(paths);
  return paths;
}

const Layout* LayoutReader::Find(std::string_view path) {
  File* file = FindFile(path);
  if (!file) return nullptr;
  if (file->layout) return file->layout.get();
  const LayoutNode* root = Read(*file);
  if (!root) return nullptr;

  auto layout = std::make_unique<Layout>();
  layout->name = file->path.substr(file->path.rfind('/') + 1);
  if (root->tag == "scene") {
    layout->roots = Expand(root->children, {file});
  } else if (root->tag == "part") {
    // Shown through a `use` without parameters, so the part's own defaults apply. The chain is
    // empty because Use adds the file; with the file in it already, the part would seem to contain
    // itself.
    LayoutNode use{"use", {{"part", layout->name}}};
    use.file = root->file;
    layout->roots = Expand({use}, {});
  } else {
    layout->roots = Expand({*root}, {file});
    if (!layout->roots.empty() && layout->roots[0].Get("name").empty())
      layout->roots[0].Set("name", layout->name);
  }
  file->layout = std::move(layout);
  return file->layout.get();
}

const LayoutNode* LayoutReader::Read(File& file) {
  if (file.is_read) return file.root.get();
  // Set before anything can fail, so a broken file is reported once and gives null from then on.
  file.is_read = true;
  const auto name = std::make_shared<const std::string>(file.path + ".xml");
  if (file.xml.empty()) {
    auto text = base::ReadFile(folder_ / *name);
    if (!text) {
      mistakes_.push_back({*name, 1, "can't be read"});
      return nullptr;
    }
    file.xml = std::move(*text);
  }
  const Lines lines(file.xml);
  pugi::xml_document document;
  const pugi::xml_parse_result result = document.load_buffer(file.xml.data(), file.xml.size());
  if (result && document.document_element()) {
    file.root = std::make_unique<LayoutNode>(Take(document.document_element(), lines, name));
  } else {
    mistakes_.push_back(
        {*name, lines.At(result.offset), fmt::format("unreadable: {}", result.description())});
  }
  file.xml.clear();
  return file.root.get();
}

std::vector<LayoutNode> LayoutReader::Expand(std::vector<LayoutNode> nodes, const Chain& chain) {
  std::vector<LayoutNode> made;
  for (LayoutNode& node : nodes) {
    if (node.tag == "use") {
      Use(node, chain, made);
    } else if (node.tag == "sample") {
      if (samples_ == Samples::Skip) continue;
      const std::string& count = node.Get("count");
      // Without a count there is one sample; a count of 0 or one that isn't a number gives none.
      for (int left = count.empty() ? 1 : std::atoi(count.c_str()); left > 0; --left) {
        for (LayoutNode& sample : Expand(node.children, chain)) {
          MarkSample(sample);
          made.push_back(std::move(sample));
        }
      }
    } else {
      node.children = Expand(std::move(node.children), chain);
      made.push_back(std::move(node));
    }
  }
  return made;
}

void LayoutReader::Use(const LayoutNode& use, const Chain& chain, std::vector<LayoutNode>& made) {
  const bool is_part = !use.Get("part").empty();
  const std::string& what = is_part ? use.Get("part") : use.Get("layout");
  File* file = FindFile(is_part ? "parts/" + what : what);
  if (!file) return Say(use, fmt::format("no {} \"{}\"", is_part ? "part" : "layout", what));
  // If A uses B and B uses A, the chain is A, B when A comes up again; expanding it would never
  // end.
  if (std::ranges::find(chain, file) != chain.end())
    return Say(use, fmt::format("\"{}\" contains itself", what));
  const LayoutNode* root = Read(*file);
  if (!root) return;

  LayoutNode inserted;
  if (is_part) {
    if (root->tag != "part" || root->children.size() != 1)
      return Say(*root, "a part is <part> with one object inside");
    // The attributes of the part's root declare its parameters with their defaults, which those of
    // the `use` then replace. One that isn't declared is reported but passed on all the same.
    Parameters given(root->attributes.begin(), root->attributes.end());
    for (const auto& [name, value] : use.attributes) {
      if (IsOfTheObject(name) || name == "part") continue;
      if (!given.contains(name)) Say(use, fmt::format("part \"{}\" has no parameter \"{}\"", what, name));
      given[name] = value;
    }
    inserted = Fill(root->children[0], given, use);
  } else {
    for (const auto& [name, value] : use.attributes) {
      if (!IsOfTheObject(name) && name != "layout") Say(use, fmt::format("unknown attribute \"{}\"", name));
    }
    if (root->tag == "scene" || root->tag == "part")
      return Say(use, fmt::format("\"{}\" is no layout of one object", what));
    inserted = *root;
    if (inserted.Get("name").empty()) inserted.Set("name", file->path.substr(file->path.rfind('/') + 1));
  }

  Chain inner = chain;
  inner.push_back(file);
  std::vector<LayoutNode> expanded = Expand({std::move(inserted)}, inner);
  // Nothing is left if the object was itself a `use` that failed, or a sample that is skipped.
  if (expanded.empty()) return;
  LayoutNode& object = expanded[0];
  // Must come after Expand, to overwrite the places of inner uses with this one, and before the
  // children of this `use` are added, which keep their own.
  if (is_part) MarkUse(object, use);
  // Set on the expanded object: if it came from another `use`, these attributes win over the inner
  // ones.
  for (const auto& [name, value] : use.attributes) {
    if (IsOfTheObject(name)) object.Set(name, value);
  }

  std::vector<LayoutNode> added;
  for (const LayoutNode& child : use.children) {
    if (child.tag != "set") {
      added.push_back(child);
      continue;
    }
    // Searched before the added children join the object, so a `set` reaches only what was
    // inserted.
    LayoutNode* target = object.Find(child.Get("name"));
    if (!target) {
      Say(child, fmt::format("no object \"{}\" in \"{}\"", child.Get("name"), what));
      continue;
    }
    for (const auto& [name, value] : child.attributes) {
      if (name != "name") target->Set(name, value);
    }
  }
  // These children are written in the outer file, so they get its chain and may use the same part
  // again.
  for (LayoutNode& child : Expand(std::move(added), chain)) object.children.push_back(std::move(child));
  made.push_back(std::move(object));
}

LayoutNode LayoutReader::Fill(const LayoutNode& node, const Parameters& given, const LayoutNode& use) {
  LayoutNode filled;
  filled.tag = node.tag;
  filled.file = node.file;
  filled.line = node.line;
  MarkUse(filled, use);
  for (const auto& [name, text] : node.attributes) {
    std::string value;
    for (size_t at = 0; at < text.size();) {
      // With width at 40, "a{width/2}b" has its braces at 1 and 9: "a" is copied, 20 is added and
      // the search goes on at 10. There it finds no brace, and the append takes the rest, "b".
      const size_t begin = text.find('{', at), end = text.find('}', begin);
      value.append(text, at, begin - at);
      if (end == text.npos) {
        if (begin != text.npos) value.append(text, begin);
        break;
      }
      std::string mistake;
      value += Calculate(std::string_view(text).substr(begin + 1, end - begin - 1), given, mistake);
      if (!mistake.empty()) Say(filled, std::move(mistake));
      at = end + 1;
    }
    // An attribute that comes out empty is left out, as if it hadn't been written, so a parameter
    // with an empty default can stand for an optional attribute.
    if (!value.empty()) filled.attributes.emplace_back(name, std::move(value));
  }
  for (const LayoutNode& child : node.children) filled.children.push_back(Fill(child, given, use));
  return filled;
}

void LayoutReader::Say(const LayoutNode& node, std::string text) {
  mistakes_.push_back(MistakeAt(node, std::move(text)));
}

LayoutMistake MistakeAt(const LayoutNode& node, std::string text) {
  if (!node.used_in) return {*node.file, node.line, std::move(text)};
  // A mistake in a part is shown where the part is used, with its own place at the end, such as
  // "(parts/button.xml:3)".
  return {*node.used_in, node.used_line, fmt::format("{} ({}:{})", text, *node.file, node.line)};
}

}  // namespace engine
