/*
 * Translates between records and MessagePack without knowing their fields. For writing, PourRecord
 * walks each record and calls the sink, which appends to one buffer. For reading, msgpack::parse
 * calls the visitor, which hands each part to a Reader that builds the records. A false from the
 * Reader goes back through the visitor and stops the parse.
 */
#include "wire/packed.h"

#include <fmt/format.h>

#include <cstdint>
#include <msgpack.hpp>

#include "wire/reader.h"
#include "wire/writer.h"

namespace wire {
namespace {

class PackSink {
 public:
  void StartMap(size_t fields) { packer_.pack_map(static_cast<uint32_t>(fields)); }
  void Key(std::string_view key) { packer_.pack(key); }
  // MessagePack states the number of entries at the start, so maps and lists need no closing
  // bytes.
  void EndMap() {}
  void StartList(size_t elements) { packer_.pack_array(static_cast<uint32_t>(elements)); }
  void EndList() {}
  void Nothing() { packer_.pack_nil(); }
  template <typename Plain>
  void Value(Plain value) {
    packer_.pack(value);
  }
  std::string Bytes() const { return {buffer_.data(), buffer_.size()}; }

 private:
  msgpack::sbuffer buffer_;
  msgpack::packer<msgpack::sbuffer> packer_{buffer_};
};

struct PackVisitor : msgpack::null_visitor {
  Reader& reader;
  // One flag is enough at every depth, because a key that is itself a map or an array is refused.
  bool at_key = false;
  explicit PackVisitor(Reader& reader) : reader(reader) {}

  bool visit_nil() { return Value(nullptr); }
  bool visit_boolean(bool value) { return Value(value); }
  bool visit_positive_integer(uint64_t value) { return Value(value); }
  bool visit_negative_integer(int64_t value) { return Value(value); }
  // Widened because the Reader's stream has double as its one floating-point type.
  bool visit_float32(float value) { return Value(double{value}); }
  bool visit_float64(double value) { return Value(value); }
  bool visit_str(const char* text, uint32_t size) {
    return at_key ? reader.Take(KeyText{{text, size}}) : reader.Take(std::string_view(text, size));
  }
  bool visit_bin(const char* bytes, uint32_t size) { return Value(Bytes{{bytes, size}}); }
  bool visit_ext(const char*, uint32_t) { return false; }
  bool start_array(uint32_t) { return !at_key && reader.Take(Mark::StartList); }
  bool end_array() { return reader.Take(Mark::EndList); }
  bool start_map(uint32_t) { return !at_key && reader.Take(Mark::StartMap); }
  bool end_map() { return reader.Take(Mark::EndMap); }
  // The assignment also yields the true that lets the parse go on.
  bool start_map_key() { return at_key = true; }
  bool end_map_key() {
    at_key = false;
    return true;
  }

 private:
  template <typename Plain>
  bool Value(Plain value) {
    // Keys must be strings; a number, boolean, null or binary in their place ends the parse.
    return !at_key && reader.Take(value);
  }
};

}  // namespace

std::string Pack(const std::vector<AnyRecord>& records) {
  PackSink sink;
  sink.StartList(records.size());
  for (const AnyRecord& record : records) PourRecord(sink, record.type(), record.get());
  return sink.Bytes();
}

std::optional<std::vector<AnyRecord>> Unpack(const Type& type, std::string_view bytes, std::string* fault) {
  Reader reader(&type, true);
  PackVisitor visitor(reader);
  size_t end = 0;
  // Comparing `end` with the size rejects bytes that follow a complete array.
  if (msgpack::parse(bytes.data(), bytes.size(), end, visitor) && end == bytes.size())
    return reader.TakeRecords();
  if (fault) *fault = fmt::format("{} can't take what stands at byte {}", reader.Place(), end);
  return std::nullopt;
}

}  // namespace wire
