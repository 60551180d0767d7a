/*
 * Offers the rewards of one milestone in three lanes, to be claimed or unlocked by a purchase.
 * Opening the view picks the milestone and keeps it until the next opening, so claims and
 * purchases in between refer to the same column. Each lane's state is derived afresh from the pass
 * information when the slots are updated, on opening and after a confirmed purchase. A claim goes
 * out as a command, and the slot changes only if the reward can no longer be claimed afterwards.
 */
using static Modules.ZoneSimulation.Config.ZoneGoldenPassPassType;

namespace Pallmere.Game.Events;

public enum MilestoneState
{
    Purchasable = 0,
    Claimable = 1,
    Claimed = 2,
}

/// <summary>Shows the milestone that was just reached, in all three lanes. Each reward can either be claimed or bought.</summary>
public sealed class GoldenPassMilestonePopupView : BuyMultipleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public LocalizedMeshText HeaderText = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    private ZoneGoldenPassRewardInfo _milestone;

    private IZoneGoldenPassEventInfo Pass => InfoService.Player.GoldenPassEvents;

    /// <summary>
    /// The lane's number is the index into SlotViews and also into ShopOfferIds, so the order of
    /// both must match the enum.
    /// </summary>
    public GoldenPassMilestonePopupSlotView SlotOf(ZoneGoldenPassPassType lane) => (GoldenPassMilestonePopupSlotView)SlotViews[(int)lane];

    protected override void OnLoaded()
    {
        base.OnLoaded();
        // The first lane is free and has no offer, hence the null that keeps the other two at
        // their index.
        ShopOfferIds = [null, ZoneGoldenPassEventLogic.EnergyPassShopOfferId, ZoneGoldenPassEventLogic.GoldenPassShopOfferId];
        foreach (var lane in Enum.GetValues<ZoneGoldenPassPassType>())
            SlotOf(lane).ClaimButton.Clicked.Add(() => TryClaimReward(lane));
    }

    protected override void OnOpeningView()
    {
        base.OnOpeningView();
        // Chosen by the free lane alone. If nothing is claimable there, a placeholder with index
        // -1 and no valid id stands in, which CanClaim rejects.
        _milestone = Pass.GetLastClaimableMilestone(FreePass) ?? new() { RewardIndex = -1 };
        HeaderText.SetParameters(Pass.CountMilestonesUntilRewardIndex(_milestone.RewardIndex), Pass.GetTotalMilestoneCount());
        UpdateSlotViews();
        TimerText.StartTimerUpdate(() => Pass.GetTimeLeft(TimeService.GetDateTimeNow()));
        MessageHub.PublishDeferred(new ZoneSeenGoldenPassEventMilestonePopupAction());
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TimerText.StopTimerUpdate();
    }

    protected override void OnBackendPurchaseConfirmation() => UpdateSlotViews();

    protected override bool CanOfferBePurchased(int offerIndex) => Pass.HasActiveEvent();

    /// <summary>
    /// Claimed is what remains for an unlocked lane whose reward can't be claimed, so it also
    /// covers the placeholder milestone and a season that is no longer joined.
    /// </summary>
    private MilestoneState GetPassStateByPassType(ZoneGoldenPassPassType lane) =>
        !Pass.IsPassUnlocked(lane) ? MilestoneState.Purchasable
        : CanClaim(lane) ? MilestoneState.Claimable
        : MilestoneState.Claimed;

    private bool CanClaim(ZoneGoldenPassPassType lane) =>
        Pass.HasActiveEvent() && _milestone.EntityId.IsValid && Pass.CanRewardBeClaimed(_milestone.EntityId, lane);

    private void UpdateSlotViews()
    {
        foreach (var lane in Enum.GetValues<ZoneGoldenPassPassType>())
        {
            var slot = SlotOf(lane);
            var state = GetPassStateByPassType(lane);
            slot.UpdateView(_milestone.GetReward(lane), Pass.GetActiveEventProgressType());
            slot.Show(state);
            // Tells what a purchase would bring beyond this milestone. With 500 energy in total
            // and 100 in this reward, the energy lane shows 400; for the golden lane, 12 rewards
            // give 11. In other states the text is hidden, though its value is still set.
            slot.SetAdditionalRewardTextValue(
                state == MilestoneState.Purchasable,
                lane == EnergyPass ? Pass.GetTotalEnergyPassEnergyAmount() - _milestone.EnergyReward.Value : Pass.GetRewardCount() - 1);
            // Only a purchasable lane needs its offer looked up. It must have a buy button and an
            // offer id, which the free lane lacks.
            if (state == MilestoneState.Purchasable)
                slot.BuyButtonView!.UpdateButtonToBuyable(ShopServiceWrapper.ShopModel.GetShopOfferByOfferId(ShopOfferIds[(int)lane]));
        }
    }

    private void TryClaimReward(ZoneGoldenPassPassType lane)
    {
        // The reward may have been claimed or the season finished since the slot was drawn.
        if (!CanClaim(lane))
            return;
        MessageHub.Publish(new ZoneClaimGoldenPassRewardAction { RewardId = _milestone.EntityId, PassType = lane });
        // Still claimable after the command means that the claim didn't take effect, so no reward
        // flies and the button stays for another try.
        if (CanClaim(lane))
            return;
        FlyingResourceUtilities.Spawn([_milestone.GetReward(lane)], SlotOf(lane).ClaimButton.Rectangle, MessageHub);
        SlotOf(lane).Show(MilestoneState.Claimed);
    }
}
