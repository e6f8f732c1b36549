package android.app;

import android.content.Context;

// The app's window as the phone sees it.
public class Activity extends Context {
    private Runnable hide = () -> { };

    // The host tells here how its window goes out of sight.
    public void onMoveToBack(Runnable hide) {
        this.hide = hide;
    }

    public boolean moveTaskToBack(boolean nonRoot) {
        hide.run();
        return true;
    }
}
