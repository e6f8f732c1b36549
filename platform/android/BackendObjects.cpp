/*
 * Lets the game work with the backend's Java objects and queries through JNI. Reading and changing
 * fields or shaping a query calls the Java object directly and is done on return. Requests instead
 * go through a table of `backendRequests()`, which files the completion under an id; the activity
 * gets that id and hands it back with the answer. Handles returned here are local references given
 * up by their `jni::Local`, so the caller needs `parse_Retain` to keep one.
 */
#include "platform/android/BackendRequests.h"
#include "platform/android/JavaValues.h"

namespace {

// JNI wants slashes in class names; Java's own names have dots, which is why `parse_AsVector`
// converts before it compares.
constexpr const char* objectClass = "com/parse/ParseObject";
constexpr const char* queryClass = "com/parse/ParseQuery";

// A query's building methods answer the query itself, which its caller has already.
void shape(ParseHandle query, const char* method, const std::string& key)
{
    // The return type belongs to the JNI signature and has to be named even though the result is
    // dropped.
    jni::call(query, queryClass, method, "(Ljava/lang/String;)Lcom/parse/ParseQuery;", {key});
}

void shape(ParseHandle query, const char* method, const std::string& key, const Value& value)
{
    jni::call(query, queryClass, method,
              "(Ljava/lang/String;Ljava/lang/Object;)Lcom/parse/ParseQuery;", {key, toJava(value)});
}

double dateOf(ParseHandle object, const char* method)
{
    // Held in a variable so that the reference lasts until the date is converted.
    const jni::Local date = jni::call(object, objectClass, method, "()Ljava/util/Date;").take();
    return parse_AsDate(date.get());
}

}

// Makes a second, independent reference and leaves the given one as it was. Each non-null result
// needs one `parse_Release`.
ParseHandle parse_Retain(ParseHandle handle)
{
    return handle ? jni::environment()->NewGlobalRef(handle) : nullptr;
}

void parse_Release(ParseHandle handle)
{
    // A `shared_ptr` with a deleter of its own calls it for null too, so `parse_Keep(nullptr)`
    // ends up here with null. Anything else must come from `parse_Retain`: a local reference can't
    // be deleted as a global one.
    if (handle)
        jni::environment()->DeleteGlobalRef(handle);
}

void parse_CallFunc(const std::string& name, const ValueMap& parameters, ParseAnswer completion)
{
    // The lambda refers to this function's parameters, so it is valid only until this function
    // returns. Its result tells the table how the call to Java went.
    backendRequests().callbackCallFunc.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_CallFunc", "(ILjava/lang/String;Ljava/util/Map;)V",
                                 {id, name, toJava(parameters)});
    });
}

void parse_QueryCurrentUser(ParseAnswer completion)
{
    backendRequests().callbackQueryCurrentUser.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_QueryCurrentUser", "(I)V", {id});
    });
}

void parse_SaveEventually(ParseHandle object, ParseResult completion)
{
    // Answered with success or failure only, hence a table of results and not of objects.
    backendRequests().callbackSaveEventually.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_SaveEventually", "(ILcom/parse/ParseObject;)V",
                                 {id, object});
    });
}

ParseHandle parse_ObjectWithClassName(const std::string& className)
{
    return jni::construct(objectClass, "(Ljava/lang/String;)V", {className}).release();
}

Value parse_GetValue(ParseHandle object, const std::string& key)
{
    // The converted value is what leaves this function; the Java reference is dropped on return,
    // so reading many keys in a row doesn't pile up references.
    const jni::Local value
        = jni::call(object, objectClass, "get", "(Ljava/lang/String;)Ljava/lang/Object;", {key})
              .take();
    return parse_AsValue(value.get());
}

void parse_SetValue(ParseHandle object, const std::string& key, const Value& value)
{
    // The temporary from `toJava` lives until the end of the whole statement, so its bare handle
    // is valid throughout the call.
    parse_SetObject(object, key, toJava(value).get());
}

// Parse's `put` doesn't take null, so a field is cleared by a method of its own.
void parse_UnsetValue(ParseHandle object, const std::string& key)
{
    jni::call(object, objectClass, "remove", "(Ljava/lang/String;)V", {key});
}

void parse_IncrementValue(ParseHandle object, const std::string& key, std::int64_t amount)
{
    // Parse records the amount to add, not a new total, so increments from two devices both count.
    // The signature asks for a Number, which the converted integer is.
    jni::call(object, objectClass, "increment", "(Ljava/lang/String;Ljava/lang/Number;)V",
              {key, toJava(amount)});
}

void parse_AddUnique(ParseHandle object, const std::string& key, const Value& value)
{
    jni::call(object, objectClass, "addUnique", "(Ljava/lang/String;Ljava/lang/Object;)V",
              {key, toJava(value)});
}

ParseHandle parse_GetObject(ParseHandle object, const std::string& key)
{
    return jni::call(object, objectClass, "getParseObject",
                     "(Ljava/lang/String;)Lcom/parse/ParseObject;", {key})
        .take()
        .release();
}

// Takes any Java object, which lets `parse_SetValue` share it for plain values.
void parse_SetObject(ParseHandle object, const std::string& key, ParseHandle other)
{
    jni::call(object, objectClass, "put", "(Ljava/lang/String;Ljava/lang/Object;)V", {key, other});
}

std::string parse_GetObjectId(ParseHandle object)
{
    return jni::call(object, objectClass, "getObjectId", "()Ljava/lang/String;").asText();
}

double parse_GetObjectCreatedAt(ParseHandle object) { return dateOf(object, "getCreatedAt"); }

double parse_GetObjectUpdatedAt(ParseHandle object) { return dateOf(object, "getUpdatedAt"); }

bool parse_IsDataAvailable(ParseHandle object)
{
    return jni::call(object, objectClass, "isDataAvailable", "()Z").asBool();
}

void parse_ConvertToValueMap(ParseHandle object, ValueMap& map)
{
    const jni::Local keys = jni::call(object, objectClass, "keySet", "()Ljava/util/Set;").take();
    forEachElement(keys.get(), "java/util/Set", [object, &map](const jni::Local& element) {
        const std::string key = jni::textOf(element.get());
        // Entries already in the map stay unless the object has the same key: {a: 1, b: 2} with an
        // object of b = 5 and c = 3 becomes {a: 1, b: 5, c: 3}.
        map.insert_or_assign(key, parse_GetValue(object, key));
    });
}

void parse_DeleteObjects(const std::vector<ParseHandle>& objects)
{
    // Converting an empty list gives an empty ArrayList, which the loop fills with the objects
    // themselves.
    const jni::Local list = toJava(ValueList());
    for (const ParseHandle object : objects)
        jni::call(list.get(), "java/util/ArrayList", "add", "(Ljava/lang/Object;)Z", {object});
    // The returned task is dropped: the deletion goes on after this function returns, and no
    // completion hears how it ended.
    jni::callStatic(objectClass, "deleteAllInBackground",
                    "(Ljava/util/List;)Lcom/parse/boltsinternal/Task;", {list});
}

ParseHandle parse_Query(const std::string& className)
{
    return jni::callStatic(queryClass, "getQuery", "(Ljava/lang/String;)Lcom/parse/ParseQuery;",
                           {className})
        .take()
        .release();
}

void parse_SetLimit(ParseHandle query, int limit)
{
    jni::call(query, queryClass, "setLimit", "(I)Lcom/parse/ParseQuery;", {limit});
}

void parse_OrderByAscending(ParseHandle query, const std::string& key)
{
    shape(query, "orderByAscending", key);
}

void parse_OrderByDescending(ParseHandle query, const std::string& key)
{
    shape(query, "orderByDescending", key);
}

// Appends a sort key, where the `parse_OrderBy` functions replace those set before. Ordering by
// "level" and then adding "score" sorts by level and uses score only among equal levels.
void parse_AddAscendingOrder(ParseHandle query, const std::string& key)
{
    shape(query, "addAscendingOrder", key);
}

void parse_AddDescendingOrder(ParseHandle query, const std::string& key)
{
    shape(query, "addDescendingOrder", key);
}

void parse_WhereKeyIsEqualTo(ParseHandle query, const std::string& key, const Value& value)
{
    shape(query, "whereEqualTo", key, value);
}

void parse_WhereKeyIsNotEqualTo(ParseHandle query, const std::string& key, const Value& value)
{
    shape(query, "whereNotEqualTo", key, value);
}

void parse_IncludeKey(ParseHandle query, const std::string& key) { shape(query, "include", key); }

void parse_SelectKeys(ParseHandle query, const std::vector<std::string>& keys)
{
    // The signature asks for a Collection, so the keys go over as one Java list.
    jni::call(query, queryClass, "selectKeys", "(Ljava/util/Collection;)Lcom/parse/ParseQuery;",
              {toJavaList(keys)});
}

void parse_FindObjects(ParseHandle query, ParseAnswers completion)
{
    // The answer is an array of objects, so this completion waits in a table of lists.
    backendRequests().callbackFindObjects.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_FindObjects", "(ILcom/parse/ParseQuery;)V", {id, query});
    });
}

void parse_GetObjectInBackgroundWithId(const std::string& first, const std::string& second,
                                       ParseAnswer completion)
{
    backendRequests().callbackGetObjectInBackgroundWithId.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_GetObjectInBackgroundWithId",
                                 "(ILjava/lang/String;Ljava/lang/String;)V", {id, first, second});
    });
}

void parse_FetchInBackground(ParseHandle object, ParseAnswer completion)
{
    backendRequests().callbackFetchInBackground.ask(std::move(completion), [&](int id) {
        return jni::callActivity("parse_FetchInBackground", "(ILcom/parse/ParseObject;)V",
                                 {id, object});
    });
}

Value parse_AsValue(ParseHandle answer) { return convertJniToValue(jni::environment(), answer); }

std::vector<ParseHandle> parse_AsVector(ParseHandle answer)
{
    std::vector<ParseHandle> elements;
    // Only an exact ArrayList is taken apart; an object of another class, even another kind of
    // list, gives an empty vector.
    if (getJavaClassName(jni::environment(), answer) == dottedClassName("java/util/ArrayList"))
        forEachElement(answer, "java/util/ArrayList",
                       [&elements](jni::Local element) { elements.push_back(element.release()); });
    // The elements were released from their `jni::Local`, so these handles outlast the loop that
    // found them.
    return elements;
}

double parse_AsDate(ParseHandle answer) { return convertJniDate(jni::environment(), answer); }

void parse_log(const ParseError*, const std::string&) {}
