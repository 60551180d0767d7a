namespace Pallmere.Game.World;

/// <summary>Scenery that grows anew for each rift.</summary>
public interface IProceduralEnvironmentView
{
    void GenerateCurrentProceduralEnvironment(IStateChartDoActivity activity);
}
