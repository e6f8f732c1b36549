package net.pellwyn.zumora;

import android.app.Activity;
import com.amazonaws.mobileconnectors.s3.transferutility.TransferUtility;
import com.amazonaws.services.s3.AmazonS3Client;
import com.parse.ParseException;
import com.parse.ParseObject;
import com.parse.ParseQuery;
import com.parse.ParseUser;
import java.io.File;
import java.nio.file.Path;
import java.util.List;
import java.util.Map;
import java.util.UUID;

// The app's activity: whatever the game asks of the phone it asks here. Calls come on the game's
// thread and return at once; answers go back through the native methods, from the thread of
// answers.
public class ZumoraActivity extends Activity {
    public final int versionCode;
    public final String appName;
    public final String deviceId;
    public SignInHelper signInHelper;
    public FbHelper fbHelper;
    public IAPHelper iapHelper;

    private final Services services;
    private final Reminders reminders;

    ZumoraActivity(Services services) {
        this.services = services;
        versionCode = services.settings.number("app.versionCode", 1);
        appName = services.settings.text("app.name", "Zumora Dovel");
        deviceId = services.memory.id("deviceId");
        signInHelper = new SignInHelper(services);
        fbHelper = new FbHelper(services, this);
        iapHelper = new IAPHelper(services);
        reminders = new Reminders(services.screen);
    }

    // --- the game's side

    public native void nativeOnCreate(Activity activity);

    public native void nativeOnDestroy();

    public native void nativeOnTrimMemory();

    public native void parseCallbackLogInAsGuest(int id, boolean ok, ParseException error);

    public native void parseCallbackBecome(int id, boolean ok, ParseException error);

    public native void parseCallbackLoginWithFacebook(int id, boolean ok, ParseException error);

    public native void parseCallbackLinkUser(int id, boolean ok, ParseException error);

    public native void parseCallbackSaveEventually(int id, boolean ok, ParseException error);

    public native void parseCallbackCallFunc(int id, Object result, ParseException error);

    public native void parseCallbackQueryCurrentUser(int id, ParseUser user, ParseException error);

    public native void parseCallbackFindObjects(int id, Object[] objects, ParseException error);

    public native void parseCallbackGetObjectInBackgroundWithId(int id, ParseObject object,
        ParseException error);

    public native void parseCallbackFetchInBackground(int id, ParseObject object,
        ParseException error);

    public native void callbackNetworkStatusChanged();

    public native void rateAppRated();

    public native void deviceCallbackEmailSent();

    public native void setPushNotification(Map<String, Object> payload, boolean now);

    public native void setUrlData(Map<String, Object> data);

    public native void oneSignalCallbackRegisterForPushNotifications(String userId);

    public native void awsCallbackDownloadProgress(int id, long transferred, long total);

    public native void awsCallbackDownloadSuccess(int id);

    public native void awsCallbackDownloadError(int id, String message);

    public native void awsCallbackRemoteFileSize(int id, long size);

    public native void alertDialogCallback(long handle, int button, String text);

    public native void videoCloseButtonClicked();

    // --- the backend

    public void parse_LogInAsGuest(int id) {
        ask("parse_LogInAsGuest", () -> {
            services.client.logInAsGuest();
            return true;
        }, (ok, error) -> parseCallbackLogInAsGuest(id, ok != null, error));
    }

    public void parse_Become(int id, String sessionToken) {
        ask("parse_Become", () -> {
            services.client.become(sessionToken);
            return true;
        }, (ok, error) -> parseCallbackBecome(id, ok != null, error));
    }

    // A test can plan for one function by its name: "parse_CallFunc currentDate".
    public void parse_CallFunc(int id, String name, Map<String, Object> parameters) {
        ask("parse_CallFunc " + name, () -> services.client.call(name, parameters),
            (result, error) -> parseCallbackCallFunc(id, result, error));
    }

    public void parse_QueryCurrentUser(int id) {
        ask("parse_QueryCurrentUser", () -> services.client.refresh(),
            (user, error) -> parseCallbackQueryCurrentUser(id, user, error));
    }

    public void parse_SaveEventually(int id, ParseObject object) {
        services.network.whenUp(() -> ask("parse_SaveEventually", () -> {
            services.client.save(object);
            return true;
        }, (ok, error) -> parseCallbackSaveEventually(id, ok != null, error)));
    }

    public void parse_FindObjects(int id, ParseQuery query) {
        ask("parse_FindObjects", () -> services.client.find(query), (objects, error) ->
            parseCallbackFindObjects(id, objects == null ? new ParseObject[0] : objects, error));
    }

    public void parse_GetObjectInBackgroundWithId(int id, String className, String objectId) {
        ask("parse_GetObjectInBackgroundWithId", () -> services.client.get(className, objectId),
            (object, error) -> parseCallbackGetObjectInBackgroundWithId(id, object, error));
    }

    public void parse_FetchInBackground(int id, ParseObject object) {
        ask("parse_FetchInBackground", () -> services.client.fetch(object),
            (fetched, error) -> parseCallbackFetchInBackground(id, fetched, error));
    }

    private <T> void ask(String call, Answers.Work<T> work, Answers.Reply<T> reply) {
        services.answers.ask(call, services.network.needed(work), reply);
    }

    // --- the network

    public void startReachabilityNotifier() {
        services.network.onChange(
            () -> services.answers.execute(this::callbackNetworkStatusChanged));
    }

    public void stopReachabilityNotifier() {
        services.network.onChange(() -> { });
    }

    public int getReachabilityStatus() {
        return services.network.isUp() ? 1 : 0;
    }

    // --- files from the storage

    public int aws_DownloadFile(int id, TransferUtility transfers, String bucket, String key,
        String path) {
        return Download.start(services, this, transfers, id, services.storage.find(bucket, key),
            Path.of(path));
    }

    public static void aws_remoteFileSize(int id, AmazonS3Client storage, ZumoraActivity activity,
        String bucket, String key) {
        Path object = activity.services.storage.find(bucket, key);
        activity.ask("aws_remoteFileSize", () -> object == null ? -1 : object.toFile().length(),
            (size, error) -> activity.awsCallbackRemoteFileSize(id, size == null ? -1 : size));
    }

    // --- what the phone shows

    public void showAlertDialog(long handle, String title, String message, String[] buttons,
        boolean hasField, String hint, int keyboard) {
        services.screen.ask(
            new Screen.Question(title, message, List.of(buttons), hasField ? hint : null),
            (button, text) -> services.answers.execute(
                () -> alertDialogCallback(handle, button, text)));
    }

    public void ActivityIndicator_create(float x, float y) {
        services.calls.note("ActivityIndicator_create", x, y);
    }

    public void ActivityIndicator_startAnimating() {
        services.screen.showSpinner(true);
    }

    public void ActivityIndicator_stopAnimating() {
        services.screen.showSpinner(false);
    }

    public void video_addCloseButton() {
        services.screen.showCloseButton(
            () -> services.answers.execute(this::videoCloseButtonClicked));
    }

    public void video_removeCloseButton() {
        services.screen.showCloseButton(null);
    }

    public boolean[] qr_generateQR(String text, int width, int height) {
        return QrCode.draw(text, width);
    }

    public void openContextMenu(String[] items) {
        services.calls.note("openContextMenu", String.join("|", items));
    }

    // --- reminders, mail and other apps

    public void scheduleNotificationWithMessage(String message, float seconds, String sound,
        int category) {
        services.calls.note("scheduleNotificationWithMessage", message, seconds, sound, category);
        reminders.add(message, seconds);
    }

    public void cancelAllNotifications() {
        services.calls.note("cancelAllNotifications");
        reminders.clear();
    }

    public boolean canSendMail() {
        return Mail.isThere();
    }

    public void sendEmail(String[] recipients, String subject, String body, String extraText,
        boolean extraFlag) {
        services.calls.note("sendEmail", String.join("|", recipients), subject);
        services.answers.execute(() -> {
            Mail.compose(recipients, subject, body);
            deviceCallbackEmailSent();
        });
    }

    public boolean canOpenURL(String url) {
        return services.settings.list("device.schemes").stream()
            .anyMatch(scheme -> url.startsWith(scheme + ":"));
    }

    // --- this device

    public String generateUUID() {
        return UUID.randomUUID().toString();
    }

    public String[] getFolderContent(String path) {
        String[] names = new File(path).list();
        return names == null ? new String[0] : names;
    }

    // In whole seconds since 1970; 0 when there is no such file.
    public long getFileModificationDate(String path) {
        return new File(path).lastModified() / 1000;
    }

    public void restartApp() {
        services.calls.note("restartApp");
    }

    // --- push notifications

    public boolean isRegisterForRemoteNotifications() {
        return !services.memory.text("pushChannels").isEmpty();
    }

    public void parse_RegisterForRemoteNotifications(String[] channels) {
        services.calls.note("parse_RegisterForRemoteNotifications", String.join("|", channels));
        services.memory.remember("pushChannels", String.join(",", channels));
    }

    public void oneSignal_init(String appId) {
        services.calls.note("oneSignal_init", appId);
    }

    public void oneSignal_registerForPushNotifications() {
        services.answers.ask("oneSignal_registerForPushNotifications",
            services.network.needed(() -> services.memory.id("pushUserId")), (userId, error) -> {
                if (error == null)
                    oneSignalCallbackRegisterForPushNotifications(userId);
            });
    }

    public void oneSignal_setEmail(String email) {
        services.calls.note("oneSignal_setEmail", email);
    }

    public void oneSignal_seExternalUserId(String userId) {
        services.calls.note("oneSignal_seExternalUserId", userId);
    }

    // --- reports that nobody answers

    public void ga_appOpen() {
        services.calls.note("ga_appOpen");
    }

    public void ga_appClose() {
        services.calls.note("ga_appClose");
    }

    public void ga_stateUpdated() {
        services.calls.note("ga_stateUpdated");
    }

    public void ga_tutorialComplete() {
        services.calls.note("ga_tutorialComplete");
    }

    public void ga_setUserId(String id) {
        services.calls.note("ga_setUserId", id);
    }

    public void ga_login(String method) {
        services.calls.note("ga_login", method);
    }

    public void ga_screenView(String scene) {
        services.calls.note("ga_screenView", scene);
    }

    public void ga_dialogOpen(String dialog) {
        services.calls.note("ga_dialogOpen", dialog);
    }

    public void ga_dialogClose(String dialog) {
        services.calls.note("ga_dialogClose", dialog);
    }

    public void ga_levelUp(int level) {
        services.calls.note("ga_levelUp", level);
    }

    public void adjust_LogEvent(String token) {
        services.calls.note("adjust_LogEvent", token);
    }

    public void adjust_LogPurchase(String token, String productId, double price) {
        services.calls.note("adjust_LogPurchase", token, productId, price);
    }
}
