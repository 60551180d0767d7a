using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class FeederTests
{
    [Fact]
    public void Feed_is_bought_at_an_empty_trough() => Player.Play(BuyFeed, new PlaySetup { AfterQuest = "FeedMill" });

    [Fact]
    public void Feed_goes_into_another_hens_trough_than_the_clicked_one() =>
        Player.Play(FeedAnother, new PlaySetup { AfterQuest = "FeedMill" });

    private static IEnumerator FeedAnother(Player player)
    {
        player.Give(ChickenFeed, 2);
        var troughs = player.EntitiesOf(ChickensFeedingSlot);
        var feeds = player.Services.ZoneInfoService.Stage.AnimalFeed;
        yield return player.OpenTools(troughs[0]);
        yield return player.TakeTool(ChickenFeed);
        yield return player.MoveToolTo(troughs[1], frames: 20);
        yield return player.DropTool();
        yield return player.UntilClosed<FarmingActionPanelView>();
        yield return player.Wait(0.5f);
        Assert.Single(feeds.GetOccupiedFeedingSlotsForFeed(ChickenFood1Portion, player.Services.TimeService.GetDateTimeNow()));
    }

    private static IEnumerator BuyFeed(Player player)
    {
        var trough = player.EntitiesOf(ChickensFeedingSlot)[0];
        var feeds = player.Services.ZoneInfoService.Stage.AnimalFeed;
        if (player.AmountOf(ChickenFeed) is > 0 and var left)
            player.Arrange(game => game.ItemLogic.Deduct(ChickenFeed, left, useHardCurrency: false));
        yield return player.Sweep(ChickenFeed, trough);
        yield return player.UntilOpen<AnimalFeederFillView>();
        yield return player.Wait(0.6f);
        yield return player.Picture("feeder");
        var popup = player.Screen<AnimalFeederFillView>();
        var diamonds = player.AmountOf(HardCurrency);
        var price = popup.BuyFullFeedButton.PremiumPrice;
        yield return player.SpendDiamonds(popup.BuyFullFeedButton);
        yield return player.UntilClosed<AnimalFeederFillView>();
        Assert.Empty(feeds.GetEmptyFeedingSlotsForFeed(ChickenFood1Portion, player.Services.TimeService.GetDateTimeNow()));
        Assert.Equal(diamonds - price, player.AmountOf(HardCurrency));

        player.Publish(
            new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(AnimalFeederFillView)), new FeedData(trough, ChickenFeed)));
        yield return player.UntilOpen<AnimalFeederFillView>();
        Assert.False(popup.BuyFullFeedButton.PremiumButton.Interactable);
    }
}
