"""The sample campaigns: a sale that runs every day from 8 to 22 o'clock, and what only regular players meet. The tuning
values name them."""

import datetime

from make import shapes as s
from make.design import picture, plist
from make.looks import *  # noqa: F403
from make.palette import *  # noqa: F403
from tables.sister import SISTER
from tables.tuning import PACKS, comma

SKY = backdrop("#ffb83c", "#d8246c", YELLOW, 0.7, 0.55, 0, 0.42)
SALE = word("COIN SALE", ((0, WHITE), (0.5, CREAM), (1, GOLD)), "#b01850", 0.05, 0.05, 0.9, "Roboto Black")


@look
def sale(c):
    """A sunny box with a hole in the lower half, where the game writes."""
    c.body(s.box(c.w * 0.01, c.h * 0.012, c.w * 0.98, c.h * 0.97, c.h * 0.05), "gold", c.h * 0.02, 0.3, outline=c.h * 0.006)
    sky = c.part(c.w * 0.03, c.h * 0.04, c.w * 0.94, c.h * 0.915)
    SKY(sky)
    chest()(c.part(c.w * 0.3, c.h * 0.2, c.w * 0.4, c.h * 0.37))
    for x in (0.05, 0.7):
        heap(0.4, seed=int(x * 100), peak=0.5)(c.part(c.w * x, c.h * 0.37, c.w * 0.25, c.h * 0.2))
    SALE(c.part(c.w * 0.08, c.h * 0.05, c.w * 0.84, c.h * 0.17))
    screen(radius=c.h * 0.03, rim="gold", rim_width=c.h * 0.008)(c.part(c.w * 0.1, c.h * 0.58, c.w * 0.8, c.h * 0.14))
    pill(GREEN)(c.part(c.w * 0.3, c.h * 0.745, c.w * 0.4, c.h * 0.12))


@look
def sale_in_lobby(c):
    SKY(c)
    SALE(c.part(c.w * 0.05, c.h * 0.05, c.w * 0.9, c.h * 0.12))
    chest()(c.part(c.w * 0.08, c.h * 0.24, c.w * 0.84, c.h * 0.42))
    banner("MORE COINS", RED)(c.part(c.w * 0.03, c.h * 0.68, c.w * 0.94, c.h * 0.11))


picture("zd_s_coinsaletmp.png", 773, 600, sale(), (437, 285))
picture("zd_s_coinsalel.jpg", 236, 430, sale_in_lobby(), 0.5)


def text(words, place, size, tablet, **more):
    """A line in the middle of the picture; places are points of a phone 480 wide, and of a tablet."""
    return {"Type": "SystemLabel", "Text": words, "Font": "RobotoCondensed-Bold.ttf", "FontSize": size, "FontSize-ipad": tablet[1],
            "Position": place, "Position-ipad": tablet[0], **more}


OFFER = "net.pellwyn.zumoradovel.coins3"
plist("coinsale-schedulle.plist", {
    "StartDateTime": datetime.datetime(2026, 6, 21, 8),
    "EndDateTime": datetime.datetime(2026, 6, 21, 22),
    "ConvertToLocalDateTime": True,
    "RepeatWithInterval": 86_400,
    "Priority": 10,
    "Condition": {},
    "ShowCondition": {"StoreKitAck": True},
    "Values": {
        "IAPCredits": comma(coins * 3 // 2 for coins in PACKS["IAPCredits"]),
        "IAPPercentFree": comma(percent + 50 for percent in PACKS["IAPPercentFree"]),
        "IAPBestOption": "2",
    },
    "Action": {"OpenBuyDialog": True},
    "Widgets": {
        "zd_s_campaign.png": "{21,302}",
        "zd_s_campaign-ipad.png": "{125,684}",
        "Contents": [
            text("$iapZRCredits:3$ coins", "{240,117}", 24, ("{512,294}", 46)),
            text(f"${OFFER}$", "{240,73}", 18, ("{512,201}", 36), Bounce=1.06),
            text("Ends in $ExpiresIn$", "{240,45}", 10, ("{512,141}", 20)),
            {"Type": "ClickableArea", "Area": "{{152,56},{175,34}}", "Area-ipad": "{{357,165},{309,72}}", "Action": {"BuyProduct": {"pid": OFFER}}},
        ],
        "Thumb": [
            text("$ExpiresIn$", "{0,-78}", 18, ("{0,-156}", 36)),
        ],
    },
    "Message": "The coin sale has begun! Half as many coins again in every pack!",
    "MessageDateTime": datetime.datetime(2026, 6, 21, 8),
})

# Nobody sees it: it changes tuning values for those who have played for a while. In his first minutes a player shall
# meet neither new terms of service nor another game's movie.
plist("regulars-schedulle.plist", {
    "StartDateTime": datetime.datetime(2026, 1, 1),
    "EndDateTime": datetime.datetime(2126, 1, 1),
    "SkipBanner": True,
    "SkipThumb": True,
    "Condition": {"XPAbove": 1000},
    "ShowCondition": {"Or": []},
    "Values": {
        "TermsMinAcceptanceDate": datetime.datetime(2026, 1, 1),
        "HourlyBonusVideoFrequency": 4,
        "PromotedApps": [{
            "ShortName": "ZK", "UrlScheme": "zumorakeld", "AppURL-google": "http://apps.localhost/zumorakeld",
            "FileAdVideo": f"zk_m_{SISTER}.mp4", "FileAdStill": f"zk_s_{SISTER}.jpg",
        }],
    },
})
