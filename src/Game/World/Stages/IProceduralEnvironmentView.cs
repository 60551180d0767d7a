namespace Pallmere.Game.World;

/// <summary>Scenery that is generated anew for each rift.</summary>
public interface IProceduralEnvironmentView
{
    void GenerateCurrentProceduralEnvironment(IStateChartDoActivity activity);
}
