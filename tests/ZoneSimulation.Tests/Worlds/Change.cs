namespace Pallmere.ZoneSimulation.Tests.Worlds;

/// <summary>Carries out any change as an action, for operations that no action of the game calls on its own.</summary>
public struct Change(Action<IZoneLocator> change) : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Cheat;
    public readonly string FeatureSubType => "change";

    public readonly void ExecuteOn(IZoneLocator locator) => change(locator);
}
