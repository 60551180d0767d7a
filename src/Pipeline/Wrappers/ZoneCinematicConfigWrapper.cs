/*
 * Takes over the playback settings, prefab reference and additional scenes of a cinematic view
 * when it is constructed, and resolves the view's stage filter to the metadata of that stage.
 */
namespace Pallmere.Pipeline;

/// <summary>The wrapper of a cinematic, which also contains the view that plays it.</summary>
public sealed partial class ZoneCinematicConfigWrapper
{
    public PrefabAssetReference? PrefabAssetReference;
    public SceneAssetReference[]? AdditionalLoadedScenes;

    public ZoneCinematicConfigWrapper(CinematicViewType view, IIdToDataService references)
    {
        // An id that isn't valid never reaches the lookup: it leaves the filter null, which
        // readers must tell apart from a stage.
        StageFilter = view.StageIdFilter.IsValid ? references.GetStageMetaData(view.StageIdFilter) : null;
        InGameCinematic = view.InGameCinematic;
        UnSkippable = view.UnSkippable;
        WaitForMainHud = view.WaitForMainHud;
        DontAbortInteraction = view.DontAbortInteraction;
        ShowMergeNudgeEffect = view.ShowMergeNudgeEffect;
        ShowMergeHintFingerEffect = view.ShowMergeHintFingerEffect;
        SequentialCinematicSyncId = view.SequentialCinematicSyncId;
        PrefabAssetReference = view.PrefabAssetReference;
        AdditionalLoadedScenes = view.AdditionalLoadedScenes;
    }
}
