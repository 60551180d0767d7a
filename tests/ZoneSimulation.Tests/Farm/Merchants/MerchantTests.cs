/*
 * Tests a merchant that shows drawn offers while it is open, closes for a time and opens again
 * with new ones. The constructor configures three slots, a fourth to buy, and a rhythm of 100
 * seconds open and 200 closed. After a closing, an update action must schedule the next opening
 * before hard currency can bring it forward. The tests buy, unlock, update and skip, then check
 * offers, prices and times.
 */
using Modules.ZoneSimulation.Actions.Merchant;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class MerchantTests : Farmstead
{
    private const ZoneMerchantOfferType Low = ZoneMerchantOfferType.Low, Medium = ZoneMerchantOfferType.Medium,
        High = ZoneMerchantOfferType.High;

    private readonly EntityId _merchant;

    /// <summary>The medium slot stays empty, and the second low slot gets the only good that is left.</summary>
    public MerchantTests()
    {
        Lock(Key.Butter);
        Design.MerchantBuildingConfigs =
        [
            new()
            {
                BuildingType = Key.GiftMerchant,
                InitialSlotAmount = 3,
                MaxSlotAmount = 4,
                OpenTimeSeconds = 100,
                ClosedTimeSeconds = 200,
                Distributions = [new() { OfferTypes = [Medium, High, Low] }, new() { OfferTypes = [Medium, High, Low, Low] }],
                Offers = [Offer(Key.Butter, Medium, 1), Offer(Key.Plank, High, 80), Offer(Key.Plank, Low, 1), Offer(Key.Milk, Low, 30),
                    Offer(Key.Eggs, Low, 30)],
                SlotUnlocks = [new() { Cost = [Coins(10)] }],
            },
        ];
        _merchant = Place(Key.GiftMerchant);
    }

    private IZoneMerchantBuildingLogic Shop => Zone.MerchantBuildingLogic;

    private ZoneUpdateMerchantBuildingOnShopCloseAction Update => new() { Id = _merchant };

    private ZoneSkipMerchantTimerAction OpenNow => new() { Id = _merchant };

    private ZoneUnlockMerchantBuildingSlotAction Unlock => new() { Id = _merchant };

    [Fact]
    public void Each_unlocked_good_is_offered_once_and_a_new_slot_shows_what_was_drawn_for_it()
    {
        // Slot 0 is the empty medium one, so the offers are in slots 1 and 2. Buy counts the shown
        // offers instead: 0 and 1 exist, and 2 is refused.
        Assert.Equal([1, 2], Shop.GetUnlockedSlotOffers(_merchant).Select(offer => offer.Index));
        World.Refuses(Buy(2), "The merchant shows no offer 2");
        var random = Zone.RandomLogic.GetInternalState();

        World.Execute(Unlock);

        var goods = Shop.GetUnlockedSlotOffers(_merchant).Select(offer => offer.Offer.ZoneType);
        Assert.Equal(Key.Plank, goods[0]);
        Assert.Equivalent(new[] { Key.Milk, Key.Eggs }, goods[1..], strict: true);
        // The random state is the same as before the unlock, so the offer of the fourth slot was
        // drawn beforehand and is now just shown.
        Assert.Equal((random, 90), (Zone.RandomLogic.GetInternalState(), Owned(Key.SoftCurrency)));
        World.Refuses(Unlock, "All slots already unlocked");
    }

    [Fact]
    public void An_offer_sells_once_and_the_last_one_closes_the_shop()
    {
        WaitUntil(40);
        World.Execute(Buy(0));
        // 100 - 80 leaves 20 coins, too few for the 30 of the second offer. The 10 coins given
        // below make up the difference.
        Assert.Equal((2, 20), (Owned(Key.Plank), Owned(Key.SoftCurrency)));
        World.Refuses(Buy(0), "Offer 0 was already purchased");
        World.Refuses(Buy(1), "Not enough SoftCurrency, current Amount: 20, requested: 30");
        World.Refuses(Update, "Cannot update merchant before it is closed");

        Give(Key.SoftCurrency, 10);
        Assert.EndsWith("LootCollected ProcessSkipped MerchantOfferPurchased", Told(Buy(1)));
        World.Refuses(Buy(1), "Cannot purchase an offer when the merchant is closed");

        World.Execute(Update);
        // Buying the last offer closed the shop at second 40, so the 200 closed seconds run from
        // there and not from the regular closing at 100.
        Assert.Equal(At(240), Shop.GetShopOpenTime(_merchant));
    }

    [Theory]
    [InlineData(100, 300, false)]
    [InlineData(399, 300, true)]
    [InlineData(400, 600, false)]
    [InlineData(1250, 1200, true)]
    public void Openings_keep_their_rhythm_however_late_the_update_comes(int updatedAt, int opensAt, bool isOpen)
    {
        // Marks the first offers as seen, so that new offers at the end can come only from the
        // update.
        World.Execute(new ZoneMarkMerchantOffersAsSeenAction { Id = _merchant });
        Assert.False(Shop.HasNewOffers(_merchant));
        WaitUntil(updatedAt);

        World.Execute(Update);

        Assert.Equal((At(opensAt), isOpen, true),
            (Shop.GetShopOpenTime(_merchant), Shop.IsMerchantAvailable(_merchant, Now), Shop.HasNewOffers(_merchant)));
    }

    [Fact]
    public void Gems_open_a_scheduled_shop_and_a_begun_second_counts()
    {
        World.Refuses(OpenNow, "Cannot skip merchant while it is open");
        // The next opening is at 300, so 119.5 seconds remain. They are counted as 120, which
        // costs 3 instead of 1 and leaves 7 of 10 hard currency. The shop then stays open for its
        // full 100 seconds.
        World.Now = At(180).AddMilliseconds(500);
        World.Refuses(OpenNow, "Cannot skip merchant before its next opening is scheduled");
        World.Execute(Update);

        World.Execute(OpenNow);

        Assert.Equal((7, 100), (Owned(Key.HardCurrency), Shop.GetSecondsUntilShopCloses(_merchant, Now)));
    }

    [Fact]
    public void The_same_offers_are_drawn_after_every_save() =>
        World.Replays(() => new MerchantTests().World, Buy(1), Unlock, Update with { ExecutionTime = At(100) }, OpenNow, Buy(2));

    private ZoneBuyMerchantBuildingOfferAction Buy(int offer) => new() { Id = _merchant, OfferIndex = offer };

    private static ZoneMerchantOfferConfig Offer(Key good, ZoneMerchantOfferType kind, int coins) =>
        new() { Offer = new(good, 2), Cost = Coins(coins), OfferType = kind };
}
