package com.amazonaws.services.s3;

import com.amazonaws.ClientConfiguration;
import com.amazonaws.auth.AWSCredentials;
import com.amazonaws.regions.Region;

// The road to the storage on this machine, which is the same in every region.
public class AmazonS3Client implements AmazonS3 {
    public AmazonS3Client(AWSCredentials credentials, ClientConfiguration configuration) {
    }

    public void setRegion(Region region) {
    }
}
