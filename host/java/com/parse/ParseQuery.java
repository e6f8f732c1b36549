package com.parse;

import java.util.Collection;
import net.pellwyn.zumora.backend.Query;

// A question for the objects of one class, put together step by step.
public class ParseQuery {
    private final Query query;

    private ParseQuery(String className) {
        query = new Query(className);
    }

    public static ParseQuery getQuery(String className) {
        return new ParseQuery(className);
    }

    public ParseQuery setLimit(int limit) {
        query.limit(limit);
        return this;
    }

    public ParseQuery orderByAscending(String key) {
        query.orderBy(key, true);
        return this;
    }

    public ParseQuery orderByDescending(String key) {
        query.orderBy(key, false);
        return this;
    }

    public ParseQuery addAscendingOrder(String key) {
        query.thenBy(key, true);
        return this;
    }

    public ParseQuery addDescendingOrder(String key) {
        query.thenBy(key, false);
        return this;
    }

    public ParseQuery include(String key) {
        query.include(key);
        return this;
    }

    public ParseQuery whereEqualTo(String key, Object value) {
        query.where(key, ParseClient.sent(value), true);
        return this;
    }

    public ParseQuery whereNotEqualTo(String key, Object value) {
        query.where(key, ParseClient.sent(value), false);
        return this;
    }

    public ParseQuery selectKeys(Collection<String> keys) {
        query.select(keys);
        return this;
    }

    Query query() {
        return query;
    }
}
