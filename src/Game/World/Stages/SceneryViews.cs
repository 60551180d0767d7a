namespace Pallmere.Game.World;

/// <summary>Marks the light that is a stage's sun.</summary>
public sealed class SunLightView : Component
{
    public required Light Light { get; init; }
}

/// <summary>Scenery that grows anew for each rift.</summary>
public interface IProceduralEnvironmentView
{
    void GenerateCurrentProceduralEnvironment(IStateChartDoActivity activity);
}
