namespace Modules.ZoneSimulation.State;

/// <summary>Everything that is saved of a zone.</summary>
[JsonRecord]
public class ZoneStateContainer
{
    public List<ZoneStageState> Stages;
    public ZonePlayerState Player;

    /// <summary>The layouts of generated stages, which aren't part of the design data.</summary>
    public List<ZoneStageConfig> ProceduralStageConfigs;

    public ZoneStateContainer(List<ZoneStageState> stages, ZonePlayerState player, List<ZoneStageConfig> proceduralStageConfigs)
    {
        Stages = stages;
        Player = player;
        ProceduralStageConfigs = proceduralStageConfigs;
    }

    public ZoneStageState? GetStage(EntityId id) => Stages.Find(stage => stage.EntityId == id);
}
