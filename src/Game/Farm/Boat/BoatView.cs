namespace Pallmere.Game.Farm;

/// <summary>A screen about the boat.</summary>
public abstract class BoatView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    protected IZoneBoatInfo Boat => InfoService.Stage.Boat;

    protected ZoneBoatState BoatData => Boat.GetBoatData();

    protected IZoneProcessDataProvider Processes => InfoService.Stage.Process;

    protected DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>The rewards for one, two and three full crates. Each entry only contains what that crate adds.</summary>
    protected List<(int Crates, List<ZoneIntData> Rewards)> Tiers
    {
        get
        {
            var tiers = BoatData.OrderConfig.TierRewards;
            return [.. tiers.Select((tier, index) => (index + 1, Boat.GetTierRewards(tier, index == tiers.Length - 1, Now)))];
        }
    }

    protected int AmountOf(Key item) => InfoService.Player.Items.GetAmount(item, Now);

    protected bool HasEnough(ZoneIntData price) => InfoService.Player.Items.CanDeduct(price, useHardCurrency: false).HasEnough;

    /// <summary>Shows the rewards for the full crates. When the player has claimed them, the boat leaves.</summary>
    protected void ShowOrderRewardWindow() =>
        MessageHub.Publish(new OpenRewardScreenCommand(Boat.GetCurrentRewards(Now), CompleteCallback: PublishBoatSendAwayAction));

    protected void PublishBoatSendAwayAction()
    {
        // The time limit may have ended while the reward screen was open. The boat has left by itself then, and only the rewards remain.
        if (Boat.GetBoatState(Now) == BoatState.BoardingStarted)
            MessageHub.Publish(new ZoneBoatSendAwayAction());
        else if (Boat.IsRewardReadyForCollection(Now))
            MessageHub.Publish(new ZoneBoatApplyRewardsAction());
    }
}
