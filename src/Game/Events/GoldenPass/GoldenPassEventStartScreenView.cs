/*
 * Invites the player to the running season and shows what can be won in it. Opening the view fills
 * in the rewards, boosts and description from the pass information. Both buttons first try to join
 * through the service's message; the close button then closes the view, while the enter button
 * goes on to the pass screen if joining worked and no intro cinematic is scheduled.
 */
namespace Pallmere.Game.Events;

/// <summary>Announces a season. Closing it in any way joins the season.</summary>
public sealed class GoldenPassEventStartScreenView : EventScreenView
{
    private const int NumberOfMilestones = 3;

    [Install] public ICinematicService CinematicService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public RewardImageWithTooltip[] Rewards = [];
    [UiRef] public RewardImageWithTooltip EnergyPassRegenBoost = null!;
    [UiRef] public RewardImageWithTooltip EnergyPassCapBoost = null!;
    [UiRef] public LocalizedMeshText Description = null!;
    [UiRef] public SceneObject GoldIcon = null!;
    [UiRef] public SceneObject EnergyPass = null!;
    [UiRef] public Button EnterEventButton = null!;
    [UiRef] public Button CloseButton = null!;

    public UiViewType GoldenPassUiViewType = null!;

    private IZoneGoldenPassEventInfo Pass => Player.GoldenPassEvents;

    protected override void OnLoaded()
    {
        EnterEventButton.Clicked.Add(OnEnterStageButton);
        CloseButton.Clicked.Add(() =>
        {
            ParticipateInEvent();
            CloseView();
        });
    }

    protected override void OnOpeningView()
    {
        var sellsPasses = GoldIcon.ActiveSelf = EnergyPass.ActiveSelf = ShopServiceWrapper.IsActive;
        var rewards = Pass.GetLastMilestones(NumberOfMilestones, Now)
            .ConvertAll(milestone => sellsPasses ? milestone.GoldReward : milestone.FreeReward);
        // Replaces the last milestone's reward before the amounts are added up, so the replaced
        // reward doesn't count towards a total. The list must not be empty here.
        if (sellsPasses && Pass.IsGoldRewardInCurrentEvent(Key.GoldenPassRewardProductionSlot, Now) is { } slot)
            rewards[^1] = slot;
        // Two amounts of the same thing would seem to contradict each other.
        var totals = new List<ZoneIntData>();
        ItemUtils.AddItemsToItemList(rewards, totals);
        // Takes the merged list, which can be shorter than the number of milestones if some of
        // them give the same thing.
        Rewards.ShowEach(totals, static (image, reward) => image.Set(reward));

        var hasEnergyBoost = Pass.HasRunningEventAndEnergyBoost(Now);
        EnergyPassCapBoost.SceneObject.ActiveSelf = hasEnergyBoost;
        EnergyPassRegenBoost.SceneObject.ActiveSelf = hasEnergyBoost;
        // The boost images get their types only when they are visible.
        if (hasEnergyBoost)
        {
            EnergyPassCapBoost.SetZoneType(Key.EnergyPassRewardIncreaseStorageCap);
            EnergyPassRegenBoost.SetZoneType(Key.EnergyPassRewardReduceRegenTime);
        }

        Description.SetParameters(Translate("InventorNPC.name"), UiLoca.NameOf(Pass.GetRunningEventProgressType(Now)));
    }

    private void ParticipateInEvent()
    {
        // Without this check, a click after joining would ask to join again, and one after the
        // season's end would ask for a season that no longer runs.
        if (!Pass.HasActiveEvent() && Pass.TryGetRunningEvent(Now, out _))
            MessageHub.Publish(new GoldenPassEventService.ParticipateOnGoldenPassEventAction());
    }

    private void OnEnterStageButton()
    {
        ParticipateInEvent();
        // Depends on the result of the call above. If no season is joined even now, there is
        // nothing to open and the view only closes; a scheduled intro cinematic has the same
        // effect.
        if (!Pass.HasActiveEvent() || CinematicService.IsCinematicScheduled(Key.GoldenPass_Intro2))
        {
            CloseView();
            return;
        }

        MessageHub.Publish(
            new UiHudStateEvents.OpenUiCommand(
                GoldenPassUiViewType, new GoldenPassScreenPresenter.GoldenPassViewData(GoldenPassTabType.Rewards)));
    }
}
