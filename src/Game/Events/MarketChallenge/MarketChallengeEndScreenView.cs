/*
 * Supplies the shared end screen with the state and the rewards of Market Days, and adds the
 * number of orders and the grand prize. As long as the final ranking is missing, these additions
 * stay hidden, and the event that announces the ranking is what brings up the result.
 */
namespace Pallmere.Game.Events;

public sealed class MarketChallengeEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public SceneObject NoAchievementsText = null!;
    [UiRef] public LocalizedMeshText OrderProgressText = null!;
    [UiRef] public SceneObject GrandPrizePanel = null!;
    [UiRef] public ZoneTypeImage GrandPrize = null!;

    protected override Key EventType => Key.MarketChallengeEvent;

    protected override string EventName => Translate("MarketChallenge.name");

    protected override bool IsOver => Challenge.IsActiveEventOver(Now);

    protected override bool IsMissingEndRanking => Challenge.IsMissingEventEndRanking();

    private IZoneMarketChallengeInfo Challenge => Player.MarketChallengeInfo;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Challenge.GetEventEndRewards();

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishMarketChallengeEventAction());

    protected override void WaitForEndRanking()
    {
        // All three are hidden because ShowEventEnd sets each of them again from the final
        // numbers.
        NoAchievementsText.ActiveSelf = OrderProgressText.SceneObject.ActiveSelf = GrandPrizePanel.ActiveSelf = false;
        ShowEventEndOn<ZoneMarketChallengeEventEndRankingDeterminedEvent>();
    }

    protected override void ShowEventEnd()
    {
        base.ShowEventEnd();
        var (orders, (prize, status, _)) = (Challenge.GetEventProgress(), Challenge.GetGrandPrizeInfo());
        // Exactly one of the two texts is visible: this one for 0 orders, the progress from 1
        // order on.
        NoAchievementsText.ActiveSelf = orders < 1;
        OrderProgressText.SceneObject.ActiveSelf = orders > 0;
        OrderProgressText.Set(OrderProgressText.Key, orders, [orders]);
        // The prize appears in every status but Default, so also when it has been claimed before.
        GrandPrizePanel.ActiveSelf = status != ZoneMarketChallengeLogic.GrandPrizeRewardStatus.Default;
        GrandPrize.ZoneType = prize.ZoneType;
    }
}
