package net.pellwyn.zumora;

import com.parse.ParseException;
import java.util.List;
import java.util.Map;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.Identity;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Session;

public class AccountsTest {
    private final World world;

    public AccountsTest() throws Exception {
        world = new World();
    }

    public void deviceFindsItsPlayerAgainUnlessForgotten() throws Exception {
        Session player = world.newPlayer();
        world.save(player, Map.of("IDFA", List.of("device 1"), "XP", 5));
        world.reopen();
        String token = world.backend.recoverSession("device 1");
        Tests.equal("who comes back", player.user().id(),
            world.backend.resume(token, "new phone").user().id());
        Tests.equal("another device", null, world.backend.recoverSession("device 2"));

        world.backend.save(world.again(player), "_User", player.user().id(),
            Map.of("IDFA", new Change.Remove()));
        Tests.equal("a player who was forgotten", null, world.backend.recoverSession("device 1"));
    }

    // Neither what his record still has nor what his other devices say later. The game takes the
    // wish back when it never heard that it was carried out.
    public void nothingLeadsToAForgottenPlayer() throws Exception {
        Session phone = world.newPlayer();
        Identity google = new Identity("google", "1", "ann@example.com");
        Identity amazon = new Identity("amazon", "2", "ann@example.com");
        Map<String, Object> record = Map.of("IDFA", List.of("tablet"), "email", google.email());
        world.backend.link(phone, google);
        world.save(phone, record);
        world.save(phone, "forgotten", true);

        world.clock.addAndGet(World.HOUR);
        Session tablet = world.backend.resume(phone.token(), "tablet");
        Tests.refused("a late save", ParseException.OBJECT_NOT_FOUND,
            () -> world.save(tablet, record));
        Tests.refused("a late sign-in", ParseException.OBJECT_NOT_FOUND,
            () -> world.backend.link(tablet, amazon));
        Tests.equal("by his device", null, world.backend.recoverSession("tablet"));
        world.save(world.newPlayer(), "email", google.email());

        world.backend.save(world.again(phone), "_User", phone.user().id(),
            Map.of("forgotten", new Change.Remove()));
        Tests.equal("who has taken it back", phone.user().id(),
            world.backend.logIn(google, "watch").user().id());
        world.save(phone, "forgotten", true);
        for (Identity known : List.of(google, amazon)) {
            Session entered = world.backend.logIn(known, "tablet");
            Tests.check("by " + known.service(), !entered.user().id().equals(phone.user().id()));
        }
    }

    public void recoveringOnASecondDeviceLeavesTheFirstLoggedIn() throws Exception {
        Session player = world.newPlayer();
        world.save(player, "IDFA", List.of("device"));
        Session second = world.backend.resume(world.backend.recoverSession("device"), "tablet");
        Session third = world.backend.resume(world.backend.recoverSession("device"), "watch");
        for (Session session : List.of(player, second, third))
            Tests.equal("the player", player.user().id(), world.again(session).user().id());
    }

    public void emailsAndIdentitiesBelongToOnePlayer() throws Exception {
        Session first = world.newPlayer();
        Session second = world.newPlayer();
        Identity identity = new Identity("facebook", "12345", "ann@example.com");
        world.backend.link(first, identity);
        Tests.refused("an identity twice", ParseException.IDENTITY_TAKEN,
            () -> world.backend.link(world.again(second), identity));
        Tests.equal("who enters by it", first.user().id(),
            world.backend.logIn(identity, "tablet").user().id());

        world.save(first, "email", "ann@example.com");
        Tests.refused("an e-mail twice", ParseException.EMAIL_TAKEN,
            () -> world.save(second, "email", "Ann@Example.com"));
        world.save(first, "email", "ann@example.com");

        world.backend.unlink(world.again(first), "facebook");
        Tests.check("a new player after unlinking",
            world.backend.logIn(new Identity("facebook", "12345", ""), "phone").isNew());
    }

    // A second phone, where he uses another service or comes back to one that he has left.
    public void anAddressThatIsHisLeadsToHisPlayer() throws Exception {
        Session old = world.newPlayer();
        Identity google = new Identity("google", "1", "ann@example.com");
        world.backend.link(old, google);
        world.save(old, "email", "ann@example.com");
        Session guest = world.backend.logInAsGuest("tablet");
        Identity facebook = new Identity("facebook", "2", "Ann@example.com");
        Tests.refused("a guest who is somebody already", ParseException.IDENTITY_TAKEN,
            () -> world.backend.link(guest, facebook));
        for (Identity known : List.of(facebook, google)) {
            Session entered = world.backend.logIn(known, "tablet");
            Tests.equal("who enters", old.user().id(), entered.user().id());
            Tests.check(known.service(),
                world.backend.linkedServices(world.again(old)).contains(known.service()));
            world.backend.unlink(world.again(old), "google");
        }
        world.save(old, Map.of("email", "ann@example.org"));
        Tests.check("an address that he has given up",
            world.backend.logIn(new Identity("amazon", "3", "ann@example.com"), "phone").isNew());
    }

    public void anAddressThatNobodyVouchesForLeadsNowhere() throws Exception {
        Session typed = world.newPlayer();
        world.save(typed, "email", "ann@example.com");
        Session ann
            = world.backend.logIn(new Identity("google", "1", "ann@example.com"), "her phone");
        Tests.check("an account of her own", ann.isNew());
        world.backend.link(world.newPlayer(), new Identity("facebook", "2", ""));
        Tests.check("without an address",
            world.backend.logIn(new Identity("google", "3", ""), "phone").isNew());
    }

    // Somebody else connects on a device whose player has an account with that service.
    public void nobodyTakesTheAccountOfAnother() throws Exception {
        Session ann = world.newPlayer();
        Identity hers = new Identity("facebook", "1", "ann@example.com");
        Identity his = new Identity("facebook", "2", "");
        Identity laterHis = new Identity("facebook", "3", "ann@example.com");
        world.backend.link(ann, hers);
        for (Identity other : List.of(his, laterHis)) {
            Tests.refused("another account", ParseException.IDENTITY_TAKEN,
                () -> world.backend.link(world.again(ann), other));
            Tests.check("a player of his own", world.backend.logIn(other, "tablet").isNew());
        }
        Tests.equal("hers", ann.user().id(), world.backend.logIn(hers, "phone").user().id());
    }

    public void aDeviceBelongsToWhoeverPlayedOnItLast() throws Exception {
        Session guest = world.newPlayer();
        world.save(guest, "IDFA", List.of("tablet"));
        Session ann = world.newPlayer();
        world.save(ann, "IDFA", List.of("phone", "tablet"));
        world.save(guest, "IDFA", List.of("tablet"));
        world.clock.addAndGet(World.HOUR);
        world.save(ann, "XP", 5); // on her phone
        Tests.equal("who comes back", guest.user().id(), world.backend
            .resume(world.backend.recoverSession("tablet"), "tablet").user().id());
        world.backend.save(world.again(guest), "_User", guest.user().id(),
            Map.of("IDFA", new Change.Remove()));
        Tests.equal("after the last one was forgotten", null,
            world.backend.recoverSession("tablet"));
    }

    public void openSessionKeepsOtherDevicesFromSaving() throws Exception {
        Session phone = world.newPlayer();
        world.save(phone, "XP", 1);
        Session tablet = world.backend.resume(phone.token(), "tablet");
        Tests.refused("a save from the tablet", ParseException.OPEN_ELSEWHERE,
            () -> world.save(tablet, "XP", 2));
        world.save(phone, "currentInstallationId", "<close-session>");
        world.save(tablet, "XP", 3);
        Tests.refused("a save from the phone", ParseException.OPEN_ELSEWHERE,
            () -> world.save(phone, "XP", 4));
        world.clock.addAndGet(World.HOUR); // the tablet fell into the sea
        world.backend.unlink(world.again(phone), "google"); // which is no save of the tablet's
        world.save(phone, "XP", 5);
        Tests.equal("experience", 5, world.backend.user(world.again(phone)).get("XP"));
    }

    public void nobodyWritesWhatIsNotTheirs() throws Exception {
        Session owner = world.newPlayer();
        Session other = world.newPlayer();
        Item thing = world.backend.save(owner, "Thing", null, World.puts(Map.of("a", 1)));
        Map<String, Change> change = World.puts(Map.of("a", 2));
        Tests.refused("another's object", ParseException.FORBIDDEN,
            () -> world.backend.save(other, "Thing", thing.id(), change));
        Tests.refused("deleting it", ParseException.FORBIDDEN,
            () -> world.backend.delete(other, thing.at()));
        Tests.refused("another player", ParseException.FORBIDDEN,
            () -> world.backend.save(other, "_User", owner.user().id(), change));
        Tests.refused("the backend's own keys", ParseException.INVALID_KEY,
            () -> world.save(other, "_links", Map.of("facebook", "1")));
        for (String forged : List.of("Gift", "TournamentResult"))
            Tests.refused("a new " + forged, ParseException.FORBIDDEN,
                () -> world.backend.save(other, forged, null, change));
        Item purchase = world.backend.shop().buy("coins1", true);
        Tests.refused("reading a receipt", ParseException.OBJECT_NOT_FOUND,
            () -> world.backend.get(other, purchase.at()));

        world.save(owner, Map.of("email", "a@b.cc", "firstname", "Ann", "IDFA", List.of("device")));
        Item seen = world.backend.get(other, owner.user().at());
        Tests.equal("what others see", Map.of("firstname", "Ann"), seen.values());
    }
}
