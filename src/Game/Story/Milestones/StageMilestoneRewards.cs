namespace Pallmere.Game.Story;

/// <summary>
/// Answers questions about rewards. A stage may have no record of rewards, and a claimed milestone has no count any more.
/// </summary>
public static class StageMilestoneRewards
{
    /// <summary>
    /// Returns the quest of the current stage that completes a landmark, if there is one. It must only be claimed by its reward screen,
    /// which schedules the landmark's last step and doesn't open for a claimed quest.
    /// </summary>
    public static EntityId GetLandmarkQuest(this IInfoService info)
    {
        var buildings = info.Stage.VisualProgressionBuildingInfo;
        var building = buildings.GetProgressionBuilding(info.Player.Stage.CurrentStage);
        return building == Key.None ? EntityId.Invalid : buildings.GetExplorationQuestRequirement(building);
    }

    public static int GetProgress(this IZoneStageMilestonesInfo milestones, IStageMilestoneQuestInfo quest, DateTime now) =>
        milestones.IsQuestClaimed(quest.QuestId) ? quest.RequiredAmount : milestones.GetConditionCurrentAmount(quest.QuestId, now);

    public static IReadOnlyList<ZoneIntData> GetFinalRewards(this IZoneStageMilestonesInfo milestones, EntityId stage) =>
        milestones.HasRewardConfig(stage) ? milestones.GetRewardConfig(stage).FinalRewards ?? [] : [];

    public static StageMilestonePointRewardsConfig[] GetThresholds(this IZoneStageMilestonesInfo milestones, EntityId stage) =>
        milestones.HasRewardConfig(stage) ? milestones.GetRewardConfig(stage).PointRewards ?? [] : [];
}
