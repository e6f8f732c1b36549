package com.amazonaws.auth;

// A key pair. The storage on this machine asks for none, so it isn't kept.
public class BasicAWSCredentials implements AWSCredentials {
    public BasicAWSCredentials(String accessKey, String secretKey) {
    }
}
