package com.amazonaws.mobileconnectors.s3.transferutility;

import android.content.Context;
import com.amazonaws.services.s3.AmazonS3;
import java.util.HashSet;
import java.util.Set;

// Knows which transfers are under way. Nothing is heard of one that was cancelled.
public class TransferUtility {
    private final Set<Integer> running = new HashSet<>();
    private int next;

    public TransferUtility(AmazonS3 storage, Context context) {
    }

    public synchronized boolean cancel(int transfer) {
        return running.remove(transfer);
    }

    public synchronized int begin() {
        running.add(next);
        return next++;
    }

    // Does a piece of a transfer's work, unless it was cancelled; a cancel waits until it is done.
    public synchronized boolean whileRunning(int transfer, Runnable work) {
        if (!running.contains(transfer))
            return false;
        work.run();
        return true;
    }
}
