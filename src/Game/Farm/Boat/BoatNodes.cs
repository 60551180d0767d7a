/*
 * Reacts to the boat's state in small nodes that other charts can combine. The two choices ask the
 * simulation and can only succeed on one branch, while the other runs its child and then fails.
 * The action nodes do a single thing in Act: they publish a message, or call the ferry or the
 * camera. The window node and the ferry switches last longer, the first until the custom camera is
 * left and the others until their child succeeds.
 */
namespace Pallmere.Game.Farm;

/// <summary>Runs its child if the boat has rewards, and only succeeds when the child has shown them.</summary>
public sealed class BoatApplyRewardChoice : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart RewardsWereApplied { get; init; }

    public required BaseStateChart RewardsWereNotApplied { get; init; }

    /// <summary>
    /// The second branch leads to fail for both results of its child, so a parent can tell from the
    /// result alone that there was nothing to collect.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "RewardsAppliedChoice", RewardsCanBeCollected,
        editor.State("RewardsNotAppliedState").NestWithResult(RewardsWereNotApplied, success, fail),
        editor.State("RewardsAppliedState").NestWithResult(RewardsWereApplied, fail, fail));

    private bool RewardsCanBeCollected() => InfoService.Stage.Boat.IsRewardReadyForCollection(TimeService.GetDateTimeNow());
}

/// <summary>Runs its child if the boat is here, and only succeeds if the child does.</summary>
public sealed class BoatCooldownChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart IsCooldownActive { get; init; }

    public required BaseStateChart IsCooldownOver { get; init; }

    /// <summary>
    /// The boat counts as here in each state but SentAway. While it is away, the child still runs,
    /// but even its success becomes a failure of this node.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "LockedChoice", () => InfoService.Stage.Boat.GetBoatState(TimeService.GetDateTimeNow()) != BoatState.SentAway,
        editor.State("CooldownNonActiveState").NestWithResult(IsCooldownOver, success, fail),
        editor.State("CooldownActiveState").NestWithResult(IsCooldownActive, fail, fail));
}

/// <summary>
/// Shows the rewards. The simulation grants them when the player claims them, which may be long after this node has ended.
/// </summary>
public sealed class BoatApplyRewardsStateChart() : BaseActionStateChart("BoatApplyRewardsState")
{
    [Install] public ITimeProvider TimeService = null!;

    /// <summary>
    /// The rewards are read now, for display. The action that applies them is only published when
    /// the reward screen calls back.
    /// </summary>
    protected override void Act() => MessageHub.Publish(new OpenRewardScreenCommand(
        InfoService.Stage.Boat.GetCurrentRewards(TimeService.GetDateTimeNow()),
        CompleteCallback: () => MessageHub.Publish(new ZoneBoatApplyRewardsAction())));
}

/// <summary>
/// Asks the simulation first and publishes nothing if the boat isn't ready to board, so the node
/// can be run at a time when boarding isn't possible.
/// </summary>
public sealed class BoatStartBoardingActionStateChart() : BaseActionStateChart("StartBoardingState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        if (InfoService.Stage.Boat.IsReadyToStartBoarding(TimeService.GetDateTimeNow()))
            MessageHub.Publish(new ZoneBoatStartBoardingAction());
    }
}

/// <summary>
/// Brings the ferry in instantly through the signboard below this object. The signboard has to
/// exist, because a missing one throws here, unlike in the ferry switches, which skip it.
/// </summary>
public sealed class BoatInstantArrivalStateChart() : BaseActionStateChart("BoatApplyRewardsState")
{
    protected override void Act() => SceneObject.GetInChildren<BoatSignboardView>()!.FerryView.SendBoatIn(instantly: true);
}

public sealed class ActivateBoatBuildingCameraStateChart() : BaseActionStateChart("ActivateCamera")
{
    public bool HideObjectObscuringCamera { get; init; } = true;

    protected override void Act()
    {
        var camera = SceneObject.GetInChildren<ActionCameraView>();
        camera?.ActivateCamera();
        // Objects hidden here stay hidden after this node has ended. OpenBoatWindowStateChart
        // shows them again when its state is left.
        if (HideObjectObscuringCamera)
            camera?.HideObjectsObstructingCamera(EntityId);
    }
}

/// <summary>
/// Opens the boat's window. The node lasts as long as the close-up, because the window closes and opens again around its confirmation.
/// </summary>
public sealed class OpenBoatWindowStateChart : BaseStateChart
{
    [Install] public IGameWorldReferenceService World = null!;

    public required UiViewType ScreenType { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var screen = editor.State("ScreenState");
        init.Transition().Target(screen);
        screen.Entry(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(ScreenType, new EntityViewData(EntityId))));
        screen.Exit(() => SceneObject.GetInChildren<ActionCameraView>()?.ShowObjectsObstructingCamera());
        // Activating a camera while the mode is still CustomCamera doesn't count, so only a change
        // to another mode ends the node.
        screen.Event<CameraActivatedEvent>(_ => World.GameCamera!.Mode != GameCamera.CameraMode.CustomCamera).Target(success);
    }
}

/// <summary>Switches a part of the ferry while its child runs. If the child fails, it is started again.</summary>
public abstract class BaseFerrySwitchStateChart : BaseStateChart
{
    public required BaseStateChart NestedStateChart { get; init; }

    protected abstract void Switch(FerryView ferry, bool isChildRunning);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var (switching, nested) = (editor.State("turnOffSwimmingState"), editor.State("NestedState"));
        init.Transition().Target(switching);
        switching.Entry(() => Switch(true));
        switching.Transition().Target(nested);
        // A failed child leads back to the switching state. The exit below first switches the part
        // back, and then the entry above switches it again before the child restarts.
        nested.NestWithResult(NestedStateChart, success, switching);
        nested.Exit(() => Switch(false));
    }

    /// <summary>
    /// The exit can run while the scene is being taken down, so the node, the signboard and the
    /// ferry are each checked, and nothing is switched if one of them is gone.
    /// </summary>
    private void Switch(bool isChildRunning)
    {
        if (this.IsAlive() && SceneObject.GetInChildren<BoatSignboardView>()?.FerryView is { } ferry && ferry.IsAlive())
            Switch(ferry, isChildRunning);
    }
}

/// <summary>
/// Shows the ferry's 3D UI only while the child runs, and hides it on exit.
/// </summary>
public sealed class EnableBoat3dUIStateChart : BaseFerrySwitchStateChart
{
    protected override void Switch(FerryView ferry, bool isChildRunning) => ferry.Set3dUIActive(isChildRunning);
}

/// <summary>
/// Works the other way round from the 3D UI: the swimming is off while the child runs and comes
/// back on exit.
/// </summary>
public sealed class SwitchOffSwimmingEffectStateChart : BaseFerrySwitchStateChart
{
    protected override void Switch(FerryView ferry, bool isChildRunning) => ferry.Animator.IsSwimming = !isChildRunning;
}
