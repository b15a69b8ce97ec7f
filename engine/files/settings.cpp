#include "engine/files/settings.h"

#include "base/files.h"
#include "base/log.h"
#include "base/rapid_json.h"
#include "engine/files/places.h"

namespace engine {

Settings::Settings(std::filesystem::path path) : path_(std::move(path)) {
  const auto text = base::ReadFile(path_);
  if (!text) return;
  rapidjson::Document document;
  document.Parse<rapidjson::kParseIterativeFlag>(text->data(), text->size());
  if (!document.IsObject()) {
    base::LogError("{} is damaged and was put aside", path_.string());
    std::error_code failed;
    std::filesystem::rename(path_, path_.string() + ".damaged", failed);
    return;
  }
  for (const auto& [key, value] : document.GetObject()) {
    if (value.IsString())
      SetText({key.GetString(), key.GetStringLength()}, {value.GetString(), value.GetStringLength()});
    if (value.IsInt()) SetInt({key.GetString(), key.GetStringLength()}, value.GetInt());
  }
}

std::string Settings::GetText(std::string_view key) const {
  const auto found = values_.find(key);
  const auto* text = found == values_.end() ? nullptr : std::get_if<std::string>(&found->second);
  return text ? *text : "";
}

int32_t Settings::GetInt(std::string_view key) const {
  const auto found = values_.find(key);
  const auto* number = found == values_.end() ? nullptr : std::get_if<int32_t>(&found->second);
  return number ? *number : 0;
}

bool Settings::Flush() const {
  rapidjson::StringBuffer buffer;
  rapidjson::PrettyWriter writer(buffer);
  writer.StartObject();
  for (const auto& [key, value] : values_) {
    writer.Key(key);
    if (const auto* text = std::get_if<std::string>(&value)) writer.String(*text);
    if (const auto* number = std::get_if<int32_t>(&value)) writer.Int(*number);
  }
  writer.EndObject();
  const bool written =
      base::WriteFile(path_, {buffer.GetString(), buffer.GetSize()}, base::Readers::OwnerOnly);
  if (!written) base::LogError("Can't write {}", path_.string());
  return written;
}

Settings& TheSettings() {
  static Settings settings(ConfigFolder() / "settings.json");
  return settings;
}

}  // namespace engine
