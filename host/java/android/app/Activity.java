package android.app;

import android.content.Context;

// The app's window as the phone sees it.
public class Activity extends Context {
    // The host hides its window itself.
    public boolean moveTaskToBack(boolean nonRoot) {
        return true;
    }
}
