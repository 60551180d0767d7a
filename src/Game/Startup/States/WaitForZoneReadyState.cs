/*
 * Holds the startup until the zone is ready, and checks that before it waits, because a ready
 * event published earlier would be missed and the chart would stay in the waiting state.
 */
namespace Pallmere.Game.Startup;

/// <summary>Waits for the state from the server.</summary>
public sealed class WaitForZoneReadyState : GameState
{
    [Install] public INetworkInfoService NetworkInfoService = null!;

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var isReady = editor.Choice("ZoneReadyChoice");
        var wait = editor.State("WaitForZoneReady");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(isReady);
        isReady.Transition().Condition(NetworkInfoService.IsZoneReady).Target(final);
        isReady.Transition().ElseCondition().Target(wait);
        wait.Event<ZoneReadyEvent>().Target(final);
    }
}
