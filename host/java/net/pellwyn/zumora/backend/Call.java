package net.pellwyn.zumora.backend;

import java.util.List;
import java.util.Map;

// A call of a cloud function: who calls and with what.
record Call(Session session, Map<?, ?> parameters) {
    String text(String name) {
        return parameters.get(name) instanceof String text ? text : "";
    }

    long whole(String name) {
        return parameters.get(name) instanceof Number number ? number.longValue() : 0;
    }

    boolean flag(String name) {
        return Boolean.TRUE.equals(parameters.get(name));
    }

    List<?> list(String name) {
        return parameters.get(name) instanceof List<?> list ? list : List.of();
    }

    Item user() {
        return session.user();
    }
}
