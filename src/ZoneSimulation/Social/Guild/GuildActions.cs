namespace Modules.ZoneSimulation.Actions;

public struct CreateGuildAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Guild;
    public readonly string FeatureSubType => "create";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GuildLogic.CreateGuild();
}
