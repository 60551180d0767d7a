using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class FeederTests
{
    [Fact]
    public void Feed_is_bought_at_an_empty_trough() => Player.Play(BuyFeed, new PlaySetup { AfterQuest = "FeedMill" });

    private static IEnumerator BuyFeed(Player player)
    {
        var (trough, feeds) = (player.EntitiesOf(ChickensFeedingSlot)[0], player.Services.ZoneInfoService.Stage.AnimalFeed);
        if (player.AmountOf(ChickenFeed) is > 0 and var left)
            player.Arrange(game => game.ItemLogic.Deduct(ChickenFeed, left, useHardCurrency: false));
        yield return player.Sweep(ChickenFeed, trough);
        yield return player.UntilOpen<AnimalFeederFillView>();
        yield return player.Wait(0.6f);
        yield return player.Picture("feeder");
        var (popup, diamonds) = (player.Screen<AnimalFeederFillView>(), player.AmountOf(HardCurrency));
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
