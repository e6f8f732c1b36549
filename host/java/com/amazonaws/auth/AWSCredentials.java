package com.amazonaws.auth;

// What opens the storage.
public interface AWSCredentials {
}
