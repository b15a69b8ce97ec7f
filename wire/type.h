#pragma once
// Type information about all records: their fields, API ids and paths. Everything that reads or writes
// records is based on it.

#include <cstdint>
#include <memory>
#include <span>
#include <string_view>
#include <utility>
#include <vector>

#include "wire/record.h"

namespace wire {

class Type;

enum class Kind : uint8_t {
  U64,
  I64,
  I32,
  U32,
  F32,
  Flag,
  Text,
  Date,
  Duration,
  Numbers,
  Texts,
  Record,
  Records
};

// Access to a field that contains other records, either one or a list.
struct Nested {
  std::string_view name;  // of the record type
  bool (*there)(const void* field);
  size_t (*count)(const void* field);
  const void* (*at)(const void* field, size_t i);
  void (*clear)(void* field);  // afterwards a list is present and empty
  void (*add)(void* field, std::shared_ptr<void> record);
};

struct Field {
  std::string_view name;  // of the member, without its "_"
  std::string_view key;
  Kind kind;
  size_t offset;
  const Nested* nested = nullptr;
  const Type* type = nullptr;  // of the nested records

  template <typename T>
  T& In(void* record) const {
    return *reinterpret_cast<T*>(static_cast<char*>(record) + offset);
  }
  template <typename T>
  const T& In(const void* record) const {
    return *reinterpret_cast<const T*>(static_cast<const char*>(record) + offset);
  }
};

class Type {
 public:
  std::string_view Name() const { return head_.name; }
  wire::Role Role() const { return head_.role; }
  int32_t ApiId() const { return head_.api_id; }
  std::string_view Url() const { return head_.url; }
  std::span<const Field> Fields() const { return fields_; }
  // Null if there is no such field.
  const Field* Find(std::string_view key) const;
  // A new record of this type.
  std::shared_ptr<void> Make() const { return {new_(), delete_}; }

 private:
  friend struct Catalogue;
  Head head_ = {};
  std::span<Field> fields_;
  void* (*new_)() = nullptr;
  void (*delete_)(void*) = nullptr;
};

// All types, in the order of their definition.
std::span<const Type> AllTypes();
// These return null if there is no such type.
const Type* FindType(std::string_view name);
const Type* ReplyType(uint32_t api_id);
const Type* TableType(std::string_view table);
const Type* RequestType(std::string_view url);
// Throws if there is no such type.
const Type& GetType(std::string_view name);

template <typename Record>
const Type& TypeOf() {
  static const Type& type = GetType(HeadOf(static_cast<const Record*>(nullptr)).name);
  return type;
}

// A shared record of any type.
class AnyRecord {
 public:
  AnyRecord() = default;
  AnyRecord(const Type& type, std::shared_ptr<void> record) : type_(&type), record_(std::move(record)) {}
  template <typename Record>
  AnyRecord(std::shared_ptr<Record> record) : AnyRecord(TypeOf<Record>(), std::move(record)) {}

  // Must not be called on an empty one.
  const Type& type() const { return *type_; }
  void* get() const { return record_.get(); }
  const std::shared_ptr<void>& Share() const { return record_; }
  explicit operator bool() const { return record_ != nullptr; }

  template <typename Record>
  bool Is() const {
    return type_ == &TypeOf<Record>();
  }
  // Null if it is of another type.
  template <typename Record>
  std::shared_ptr<Record> As() const {
    return Is<Record>() ? std::static_pointer_cast<Record>(record_) : nullptr;
  }

 private:
  const Type* type_ = nullptr;
  std::shared_ptr<void> record_;
};

template <typename Records>
std::vector<AnyRecord> AnyRecords(const Records& records) {
  return {records.begin(), records.end()};
}

}  // namespace wire
