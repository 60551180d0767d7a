namespace Pallmere.Play.Tests;

// This part contains steps that the tile event and the maze event share.
public sealed partial class Player
{
    /// <summary>Returns a component of an open screen.</summary>
    public T Part<T>() where T : Component =>
        LoadedScenes.FindAll<T>().FirstOrDefault(static part => part.IsRunning) ?? throw Failure($"No {typeof(T).Name} is shown.");

    public IEnumerator ClickNamed(string button) => Click(
        LoadedScenes.FindAll<Button>().FirstOrDefault(candidate => candidate.IsRunning && candidate.SceneObject.Name == button)
        ?? throw Failure($"No button \"{button}\" is shown."));

    /// <summary>Takes a picture of the view when nothing moves any more.</summary>
    public IEnumerator See(string view, string picture)
    {
        yield return UntilOpen(view);
        yield return Wait(0.8f);
        yield return Picture(picture);
    }

    public IEnumerator JoinMapEvent(string startScreen)
    {
        yield return UntilOpen(startScreen);
        yield return Click(Screen<MapEventStartScreenView>().CloseButton);
        yield return Wait(1);
        yield return UntilPlayable();
        yield return UntilMainHud();
    }

    /// <summary>Opens the ranking from the end screen, and returns there.</summary>
    public IEnumerator SeeEndRanking(string eventKind, string picture)
    {
        yield return Click(Part<EventEndWindow>().ShowRankingButton);
        yield return Wait(2);
        yield return See($"{eventKind}EndRankingScreenView", picture);
        var place = Services.EventRankingService.SourceOf(Part<EventRankingTabView>().EventType).GetSettledRank(EventRankingType.Normal);
        Assert.Equal(place, Part<RankingListView>().Rows.ToList().FindIndex(row => row.OwnRankingHighlight.ActiveSelf));
        yield return Escape();
        yield return UntilOpen($"{eventKind}EndScreenView");
        yield return Wait(1);
    }

    /// <summary>Skips the time until the next goods. The event's shop must be open.</summary>
    public IEnumerator SkipShopCycle()
    {
        var shop = Part<MapEventShopView>();
        var slots = shop.OfferSlots.SpawnedItems.Cast<MazeEventOfferSlotView>();
        var before = slots.Select(static slot => slot.Info.OfferConfig).ToList();
        var price = shop.BuySkipButton.PremiumPrice;
        Give(Key.HardCurrency, price);
        var diamonds = AmountOf(Key.HardCurrency);
        yield return SpendDiamonds(shop.BuySkipButton);
        Assert.Equal(diamonds - price, AmountOf(Key.HardCurrency));
        Assert.NotEqual(before, slots.Select(static slot => slot.Info.OfferConfig));
        Assert.DoesNotContain(slots, static slot => slot.Sold.IsActive);

        // One click too many on the question buys none of the new goods.
        Assert.DoesNotContain(slots, slot => AreaOf(slot.BuyButton.Rectangle).Contains(_lastPlace));
    }

    /// <summary>Leaves the event. The exit screen must be open.</summary>
    public IEnumerator LeaveThroughGate(string picture)
    {
        var frame = Part<StageExitFrame>();
        yield return Click(frame.ConfirmStageExitButton);
        yield return Wait(0.3f);
        yield return Picture(picture);
        yield return Click(
            frame.RewardPopupFor3Stars.IsActive ? frame.Claim3StarRewardsButton : frame.ConfirmationPopupStageExitConfirmButton);
    }
}
