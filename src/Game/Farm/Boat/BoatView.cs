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

    /// <summary>For one, two and three full crates, each without those before it.</summary>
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

    /// <summary>The boat leaves when the player has claimed what the full crates pay.</summary>
    protected void ShowOrderRewardWindow() =>
        MessageHub.Publish(new OpenRewardScreenCommand(Boat.GetCurrentRewards(Now), CompleteCallback: PublishBoatSendAwayAction));

    protected void PublishBoatSendAwayAction()
    {
        // The boarding time may have run out behind the reward screen. Then the boat has left, and only the pay is due.
        if (Boat.GetBoatState(Now) == BoatState.BoardingStarted)
            MessageHub.Publish(new ZoneBoatSendAwayAction());
        else if (Boat.IsRewardReadyForCollection(Now))
            MessageHub.Publish(new ZoneBoatApplyRewardsAction());
    }
}
