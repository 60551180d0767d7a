namespace Pallmere.Game.Ui;

/// <summary>Loads the template of a view type. A screen without a template opens as a card with its name.</summary>
public sealed class UiLoader(IAssetService assetService) : IUiLoader
{
    public IEnumerator LoadUi(IUiDefinition uiDefinition, Action<IUiDefinition, UiPresenter?> onLoaded)
    {
        var viewType = (UiViewType)uiDefinition;
        var reference = AssetReference.IsNotSet(viewType.PrefabAssetReference) ? MissingScreen.Template : viewType.PrefabAssetReference;
        var isDone = false;
        UiPresenter? template = null;
        assetService.LoadAssetReference<UiPresenter>(reference, OnTemplateLoaded, onFailed: () => isDone = true);
        while (!isDone)
            yield return null;
        if (template == null)
            PallmereCoreLogger.Error($"The view {viewType} ({reference}) can't be loaded, or its root carries no {nameof(UiPresenter)}.");
        onLoaded(uiDefinition, template?.Instantiate());

        void OnTemplateLoaded(UiPresenter? presenter)
        {
            template = presenter;
            isDone = true;
        }
    }

    /// <summary>Destroys the screen. This has already happened to a screen that was open, but not to the pattern of stacked ones.</summary>
    public void UnloadUi(UiPresenter uiPresenter) => uiPresenter.SceneObject.Destroy();

    public UiPresenter Instantiate(UiPresenter uiPresenter) => uiPresenter.Instantiate();
}
