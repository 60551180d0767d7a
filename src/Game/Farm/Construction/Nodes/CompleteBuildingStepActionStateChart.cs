namespace Pallmere.Game.Farm;

/// <summary>Asks the simulation to complete the building's step. The node succeeds even if the simulation refuses.</summary>
[Spare]
public sealed class CompleteBuildingStepActionStateChart() : BaseZoneActionStateChart("ConstructActionState", "constructed")
{
    protected override void PublishZoneAction() => Publish(new ZoneCompleteBuildingStepAction { Id = EntityId });
}
