/*
 * Chooses between two child charts by asking CropFarmingState whether the object is a target for
 * the tool in use. The messages about the farming mode don't pick a child themselves; they lead
 * back to the choice, which asks again. A child that finishes ends the whole node with its result.
 */
namespace Pallmere.Game.Farm;

/// <summary>Runs one child while the current tool can be used on the object, and another one at all other times.</summary>
public sealed class CropFarmingStateActiveChoice : BaseChoiceStateChart
{
    [Install] public CropFarmingState CropFarmingState = null!;

    public required BaseStateChart ActiveState { get; init; }

    public required BaseStateChart InactiveState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var active = editor.State("CropFarmingActive").NestWithResult(ActiveState, success, fail);
        var inactive = editor.State("CropFarmingInactive").NestWithResult(InactiveState, success, fail);
        var choice = Choose(init, "CropFarmingActiveChoice", IsTarget, active, inactive);
        active.EventDelayed<CropFarmingStateModeChangedEvent>(message => IsCompatible(message.ZoneType)).Target(choice);
        active.EventDelayed<CropFarmingStateEndedEvent>().Target(choice);
        // IsRipe lets a ripe object look again even when the message is about an incompatible
        // type.
        inactive.EventDelayed<CropFarmingStateModeChangedEvent>(message => IsCompatible(message.ZoneType) || IsRipe()).Target(choice);
        inactive.EventDelayed<CropFarmingStateStartedEvent>(message => IsCompatible(message.ZoneType) || IsRipe()).Target(choice);
    }

    /// <summary>
    /// Active is tested first, so IsValidSwipeTarget is asked only while the mode runs.
    /// </summary>
    private bool IsTarget() => CropFarmingState.Active && CropFarmingState.IsValidSwipeTarget(EntityId);

    private bool IsRipe() => CropFarmingState.GetModeForEntity(EntityId) == CropFarmingState.CropFarmingMode.Harvesting;

    private bool IsCompatible(Key type) => CropFarmingState.AreTypesCompatible(InfoService, WorldObject.ZoneType, type);
}
