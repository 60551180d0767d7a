namespace Pallmere.Game.Ui;

/// <summary>Opens and closes the game's screens by their view types.</summary>
public interface IUiServiceWrapper
{
    event Action<UiViewType> UiLoaded;
    event Action<UiViewType> UiOpened;
    event Action<UiViewType> UiClosed;

    /// <summary>Returns the camera, or null until a screen has been opened or preloaded.</summary>
    Camera? GetUICamera();
    IEnumerator PreloadUi(UiViewType viewType, Action? onComplete = null);
    void OpenUi(UiViewType viewType, IUiData? uiData = null);
    void OpenUi(UiViewType viewType, Action? onComplete, IUiData? uiData = null);
    void CloseUi(UiViewType viewType);
    void CloseAllUiOnLayer(LayerType layerType);
    void CloseAllUiOnAllLayersExcept(LayerType[] layerTypes);
    void CloseAllUiOnLayerExept(LayerType layerType, UiViewType[] uiNotToClose);
    void CloseAllUiExept(UiViewType[] uiNotToClose);
    void CloseAllUi();
    void UnloadUi(UiViewType viewType);
    void UnloadAllUiOnLayer(LayerType layerType);
    void UnloadAllUi();
    void SetLayerVisible(LayerType layerType, bool visible);
    void SetAllUiLayerVisibleExcept(bool visible, LayerType[] layers);

    /// <summary>
    /// Whether the screen is open. It isn't yet while <see cref="UiOpened"/> is raised, and still is while <see cref="UiClosed"/> is
    /// raised.
    /// </summary>
    bool IsUiCurrentlyOpen(IUiDefinition viewType);
    bool IsUiOpen(Func<UiViewType, bool> filter);

    /// <summary>Returns the open screens from front to back, except those that are closing.</summary>
    IEnumerable<UiPresenter> GetOpenScreens();
    void CloseAllUis(Func<UiViewType, bool> filter);

    /// <summary>Loads a screen in advance, after waiting for a number of frames.</summary>
    IEnumerator PreloadUi(int counter, UiViewType viewType, Action? onComplete = null);
}
