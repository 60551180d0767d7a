/*
 * Unloads the stage, either as a state of a chart before a journey or as a coroutine that also
 * unloads scenes before a restart. Both ways share DestroyStagePrefabsAndClearReferences.
 * UnloadGameWorld then destroys what is left under the interactable root, unloads the stage's
 * scenes one by one with progress messages, and completes the activity last.
 */
namespace Pallmere.Game.World;

public sealed partial class StageLoadingService
{
    public void SetupStageUnloadingStateChart(IStateChartEditor editor)
    {
        var unloading = editor.State("UnloadingState");
        editor.Initial("Initial").Transition().Target(unloading);
        unloading.Entry(DestroyStagePrefabsAndClearReferences);
        unloading.Transition().Target(editor.Final("Final"));
    }

    public void UnloadGameWorldWithActivity(IStateChartDoActivity activity) => CoroutineService.StartCoroutine(UnloadGameWorld(activity));

    private void DestroyStagePrefabsAndClearReferences()
    {
        using var measurement = new ProfilingService.ProfilingHandle("DestroyStagePrefabsAndClearReferences");
        CharacterLookAtService.ClearAllTargets();
        HintService.ClearAllEffects();
        VisualEffectService.ClearAllVisualEffects();
        // Must run before CurrentStage is reset below, because it unloads nothing when that is
        // Invalid.
        UnloadWorldAssets();
        // Goes through the registered objects, so the references may be cleared only afterwards.
        GameWorldReferenceService.DestroyAllWorldReferences();
        StagePrefabsService.DestroyStagePrefabs();
        GameWorldReferenceService.ClearGameWorldReferences();
        WeatherEffectsService.SetTerrain(null);
        State.CurrentStage = EntityId.Invalid;
        SplatmapPatchService.ClearTasks();
    }

    private void UnloadWorldAssets()
    {
        using var measurement = new ProfilingService.ProfilingHandle("UnloadWorldAssets");
        if (State.CurrentStage != EntityId.Invalid)
            WorldAssetService.UnloadAssets();
    }

    private IEnumerator UnloadGameWorld(IStateChartDoActivity activity)
    {
        DestroyStagePrefabsAndClearReferences();
        TutorialTimelineUtils.DestroyMarkerTransforms();
        foreach (var child in GameWorldReferenceService.InteractableRoot.SceneObject.Children)
            child.Destroy();
        yield return null;

        MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Medium));
        foreach (var scene in LoadedScenes.All.Where(IsStageScene).ToArray())
        {
            // Each unload takes time, and a scene from the copied list may have gone meanwhile.
            if (!LoadedScenes.All.Contains(scene))
                continue;
            yield return AssetService.UnloadScene(scene);
            MessageHub.Publish(new LoadingProgressEvent(LoadingTaskSize.Small));
        }

        yield return null;
        activity.Complete();
    }

    /// <summary>
    /// Spares the persistent, the main and the shared scene; every other loaded scene counts as
    /// part of a stage.
    /// </summary>
    private bool IsStageScene(Scene scene) =>
        scene != LoadedScenes.Persistent && scene.Name != MainSceneReference.GUID && scene.Name != SharedSceneReference.GUID;
}
