package com.parse;

// Why the backend refused a request: a code to act on and a text that may be shown.
public class ParseException extends Exception {
    private static final long serialVersionUID = 1;

    public static final int INTERNAL = 1;
    public static final int CONNECTION_FAILED = 100;
    public static final int OBJECT_NOT_FOUND = 101;
    public static final int INVALID_KEY = 105;
    public static final int WRONG_KIND = 111;
    public static final int FORBIDDEN = 119;
    public static final int UNKNOWN_FUNCTION = 141;
    public static final int REFUSED = 142;
    public static final int EMAIL_TAKEN = 203;
    public static final int IDENTITY_TAKEN = 208;
    public static final int INVALID_SESSION = 209;
    public static final int OPEN_ELSEWHERE = 1002;

    private final int code;

    public ParseException(int code, String message) {
        super(message);
        this.code = code;
    }

    public int getCode() {
        return code;
    }
}
