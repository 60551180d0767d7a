/*
 * Contains the popups that sell the energy lane and the golden lane, together with their shared
 * base. The base decides whether the lane can still be bought, reacts to the end of the season or
 * of the sale, and runs the countdown. Each derived popup names its lane in the constructor and
 * extends SetInitialData, calling the base method first and then filling in its own rewards from
 * Pass. The countdown uses GetTimeLeft, which also copes with a season that has already ended.
 */
using static Modules.ZoneSimulation.Config.ZoneGoldenPassPassType;

namespace Pallmere.Game.Events;

/// <summary>Sells one lane of the golden pass, until a few minutes before the end of the season.</summary>
public abstract class BaseBuyPassPopupView(ZoneGoldenPassPassType lane) : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IGoldenPassEventService GoldenPassService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    protected IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    /// <summary>
    /// Both conditions are needed: the sale can stop while the lane is locked, and a lane bought
    /// already must not be sold again.
    /// </summary>
    protected override bool IsOfferAvailable() => GoldenPassService.ArePassesBuyable() && !Pass.IsPassUnlocked(lane);

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassEventEndedEvent>(_ => CloseView(), this);
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassEventDisabledEvent>(_ => CloseView(), this);
        // The end of buying goes through TriggerBuyingDisabledEvent, while the two messages above
        // close the popup directly.
        MessageHub.Subscribe<GoldenPassEventService.GoldenPassBuyingDisabledEvent>(_ => TriggerBuyingDisabledEvent(), this);
        TimerText.StartTimerUpdate(() => Pass.GetTimeLeft(TimeService.GetDateTimeNow()));
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        // Ends the updates begun in OnOpeningView, whose function would otherwise go on reading
        // the pass after closing.
        TimerText.StopTimerUpdate();
    }
}

public sealed class BuyEnergyPassPopupView() : BaseBuyPassPopupView(EnergyPass)
{
    [UiRef] public Label TotalEnergyText = null!;
    [UiRef] public LocalizedMeshText Subheadline = null!;
    [UiRef] public SceneObject RewardPanel = null!;
    [UiRef] public SceneObject RewardBoosterPanel = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostRegen = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostCap = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostGeneral = null!;

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        // The total covers the energy lane only, not the free rewards or the golden lane.
        TotalEnergyText.Text = StringViewFormatter.IntToStringSeparator(Pass.GetRewardItemCount(EnergyPass, Key.Energy));
        Subheadline.SetParameters(TotalEnergyText.Text);

        var hasBoost = Pass.HasActiveEventAndEnergyBoost();
        // Exactly one of the two panels is active, as both follow the same flag. The icons below
        // are set only for the boost panel.
        RewardPanel.ActiveSelf = !hasBoost;
        RewardBoosterPanel.ActiveSelf = hasBoost;
        if (!hasBoost)
            return;
        EnergyBoostCap.SetZoneType(Key.EnergyPassRewardIncreaseStorageCap);
        EnergyBoostRegen.SetZoneType(Key.EnergyPassRewardReduceRegenTime);
        EnergyBoostGeneral.SetZoneType(Key.EnergyPassRewardsIcon);
    }
}

public sealed class BuyGoldenPassPopupView() : BaseBuyPassPopupView(GoldenPass)
{
    /// <summary>The first place shows the production slot, if it is among the rewards.</summary>
    [UiRef] public RewardImageWithTooltip[] MilestoneRewards = [];
    [UiRef] public RewardImageWithTooltip[] OtherRewards = [];
    [UiRef] public LocalizedMeshText RewardsDescription = null!;

    /// <summary>Returns the most frequent treasure, diamonds, energy, and the second treasure.</summary>
    public static List<ZoneIntData> GetOtherGoldenPassRewards(IEnumerable<Key> treasureTypes, Func<Key, int> totalOf)
    {
        // Each type is counted once and stored with its total, so the filter and the sort don't
        // call totalOf again.
        var treasures = treasureTypes.Select(Total)
            .Where(static total => total.Value > 0)
            .OrderByDescending(static total => total.Value)
            .ToList();
        // Totals of 3, 8 and 6 give 8, diamonds, energy, 6, and the treasure with 3 is left out.
        // Take and Skip return nothing on a list that is too short, so missing treasures shorten
        // the result and raise no error.
        return [.. treasures.Take(1), Total(Key.HardCurrency), Total(Key.Energy), .. treasures.Skip(1).Take(1)];

        ZoneIntData Total(Key type) => new(type, totalOf(type));
    }

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        List<ZoneIntData> best = Pass.HasProductionSlotReward() ? [new(Key.GoldenPassRewardProductionSlot, 1)] : [];
        // The number of milestones is worked out before the list grows: 3 - 1 = 2 with a
        // production slot, 3 - 0 = 3 without. The row therefore gets no more than three rewards.
        best.AddRange(
            Pass.GetLastMilestones(3 - best.Count, TimeService.GetDateTimeNow()).Select(static milestone => milestone.GoldReward));
        RewardsDescription.SetParameters(Pass.GetRewardCount());
        MilestoneRewards.ShowEach(best, static (image, reward) => image.Set(reward));
        var totals = GetOtherGoldenPassRewards(
            ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.GiftableTreasure), type => Pass.GetRewardItemCount(GoldenPass, type));
        // The amount is shown as a custom text with an upper limit, not as the plain value that
        // Set would be given for the milestones.
        OtherRewards.ShowEach(totals, static (image, total) =>
        {
            image.SetZoneType(total.ZoneType);
            image.SetCustomText(Translate("ui.lockableTreasure.upToReward", StringViewFormatter.IntToStringSeparator(total.Value)));
        });
    }
}

/// <summary>
/// GetTimeLeft checks for an active event first, so the end time is never requested for a season
/// that is gone.
/// </summary>
internal static class GoldenPassQueries
{
    /// <summary>Returns the time until the season ends. A card that is still closing may ask when it is over.</summary>
    public static TimeSpan GetTimeLeft(this IZoneGoldenPassEventInfo pass, DateTime now) =>
        pass.HasActiveEvent() ? pass.GetTimeUntilActiveEventEnd(now) : TimeSpan.Zero;
}
