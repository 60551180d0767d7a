/*
 * Completes the state chart of a stage whose landmarks are upgraded in steps. An unlock or upgrade
 * message, or a scheduled step that the player can pay, starts an animation through the upgrade
 * service and moves the chart to StepAnimation. FinishedBuildingUpgradeAnimationEvent then leads
 * back to the main HUD. ScheduledStep is created in AddArrivals and StepAnimation in SetupStates,
 * and both must exist before a transition targets them.
 */
namespace Pallmere.Game.Hud;

/// <summary>The HUD of a stage with landmarks that are mended step by step.</summary>
public class VisualProgressionStageUiHudState : StageUiHudState
{
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    public required CollectionUiViewTypes CollectionViewTypes { get; init; }

    protected virtual bool OpensOnMergeBoard => true;

    /// <summary>
    /// True for a payable scheduled step alone. Otherwise a dialog must be waiting on this stage,
    /// its id must match a landmark, and that landmark mustn't be under construction.
    /// </summary>
    protected override bool IsArriving => HasScheduledStep() || HasDialogToShow()
        && InfoService.Player.Dialog.TryGetDialogOn(CurrentStage, out var dialog) && Buildings.TryGet(dialog.Id, out var landmark)
        && !Buildings.IsUnderConstruction(landmark.ReferenceId);

    private IStateChartStateEditor ScheduledStep { get; set; } = null!;

    private IStateChartStateEditor StepAnimation { get; set; } = null!;

    private IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    protected override void SetupStates()
    {
        base.SetupStates();
        StepAnimation = Editor.State("BuildingUpgradeAnimationState");
        if (OpensOnMergeBoard)
            HudChoice.Transition().Condition(() => MainHudService.ShouldShowMergeTwoBoardAfterLogin()).Target(MergeTwoScreen);

        MainHud.Entry(ShowVisualProgressionStageMainHud);
        // The message itself reports the schedule, so only the price is checked here. If the step
        // can't be paid, the main HUD stays.
        MainHud.On<ZoneProgressionBuildingStepScheduledEvent>(_ => CanPayScheduledStep()).Target(ScheduledStep);
        AddBubbleActions(MainHud);
        DialogChatScreen.On<UpgradeVisualProgressionBuildingAction>(StartUpgradeAnimation).Target(StepAnimation);

        ScheduledStep.Entry(HandleNextScheduledProgressionBuildingStep);
        // Has no condition, so the state only starts the animation on entry and passes on.
        ScheduledStep.Transition().Target(StepAnimation);
        StepAnimation.On<FinishedBuildingUpgradeAnimationEvent>().Target(ReturnToMainHud);
        // HudChoice can lead here without passing through the main HUD, so this state shows the
        // HUD and closes the loading screen itself.
        Enter(StepAnimation, ShowFullMainHud, () => LoadingScreenService.CloseLoadingScreen());

        AddScreen("CollectionsScreen", CollectionViewTypes.CollectionsScreenViewType, HideAll, ShowCurrencyHud)
            .Exit(HideHorizontalCurrenciesHud);
        AddScreen("CardCollectionScreen", CollectionViewTypes.CardCollectionScreenViewType, HideAll);
    }

    protected override void AddArrivals()
    {
        ScheduledStep = Editor.State("HandleScheduledProgressionBuildingStep");
        HudChoice.Transition().Condition(HasScheduledStep).Target(ScheduledStep);
    }

    protected override void AddBubbleActions(IStateChartStateEditor state)
    {
        state.On<UnlockVisualProgressionBuildingAction>(StartUnlockAnimation).Target(StepAnimation);
        state.On<UpgradeVisualProgressionBuildingAction>(StartUpgradeAnimation).Target(StepAnimation);
    }

    protected override void HideBottomHud()
    {
        base.HideBottomHud();
        Hide(CollectionViewTypes.MainHudCollectionsViewType, CollectionViewTypes.MainHudCardCollectionViewType);
    }

    private void ShowVisualProgressionStageMainHud()
    {
        Show(CollectionViewTypes.MainHudCollectionsViewType);
        Show(CollectionViewTypes.MainHudCardCollectionViewType);
    }

    /// <summary>
    /// Needs both the service's schedule and a payable step, so an unpaid step doesn't hold up
    /// HudChoice.
    /// </summary>
    private bool HasScheduledStep() => MainHudService.HasScheduledProgressionBuildingUpgradeStep() && CanPayScheduledStep();

    /// <summary>A step that the player can't pay stays scheduled. Without this check, its scene would be played again and again.</summary>
    private bool CanPayScheduledStep() => Buildings.HasPendingUpgradeStep()
        && InfoService.Player.Items.CanDeduct(Buildings.GetNextStepCost(Buildings.GetNextPendingUpgradeStep()), useHardCurrency: false)
            .HasEnough;

    /// <summary>
    /// Runs as the handler of a transition: its work is the side effect, and returning true lets
    /// the chart move on to StepAnimation.
    /// </summary>
    private bool StartUnlockAnimation(UnlockVisualProgressionBuildingAction message)
    {
        VisualProgressionUpgradeService.SetSelectedBuilding(message.BuildingType);
        VisualProgressionUpgradeService.PlayBuildingUnlockAnimation(message.BuildingType);
        return true;
    }

    private bool StartUpgradeAnimation(UpgradeVisualProgressionBuildingAction message)
    {
        VisualProgressionUpgradeService.SetSelectedBuilding(message.BuildingType);
        VisualProgressionUpgradeService.PlayBuildingUpgradeAnimation(message.BuildingType);
        return true;
    }

    /// <summary>
    /// Relies on a pending step. Both ways into ScheduledStep check CanPayScheduledStep first,
    /// which requires one; a new way in must do the same.
    /// </summary>
    private void HandleNextScheduledProgressionBuildingStep() =>
        StartUpgradeAnimation(new UpgradeVisualProgressionBuildingAction(Buildings.GetNextPendingUpgradeStep()));
}
