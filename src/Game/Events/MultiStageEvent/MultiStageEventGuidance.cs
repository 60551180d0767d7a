namespace Pallmere.Game.Events;

/// <summary>Where guidance leads among the stages of the joined multi-stage event.</summary>
public static class MultiStageEventGuidance
{
    public static HashSet<EntityId> StagesIn(this GuidanceResult guidance, IZonePlayerInfo player) =>
        guidance.Response
            is GuidanceResponse.FoundOutsideStage or GuidanceResponse.FoundOutsideStageHidden
            or GuidanceResponse.FoundInMultiStageEventSceneScreen
        && player.MultiStageEventInfo.GetActiveEventInfo() is { } active
            ? [.. (guidance.TargetLocations ?? []).Select(static target => target.StageId).Where(active.EventStages.Contains)]
            : [];

    /// <summary>Invalid unless the first target lies on one of them.</summary>
    public static EntityId FirstStageIn(this GuidanceResult guidance, IZonePlayerInfo player) =>
        guidance.TargetLocations is [var first, ..] && guidance.StagesIn(player).Contains(first.StageId) ? first.StageId : EntityId.Invalid;
}
