package com.amazonaws;

// How long to wait for the storage. The one on this machine always answers at once.
public class ClientConfiguration {
    public void setConnectionTimeout(int milliseconds) {
    }

    public void setSocketTimeout(int milliseconds) {
    }
}
