/*
 * Opens scenes beside the loaded ones and closes them, in routines that wait for the provider.
 * LoadScene turns an opened scene into the result of a LoadOperation. UnloadScene starts its
 * routine itself when given a reference, but only returns it when given a Scene, and then nothing
 * happens until the caller runs it.
 */
namespace Game.Services.Asset;

public sealed partial class AssetService
{
    public void UnloadScene(IAssetReference assetReference, Action? onUnloaded = null) =>
        CoroutineService.StartCoroutine(UnloadSceneInternal(assetReference.GetData() ?? "", onUnloaded));

    public IEnumerator UnloadScene(Scene scene, Action? onUnloaded = null) => UnloadSceneInternal(scene.Name, onUnloaded);

    private IEnumerator UnloadSceneInternal(string guid, Action? onUnloaded)
    {
        yield return Provider.UnloadScene(guid);
        onUnloaded?.Invoke();
    }

    private IEnumerator LoadScene<T>(SceneAssetReference reference, LoadOperation<T> operation, bool isComponentLoadType)
        where T : class
    {
        yield return Provider.LoadScene(reference, isAdditive: true);
        // The provider's routine returns no result, so a scene that is absent from its cache
        // afterwards means failure.
        if (Provider.GetCachedScene(reference) is not { } scene)
        {
            operation.OnFailed();
            yield break;
        }

        // A wrong count doesn't stop the load: with three roots the first is used, and with none
        // the callback gets null.
        if (scene.Roots.Count != 1)
            PallmereCoreLogger.Error($"Scene {scene.Name} has {scene.Roots.Count} root objects instead of one.");
        var root = scene.Roots.FirstOrDefault();
        Finish(isComponentLoadType ? root?.Get<T>() : root as T);

        void Finish(T? result)
        {
            // The callback runs inside this routine, away from the code that asked for the load,
            // so the scene is logged before the exception goes on.
            try
            {
                operation.OnFinish(result);
            }
            catch (Exception exception)
            {
                Log.Error(
                    $"Exception when calling onLoaded callback for scene asset reference {scene.Name} ({reference.GUID}): {exception.Message}");
                throw;
            }
        }
    }
}
