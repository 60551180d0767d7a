/*
 * Holds three views around a season: an invitation to join, a summary of results and a help panel.
 * The first two react to buttons by publishing commands on the message hub and then closing or
 * opening views, while the help panel only shows and hides itself. All of them read the player's
 * pass information when they are shown, so the contents reflect that moment and aren't refreshed
 * afterwards. The commands are guarded by fresh checks at the click, since the season may have
 * changed while a view was open.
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
        // Joins before closing, as the enter button does, but never goes on to the pass screen.
        CloseButton.Clicked.Add(() =>
        {
            ParticipateInEvent();
            CloseView();
        });
    }

    protected override void OnOpeningView()
    {
        // One flag decides both icons and, below, which lane's rewards are advertised: golden ones
        // while the shop is active, otherwise the free ones.
        var sellsPasses = GoldIcon.ActiveSelf = EnergyPass.ActiveSelf = ShopServiceWrapper.IsActive;
        var rewards = Pass.GetLastMilestones(NumberOfMilestones, Now)
            .ConvertAll(milestone => sellsPasses ? milestone.GoldReward : milestone.FreeReward);
        // A production slot among the golden rewards takes the place of the last milestone's
        // reward, so the number of images stays the same. Writing to the last element needs at
        // least one milestone in the list.
        if (sellsPasses && Pass.IsGoldRewardInCurrentEvent(Key.GoldenPassRewardProductionSlot, Now) is { } slot)
            rewards[^1] = slot;
        Rewards.ShowEach(rewards, static (image, reward) => image.Set(reward));

        var hasEnergyBoost = Pass.HasRunningEventAndEnergyBoost(Now);
        EnergyPassCapBoost.SceneObject.ActiveSelf = hasEnergyBoost;
        EnergyPassRegenBoost.SceneObject.ActiveSelf = hasEnergyBoost;
        if (hasEnergyBoost)
        {
            EnergyPassCapBoost.SetZoneType(Key.EnergyPassRewardIncreaseStorageCap);
            EnergyPassRegenBoost.SetZoneType(Key.EnergyPassRewardReduceRegenTime);
        }

        Description.SetParameters(Translate("InventorNPC.name"), UiLoca.NameOf(Pass.GetRunningEventProgressType(Now)));
    }

    private void ParticipateInEvent()
    {
        // Publishes only if no season is joined yet and one is running now. A further click after
        // a successful join therefore sends nothing.
        if (!Pass.HasActiveEvent() && Pass.TryGetRunningEvent(Now, out _))
            MessageHub.Publish(new GoldenPassEventService.ParticipateOnGoldenPassEventAction());
    }

    private void OnEnterStageButton()
    {
        ParticipateInEvent();
        // Asks again after the request, because joining may not have taken effect, for example
        // when the season ended while the screen was open. In that case, or with the intro
        // cinematic still scheduled, the view just closes. Otherwise the pass screen is opened on
        // its rewards tab.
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

/// <summary>Shows the results of a season. Closing it finishes the season, which pays all rewards that weren't claimed.</summary>
public sealed class GoldenPassEventEndScreenView : EventScreenView
{
    [UiRef] public Button[] CloseButtons = [];
    [UiRef] public LocalizedMeshText ButtonText = null!;
    [UiRef] public LocalizedMeshText ReachedProgress = null!;
    [UiRef] public LocalizedMeshText UnlockedRewardsCount = null!;
    [UiRef] public LocalizedMeshText CompletedTasksCount = null!;
    [UiRef] public LocalizedMeshText GoldenPassReachedProgress = null!;
    [UiRef] public ZoneTypeImage EventProgressIcon = null!;
    [UiRef] public Label ProgressRewardCount = null!;
    [UiRef] public EventRewardListView ClaimableRewardContainer = null!;
    [UiRef] public SceneObject AchievementsContainer = null!;
    [UiRef] public SceneObject TextNotParticipated = null!;
    [UiRef] public SceneObject GoldPassPanel = null!;
    [UiRef] public SceneObject EnergyPassPanel = null!;

    private IZoneGoldenPassEventInfo Pass => Player.GoldenPassEvents;

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(CloseScreenAndEndEvent));

    protected override void OnOpeningView()
    {
        // Every player gets the first column, so only a later one shows that somebody has played.
        var participated = Pass.GetLastRewardIndex() >= 1;
        // Shows the unclaimed rewards in the reverse of the order in which the pass returns them.
        ClaimableRewardContainer.Show([.. Enumerable.Reverse(Pass.GetUnclaimedRewards())]);
        AchievementsContainer.ActiveSelf = participated;
        TextNotParticipated.ActiveSelf = !participated;
        // The button promises a claim only if something is left to claim; its click handler is the
        // same in both cases.
        ButtonText.Key = Pass.HasUnclaimedRewards() ? "ButtonTexts.claimReward" : "ui.orderBoard.PublicError.buttonReloadText";

        var (progress, max) = (Pass.GetActiveEventProgress(), Pass.GetMaxEventProgressRequirement());
        ReachedProgress.SetParameters(progress);
        UnlockedRewardsCount.SetParameters(GetTotalAmountOfUnlockedRewards());
        CompletedTasksCount.SetParameters(Pass.GetCompletedTasksCount());
        // Integer division rounds down, and the result is capped at 100: 45 of 200 points give 22,
        // and 250 of 200 give 100 instead of 125. A maximum of 0 yields 0, which avoids a division
        // by zero.
        GoldenPassReachedProgress.SetParameters(max == 0 ? 0 : Math.Min(100, progress * 100 / max));
        EventProgressIcon.ZoneType = Pass.GetActiveEventProgressType();
        ProgressRewardCount.Text = $"{progress}";
        GoldPassPanel.ActiveSelf = Pass.IsGoldenPassUnlocked();
        EnergyPassPanel.ActiveSelf = Pass.IsEnergyPassUnlocked();
    }

    /// <summary>
    /// Multiplies the reached columns by the unlocked passes. The index counts from 0, so a last
    /// index of 4 means 5 columns, and with two passes unlocked the result is 10. An index of -1
    /// would give 0 columns and is raised to 1.
    /// </summary>
    private int GetTotalAmountOfUnlockedRewards() =>
        Math.Max(1, Pass.GetLastRewardIndex() + 1) * Enum.GetValues<ZoneGoldenPassPassType>().Count(Pass.IsPassUnlocked);

    private void CloseScreenAndEndEvent()
    {
        // Finishes the season only if it is still joined and over by the current time; the view
        // closes either way.
        if (Pass.HasActiveEvent() && Pass.IsActiveEventOver(Now))
            MessageHub.Publish(new ZoneFinishGoldenPassEventAction());
        CloseView();
    }
}

/// <summary>Explains the pass in front of its screen, with the golden rewards of the first milestones.</summary>
public sealed class GoldenPassHelpScreenView : Component
{
    private const int NumberOfMilestones = 3;

    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;

    [UiRef] public SceneObject PaidLanes = null!;
    [UiRef] public ZoneTypeImage[] Milestones = [];
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button BackgroundButton = null!;
    [UiRef] public LocalizedMeshText Description = null!;

    public void Show()
    {
        var pass = InfoService.Player.GoldenPassEvents;
        SceneObject.ActiveSelf = true;
        // Passes on whether at least one of the two paid passes is unlocked, and leaves it to the
        // shop wrapper to decide if the paid lanes appear.
        PaidLanes.ActiveSelf = ShopService.ShowsPassLane(pass.IsEnergyPassUnlocked() || pass.IsGoldenPassUnlocked());
        // Only the type of each golden reward is shown, not its amount.
        Milestones.ShowEach(
            pass.GetFirstMilestones(NumberOfMilestones), static (image, milestone) => image.ZoneType = milestone.GoldReward.ZoneType);
        Description.SetParameters(UiLoca.NameOf(pass.GetActiveEventProgressType()));
    }

    public void Hide() => SceneObject.ActiveSelf = false;

    protected override void OnCreated()
    {
        // Both buttons lead to Hide, which merely deactivates the object, so Show can bring it
        // back without registering the handlers again.
        CloseButton.Clicked.Add(Hide);
        BackgroundButton.Clicked.Add(Hide);
    }
}
