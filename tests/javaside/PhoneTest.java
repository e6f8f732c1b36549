package net.pellwyn.zumora;

import com.amazonaws.mobileconnectors.s3.transferutility.TransferUtility;
import com.parse.ParseException;
import com.parse.ParseObject;
import com.parse.ParseQuery;
import com.parse.ParseUser;
import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Arrays;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.concurrent.CountDownLatch;
import net.pellwyn.zumora.backend.Settings;

// The phone with everything behind it; the game's place is taken by a list of what it would hear.
public class PhoneTest {
    private static final String COINS = "net.pellwyn.zumoradovel.coins1";

    private final Path folder;
    private final Path published;
    private final List<String> heard = new ArrayList<>();
    private final ScriptedScreen screen = new ScriptedScreen();
    private Services services;
    private ZumoraActivity phone;
    private Object result; // of the latest cloud function
    private String lastTransaction;

    public PhoneTest() throws Exception {
        folder = Tests.folder();
        published = Files.createDirectories(folder.resolve("published"));
        start();
    }

    public void guestIsStillThereAfterARestart() throws Exception {
        phone.parse_LogInAsGuest(0);
        Tests.equal("answers inside the call", List.of(), heard);
        expect("guest 0 true");
        ParseUser user = ParseUser.getCurrentUser();
        Tests.check("a new player", user.isNew());
        user.put("Money", 10000L);
        user.put("LastDSTime", 0.0);
        user.addUnique("IDFA", phone.deviceId);
        phone.parse_SaveEventually(1, user);
        expect("save 1 true");

        String device = phone.deviceId;
        restart();
        Tests.equal("the device", device, phone.deviceId);
        Tests.equal("the player", user.getObjectId(), ParseUser.getCurrentUser().getObjectId());
        Tests.check("no new player", !ParseUser.getCurrentUser().isNew());
        Tests.equal("a double", 0.0, ParseUser.getCurrentUser().get("LastDSTime"));
        Tests.equal("keys", 4, ParseUser.getCurrentUser().keySet().size()); // and the installation

        ParseUser.logOut();
        Tests.equal("after logging out", null, ParseUser.getCurrentUser());
        restart();
        Tests.equal("and restarting", null, ParseUser.getCurrentUser());
        phone.parse_QueryCurrentUser(2);
        expect("user 2 null 209");
    }

    public void unsavedEditsShowAndSurviveARefreshAndAFailure() throws Exception {
        phone.parse_LogInAsGuest(0);
        services.answers.settle();
        ParseUser user = ParseUser.getCurrentUser();
        user.put("XP", 5);
        services.answers.plan("parse_SaveEventually", "error 1001 Please update");
        phone.parse_SaveEventually(1, user);
        user.increment("XP", 2L);
        phone.parse_QueryCurrentUser(2);
        expect("guest 0 true", "save 1 false 1001", "user 2 " + user.getObjectId());
        Tests.equal("experience", 7, user.get("XP"));
        phone.parse_SaveEventually(3, user);
        phone.parse_FetchInBackground(4, user);
        expect("save 3 true", "fetched 4 " + user.getObjectId());
        Tests.equal("experience", 7, user.get("XP"));
    }

    public void answersGoWrongAsPlanned() throws Exception {
        phone.parse_LogInAsGuest(0);
        for (String plan : List.of("late", "twice", "silent", "error 100 no"))
            services.answers.plan("parse_CallFunc currentDate", plan);
        for (int id = 1; id <= 5; id++)
            phone.parse_CallFunc(id, "currentDate", new HashMap<>());
        expect("guest 0 true", "result 2", "result 2", "result 4 100", "result 5");
        services.answers.release();
        expect("result 1");
        services.answers.plan("parse_LogInAsGuest", "done error 100 lost");
        phone.parse_LogInAsGuest(6);
        expect("guest 6 false 100");
        Tests.check("the player whose answer was lost", ParseUser.getCurrentUser().isNew());
    }

    public void gameHearsOfEveryFailure() throws Exception {
        for (Throwable failure : List.of(new StackOverflowError("deep"),
                 new OutOfMemoryError("full"), new IllegalStateException("odd")))
            services.answers.ask("", () -> {
                if (failure instanceof Error error)
                    throw error;
                throw (RuntimeException)failure;
            }, (nothing, error) -> heard.add(error.getMessage()));
        expect("deep", "full", "odd");
    }

    public void functionsAnswerInKindsThatTheGameKnows() throws Exception {
        phone.parse_LogInAsGuest(0);
        phone.parse_CallFunc(1, "getLocationData", new HashMap<>());
        services.answers.settle();
        Tests.equal("a map", HashMap.class, result.getClass());
        Tests.equal("a list in it", ArrayList.class,
            ((Map<?, ?>)result).get("timezones").getClass());
        phone.parse_CallFunc(2, "createTournamentTicket", new HashMap<>(Map.of("userId", "dv1")));
        services.answers.settle();
        Tests.equal("a list", ArrayList.class, result.getClass());
        ParseObject tournament = (ParseObject)((List<?>)result).get(1);
        Tests.check("its info", tournament.getParseObject("info").isDataAvailable());

        phone.parse_FindObjects(3, ParseQuery.getQuery("Jackpot"));
        phone.parse_CallFunc(4, "noSuchFunction", new HashMap<>());
        expect("guest 0 true", "result 1", "result 2", "found 3 1", "result 4 141");
    }

    public void paidCoinsAreNeverLostAndComeOnce() throws Exception {
        phone.iapHelper.iap_init(List.of(COINS, "unknown"));
        phone.iapHelper.iap_refresh();
        expect("products true [" + COINS + " $1.99 USD]");
        phone.iapHelper.iap_purchase(phone, COINS);
        expect("purchase true " + COINS + " completed");

        restart(); // before the game could hand over the coins
        phone.iapHelper.iap_restore();
        expect("restored true [" + COINS + " completed]");
        phone.iapHelper.iap_notifyFulfillment(lastTransaction, "", false);
        phone.iapHelper.iap_restore();
        expect("restored true []");

        screen.prepare("iap_purchase", "Cancel");
        phone.iapHelper.iap_purchase(phone, COINS);
        screen.prepare("iap_purchase", "Pay later");
        phone.iapHelper.iap_purchase(phone, COINS);
        phone.iapHelper.iap_restore();
        expect("purchase false The purchase was cancelled", "purchase true " + COINS + " pending",
            "restored true [" + COINS + " pending]");
        restart();
        phone.iapHelper.iap_init(List.of(COINS));
        phone.iapHelper.iap_restore();
        expect("restored true [" + COINS + " completed]");
    }

    public void downloadTellsItsSizeBeforeItsEndAndNothingAfterACancel() throws Exception {
        byte[] content = new byte[700_000];
        Arrays.fill(content, (byte)7);
        Files.write(published.resolve("rudirav-math.plist"), content);
        Path file = folder.resolve("rudirav-math.plist.tmp");
        TransferUtility transfers = new TransferUtility(null, phone);
        String key = "0042-rudirav-math.plist";
        phone.aws_DownloadFile(1, transfers, "a.zk", key, file.toString());
        expect("progress 1 262144/700000", "progress 1 524288/700000", "progress 1 700000/700000",
            "downloaded 1");
        Tests.check("the file", Arrays.equals(content, Files.readAllBytes(file)));

        CountDownLatch cancelled = new CountDownLatch(1);
        services.answers.execute(() -> await(cancelled));
        int transfer = phone.aws_DownloadFile(2, transfers, "a.zk", key, file.toString());
        Tests.check("it was under way", transfers.cancel(transfer));
        cancelled.countDown();
        expect();
        Tests.equal("the file, which the next transfer may be writing", 700_000L, Files.size(file));

        phone.aws_DownloadFile(3, transfers, "a.zk", "0042-missing", file.toString());
        expect("download failed 3 There is no such object");
        ZumoraActivity.aws_remoteFileSize(4, null, phone, "a.zk", key);
        ZumoraActivity.aws_remoteFileSize(5, null, phone, "a.zk", "0042-missing");
        expect("size 4 700000", "size 5 -1");
    }

    public void withoutANetworkRequestsFailAndSavesWait() throws Exception {
        phone.parse_LogInAsGuest(0);
        services.answers.settle();
        phone.startReachabilityNotifier();
        services.network.set(false);
        phone.parse_QueryCurrentUser(1);
        phone.parse_SaveEventually(2, ParseUser.getCurrentUser());
        expect("guest 0 true", "network 0", "user 1 null 100");
        services.network.set(true);
        expect("network 1", "save 2 true");
    }

    public void signingInKeepsOrFindsThePlayer() throws Exception {
        phone.parse_LogInAsGuest(0);
        services.answers.settle();
        ParseUser guest = ParseUser.getCurrentUser();
        phone.fbHelper.parse_LinkUser(1, guest, List.of("public_profile", "email"));
        expect("guest 0 true", "linked 1 true");
        Tests.check("linked", FbHelper.ParseFacebookUtils_isLinked(guest));
        Tests.equal("permissions", List.of("public_profile", "email"),
            List.of(phone.fbHelper.Facebook_getPermissionList()));

        ParseUser.logOut();
        phone.parse_LogInAsGuest(2);
        services.answers.settle();
        phone.fbHelper.parse_LinkUser(3, ParseUser.getCurrentUser(), List.of());
        expect("guest 2 true", "linked 3 false 208");
        ParseUser.logOut();
        screen.prepare("parse_LogInWithFacebook", "Cancel");
        phone.fbHelper.parse_LogInWithFacebook(4, List.of());
        phone.fbHelper.parse_LogInWithFacebook(5, List.of());
        expect("social 4 false", "social 5 true");
        Tests.equal("who is back", guest.getObjectId(), ParseUser.getCurrentUser().getObjectId());

        FbHelper.ParseFacebookUtils_unlinkInBackground(ParseUser.getCurrentUser());
        Tests.check("unlinked at once",
            !FbHelper.ParseFacebookUtils_isLinked(ParseUser.getCurrentUser()));
    }

    public void alertsAreAnsweredInOrder() throws Exception {
        phone.showAlertDialog(7, "Title", "Message", new String[] { "No", "Yes" }, true, "hint", 1);
        phone.showAlertDialog(8, "", "Second", new String[] { "OK" }, false, "", 0);
        Tests.equal("open alerts", List.of("Title\nMessage\nNo\nYes", "\nSecond\nOK"),
            List.of(screen.alerts()));
        screen.press(1, "a@b.cc");
        screen.press(0, "");
        screen.press(0, "");
        phone.showAlertDialog(9, "", "Third", new String[] { "OK" }, false, "", 0);
        expect("alert 7 1 a@b.cc", "alert 8 0 ", "alert 9 0 ");
    }

    private static void await(CountDownLatch latch) {
        try {
            latch.await();
        } catch (InterruptedException e) {
            throw new IllegalStateException(e);
        }
    }

    private void expect(String... lines) throws InterruptedException {
        services.answers.settle();
        Tests.equal("what the game hears", List.of(lines), List.copyOf(heard));
        heard.clear();
    }

    private void restart() throws Exception {
        services.stop();
        heard.clear();
        start();
    }

    private void start() throws IOException {
        Settings settings
            = new Settings(Map.of("web.port", "0", "store.price." + COINS, "1.99"));
        services = new Services(settings, folder, List.of(published), screen);
        phone = new Phone();
        phone.iapHelper = new Store();
    }

    // An error is told by its code, nothing when there is none.
    private void hear(Object... words) {
        List<String> line = new ArrayList<>();
        for (Object word : words)
            if (word != null)
                line.add(word instanceof ParseException error ? "" + error.getCode() : "" + word);
        synchronized (heard) {
            heard.add(String.join(" ", line));
        }
    }

    private static String idOf(ParseObject object) {
        return object == null ? "null" : object.getObjectId();
    }

    private final class Phone extends ZumoraActivity {
        Phone() {
            super(services);
        }

        @Override
        public void parseCallbackLogInAsGuest(int id, boolean ok, ParseException error) {
            hear("guest", id, ok, error);
        }

        @Override
        public void parseCallbackLoginWithFacebook(int id, boolean ok, ParseException error) {
            hear("social", id, ok, error);
        }

        @Override
        public void parseCallbackLinkUser(int id, boolean ok, ParseException error) {
            hear("linked", id, ok, error);
        }

        @Override
        public void parseCallbackSaveEventually(int id, boolean ok, ParseException error) {
            hear("save", id, ok, error);
        }

        @Override
        public void parseCallbackCallFunc(int id, Object answer, ParseException error) {
            result = answer;
            hear("result", id, error);
        }

        @Override
        public void parseCallbackQueryCurrentUser(int id, ParseUser user, ParseException error) {
            hear("user", id, idOf(user), error);
        }

        @Override
        public void parseCallbackFindObjects(int id, Object[] objects, ParseException error) {
            hear("found", id, objects.length, error);
        }

        @Override
        public void parseCallbackFetchInBackground(int id, ParseObject object,
            ParseException error) {
            hear("fetched", id, idOf(object), error);
        }

        @Override
        public void callbackNetworkStatusChanged() {
            hear("network", getReachabilityStatus());
        }

        @Override
        public void awsCallbackDownloadProgress(int id, long transferred, long total) {
            hear("progress", id, transferred + "/" + total);
        }

        @Override
        public void awsCallbackDownloadSuccess(int id) {
            hear("downloaded", id);
        }

        @Override
        public void awsCallbackDownloadError(int id, String message) {
            hear("download failed", id, message);
        }

        @Override
        public void awsCallbackRemoteFileSize(int id, long size) {
            hear("size", id, size);
        }

        @Override
        public void alertDialogCallback(long handle, int button, String text) {
            hear("alert", handle, button, text);
        }
    }

    private final class Store extends IAPHelper {
        Store() {
            super(services);
        }

        @Override
        public void onProductDataResponse(boolean ok, IAPProduct[] products) {
            hear("products", ok, Arrays.stream(products)
                .map(product -> product.sku + " " + product.price + " " + product.currencyCode)
                .toList());
        }

        @Override
        public void onPurchaseResponse(boolean ok, IAPReceipt receipt, String error) {
            hear("purchase", ok, ok ? text(receipt) : error);
        }

        @Override
        public void onPurchaseUpdatesResponse(boolean ok, IAPReceipt[] receipts, String error) {
            hear("restored", ok, Arrays.stream(receipts).map(this::text).toList());
        }

        private String text(IAPReceipt receipt) {
            lastTransaction = receipt.transactionID;
            return receipt.sku + (receipt.completed ? " completed" : " pending");
        }
    }
}
