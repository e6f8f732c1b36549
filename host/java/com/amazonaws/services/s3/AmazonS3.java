package com.amazonaws.services.s3;

// The road to a storage.
public interface AmazonS3 {
}
