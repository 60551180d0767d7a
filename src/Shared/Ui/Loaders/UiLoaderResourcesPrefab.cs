/*
 * Creates screens synchronously from built-in templates, but hands them over through the same
 * routine and callback as other loaders. Every failure in Make is logged and reaches the callback
 * as null.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Loads screens from the built-in templates.</summary>
[Spare]
public sealed class UiLoaderResourcesPrefab : IUiLoader
{
    public IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded)
    {
        // A definition of another type throws here, on the routine's first step, before any
        // callback.
        var name = (uiDefinition as AssetNameUiDefinition)!.AssetName;
        yield return null;
        onLoaded(uiDefinition, Make(name));
    }

    public void UnloadUi(UiPresenter uiPresenter) => uiPresenter.SceneObject.Destroy();

    public UiPresenter Instantiate(UiPresenter uiPresenter) => uiPresenter.Instantiate();

    private static UiPresenter? Make(string name)
    {
        if (BuiltInResources.Find<Template>(name) is not { } template)
        {
            UiLoading.ReportMissing($"There is no built-in template \"{name}\".");
            return null;
        }

        var instance = template.Instantiate();
        if (instance.Get<UiPresenter>() is { } presenter)
            return presenter;
        // Without a presenter nobody would own the new object, so it is removed again.
        instance.Destroy();
        UiLoading.ReportNoPresenter(name);
        return null;
    }
}
