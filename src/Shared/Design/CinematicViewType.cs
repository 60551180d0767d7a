namespace Game.Shared;

/// <summary>A cinematic, and when it may play.</summary>
public sealed class CinematicViewType : ConfiguredAsset
{
    public PrefabAssetReference PrefabAssetReference { get; init; } = new();

    /// <summary>The only stage on which the cinematic plays.</summary>
    public EntityReference StageIdFilter { get; init; }
    public bool InGameCinematic { get; init; }
    public bool UnSkippable { get; init; }
    public bool WaitForMainHud { get; init; }
    public EntityId SequentialCinematicSyncId { get; init; }
    public bool DontAbortInteraction { get; init; }
    public bool ShowMergeNudgeEffect { get; init; }
    public bool ShowMergeHintFingerEffect { get; init; }
    public SceneAssetReference[] AdditionalLoadedScenes { get; init; } = [];
}
