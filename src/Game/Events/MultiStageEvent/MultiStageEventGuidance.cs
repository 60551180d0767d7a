namespace Pallmere.Game.Events;

/// <summary>Finds the stage of the joined event to which the player is being led.</summary>
public static class MultiStageEventGuidance
{
    public static HashSet<EntityId> StagesIn(this GuidanceResult guidance, IZonePlayerInfo player) =>
        guidance.Response
            is GuidanceResponse.FoundOutsideStage or GuidanceResponse.FoundOutsideStageHidden
            or GuidanceResponse.FoundInMultiStageEventSceneScreen
        && player.MultiStageEventInfo.GetActiveEventInfo() is { } active
            ? [.. (guidance.TargetLocations ?? []).Select(static target => target.StageId).Where(active.EventStages.Contains)]
            : [];

    /// <summary>Returns the stage of the first target, or an invalid id if that isn't on a stage of the event.</summary>
    public static EntityId FirstStageIn(this GuidanceResult guidance, IZonePlayerInfo player) =>
        guidance.TargetLocations is [var first, ..] && guidance.StagesIn(player).Contains(first.StageId) ? first.StageId : EntityId.Invalid;
}
