package com.parse.boltsinternal;

// Work under way whose outcome nobody here waits for.
public class Task {
}
