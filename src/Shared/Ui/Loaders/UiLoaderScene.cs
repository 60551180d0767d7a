/*
 * Opens a screen's scene beside the current ones, passes on the first presenter found on a root
 * object and then unloads the scene.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Loads each screen from a scene of its own. Objects that the layer doesn't take are destroyed with the scene.</summary>
[Spare]
public sealed class UiLoaderScene : IUiLoader
{
    public IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded)
    {
        var name = ((AssetNameUiDefinition)uiDefinition).AssetName;
        var load = Catalogue.LoadScene(name, additive: true);
        yield return load;
        if (load.Result is not Scene scene)
        {
            UiLoading.ReportMissing($"The scene \"{name}\" can't be loaded: {load.Error?.Message}");
            onLoaded(uiDefinition, null);
            yield break;
        }

        // Only root objects are searched; a presenter deeper in the scene isn't found.
        var presenter = scene.Roots.Select(static root => root.Get<UiPresenter>()).FirstOrDefault(static found => found != null);
        if (presenter == null)
            UiLoading.ReportNoPresenter(name);
        // The layer must move the presenter out of the scene during this callback, because the
        // scene is unloaded straight afterwards, even if no presenter was found.
        onLoaded(uiDefinition, presenter);
        Catalogue.UnloadScene(scene);
    }

    public void UnloadUi(UiPresenter uiPresenter) => uiPresenter.SceneObject.Destroy();

    public UiPresenter Instantiate(UiPresenter uiPresenter) => uiPresenter.Instantiate();
}
