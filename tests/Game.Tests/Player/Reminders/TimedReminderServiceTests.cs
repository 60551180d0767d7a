/*
 * Checks when the player is reminded of an event pass or a friend referral. Start builds a service
 * whose answers allow both reminders unless a parameter rules the pass out, and the tests then ask
 * the service or mark a reminder as shown. Times are set relative to the test clock, which Pass
 * moves on.
 */
namespace Pallmere.Game.Tests;

public sealed class TimedReminderServiceTests : ServiceStage
{
    private const string Offer = "pass";

    private static readonly EntityId PassId = new(5);

    /// <summary>
    /// The first row meets all the conditions and each later row breaks one. 2 of 20 rewards is
    /// exactly a tenth and enough, 1 is not; 0.9 hours are too few.
    /// </summary>
    [Theory]
    [InlineData(2, 48, false, true, Offer, true)]
    [InlineData(1, 48, false, true, Offer, false)]
    [InlineData(2, 0.9, false, true, Offer, false)]
    [InlineData(2, 48, true, true, Offer, false)]
    [InlineData(2, 48, false, false, Offer, false)]
    [InlineData(2, 48, false, true, "not sold", false)]
    public void A_pass_on_sale_is_recommended_to_who_has_a_tenth_of_it_and_time_to_use_it(
        int reached, double hoursLeft, bool isBought, bool hasHost, string offer, bool isDue)
    {
        var service = Start(reached, hoursLeft, isBought, hasHost, offer);

        Assert.Equal(isDue ? PassId : EntityId.Invalid, service.GetNextEventPassReminderId());
    }

    [Fact]
    public void Reminders_of_either_kind_keep_a_minute_apart()
    {
        var service = Start(reached: 2, hoursLeft: 48, isBought: false, hasHost: true);
        var seen = Heard<ZoneEventPassBuyReminderSeenAction>();
        service.MarkEventPassReminderPopupAsShown(PassId);
        // The event started 2.9 days ago, which counts as day 2, not 3.
        Assert.Equal((PassId, 2), (seen.Single().EventId, seen.Single().EventDay));
        Assert.False(service.ShouldOpenFriendReferralPopup());

        // Showing one kind holds back the other too; 61 seconds are enough to lift that.
        Pass(61);
        Assert.True(service.ShouldOpenFriendReferralPopup());
        service.MarkFriendReferralPopupAsShown();
        Assert.False(service.ShouldOpenEventPassReminderPopup());
    }

    private TimedReminderService Start(int reached, double hoursLeft, bool isBought, bool hasHost, string offer = Offer)
    {
        // The event's times are fixed here and do not move with the clock, so time passed in a
        // test is taken off hoursLeft.
        var now = Clock.GetDateTimeNow();
        var passes = Answers.Of<IZoneEventPassEventInfo>(
            ("GetActiveEvents", _ => new List<EntityId> { PassId }), ("IsEventPassActive", _ => true), ("IsPassUnlocked", _ => isBought),
            ("GetActiveEventHost", _ => ZoneEventPassHost.TileEvent), ("GetRewardCount", _ => 20), ("GetLastUnlockedIndex", _ => reached),
            ("GetActiveEventStartTime", _ => now.AddDays(-2.9)), ("GetActiveEventEndTime", _ => now.AddHours(hoursLeft)),
            ("GetEarliestUnseenBuyReminderTime", _ => now.AddHours(-1)), ("GetEventPassOfferId", _ => offer));
        // The shop sells just Offer, so a pass with another offer id finds nothing to buy.
        var shop = new ShopModel();
        shop.UpdateModel([new ShopOffer { OfferId = Offer }]);
        // The last referral reminder lies at DateTime's default, so the three days between
        // reminders are long over.
        var referrals = Answers.Of<IZoneFriendReferralInfo>(
            ("IsFeatureFlagEnabled", _ => true), ("GetLastReminderTime", _ => default(DateTime)),
            ("GetTimeBetweenReminders", _ => TimeSpan.FromDays(3)));
        var player = Answers.Of<IZonePlayerInfo>(
            ("EventPassEvents", _ => passes), ("FriendReferralInfo", _ => referrals),
            ("TileEvents", _ => Answers.Of<IZoneTileEventInfo>(("HasActiveEvent", _ => hasHost))),
            ("CharacterState", _ => Answers.Of<ICharacterStateDataProvider>(("CreationTime", _ => now.AddDays(-3)))));
        var service = new TimedReminderService
        {
            MessageHub = Hub, TimeService = Clock, InfoService = new InfoService { Player = player },
            ShopServiceWrapper = Answers.Of<IShopServiceWrapper>(("ShopModel", _ => shop)),
        };
        service.Start();
        return service;
    }
}
