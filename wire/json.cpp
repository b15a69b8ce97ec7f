/*
 * Writes records as JSON and reads them back, through RapidJSON. For writing, PourFields and
 * PourRecord walk over a record and call JsonSink for each part. For reading, the parser calls
 * JsonHandler for each token, which passes it on to a Reader that builds the records. Replies and
 * plain lists share Read and differ in whether the type is given beforehand.
 */
#include "wire/json.h"

#include <fmt/format.h>

#include <cmath>
#include <cstdint>
#include <string_view>
#include <utility>

#include "base/rapid_json.h"
#include "wire/reader.h"
#include "wire/writer.h"

namespace wire {
namespace {

class JsonSink {
 public:
  // The sizes are ignored, as JSON doesn't state them in advance. That is why WriteReply can pass
  // 0.
  void StartMap(size_t) { writer_.StartObject(); }
  void Key(std::string_view key) { writer_.Key(key.data(), static_cast<rapidjson::SizeType>(key.size())); }
  void EndMap() { writer_.EndObject(); }
  void StartList(size_t) { writer_.StartArray(); }
  void EndList() { writer_.EndArray(); }
  void Nothing() { writer_.Null(); }
  // A string literal passed to Value would choose this overload, since a pointer converts to bool
  // before it converts to string_view. Pass a string_view.
  void Value(bool value) { writer_.Bool(value); }
  void Value(int64_t value) { writer_.Int64(value); }
  void Value(uint64_t value) { writer_.Uint64(value); }
  void Value(std::string_view value) {
    writer_.String(value.data(), static_cast<rapidjson::SizeType>(value.size()));
  }
  void Value(float value) {  // with the fewest digits that read back as the same number
    // JSON has no way to write infinity or NaN, so null is written.
    if (!std::isfinite(value)) return Nothing();
    // As a double, 0.1f would be written as 0.10000000149011612; formatting the float itself gives
    // 0.1. RawValue then writes the text without quotes.
    const std::string text = fmt::to_string(value);
    writer_.RawValue(text.data(), text.size(), rapidjson::kNumberType);
  }
  std::string Text() const { return {buffer_.GetString(), buffer_.GetSize()}; }

 private:
  // Must stand before writer_, which is built with a reference to it.
  rapidjson::StringBuffer buffer_;
  rapidjson::Writer<rapidjson::StringBuffer> writer_{buffer_};
};

// Returning false from a method stops the parser with kParseErrorTermination, so a refusal by
// Reader ends the whole reading.
struct JsonHandler {
  Reader& reader;

  bool Null() { return reader.Take(nullptr); }
  bool Bool(bool value) { return reader.Take(value); }
  bool Int(int value) { return reader.Take(int64_t{value}); }
  // RapidJSON calls the narrowest fitting method: 5 comes here, 5000000000 comes to Uint64. Reader
  // must therefore accept both kinds for an unsigned field.
  bool Uint(unsigned value) { return reader.Take(int64_t{value}); }
  bool Int64(int64_t value) { return reader.Take(value); }
  bool Uint64(uint64_t value) { return reader.Take(value); }
  bool Double(double value) { return reader.Take(value); }
  // Called just when numbers are parsed as strings, which kFlags doesn't ask for.
  bool RawNumber(const char*, rapidjson::SizeType, bool) { return false; }
  bool String(const char* text, rapidjson::SizeType size, bool) {
    return reader.Take(std::string_view(text, size));
  }
  bool Key(const char* text, rapidjson::SizeType size, bool) { return reader.Take(KeyText{{text, size}}); }
  bool StartObject() { return reader.Take(Mark::StartMap); }
  bool EndObject(rapidjson::SizeType) { return reader.Take(Mark::EndMap); }
  bool StartArray() { return reader.Take(Mark::StartList); }
  bool EndArray(rapidjson::SizeType) { return reader.Take(Mark::EndList); }
};

std::optional<std::vector<AnyRecord>> Read(const Type* type, std::string text, std::string* fault) {
  // Parses in place, so that keys and numbers aren't copied, and iteratively, so that any depth of brackets
  // is safe.
  constexpr unsigned kFlags = rapidjson::kParseInsituFlag | rapidjson::kParseIterativeFlag;
  // Must come before the stream takes its pointer, because append may move the text. Parsing
  // overwrites the text, and the views given to Reader point into it, so they end with this call.
  text.append(16, '\0');  // for RapidJSON to look ahead
  Reader reader(type);
  JsonHandler handler{reader};
  rapidjson::InsituStringStream stream(text.data());
  rapidjson::Reader parser;
  if (parser.Parse<kFlags>(stream, handler)) return reader.TakeRecords();
  // Termination means that Reader refused a token, so its place among the records is told as well.
  // Other codes are syntax errors, which RapidJSON describes itself. Records read before the fault
  // are dropped.
  if (fault) {
    *fault =
        parser.GetParseErrorCode() == rapidjson::kParseErrorTermination
            ? fmt::format("{} can't take what stands at byte {}", reader.Place(), parser.GetErrorOffset())
            : fmt::format("{} At byte {}.", rapidjson::GetParseError_En(parser.GetParseErrorCode()),
                          parser.GetErrorOffset());
  }
  return std::nullopt;
}

}  // namespace

std::string WriteReply(const std::vector<AnyRecord>& records) {
  JsonSink sink;
  sink.StartList(records.size());
  for (const AnyRecord& record : records) {
    // The map is opened by hand so that class_code can be put before the record's own fields.
    // WriteJson has no such key and leaves the whole record to PourRecord.
    sink.StartMap(0);
    sink.Key("class_code");
    sink.Value(int64_t{record.type().ApiId()});
    PourFields(sink, record.type(), record.get());
    sink.EndMap();
  }
  sink.EndList();
  return sink.Text();
}

std::string WriteJson(const std::vector<AnyRecord>& records) {
  JsonSink sink;
  sink.StartList(records.size());
  for (const AnyRecord& record : records) PourRecord(sink, record.type(), record.get());
  sink.EndList();
  return sink.Text();
}

std::optional<std::vector<AnyRecord>> ReadReply(std::string text, std::string* fault) {
  // Without a type, the records can be of different types, as each one in a reply has its
  // class_code.
  return Read(nullptr, std::move(text), fault);
}

std::optional<std::vector<AnyRecord>> ReadJson(const Type& type, std::string text, std::string* fault) {
  return Read(&type, std::move(text), fault);
}

}  // namespace wire
