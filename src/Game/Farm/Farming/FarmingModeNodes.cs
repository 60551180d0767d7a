/*
 * Holds state chart nodes through which an object in the world takes part in the farming mode.
 * CropFarmingStateActiveChoice switches between two children as the mode starts, changes or ends.
 * The action nodes do their work in Act: they ask for the mode to start, sow a plot and show the
 * cost, or play a sound. What they need to know about the current sweep, such as the selected
 * recipe, its cost and the streak, they read from CropFarmingState.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

/// <summary>Runs one child while the current tool can be used on the object, and another one at all other times.</summary>
public sealed class CropFarmingStateActiveChoice : BaseChoiceStateChart
{
    [Install] public CropFarmingState CropFarmingState = null!;

    public required BaseStateChart ActiveState { get; init; }

    public required BaseStateChart InactiveState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // The result of whichever child is running becomes the result of this node. Until then,
        // the events below can lead back to the choice.
        var active = editor.State("CropFarmingActive").NestWithResult(ActiveState, success, fail);
        var inactive = editor.State("CropFarmingInactive").NestWithResult(InactiveState, success, fail);
        var choice = Choose(init, "CropFarmingActiveChoice", IsTarget, active, inactive);
        active.EventDelayed<CropFarmingStateModeChangedEvent>(message => IsCompatible(message.ZoneType)).Target(choice);
        active.EventDelayed<CropFarmingStateEndedEvent>().Target(choice);
        // A ripe object chooses again even if the message names an incompatible type. The choice
        // then asks IsTarget, so this condition decides only who looks again, not which child
        // runs.
        inactive.EventDelayed<CropFarmingStateModeChangedEvent>(message => IsCompatible(message.ZoneType) || IsRipe()).Target(choice);
        inactive.EventDelayed<CropFarmingStateStartedEvent>(message => IsCompatible(message.ZoneType) || IsRipe()).Target(choice);
    }

    private bool IsTarget() => CropFarmingState.Active && CropFarmingState.IsValidSwipeTarget(EntityId);

    private bool IsRipe() => CropFarmingState.GetModeForEntity(EntityId) == CropFarmingState.CropFarmingMode.Harvesting;

    private bool IsCompatible(Key type) => CropFarmingState.AreTypesCompatible(InfoService, WorldObject.ZoneType, type);
}

public sealed class StartCropFarmingStateChart() : BaseActionStateChart("ScreenState")
{
    /// <summary>
    /// Deferred, so that the request isn't handled in the middle of this node's own action.
    /// </summary>
    protected override void Act() => MessageHub.PublishDeferred(new CropFarmingState.StartCropFarmingAction(EntityId));
}

/// <summary>Uses up what the player is dragging, and shows this over the object.</summary>
public abstract class BaseToolActionStateChart(string stateName) : BaseActionStateChart(stateName)
{
    [Install] public CropFarmingState CropFarmingState = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;

    protected void ShowFeedback(GameWorldOverlayType type, ZoneIntData goods) =>
        GameWorldOverlayService.RegisterOverlay(EntityId, Transform, type, Vector3.Zero, new DeductionOverlayView.CostViewData(goods));
}

public sealed class SeedActionStateChart() : BaseToolActionStateChart("SeedFarmPlotState")
{
    protected override void Act()
    {
        MessageHub.Publish(new ZoneFarmPlotSeedAction { Id = EntityId, Recipe = CropFarmingState.SelectedRecipe });
        // Two overlays appear: one unit of the selected recipe, and the price that goes with it.
        ShowFeedback(GameWorldOverlayType.SeedActionFeedback, new ZoneIntData(CropFarmingState.SelectedRecipe, 1));
        ShowFeedback(GameWorldOverlayType.DeductionFeedback, CropFarmingState.SelectedRecipeCost);
    }
}

/// <summary>Plays a note that becomes higher with each object of a sweep.</summary>
public sealed class SweepSoundStateChart() : BaseActionStateChart("SweepSoundState")
{
    /// <summary>
    /// Its Streak picks the note in Act: with 5 notes, streaks of 1, 2 and 9 give the indices 0, 1
    /// and 4, and a streak of 0 also gives 0. Notes must not be empty, as Math.Clamp throws when
    /// the upper bound is below the lower one.
    /// </summary>
    [Install] public CropFarmingState CropFarmingState = null!;
    [Install] public IAudioService AudioService = null!;

    /// <summary>The notes, beginning with the lowest.</summary>
    public required IReadOnlyList<AudioContainer> Notes { get; init; }

    // The notes don't use the effects channel, on which each would interrupt the one before.
    protected override void Act() =>
        AudioService.PlayAudio(Notes[Math.Clamp(CropFarmingState.Streak - 1, 0, Notes.Count - 1)], 0, AudioChannel.HighPriority);
}
