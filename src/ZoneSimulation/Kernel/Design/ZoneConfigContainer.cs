/*
 * Holds the stages as an editable and as a read-only list, beside the player and guild configs.
 */
namespace Modules.ZoneSimulation.Config;

/// <summary>The design data of a zone.</summary>
public class ZoneConfigContainer
{
    public IList<ZoneStageConfig> Stages { get; }
    public IReadOnlyList<ZoneStageConfig> ReadOnlyStages { get; }

    public ZonePlayerConfig Player;
    public ZoneGuildConfig Guild;

    /// <summary>
    /// One list serves as both views, so a stage added through Stages also shows up in
    /// ReadOnlyStages.
    /// </summary>
    public ZoneConfigContainer(List<ZoneStageConfig> stages, ZonePlayerConfig player, ZoneGuildConfig guild)
        : this(stages, stages, player, guild)
    {
    }

    /// <summary>
    /// Both lists are stored without copying, and the caller has to keep them in step.
    /// </summary>
    public ZoneConfigContainer(
        IList<ZoneStageConfig> stages,
        IReadOnlyList<ZoneStageConfig> readOnlyStages,
        ZonePlayerConfig player,
        ZoneGuildConfig guild)
    {
        Stages = stages;
        ReadOnlyStages = readOnlyStages;
        Player = player;
        Guild = guild;
    }
}
