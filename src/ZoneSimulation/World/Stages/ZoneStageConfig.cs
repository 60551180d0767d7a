/*
 * Gathers the design data of one stage, such as its objects, unveil groups, challenges and
 * rewards, in one container. ContainerKey and GetStageId both return StageId, so the container is
 * keyed by the stage that it describes.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public class ZoneStageConfig : IContainerWithKey<EntityId>, IStageId
{
    public EntityId ContainerKey => StageId;

    public EntityId StageId;
    public string Name;
    public List<ZoneMarkerConfig> StageMarkers;
    public List<ZoneStageUnveilGroupConfig> StageUnveilGroups;
    public List<ZoneTypeConfig> ZoneTypeConfigs;
    public List<ZoneWorldObjectConfig> StageObjects;
    public List<ZoneInitialProductionConfig> InitialProductions;
    public List<ZoneResourceFactoryConfig> ResourceFactoryConfigs;
    public List<ZoneStageChallengeConfig> StageChallenges;
    public ZoneStageChallengeRewardConfig StageChallengeReward;
    public ZoneStageMilestonesRewardConfig StageMilestonesReward;
    public ZoneEventMilestonesRewardConfig EventMilestonesReward;
    public List<ZoneWorldPuzzleConfig> WorldPuzzles;

    public EntityId GetStageId() => StageId;
}
